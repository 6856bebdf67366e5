// Old browsers, and pages that came without encryption, have no notifications.
const isOffered = "Notification" in globalThis && "serviceWorker" in navigator;

export const areNotificationsAllowed = async (): Promise<boolean> =>
  isOffered && Notification.permission === "granted";

/** The browser asks the user, unless he has decided before. */
export const requestNotificationPermission = async (): Promise<boolean> =>
  isOffered && (await Notification.requestPermission()) === "granted";
