/*
 * Ties each notification route to its screen through a dynamic import, so that loading this module
 * doesn't load the screens; ScreensOf checks the map against the routes.
 */
import { lazyScreen, type RootStack, registerScreens, type ScreensOf } from "@/core/navigation/screenStack";
import type { NotificationsRoutes } from "./routes";

const screens: ScreensOf<NotificationsRoutes> = {
  notifications: lazyScreen(async () => (await import("./screens/Notifications")).Notifications),
  notificationPermission: lazyScreen(
    async () => (await import("./screens/NotificationPermissionScreen")).NotificationPermissionScreen,
  ),
};

export const getNotificationsScreenStack = (stack: RootStack) => registerScreens(stack, screens);
