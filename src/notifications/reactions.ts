/*
 * Connects the notification store with the phone's pushes, the session and the app's focus. Each
 * push is mapped to the app's own form, then shown in the app, noted as a ring of the phone's, or
 * followed when pressed. The other way runs a chain: a signed-in user has the permission read, a
 * granted permission has the push token fetched, and a token is registered with the cloud until
 * the store counts as subscribed. The user id gates that chain, and it vanishes as soon as a
 * sign-out begins.
 */
import { autorun, reaction } from "mobx";
import { Analytics } from "@/core/analytics";
import { keepAsking } from "@/core/keepAsking";
import { LoggerLevel, VornixLogger } from "@/core/logger";
import { returnOrOpen } from "@/core/navigation/rootNavigation";
import type { RootStore } from "@/core/rootStore";
import { addFocusListener } from "@/platform/appFocus";
import { dismissAllNotifications, listenToPushes } from "@/platform/pushNotifications";
import { countDelivery, countPress } from "./analytics";
import { createNotificationCategories } from "./categories";
import { registerNotificationHandler } from "./handlerRegistry";
import { mapNativeNotificationToVornixNotification } from "./mapNativeNotification";
import { NotificationPermissionListener } from "./NotificationPermissionListener";
import { tidyRings } from "./rings";
import { activityFallback, motionHandler } from "./routing";
import { isNotificationActionType, NotificationActionType, NotificationCategoryType } from "./types";

const log = new VornixLogger({ name: "NotificationStoreSubscriptions", level: LoggerLevel.TRACE });

/**
 * Makes a handler for catch that logs and returns undefined, so a promise that failed goes on with
 * undefined as its result.
 */
const tell = (what: string) => (error: unknown) => {
  log.error(what, error);
};

/** Keeps the phone within reach of the user's notifications, and follows those that he presses, while the app runs. */
export function setupRootStoreEventSubscriptions(rootStore: RootStore): void {
  const { accountStore, analyticsStore, authenticationStore, notificationStore } = rootStore;
  log.info("Setting up root store subscriptions");
  registerNotificationHandler(motionHandler);
  registerNotificationHandler(activityFallback);

  /** Nobody from the beginning of a sign-out: what came or was asked for during it would outlast it. */
  const userId = () => {
    const { attemptingLogout, authenticated, profile } = authenticationStore;
    return authenticated && !attemptingLogout ? profile?.vornixUser.user_id : undefined;
  };

  // The store's action can be handed over bare, because it works on self from its closure and not
  // on this. Each token that arrives resets isSubscribed, which has it registered anew.
  listenToPushes({
    onToken: notificationStore.setPushToken,
    onReceived(native) {
      const notification = mapNativeNotificationToVornixNotification(native);
      // Cameras notice so much that whoever is in the app would see nothing else.
      if (userId() && notification.eventType !== NotificationCategoryType.MOTION)
        notificationStore.dispatchInAppNotification(notification);
    },
    onReceivedInBackground(native) {
      const notification = mapNativeNotificationToVornixNotification(native);
      // Counted here because dispatchInAppNotification, which counts what the app itself shows,
      // isn't called for these.
      countDelivery(notification);
      notificationStore.noteSystemNotification(notification);
    },
    onPressed({ notification: native, action }, isStart) {
      const notification = mapNativeNotificationToVornixNotification(native);
      countPress(notification);
      // The analytics service follows the links of its own notifications.
      if (notification.source === "clevertap" && notification.url) return;
      // An action that isn't one of the app's own counts as DEFAULT. No user is asked for here:
      // the store holds the press until it can be followed.
      const type = isNotificationActionType(action) ? action : NotificationActionType.DEFAULT;
      notificationStore
        .handleNotificationAction(notification, type, isStart)
        .catch(tell("Failed to follow a notification:"));
    },
  }).catch(tell("This phone tells of no notifications:"));

  accountStore.setConfigureNotificationInfo({
    sectionTitleTx: "accountInfo.notifications",
    testID: "notifications",
    navigationAction: returnOrOpen("notifications"),
  });

  autorun(() => {
    const { isNotificationPermissionGranted: isAllowed } = notificationStore;
    const step = { name: "notificationPermission", action: "navigate" } as const;
    authenticationStore.onboarding.registerOnboardingStep("notifications", isAllowed ? undefined : step);
  });

  authenticationStore.registerPreLogoutHandler(dismissAllNotifications);
  // It needs the user id from the profile; without one it can't tell the cloud and gives up the
  // phone's token instead. The store may have been cleared by then, so it goes by the stored token
  // first.
  authenticationStore.registerPreLogoutHandler(notificationStore.unregisterPushToken);

  const readPermission = () =>
    notificationStore.readNotificationPermission().catch(tell("Failed to read the notification permission:"));
  const askForPermission = async () => {
    // Compared with false on purpose: a failed reading gives undefined, and then the user isn't
    // asked.
    if ((await readPermission()) === false && (await NotificationPermissionListener.init()))
      await readPermission();
  };
  reaction(
    userId,
    (user, userBefore) => {
      // A press that came before the sign-in waits for it.
      if (userBefore) notificationStore.clearStore();
      if (user) askForPermission().catch(tell("Failed to ask for notifications:"));
    },
    { fireImmediately: true },
  );
  // Rings that the phone showed before this start have no timer here, so they are judged by their
  // age alone.
  tidyRings();
  addFocusListener(() => {
    // Nobody took them away while the app was asleep.
    tidyRings();
    // The user may have been in the phone's settings.
    if (userId()) void readPermission();
  });

  // Compares a boolean, so it asks for a token only when that turns true. A sign-out makes it
  // false, and the next sign-in fetches a token again for the cleared store.
  reaction(
    () => userId() !== undefined && notificationStore.isNotificationPermissionGranted,
    (isAllowed) => {
      if (isAllowed) void notificationStore.requestNotificationPermission();
    },
    { fireImmediately: true },
  );
  reaction(
    () => notificationStore.pushToken,
    (token) => {
      if (token) Analytics.registerForPush(token);
    },
  );
  keepAsking({
    // A changed token counts as missing again, since setPushToken resets isSubscribed, and
    // registerPushToken sets it only if the token is still the same.
    isMissing: () =>
      userId() !== undefined && notificationStore.pushToken !== undefined && !notificationStore.isSubscribed,
    ask: () => notificationStore.registerPushToken(userId() ?? ""),
  });

  autorun(() => {
    const { profile } = authenticationStore;
    if (!profile) return;
    createNotificationCategories({ hasSendHelp: profile.userHasSendHelpEnabled }).catch(
      tell("Failed to set up the kinds of notifications:"),
    );
  });

  // Needn't fire at once: while this is already true, a press is followed directly and nothing is
  // held.
  reaction(
    () => analyticsStore.deepLinking.shouldHandle && analyticsStore.deepLinking.didHandleInitial,
    (canFollow) => {
      if (canFollow) notificationStore.releaseHeld().catch(tell("Failed to follow a notification:"));
    },
  );
}
