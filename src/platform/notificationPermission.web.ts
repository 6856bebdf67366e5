// No messages reach the app in a browser, so there is nothing to allow.

export const areNotificationsAllowed = async (): Promise<boolean> => false;

export const requestNotificationPermission = async (): Promise<boolean> => false;
