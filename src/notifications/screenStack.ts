import { lazyScreen, type RootStack, registerScreens } from "@/core/navigation/screenStack";

export const getNotificationsScreenStack = (stack: RootStack) =>
  registerScreens(stack, {
    notifications: lazyScreen(async () => (await import("./screens/Notifications")).Notifications),
    notificationPermission: lazyScreen(
      async () => (await import("./screens/NotificationPermissionScreen")).NotificationPermissionScreen,
    ),
  });
