/*
 * Shows a checkbox in one of two looks, chosen by version. Both get their press handling and
 * accessibility state from touchableProps and differ in how they draw the box. Neither keeps the
 * value: a press hands the opposite value to onToggle, and the box changes once its owner passes a
 * new one.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useTheme } from "@/content/theme";
import { OWN_COLORS } from "@/platform/ownColors";
import { Icon } from "../icon/Icon";
import { Touchable } from "../pressable/Touchable";

export interface CheckboxProps {
  version?: number;
  value?: boolean;
  /** Gets the wanted new value. Without it the box can't be pressed. */
  onToggle?: (value: boolean) => void;
  disabled?: boolean;
  /** First generation. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** What the box stands for, when no text beside it is read together with it. */
  accessibilityLabel?: string;
  /** The rest belongs to the second generation. */
  indeterminate?: boolean;
  underlayColor?: string;
  /** The touch area fills the parent. */
  isFullWidth?: boolean;
  accent?: string;
}

const styles = StyleSheet.create({
  box: {
    width: 25,
    height: 25,
    borderWidth: 2,
    borderRadius: 3,
    ...OWN_COLORS,
    alignItems: "center",
    justifyContent: "center",
  },
  area: { alignItems: "center", justifyContent: "center", padding: 4 },
  fill: { width: "100%", height: "100%" },
  dimmed: { opacity: 0.5 },
});

export function Checkbox(props: CheckboxProps) {
  // Any version other than 2, also a missing one, gets the first look.
  return props.version === 2 ? <CheckboxV2 {...props} /> : <CheckboxV1 {...props} />;
}

/**
 * Works out what both looks give to their Touchable, so that pressing and what a screen reader is
 * told can't drift apart.
 */
function touchableProps({
  value = false,
  onToggle,
  disabled,
  indeterminate,
  testID,
  ...rest
}: CheckboxProps) {
  // A box without onToggle counts as disabled too, and is announced and, in the second look,
  // dimmed as such.
  const isDisabled = disabled || !onToggle;
  return {
    accessibilityLabel: rest.accessibilityLabel,
    accessibilityRole: "checkbox",
    accessibilityState: { checked: indeterminate ? "mixed" : value, disabled: isDisabled },
    disabled: isDisabled,
    // An indeterminate box also sends the opposite of value: with value left out, the press asks
    // for true.
    onPress: () => onToggle?.(!value),
    testID: testID ?? "checkbox",
  } as const;
}

/**
 * Takes indeterminate out before touchableProps sees it; otherwise a box that can only draw ticked
 * or empty would be announced as mixed.
 */
function CheckboxV1({ indeterminate: _notHere, ...props }: CheckboxProps) {
  const { cm, iconSizes } = useTheme();
  const ticked = { borderColor: cm.primary.surface, backgroundColor: cm.primary.surface };
  const empty = { borderColor: cm.onsurface, backgroundColor: cm.transparent };
  return (
    <Touchable {...touchableProps(props)} activeOpacity={0.8} hitSlop={10}>
      <View style={[styles.box, props.value ? ticked : empty, props.style]}>
        {props.value && <Icon name="checkmark" size={iconSizes.sizes[1]} color={cm.primary.onsurface} />}
      </View>
    </Touchable>
  );
}

/** The box of the second generation alone, for rows that are pressed as a whole. */
export function CheckboxMark({ value, indeterminate, accent }: CheckboxProps) {
  const { cm, iconSizes } = useTheme();
  // Indeterminate wins over value, in the same order as in the accessibility state.
  const [name, color] = indeterminate
    ? (["checkboxIndeterminate", cm.inverseonsurfacecontainer] as const)
    : value
      ? (["checkboxSelected", cm.primary.onsurface] as const)
      : (["checkboxUnselected", cm.onsurface] as const);
  // Without an accent of its own the icon gets the theme colour minus its last two characters:
  // "#112233FF" would become "#112233". This relies on a colour written with eight hex digits.
  return (
    <Icon
      name={name}
      color={color}
      accent={accent ?? cm.primary.surface.slice(0, -2)}
      size={iconSizes.sizes[2]}
    />
  );
}

/**
 * The touch area either fills its parent, without extra reach, or is a square from the icon sizes
 * that reaches 2 points further. A pressed colour is set only when underlayColor is given.
 */
function CheckboxV2(props: CheckboxProps) {
  const side = useTheme().iconSizes.sizes[5];
  const touchable = touchableProps(props);
  return (
    <Touchable
      {...touchable}
      activeOpacity={0.5}
      hitSlop={props.isFullWidth ? undefined : 2}
      pressedStyle={props.underlayColor !== undefined && { backgroundColor: props.underlayColor }}
      style={[
        styles.area,
        props.isFullWidth ? styles.fill : { width: side, height: side },
        touchable.disabled && styles.dimmed,
      ]}
    >
      <CheckboxMark {...props} />
    </Touchable>
  );
}
