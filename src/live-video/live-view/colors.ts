/** Around a picture the screen is white or black, whatever the phone's appearance. */
export const ON_PICTURE = { dark: "#000", light: "#fff" } as const;

/** What lies behind the picture: white with the controls, black without them, grey when there is none. */
export const BACKGROUNDS = { message: "#ededed", withControls: "#fff", alone: "#000" } as const;

/** Keeps a light text legible over any picture. */
export const TEXT_SHADOW = { textShadowColor: "rgba(0, 0, 0, 0.75)", textShadowRadius: 4 } as const;
