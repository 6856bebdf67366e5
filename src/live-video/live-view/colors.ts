/** Around a picture the screen is white or black, whatever the phone's appearance. */
export const ON_PICTURE = { dark: "#000", light: "#fff" } as const;

/** What lies behind the picture: white with the controls, black without them, grey when there is none. */
export const BACKGROUNDS = { message: "#ededed", withControls: "#fff", alone: "#000" } as const;
