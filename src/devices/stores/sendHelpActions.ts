import { types } from "mobx-state-tree";
import { sibling } from "@/core/siblingStores";
import type { SendHelpStatus } from "./types";

const getSendHelpStore = sibling("sendHelpStore");

/** What the pages of cameras offer: to see how the call for help stands, or else to make one. */
export const SendHelpActionsModel = types.model("SendHelpActionsModel", {}).views((self) => ({
  get dispatchButtonRoute(): "sendHelpDispatchOptionsPage" | undefined {
    return getSendHelpStore(self).allowDispatch ? "sendHelpDispatchOptionsPage" : undefined;
  },
  get status(): SendHelpStatus | undefined {
    const { statusTranslationString, userHasActiveAlarm } = getSendHelpStore(self);
    if (!userHasActiveAlarm) return undefined;
    const translationString = statusTranslationString ?? "liveView.sendHelp.statusBannerDefault";
    return { route: "sendHelpDispatchStatus", translationString };
  },
  get showStatusBadge(): boolean {
    return getSendHelpStore(self).userHasActiveAlarm;
  },
}));
