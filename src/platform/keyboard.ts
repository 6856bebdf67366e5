import { Keyboard } from "react-native";

/** Tells how much of the window's height the keyboard takes, whenever that changes. Gives back what ends it. */
export function followKeyboard(onChange: (height: number) => void): () => void {
  const listeners = [
    Keyboard.addListener("keyboardDidShow", ({ endCoordinates }) => onChange(endCoordinates.height)),
    Keyboard.addListener("keyboardDidHide", () => onChange(0)),
  ];
  return () => {
    for (const listener of listeners) listener.remove();
  };
}
