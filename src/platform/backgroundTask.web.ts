import type { BackgroundTaskOptions } from "./backgroundTask";

export type { BackgroundTaskOptions };

/** Only Android lets an app work on under a notification. */
export async function startBackgroundTask(
  _options: BackgroundTaskOptions,
  _body?: () => Promise<void>,
): Promise<() => Promise<void>> {
  return async () => undefined;
}
