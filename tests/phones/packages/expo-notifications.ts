import type { Notification } from "../phone";
import { EventEmitter } from "./expoObjects";
import { NativeError, type NativePackage } from "./types";

const nothing = async () => null;

/** What the app sends itself comes back as from anybody else: to the app in front, or into the tray. */
export const notifications: NativePackage = (phone, app) => {
  const { isIos } = phone;

  /** An iPhone says in seconds when it came. Android says in milliseconds when it was sent, or when it came into the tray. */
  const describe = ({ request, sentAt, arrivedAt }: Notification, isInTray = false) => ({
    date: isIos ? arrivedAt / 1000 : isInTray ? arrivedAt : sentAt,
    request,
  });
  const toResponse = (notification: Notification) => ({
    actionIdentifier: "expo.modules.notifications.actions.DEFAULT",
    notification: describe(notification),
  });

  // A press that has started the app is told to its first run only.
  const opener = phone.takePress();
  let pressed = opener && toResponse(opener);

  const emitter = Object.assign(new EventEmitter(), {
    clearLastNotificationResponse() {
      pressed = undefined;
    },
    getLastNotificationResponse: () => pressed ?? null,
  });
  const handler = Object.assign(new EventEmitter(), { handleNotificationAsync: nothing });
  const tell = (event: string, details: object) =>
    app.run(() => emitter.emit(event, app.engine.adopt(details)));
  app.system.addListener("press", (notification) => {
    pressed = toResponse(notification as Notification);
    tell("onDidReceiveNotificationResponse", pressed);
  });
  // The app in front says whether the system is to show it.
  app.system.addListener("notification", (arrived) => {
    const notification = describe(arrived as Notification);
    tell("onDidReceiveNotification", notification);
    const id = notification.request.identifier;
    app.run(() => handler.emit("onHandleNotification", app.engine.adopt({ id, notification })));
  });

  const shared = {
    ExpoBackgroundNotificationTasksModule: { registerTaskAsync: nothing },
    ExpoBadgeModule: { setBadgeCountAsync: async () => true },
    ExpoNotificationCategoriesModule: {
      setNotificationCategoryAsync: async (identifier: string) => ({ identifier }),
    },
    ExpoNotificationPermissionsModule: {},
    ExpoNotificationPresenter: {
      getPresentedNotificationsAsync: async () =>
        phone.notifications.map((notification) => describe(notification, true)),
      dismissAllNotificationsAsync: async () => void phone.notifications.splice(0),
      dismissNotificationAsync: async (id: string) => phone.dismiss(id),
    },
    ExpoNotificationScheduler: {
      async scheduleNotificationAsync(identifier: string, content: object, trigger: object | null) {
        phone.notify({ identifier, content, trigger });
        return identifier;
      },
    },
    ExpoNotificationsEmitter: emitter,
    ExpoNotificationsHandlerModule: handler,
    ExpoPushTokenManager: {
      /** The build lacks what the push services ask for. */
      getDevicePushTokenAsync: async () => {
        throw new NativeError("E_REGISTRATION_FAILED", "This build has no push service");
      },
      unregisterForNotificationsAsync: nothing,
    },
    NotificationsServerRegistrationModule: {
      getRegistrationInfoAsync: nothing,
      setRegistrationInfoAsync: nothing,
    },
  };
  const android = {
    ExpoNotificationChannelGroupManager: {},
    ExpoNotificationChannelManager: {
      setNotificationChannelAsync: async (id: string, options: object) => ({ id, ...options }),
    },
  };
  return { expoModules: { ...shared, ...(isIos ? {} : android) } };
};
