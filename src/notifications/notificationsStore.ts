import { flow, toGenerator, types } from "mobx-state-tree";
import { NotificationStack } from "@/components";
import { VornixLogger } from "@/core/logger";
import { noteGuidance } from "@/core/navigation/guidance";
import { arriveHome } from "@/core/navigation/wayHome";
import { VornixPlatform } from "@/core/platform";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { SecureStorage } from "@/core/secureStorage";
import { sibling } from "@/core/siblingStores";
import { areNotificationsAllowed } from "@/platform/notificationPermission";
import { getPhoneId } from "@/platform/phoneId";
import { dismissNotification, getPushToken, giveUpPushToken } from "@/platform/pushNotifications";
import { countNotification } from "./analytics";
import { getDisplayForNotification } from "./handlerRegistry";
import { hasVisitorGone, isRing, Rings } from "./rings";
import { NotificationActionType, type VornixNotification } from "./types";

const getAnalyticsStore = sibling("analyticsStore");
const getAuthenticationStore = sibling("authenticationStore");
const getConfigStore = sibling("configStore");
const getDevicesStore = sibling("devicesStore");

const log = new VornixLogger({ name: "NotificationStore" });

const STORAGE_KEY = "pushToken";

const provider = VornixPlatform.isIOS ? "APNS" : "GCM";
const PROVIDER_VERSION = "0.0.1";

interface OpenedNotification {
  notification: VornixNotification;
  action: NotificationActionType;
  /** It has started the app. */
  isStart: boolean;
}

interface Volatile {
  /** Waits until somebody is signed in. */
  initialNotification: OpenedNotification | undefined;
  isSubscribed: boolean;
  handledNotificationIds: ReadonlySet<string>;
  readonly rings: Rings;
}

