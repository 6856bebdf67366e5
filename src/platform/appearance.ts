import { useColorScheme } from "react-native";

/** What the user chose for the whole phone or browser, followed while the component is shown. */
export function useSystemAppearance(): "light" | "dark" {
  return useColorScheme() === "dark" ? "dark" : "light";
}
