import type { TextInputProps } from "react-native";

/** Keeps the keyboard from correcting, capitalising and learning a secret, also while it is shown. */
export const secretEntry = (isShown: boolean): TextInputProps => ({
  autoCapitalize: "none",
  autoCorrect: false,
  spellCheck: false,
  // Android's keyboards learn whatever they take for words.
  ...(isShown && process.env.EXPO_OS === "android" && { keyboardType: "visible-password" }),
});
