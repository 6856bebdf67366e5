import type { NotificationTaskPayload } from "expo-notifications";
import { defineTask } from "expo-task-manager";
import { AppState } from "react-native";

const TASK = "pushesInBackground";

let listener: ((payload: unknown) => void) | undefined;

function readPayload({ dataString, ...data }: { dataString?: string }): unknown {
  try {
    return dataString === undefined ? data : JSON.parse(dataString);
  } catch {
    return data;
  }
}

// A phone may run the app's code for a push alone, and looks for the task as soon as that is loaded.
defineTask<NotificationTaskPayload>(TASK, async ({ data }) => {
  const isPress = "actionIdentifier" in data;
  if (!isPress && AppState.currentState !== "active") listener?.(readPayload(data.data));
});

/** Hears what the pushes carry that come while the app is in the background. */
export async function listenToBackgroundPushes(newListener: (payload: unknown) => void): Promise<void> {
  listener = newListener;
  const { registerTaskAsync } = await import("expo-notifications");
  await registerTaskAsync(TASK);
}
