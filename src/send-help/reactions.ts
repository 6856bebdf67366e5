import { autorun, reaction } from "mobx";
import type { AccountListItem } from "@/auth/stores/types";
import { registerWSEventListener } from "@/common/eventListeners";
import { fetchCode } from "@/common/fetchCode";
import { DateTimeUtils } from "@/core/dateTime";
import { keepAsking } from "@/core/keepAsking";
import { LoggerLevel, VornixLogger } from "@/core/logger";
import { returnOrOpen } from "@/core/navigation/rootNavigation";
import type { RootStore } from "@/core/rootStore";
import { addFocusListener } from "@/platform/appFocus";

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

/** Follows the calls for help of the household, for as long as the app runs. */
export function setupRootStoreEventSubscriptions(rootStore: RootStore): void {
  const { accountStore, authenticationStore, sendHelpStore } = rootStore;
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
  /** Other phones of the household, and the agents, have their part in it. */
  const askAnew = () => {
    // The proxy logs a failure, and the store asks again.
    if (userId() !== undefined) sendHelpStore.askAnew().catch(() => undefined);
  };
  addFocusListener(askAnew);
  registerWSEventListener({
    onOpen(msSinceLastClose) {
      if (msSinceLastClose >= 0) askAnew();
    },
    onMessage({ event_type, event_subtype }) {
      if (event_type === "send_help" || event_subtype === "send_help") askAnew();
    },
  });

  let poll: ReturnType<typeof setInterval> | undefined;
  reaction(
    () => sendHelpStore.userHasActiveAlarm,
    (isActive) => {
      log.debug("User has active alarm: ", isActive);
      clearInterval(poll);
      if (!isActive) return;
      let polls = 0;
      poll = setInterval(() => {
        polls += 1;
        if (polls === POLLS) clearInterval(poll);
        log.debug("Checking status of active send help alarm...");
        // The proxy logs a failure, and the next poll is soon.
        sendHelpStore.getSendHelpStatus().catch(() => undefined);
      }, POLL_INTERVAL);
    },
  );

  // The home doesn't wait for what only matters once somebody has called for help.
  fetchCode(() => import("./ownCall")).then(
    ({ followOwnCall }) => followOwnCall(rootStore, userId),
    log.error,
  );

  autorun(() => accountStore.setConfigureSendHelpInfo(accountRow(rootStore)));
}
