import type { NotificationTaskPayload } from "expo-notifications";
import { defineTask } from "expo-task-manager";
import { AppState } from "react-native";

const TASK = "pushesInBackground";

let listener: ((payload: unknown) => void) | undefined;

/** What the sender calls the body may be a record, as text, or no more than words for the user. */
function readPayload({ dataString, ...data }: { dataString?: string | null }): unknown {
  try {
    const body: unknown = dataString && JSON.parse(dataString);
    return typeof body === "object" && body ? body : data;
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
