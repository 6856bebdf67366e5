import { types } from "mobx-state-tree";
import { logger } from "@/core/logger";
import type { SendHelpStatus } from "./types";

export const SendHelpActionsModel = types
  .model("SendHelpActionsModel", {
    dispatchButtonRoute: types.maybe(types.string),
    status: types.maybe(types.frozen<SendHelpStatus>()),
  })
  .views((self) => ({
    get showStatusBadge(): boolean {
      return Boolean(self.status?.route);
    },
  }))
  .actions((self) => ({
    setSendHelpDispatchButtonRoute(route: string | undefined): void {
      self.dispatchButtonRoute = route;
    },
    setSendHelpStatus(status?: Partial<SendHelpStatus>): void {
      if (!status) {
        self.status = undefined;
        return;
      }
      const { route, translationString } = status;
      if (route && translationString) self.status = { route, translationString };
      else
        logger.error(
          "Devices store setSendHelpStatus encountered an error: ",
          "Route and translationString are required parameters",
        );
    },
  }));
