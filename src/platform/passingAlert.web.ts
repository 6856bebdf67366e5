import { Alert } from "./alert.web";
import { closeDialogs } from "./dialogElement.web";

export const showPassingAlert = Alert.alert;

export const endPassingAlerts = closeDialogs;

/** The browser's dialogs need no place in the tree. */
export const PassingAlerts = (): null => null;
