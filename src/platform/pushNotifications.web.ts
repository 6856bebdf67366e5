import { areNotificationsAllowed } from "./notificationPermission.web";
import { getPhoneId } from "./phoneId.web";
import type {
  NotificationKind,
  NotificationPress,
  PushListener,
  SystemNotification,
} from "./pushNotifications";

export type {
  NotificationButton,
  NotificationKind,
  NotificationPress,
  PushListener,
  SystemNotification,
} from "./pushNotifications";

// Nothing pushes to a browser but the demo cloud, which lives in the page itself.

interface WorkerMessage {
  press?: NotificationPress;
  isStart?: boolean;
}

let listener: PushListener | undefined;
let describeKinds: () => readonly NotificationKind[] = () => [];

/** Only somebody who allows notifications has need of the worker. */
async function openWorker(): Promise<ServiceWorkerRegistration | undefined> {
  if (!(await areNotificationsAllowed())) return undefined;
  await navigator.serviceWorker.register(new URL("notifications.js", document.baseURI));
  return navigator.serviceWorker.ready;
}

export async function listenToPushes(newListener: PushListener): Promise<void> {
  listener = newListener;
  navigator.serviceWorker?.addEventListener("message", ({ data }: MessageEvent<WorkerMessage>) => {
    if (data.press) listener?.onPressed(data.press, data.isStart === true);
  });
  (await openWorker())?.active?.postMessage("whatOpened");
}

export const getPushToken = (): Promise<string> => getPhoneId();

export async function giveUpPushToken(): Promise<void> {}

/** Asked for when a notification shows: at the start the texts of its buttons aren't there yet. */
export async function setNotificationKinds(describe: () => readonly NotificationKind[]): Promise<void> {
  describeKinds = describe;
}

export function dismissNotification(_id: number | string): void {}

export async function dismissNotifications(
  isOver: (shown: SystemNotification, shownAt: number) => boolean,
): Promise<void> {
  const shown = await (await openWorker())?.getNotifications();
  for (const notification of shown ?? [])
    if (isOver(notification.data, notification.data.shownAt)) notification.close();
}

export const dismissAllNotifications = (): Promise<void> => dismissNotifications(() => true);

/** What comes while nobody looks at the page goes to the browser, which tells the user of it elsewhere. */
export async function deliverNotification(notification: SystemNotification, kind: string): Promise<void> {
  const worker = document.visibilityState === "hidden" ? await openWorker() : undefined;
  if (!worker) {
    listener?.onReceived(notification);
    return;
  }
  const buttons = describeKinds().find(({ id }) => id === kind)?.buttons ?? [];
  const options = {
    body: notification.body,
    tag: notification.identifier,
    icon: new URL("favicon.svg", document.baseURI).href,
    actions: buttons.map(({ id, title }) => ({ action: id, title })),
    data: {
      ...notification,
      shownAt: Date.now(),
      quietActions: buttons.filter(({ opensApp }) => !opensApp).map(({ id }) => id),
    },
  };
  await worker.showNotification(notification.title ?? "", options);
  listener?.onReceivedInBackground(notification);
}
