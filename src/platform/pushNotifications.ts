import type { NotificationResponse } from "expo-notifications";
import { NativeModules, Platform } from "react-native";
import { listenToBackgroundPushes } from "./backgroundPushes";

/** A notification as the phone has it. */
export interface SystemNotification {
  identifier?: string;
  title?: string;
  body?: string;
  /** What its sender has put into it. */
  payload: unknown;
}

/** A press on a notification, or on one of its buttons. */
export interface NotificationPress {
  notification: SystemNotification;
  /** The button's id; anything else stands for the notification itself. */
  action?: string;
}

export interface NotificationButton {
  id: string;
  title: string;
  /** Otherwise a press changes nothing but that the notification goes. */
  opensApp: boolean;
}

/** How notifications of a kind come, and what can be done at once. */
export interface NotificationKind {
  id: string;
  /** In Android's settings, where the user can silence it; without one it has no place there. */
  name?: string;
  vibrates?: boolean;
  buttons: readonly NotificationButton[];
}

export interface PushListener {
  /** A notification came while the app is in front; the phone itself shows nothing then. */
  onReceived(notification: SystemNotification): void;
  /** One came while the app is in the background, where the phone itself shows it. */
  onReceivedInBackground(notification: SystemNotification): void;
  /** Also for the press that started the app, which comes first and says so. */
  onPressed(press: NotificationPress, isStart: boolean): void;
  /** The push service has given the phone another address. */
  onToken(token: string): void;
}

/** The maker's module for Android: it knows the notification that opened the app, and draws the buttons of others. */
interface MakersModule {
  getInitialNotificationFromIntent?(): Promise<IntentExtras | null>;
  clearInitialNotification?(): void;
  dismissNotification?(id: number | string): void;
  setNotificationChannel?(channel: object): void;
}

type IntentExtras = Readonly<Record<string, unknown>> & { action?: { identifier?: string } };

const makersModule: MakersModule =
  (Platform.OS === "android" && NativeModules.VornixNotificationsModule) || {};

const HIGH = 4;

const keyOf = ({ actionIdentifier, notification }: NotificationResponse) =>
  `${notification.request.identifier} ${actionIdentifier}`;

const loadService = () => import("expo-notifications");

function fromResponse({ actionIdentifier, notification }: NotificationResponse): NotificationPress {
  return { notification: fromRequest(notification.request), action: actionIdentifier };
}

function fromRequest({ identifier, content, trigger }: NotificationResponse["notification"]["request"]) {
  const remote = trigger && "type" in trigger && trigger.type === "push" ? trigger : undefined;
  const payload = content.data ?? remote?.payload ?? remote?.remoteMessage?.data;
  return { identifier, title: content.title ?? undefined, body: content.body ?? undefined, payload };
}

function fromIntent(extras: IntentExtras): NotificationPress {
  const identifier = extras["google.message_id"] ?? extras.notificationId;
  return {
    notification: { identifier: identifier === undefined ? undefined : String(identifier), payload: extras },
    action: extras.action?.identifier,
  };
}

/** Hears of everything that has to do with notifications, for as long as the app runs. */
export async function listenToPushes({
  onPressed,
  onReceived,
  onReceivedInBackground,
  onToken,
}: PushListener): Promise<void> {
  const service = await loadService();
  service.setNotificationHandler({
    handleNotification: async () => ({
      shouldPlaySound: false,
      shouldSetBadge: false,
      shouldShowBanner: false,
      shouldShowList: false,
    }),
  });
  const takeIntent = async (): Promise<NotificationPress | undefined> => {
    const extras = await makersModule.getInitialNotificationFromIntent?.();
    makersModule.clearInitialNotification?.();
    return extras ? fromIntent(extras) : undefined;
  };

  const opener = service.getLastNotificationResponse();
  service.clearLastNotificationResponse();
  const begin = async () => {
    const start = (await takeIntent()) ?? (opener && fromResponse(opener));
    if (start) onPressed(start, true);
  };
  const begun = begin();

  // At once, so that nothing is missed while the phone looks for what started the app.
  service.addNotificationReceivedListener(({ request }) => onReceived(fromRequest(request)));
  service.addPushTokenListener(({ data }) => onToken(String(data)));
  service.addNotificationResponseReceivedListener(async (response) => {
    // Some phones tell again of the one that started the app.
    if (opener && keyOf(response) === keyOf(opener)) return;
    await begun;
    onPressed((await takeIntent()) ?? fromResponse(response), false);
  });
  await begun;
  // Last: a phone that runs nothing in the background tells of everything else all the same.
  await listenToBackgroundPushes((payload) => onReceivedInBackground({ payload }));
}

/** The phone's address at the push service. Rejects where the user or the build doesn't allow one. */
export async function getPushToken(): Promise<string> {
  return String((await (await loadService()).getDevicePushTokenAsync()).data);
}

/**
 * What is still sent to the phone's address reaches nobody, until `getPushToken` gets it one again. An iPhone may get the
 * same, which only the cloud can take from its last user.
 */
export async function giveUpPushToken(): Promise<void> {
  await (await loadService()).unregisterForNotificationsAsync();
}

/** `describe` gives the kinds with their texts in the language of now. */
export async function setNotificationKinds(describe: () => readonly NotificationKind[]): Promise<void> {
  const service = await loadService();
  for (const { id, name, vibrates, buttons } of describe()) {
    if (Platform.OS === "android" && name) {
      await service.setNotificationChannelAsync(id, {
        name,
        importance: service.AndroidImportance.HIGH,
        showBadge: false,
        enableVibrate: vibrates,
      });
      makersModule.setNotificationChannel?.({
        channelId: id,
        name,
        importance: HIGH,
        showBadge: false,
        ...(vibrates && { enableVibration: true }),
        actions: buttons.map((button) => ({
          actionId: button.id,
          name: button.title,
          activationMode: button.opensApp ? "foreground" : "dismiss",
        })),
      });
    }
    if (buttons.length === 0) continue;
    await service.setNotificationCategoryAsync(
      id,
      buttons.map((button) => ({
        identifier: button.id,
        buttonTitle: button.title,
        options: { opensAppToForeground: button.opensApp, isAuthenticationRequired: false },
      })),
    );
  }
}

/** Takes a notification away by the id that Android knows it by. */
export function dismissNotification(id: number | string): void {
  makersModule.dismissNotification?.(id);
}

/** Takes those away that are over, of all that the phone shows of the app. */
export async function dismissNotifications(
  isOver: (shown: SystemNotification, shownAt: number) => boolean,
): Promise<void> {
  const service = await loadService();
  for (const { date, request } of await service.getPresentedNotificationsAsync()) {
    const shownAt = Platform.OS === "ios" ? date * 1000 : date;
    if (isOver(fromRequest(request), shownAt)) await service.dismissNotificationAsync(request.identifier);
  }
}

export async function dismissAllNotifications(): Promise<void> {
  await (await loadService()).dismissAllNotificationsAsync();
}

/** Has the phone take a notification as if it came from the push service. */
export async function deliverNotification(
  { identifier, title, body, payload }: SystemNotification,
  kind: string,
): Promise<void> {
  await (await loadService()).scheduleNotificationAsync({
    identifier,
    content: {
      title,
      body,
      data: typeof payload === "object" && payload !== null ? { ...payload } : {},
      categoryIdentifier: kind,
    },
    trigger: Platform.OS === "android" ? { channelId: kind } : null,
  });
}
