/*
 * Tints the platform's refresh control in the theme's primary colour; the props come last, so a
 * caller's colours win.
 */
import type { RefreshControlProps } from "react-native";
import { useTheme } from "@/content/theme";
import { RefreshControl } from "@/platform/refreshControl";

/** The pull-to-refresh control of lists. */
export function RefreshLoader(props: RefreshControlProps) {
  const { surface } = useTheme().cm.primary;
  return <RefreshControl tintColor={surface} colors={[surface]} {...props} />;
}