export const NotificationsStoreModel = types
  .model("NotificationsStore", {
    isNotificationPermissionGranted: false,
    pushToken: types.maybe(types.string),
  })
  .volatile(
    (): Volatile => ({
      initialNotification: undefined,
      isSubscribed: false,
      handledNotificationIds: new Set(),
      rings: new Rings(),
    }),
  )
  .actions((self) => ({
    setPushToken(token?: string): void {
      self.pushToken = token;
      self.isSubscribed = false;
    },
    /** Of several the first counts. */
    setInitialNotification(opened: OpenedNotification): void {
      self.initialNotification ??= opened;
    },
    /** What one user was told, or has pressed, is not for the next. */
    clearStore(): void {
      self.pushToken = undefined;
      self.isSubscribed = false;
      self.initialNotification = undefined;
      self.handledNotificationIds = new Set();
      self.rings.forget();
      log.debug("Cleared notifications store");
    },
  }))
  .actions((self) => ({
    readNotificationPermission: flow(function* () {
      self.isNotificationPermissionGranted = yield* toGenerator(areNotificationsAllowed());
      return self.isNotificationPermissionGranted;
    }),

    requestNotificationPermission: flow(function* () {
      try {
        self.setPushToken(yield* toGenerator(getPushToken()));
        return true;
      } catch (error) {
        log.info("The phone has no address for notifications:", error);
        self.setPushToken(undefined);
        return false;
      }
    }),

    registerPushToken: flow(function* (vornixUserId: string, locale = "en") {
      const { pushToken } = self;
      log.info("Registering for notifications");
      if (!pushToken) {
        log.error("registerPushToken expected a pushToken but it was not provided");
        return;
      }
      const platformDataUDID = yield* toGenerator(getPhoneId());
      // Kept first: whoever signs out has to withdraw it, also when only the cloud's answer got lost.
      yield SecureStorage.set(STORAGE_KEY, pushToken);
      yield VornixSdk.subscribeForNotifications({
        provider: { name: provider, version: PROVIDER_VERSION },
        appToken: pushToken,
        platformDataUDID,
        vornixUserId,
        locale,
      });
      if (self.pushToken === pushToken) self.isSubscribed = true;
      log.info("Successfully registered Vornix push notification token");
    }),

    async unregisterPushToken(): Promise<void> {
      log.info("Unregistering for notifications");
      const userId = getAuthenticationStore(self).profile?.vornixUser.user_id;
      const { brand } = getConfigStore(self);
      const stored = await SecureStorage.get(STORAGE_KEY);
      // Another user may have taken it away, in another tab of the browser.
      const appToken = stored ?? (self.isSubscribed && self.pushToken);
      if (typeof appToken !== "string" || !appToken) return;
      try {
        if (!userId) throw new Error("Nobody is signed in whose notifications could be withdrawn");
        await VornixSdk.unsubscribeFromNotifications(
          { provider: { name: provider }, appToken },
          userId,
          brand,
        );
      } catch (error) {
        log.warn("The cloud can't be told, so that the phone gives up its address:", error);
        // Else the cloud would go on writing to it, whoever holds the phone by then.
        await giveUpPushToken();
      }
      // Last: whatever failed before is tried again.
      await SecureStorage.remove(STORAGE_KEY);
      log.info("Unregistering for notifications success");
    },
  }))
  .actions((self) => {
    /** Somebody is signed in, and the link that may have started the app has been looked for. */
    /** What takes away each text that the app shows. Told again, it takes the place of the first: a week brings hundreds. */
    const notices = new Map<string, () => void>();

    const canFollow = () => {
      const { deepLinking } = getAnalyticsStore(self);
      return deepLinking.shouldHandle && deepLinking.didHandleInitial;
    };

    /** From a home that isn't the user's: somebody else was signed in here, and the cloud hasn't heard that he left. */
    function isForeign({ deviceId }: VornixNotification): boolean {
      const { deviceListFetches, getDeviceById } = getDevicesStore(self);
      return deviceId !== undefined && deviceListFetches > 0 && !getDeviceById(deviceId);
    }

    /** It was on its way for too long. Whose clock is wrong hears of a bell that rings all the same. */
    function isLateRing(notification: VornixNotification): boolean {
      const { activityId = "", deviceId = "" } = notification;
      const isRinging = getDevicesStore(self).getDeviceById(deviceId)?.isChimeActive;
      return isRing(notification) && hasVisitorGone(activityId) && !isRinging;
    }

    async function handleNotificationAction(
      notification: VornixNotification,
      action: NotificationActionType,
      isStart = false,
    ): Promise<void> {
      if (!notification.id) return;
      if (action !== NotificationActionType.IGNORE_DOORBELL) noteGuidance();
      if (isRing(notification)) self.rings.end(notification);
      if (!canFollow()) {
        self.setInitialNotification({ notification, action, isStart });
        return;
      }
      // Whoever opened the app by a link wants to be where that leads.
      if (isStart && getAnalyticsStore(self).deepLinking.initialUrl) return;
      countNotification(notification, "clicked");
      if (notification.notificationId !== undefined) dismissNotification(notification.notificationId);
      await arriveHome();
      // Asked for only now: what it leads to depends on how things stand, and nobody waits at the door for long.
      const act = getDisplayForNotification(notification)?.actions[action];
      if (act) act(getDevicesStore(self));
      else log.warn("Notification cannot be handled with provided action!");
    }

    return {
      handleNotificationAction,

      async releaseHeld(): Promise<void> {
        const opened = self.initialNotification;
        self.initialNotification = undefined;
        if (opened) await handleNotificationAction(opened.notification, opened.action, opened.isStart);
      },

      dispatchInAppNotification(notification: VornixNotification): void {
        const { id } = notification;
        if (!id || self.handledNotificationIds.has(id)) return;
        if (isForeign(notification) || isLateRing(notification)) return;
        self.handledNotificationIds = new Set(self.handledNotificationIds).add(id);
        const display = getDisplayForNotification(notification);
        if (!display) return;
        countNotification(notification, "delivered");
        const { title, text, icon, contentAction, actions } = display;
        const told = `${title}: ${text}`;
        notices.get(told)?.();
        const hide = NotificationStack.push({
          title,
          text,
          icon,
          onPress:
            contentAction && actions[contentAction]
              ? () => void handleNotificationAction(notification, contentAction)
              : undefined,
        });
        notices.set(told, hide);
        if (!isRing(notification)) return;
        // The app must not start afresh now, which would take the visitor off the screen.
        noteGuidance();
        self.rings.begin(notification, getDevicesStore(self), hide);
      },

      noteSystemNotification(notification: VornixNotification): void {
        if (isRing(notification)) self.rings.begin(notification, getDevicesStore(self));
      },
    };
  });
