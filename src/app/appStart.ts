/** This module is loaded with the first of the app's code. */
export const appStart = Date.now();
