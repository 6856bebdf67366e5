import notifee, { AndroidForegroundServiceType } from "react-native-notify-kit";

export interface BackgroundTaskOptions {
  /** Names the kind of notification in the phone's settings. */
  taskName: string;
  title: string;
  description: string;
  color: string;
  /** The app's own address, for a tap on the notification. */
  linkingUri?: string;
  /** The system grants each by itself. */
  purpose: "listening" | "playback";
}

/** The name under which the phone's project has the picture that the app's other notifications show too. */
const NOTIFICATION_ICON = "notification_icon";

const types = {
  listening: AndroidForegroundServiceType.FOREGROUND_SERVICE_TYPE_MICROPHONE,
  playback: AndroidForegroundServiceType.FOREGROUND_SERVICE_TYPE_MEDIA_PLAYBACK,
};

/** All that goes on now, the newest last. The system gives an app one such service, with one notification. */
const tasks = new Set<BackgroundTaskOptions>();
let endService: (() => void) | undefined;
let lastChange: Promise<unknown> = Promise.resolve();

async function showNewest(): Promise<void> {
  const newest = [...tasks].at(-1);
  if (!newest) {
    endService?.();
    return notifee.stopForegroundService();
  }
  const { taskName, title, description, color, linkingUri } = newest;
  const channelId = await notifee.createChannel({ id: "background", name: taskName });
  await notifee.displayNotification({
    id: "background",
    title,
    body: description,
    data: linkingUri === undefined ? {} : { linkingUri },
    android: {
      channelId,
      asForegroundService: true,
      foregroundServiceTypes: [...new Set([...tasks].map(({ purpose }) => types[purpose]))],
      smallIcon: NOTIFICATION_ICON,
      color,
      pressAction: { id: "default" },
    },
  });
}

/** One change after another: a notification that comes late would bring back a service that has ended. */
function follow(): Promise<void> {
  const change = lastChange.then(showNewest);
  lastChange = change.catch(() => undefined);
  return change;
}

/**
 * Keeps the app at work while another one is in front, with a notification that says so, until what it resolves to is
 * called. Several tasks can go on at the same time. `body` is what only such a task has to do.
 */
export async function startBackgroundTask(
  options: BackgroundTaskOptions,
  body?: () => Promise<void>,
): Promise<() => Promise<void>> {
  // The service lasts for as long as this promise.
  notifee.registerForegroundService(
    () =>
      new Promise((resolve) => {
        endService = resolve;
      }),
  );
  const task = { ...options };
  tasks.add(task);
  const stop = async () => {
    if (tasks.delete(task)) await follow();
  };
  try {
    await follow();
  } catch (error) {
    tasks.delete(task);
    throw error;
  }
  void body?.();
  return stop;
}
