/*
 * Offers two labels side by side, of which exactly one is selected, like a pair of radio buttons.
 * The selection lives in the component's own state; a press changes it and then reports the side
 * to the owner. Both halves come from one inner function, so they differ only in side, label and
 * rounded corners.
 */
import { useState } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { useTheme } from "@/content/theme";
import { OWN_COLORS } from "@/platform/ownColors";
import { Touchable, type TouchableProps } from "../pressable/Touchable";
import { Text } from "../text/Text";

/**
 * The same name serves as a value and as a type, so callers may write LabelToggleStates.LEFT or
 * plain "left".
 */
export const LabelToggleStates = { LEFT: "left", RIGHT: "right" } as const;
export type LabelToggleStates = (typeof LabelToggleStates)[keyof typeof LabelToggleStates];

/**
 * The three props left out are set by the halves themselves. Whatever else is passed goes to both
 * halves alike, a testID included.
 */
export interface LabelToggleProps extends Omit<TouchableProps, "children" | "style" | "onPress"> {
  leftLabel?: string;
  rightLabel?: string;
  /** The side selected at first; from then on the toggle keeps its own selection. */
  activeSide?: LabelToggleStates;
  onSelectionChanged: (change: { selected: LabelToggleStates }) => void;
  disabled?: boolean;
  textOnly?: boolean;
}

const styles = StyleSheet.create({
  row: { flexDirection: "row" },
  half: { width: "50%", alignItems: "center", justifyContent: "center", ...OWN_COLORS },
});

export function LabelToggle({
  leftLabel,
  rightLabel,
  activeSide = LabelToggleStates.LEFT,
  onSelectionChanged,
  disabled = false,
  textOnly = false,
  ...rest
}: LabelToggleProps) {
  const { cm, spacing } = useTheme();
  // Read on the first render only. To start again from another activeSide, the owner has to mount
  // the toggle anew, for instance with a different key.
  const [selected, setSelected] = useState(activeSide);
  const corner = spacing.sizes[4];

  // The corners passed in are the outer ones, so the halves meet in a straight edge.
  const half = (side: LabelToggleStates, label: string | undefined, corners: ViewStyle) => {
    const isSelected = side === selected;
    const fill = isSelected ? cm.inversesurfacecontainer : cm.surfacecontainer;
    // Without a filled background the selected label needs the colour for plain surfaces rather
    // than the inverse one.
    const active = textOnly ? cm.onsurface : cm.inverseonsurface;
    // Order matters: rest can replace the role and the accessibility state, but not disabled,
    // hitSlop or onPress, which come after it.
    return (
      <Touchable
        accessibilityRole="radio"
        accessibilityState={{ checked: isSelected, disabled }}
        {...rest}
        disabled={disabled}
        hitSlop={6}
        onPress={() => {
          // Pressing the side that is already selected reports it again, so the owner must bear
          // repeated calls.
          setSelected(side);
          onSelectionChanged({ selected: side });
        }}
        style={[
          styles.half,
          { height: spacing.sizes[6] },
          !textOnly && { ...corners, backgroundColor: fill },
        ]}
      >
        <Text
          version={2}
          preset="button"
          numberOfLines={1}
          text={label}
          style={{ color: isSelected ? active : cm.onsurfacevariant }}
        />
      </Touchable>
    );
  };

  return (
    <View accessibilityRole="radiogroup" style={styles.row}>
      {half("left", leftLabel, { borderTopLeftRadius: corner, borderBottomLeftRadius: corner })}
      {half("right", rightLabel, { borderTopRightRadius: corner, borderBottomRightRadius: corner })}
    </View>
  );
}
