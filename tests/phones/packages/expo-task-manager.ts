/*
 * Offers just the name of the event that runs tasks.
 */
import type { NativePackage } from "./types";

export const taskManager: NativePackage = () => ({
  expoModules: { ExpoTaskManager: { EVENT_NAME: "TaskManager.executeTask" } },
});
