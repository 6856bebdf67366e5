import type { Notification } from "../phone";
import { EventEmitter } from "./expoObjects";
import { NativeError, type NativePackage } from "./types";

const nothing = async () => null;

/** What the app sends itself comes back as from anybody else: to the app in front, or into the tray. */
export const notifications: NativePackage = (phone, app) => {
  const { isIos } = phone;
  // A press that has started the app is told to its first run only.
  let pressed = phone.takePress();

  const emitter = Object.assign(new EventEmitter(), {
    clearLastNotificationResponse() {
      pressed = undefined;
    },
    getLastNotificationResponse: () => pressed ?? null,
  });
  const handler = Object.assign(new EventEmitter(), { handleNotificationAsync: nothing });
  const dismiss = (id: string) => {
    const index = phone.notifications.findIndex(({ identifier }) => identifier === id);
    if (index >= 0) phone.notifications.splice(index, 1);
  };
  const tell = (event: string, details: object) =>
    app.run(() => emitter.emit(event, app.engine.adopt(details)));
  app.system.addListener("press", (response) => {
    pressed = response as object;
    tell("onDidReceiveNotificationResponse", pressed);
  });

  /** The app in front says whether the system is to show it. In the tray it replaces one of the same name. */
  const receive = (request: Notification) => {
    const notification = { date: phone.clock.now, request };
    if (phone.isAppInFront) {
      tell("onDidReceiveNotification", notification);
      app.run(() =>
        handler.emit("onHandleNotification", app.engine.adopt({ id: request.identifier, notification })),
      );
    } else {
      dismiss(request.identifier);
      phone.notifications.push(request);
    }
  };

  const shared = {
    ExpoBackgroundNotificationTasksModule: { registerTaskAsync: nothing },
    ExpoBadgeModule: { setBadgeCountAsync: async () => true },
    ExpoNotificationCategoriesModule: {
      setNotificationCategoryAsync: async (identifier: string) => ({ identifier }),
    },
    ExpoNotificationPermissionsModule: {},
    ExpoNotificationPresenter: {
      getPresentedNotificationsAsync: async () =>
        phone.notifications.map((request) => ({ date: phone.clock.now, request })),
      dismissAllNotificationsAsync: async () => void phone.notifications.splice(0),
      dismissNotificationAsync: async (id: string) => dismiss(id),
    },
    ExpoNotificationScheduler: {
      async scheduleNotificationAsync(identifier: string, content: object, trigger: object | null) {
        receive({ identifier, content, trigger });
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
