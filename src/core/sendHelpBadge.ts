import type { IAnyStateTreeNode } from "mobx-state-tree";
import { sibling } from "./siblingStores";

const getSendHelpStore = sibling("sendHelpStore");

/** For stores whose screens lead to the call for help that is going on: tells whether there is one. */
export const withSendHelpBadge = (self: IAnyStateTreeNode) => ({
  views: {
    get showSendHelpBadge(): boolean {
      return getSendHelpStore(self).userHasActiveAlarm;
    },
  },
});
