import type { ReactNode, Ref } from "react";
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from "react-native";
import { useSaidDisabled } from "@/platform/saidDisabled";
import { pressedBySpace } from "@/platform/spaceKey";
import { TouchSlop } from "@/platform/touchSlop";
import { spokenLabel } from "./spokenLabel";

export interface TouchableProps extends Omit<PressableProps, "children" | "style" | "hitSlop"> {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Merged after `style` while the finger is down. */
  pressedStyle?: StyleProp<ViewStyle>;
  /** Opacity while the finger is down; 1 keeps the look. */
  activeOpacity?: number;
  /** Widens the touch area on every side. */
  hitSlop?: number;
  ref?: Ref<View>;
}

/** Everything that can be pressed: a button for screen readers and keyboards unless it says otherwise. */
export function Touchable(props: TouchableProps) {
  const { children, style, pressedStyle, activeOpacity = 0.5, hitSlop, accessibilityLabel, ...rest } = props;
  const { checked, selected, expanded, disabled } = props.accessibilityState ?? {};
  const ref = useSaidDisabled(Boolean(disabled && !props.disabled), props.ref);
  return (
    <Pressable
      accessibilityRole="button"
      // Browsers know the states by these names alone.
      aria-checked={checked}
      aria-expanded={expanded}
      aria-selected={selected}
      {...pressedBySpace}
      {...rest}
      ref={ref}
      accessibilityLabel={spokenLabel(props)}
      hitSlop={hitSlop}
      style={({ pressed }) => [
        style,
        pressed && activeOpacity < 1 && { opacity: activeOpacity },
        pressed && pressedStyle,
      ]}
    >
      {children}
      {hitSlop ? <TouchSlop slop={hitSlop} /> : null}
    </Pressable>
  );
}
