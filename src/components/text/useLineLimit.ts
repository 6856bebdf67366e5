import { useWindowDimensions } from "react-native";

/** So many lines in letters of the usual size, and more in larger ones, so that as much can be read. */
export function useLineLimit(lines: number): number {
  const { fontScale } = useWindowDimensions();
  return Math.ceil(lines * Math.max(1, fontScale));
}
