import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { holdBrightness } from "@/platform/brightness";

/** Keeps the screen at a brightness from 0 to 1 while the page that calls it is in front. */
export function useScreenBrightness(level: number): void {
  useFocusEffect(useCallback(() => holdBrightness(level), [level]));
}
