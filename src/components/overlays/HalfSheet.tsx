import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useTheme } from "@/content/theme";

export interface HalfSheetProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Reaches under the phone's home bar. */
  unsafe?: boolean;
}

const styles = StyleSheet.create({
  sheet: {
    flex: 1,
    width: "100%",
    height: "50%",
    padding: 16,
    borderTopLeftRadius: 25,
    borderTopRightRadius: 25,
  },
});

/** A surface with curved top corners, half as high as its parent. No page shows it. */
export function HalfSheet({ children, style, unsafe = false }: HalfSheetProps) {
  const { cm } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const reach = { marginBottom: unsafe ? -bottom : 0, backgroundColor: cm.surfacecontainer };
  return <View style={[styles.sheet, reach, style]}>{children}</View>;
}
