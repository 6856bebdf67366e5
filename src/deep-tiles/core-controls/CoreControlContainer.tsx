import type { ComponentType, ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useIsSmallDevice } from "@/common/useIsSmallDevice";
import { useTheme } from "@/content/theme";

export interface CoreControlContainerProps {
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  /** The control, and what belongs below it. */
  children?: ReactNode;
}

const styles = StyleSheet.create({ page: { flexGrow: 1, alignItems: "center" } });

/** Gives the controls of all pages the same place. */
export function CoreControlContainer({ style, contentStyle, children }: CoreControlContainerProps) {
  const { cm, spacing } = useTheme();
  const isSmallDevice = useIsSmallDevice();
  return (
    <View style={[styles.page, { backgroundColor: cm.surface }, style]}>
      <View
        style={[
          { paddingTop: spacing.sizes[7] },
          contentStyle,
          isSmallDevice && { paddingTop: spacing.sizes[3] },
        ]}
      >
        {children}
      </View>
    </View>
  );
}

/** A control that needs no properties, in its place. */
export function withCoreControlContainer(props: CoreControlContainerProps, Control: ComponentType) {
  return function ContainedControl() {
    return (
      <CoreControlContainer {...props}>
        <Control />
      </CoreControlContainer>
    );
  };
}
