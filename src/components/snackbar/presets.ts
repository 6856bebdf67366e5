/*
 * Maps each snackbar preset to a background colour from the theme and a text colour that title and
 * subtitle share.
 */
import type { TextStyle, ViewStyle } from "react-native";
import type { AppTheme } from "@/content/theme";

export type SnackbarPreset = "default" | "secondary" | "danger" | "warning";

export interface SnackbarLook {
  container: ViewStyle;
  title: TextStyle;
  subtitle: TextStyle;
  actionText: TextStyle;
}

const look = (backgroundColor: string, color: string, actionText: TextStyle = { color }): SnackbarLook => ({
  container: { backgroundColor },
  title: { color },
  subtitle: { color },
  actionText,
});

export function getSnackbarPresets({ cm }: AppTheme): Record<SnackbarPreset, SnackbarLook> {
  // The empty action style gives the default preset's button no colour of its own here; the other
  // three leave that argument out, so their button takes the title's colour.
  return {
    default: look(cm.inversesurfacecontainer, cm.inverseonsurface, {}),
    secondary: look(cm.inversesurface, cm.inverseonsurface),
    danger: look(cm.error.surface, cm.error.onsurface),
    warning: look(cm.accent.accent6, cm.accent.onaccent6),
  };
}
