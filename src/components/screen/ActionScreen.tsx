/*
 * Lays out a header and, below it, content centred between two empty views that share the free
 * height equally. Other props go on to `Screen`.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { Header, type HeaderProps } from "../header/Header";
import { Screen, type ScreenProps } from "./Screen";

export interface ActionScreenProps extends ScreenProps {
  headerProps?: HeaderProps;
  children?: ReactNode;
}

const styles = StyleSheet.create({
  space: { flex: 1 },
  content: { justifyContent: "center" },
});

/** A screen with its content in the middle of the free height. */
export function ActionScreen({ headerProps, children, ...screen }: ActionScreenProps) {
  const { cm, spacing } = useTheme();
  // The caller's props come after `style`, so a style passed in replaces the surface colour
  // instead of being merged with it.
  return (
    <Screen style={{ backgroundColor: cm.surface }} {...screen}>
      <Header {...headerProps} />
      <View style={styles.space} />
      <View style={[styles.content, { padding: spacing.sizes[4] }]}>{children}</View>
      <View style={styles.space} />
    </Screen>
  );
}
