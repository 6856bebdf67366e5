import { useEffect, useState } from "react";
import { Keyboard, Platform } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

/** How much of the window's height the keyboard takes. */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  const insets = useSafeAreaInsets();
  useEffect(() => {
    const listeners = [
      Keyboard.addListener("keyboardDidShow", ({ endCoordinates }) => setHeight(endCoordinates.height)),
      Keyboard.addListener("keyboardDidHide", () => setHeight(0)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  // Android measures it from its navigation bar, under which the window reaches.
  return height > 0 && Platform.OS === "android" ? height + insets.bottom : height;
}
