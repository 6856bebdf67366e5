/** Opens every network of the demo home. Its pages tell it, and its devices find the way in with nothing else. */
export const WIFI_PASSWORD = "home-password";
