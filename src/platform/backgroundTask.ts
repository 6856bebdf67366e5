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

/**
 * Keeps the app at work while another one is in front, with a notification that says so. `body` runs until
 * `stopBackgroundTask`.
 */
export async function startBackgroundTask(
  options: BackgroundTaskOptions,
  body: () => Promise<void>,
): Promise<void> {
  const { taskName, title, description, color, linkingUri, purpose } = options;
  notifee.registerForegroundService(body);
  const channelId = await notifee.createChannel({ id: "background", name: taskName });
  await notifee.displayNotification({
    id: "background",
    title,
    body: description,
    data: linkingUri === undefined ? {} : { linkingUri },
    android: {
      channelId,
      asForegroundService: true,
      foregroundServiceTypes: [types[purpose]],
      smallIcon: NOTIFICATION_ICON,
      color,
      pressAction: { id: "default" },
    },
  });
}

export const stopBackgroundTask = (): Promise<void> => notifee.stopForegroundService();
