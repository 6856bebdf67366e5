declare module "@/core/navigation/routes" {
  interface Routes {
    notifications: undefined;
    notificationPermission: FlowParams | undefined;
  }
}

export {};
