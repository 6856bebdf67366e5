import { type RefObject, useRef } from "react";
import type { View } from "react-native";

/** For a view that understands two fingers; on phones they are its own by nature. */
export const useTwoFingers = (): RefObject<View | null> => useRef<View>(null);
