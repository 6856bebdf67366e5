/*
 * Declares the notification pages' parameters and merges them into the app's route types.
 */
import type { FlowParams } from "@/core/navigation/routes";

export interface NotificationsRoutes {
  notifications: undefined;
  notificationPermission: FlowParams | undefined;
}

declare module "@/core/navigation/routes" {
  interface Routes extends NotificationsRoutes {}
}
