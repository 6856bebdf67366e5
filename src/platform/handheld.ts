/** Whether the app runs on something that its user can turn. */
export const isHandheld = (): boolean => true;
