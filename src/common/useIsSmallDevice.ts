import { useWindowDimensions } from "react-native";

/** True on phones whose longer side is too short for the roomy layouts. */
export function useIsSmallDevice(): boolean {
  const { width, height } = useWindowDimensions();
  return Math.max(width, height) < 700;
}
