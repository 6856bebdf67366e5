import { autorun, compareStructural, reaction } from "mobx";
import type { AccountListItem } from "@/auth/stores/types";
import { copyAddress } from "@/components/address/addressValues";
import { DateTimeUtils } from "@/core/dateTime";
import { keepAsking } from "@/core/keepAsking";
import { LoggerLevel, VornixLogger } from "@/core/logger";
import { returnOrOpen } from "@/core/navigation/rootNavigation";
import type { RootStore } from "@/core/rootStore";
import { SendHelpPublicRoutes } from "./types";

const log = new VornixLogger({ name: "SendHelpStoreSubscriptions", level: LoggerLevel.TRACE });

const POLL_INTERVAL = 180_000;
/** Three hours in all. */
const POLLS = 60;

/** What the account's pages say about send help: how to get it, or since when it is there. */
function accountRow({
  authenticationStore: { profile },
  configStore,
  subscriptionsStore,
}: RootStore): AccountListItem | undefined {
  if (!configStore.displaySendHelp || !profile || !subscriptionsStore.loaded) return undefined;
  const sectionTitleTx = "sendHelp.sendHelp";
  if (!subscriptionsStore.subscriptionPlan?.features.sendHelp) {
    return {
      sectionTitleTx,
      subtitleTx: "sendHelp.upgradePlan",
      testID: "upgradePlanPage",
      navigationAction: returnOrOpen("subscriptions"),
    };
  }
  const { dateEnabled } = profile.vornixUser.account.sendHelp;
  const row = {
    sectionTitleTx,
    subtitleTxOptions: { dateEnabled: dateEnabled ? DateTimeUtils.formatDateShortCalendar(dateEnabled) : "" },
  } as const;
  return profile.userHasSendHelpEnabled
    ? {
        ...row,
        subtitleTx: "sendHelp.activatedOn",
        testID: "sendHelpDetailsPage",
        navigationAction: returnOrOpen("sendHelpDetailsPage"),
      }
    : {
        ...row,
        subtitleTx: "sendHelp.completeSetup",
        testID: "sendHelpSetupPage",
        navigationAction: returnOrOpen("sendHelpSetupPage"),
      };
}

/** Follows an alarm while it is open, and shows the rest of the app what it needs to know, for as long as it runs. */
export function setupRootStoreEventSubscriptions(rootStore: RootStore): void {
  const { accountStore, authenticationStore, devicesStore, locationStore, sendHelpStore } = rootStore;
  log.info("Setting up root store subscriptions");

  const userId = () =>
    authenticationStore.authenticated ? (authenticationStore.profile?.vornixUser.user_id ?? "") : undefined;
  const startWith = (user: string | undefined) => {
    sendHelpStore.clearStore();
    if (user === undefined) return;
    log.debug("Getting Send Help settings...");
    sendHelpStore.setOutdated();
  };
  reaction(userId, startWith, { fireImmediately: true });
  keepAsking({
    isMissing: () => userId() !== undefined && sendHelpStore.isOutdated,
    isAsked: () => sendHelpStore.isAsking,
    ask: sendHelpStore.getSendHelpStatus,
  });

  let poll: ReturnType<typeof setInterval> | undefined;
  reaction(
    () => sendHelpStore.userHasActiveAlarm,
    (isActive) => {
      log.debug("User has active alarm: ", isActive);
      clearInterval(poll);
      if (isActive) {
        let polls = 0;
        poll = setInterval(() => {
          polls += 1;
          if (polls === POLLS) clearInterval(poll);
          log.debug("Checking status of active send help alarm...");
          // The proxy logs a failure, and the next poll is soon.
          sendHelpStore.getSendHelpStatus().catch(() => undefined);
        }, POLL_INTERVAL);
      } else devicesStore.sendHelpActions.setSendHelpStatus();
    },
  );

  // What is known of the homes may be out of date when a call begins.
  reaction(
    () => {
      const { dispatch } = sendHelpStore;
      return dispatch && copyAddress(locationStore.getHomeOfDevice(dispatch.deviceId)?.address);
    },
    (address) => sendHelpStore.dispatch?.followHome(address),
    { equals: compareStructural },
  );

  autorun(() => accountStore.setConfigureSendHelpInfo(accountRow(rootStore)));

  autorun(() => {
    const route = sendHelpStore.allowDispatch ? SendHelpPublicRoutes.dispatch : undefined;
    devicesStore.sendHelpActions.setSendHelpDispatchButtonRoute(route);
  });

  autorun(() => {
    const translationString = sendHelpStore.statusTranslationString;
    devicesStore.sendHelpActions.setSendHelpStatus(
      translationString && { route: SendHelpPublicRoutes.status, translationString },
    );
  });
}
