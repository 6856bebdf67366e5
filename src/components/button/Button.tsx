/*
 * Draws a pressable pill whose look comes from a named preset. `getPreset` returns four styles
 * with the disabled look already merged in, and the `Pressable` only picks the pressed or the
 * resting pair. `version` 2 selects the other generation of presets, leaves the font to `Text` and
 * adds "_v2" to the test identifiers. A grave button sends its press through `useMeantPress`, the
 * others call `onPress` directly.
 */
import type { ReactNode, Ref } from "react";
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { useTheme } from "@/content/theme";
import { spokenLabel } from "../pressable/spokenLabel";
import { useMeantPress } from "../pressable/useMeantPress";
import { Text, type TextProps } from "../text/Text";
import { type ButtonPreset, getPreset } from "./presets";

export interface ButtonProps extends Omit<PressableProps, "children" | "style" | "disabled"> {
  preset?: ButtonPreset;
  version?: number;
  /** Wins over `title`. */
  tx?: TextProps["tx"];
  txOptions?: TextProps["txOptions"];
  title?: string;
  /** Takes the label's place in the first generation. */
  children?: ReactNode;
  disabled?: boolean;
  /** Makes the button as wide as its label. */
  fitToContent?: boolean;
  /** Deletes, cancels, buys or sends: it takes no press that may have been meant for what lay there before. */
  isGrave?: boolean | "urgent";
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  ref?: Ref<View>;
}

/**
 * These presets get the fitting wrapper even when `fitToContent` is false.
 */
const FITTED: ReadonlySet<ButtonPreset> = new Set(["tertiary", "tertiaryNegative", "link"]);

/**
 * Supplies the default of `isGrave` only: an explicit `false` still turns it off for a "danger"
 * button.
 */
const GRAVE: ReadonlySet<ButtonPreset> = new Set(["danger", "dangerInverse", "tertiaryNegative"]);

const styles = StyleSheet.create({
  pill: { alignItems: "center", justifyContent: "center", borderRadius: 100, minHeight: 44 },
  label: { textAlign: "center", borderRadius: 100 },
  fitted: { flexDirection: "row", flexGrow: 1 },
});

export function Button(props: ButtonProps) {
  const {
    preset = "primary",
    version = 1,
    tx,
    txOptions,
    title,
    children,
    disabled = false,
    fitToContent = false,
    isGrave = GRAVE.has(preset),
    style,
    textStyle,
    testID,
    accessibilityState,
    onPress,
    ...rest
  } = props;
  // A hook has to run in every render, so it is called for plain buttons too. Which handler counts
  // is decided at `onPress` below.
  const onMeantPress = useMeantPress(onPress, tx ?? title, isGrave === "urgent");
  const theme = useTheme();
  const resolved = getPreset(theme, preset, disabled, version);
  const second = version === 2;
  const suffix = second ? "_v2" : "";
  // It comes before the preset's style in both lists, so a preset with a padding of its own, such
  // as "link", overrides it.
  const padding = { padding: theme.spacing.sizes[2] };
  const face = second ? undefined : [theme.typography.types.button, theme.typography.styles.semiBold];

  // `rest` can replace the role but not what follows it. The caller's `testID` names the label
  // alone: "save" gives "save_text", or "save_text_v2" in the second generation, while the
  // pressable keeps its common identifier. `style` and `textStyle` come last and win over the
  // preset.
  const button = (
    <Pressable
      accessibilityRole={preset === "link" ? "link" : "button"}
      {...rest}
      accessibilityLabel={spokenLabel(props)}
      accessibilityState={{ ...accessibilityState, disabled }}
      disabled={disabled}
      onPress={isGrave ? onMeantPress : onPress}
      style={({ pressed }) => [styles.pill, padding, pressed ? resolved.pressedStyle : resolved.style, style]}
      testID={`button_main_container${suffix}`}
    >
      {({ pressed }) =>
        !second && children ? (
          children
        ) : (
          <Text
            version={second ? 2 : 1}
            preset={second ? "button" : "default"}
            tx={tx}
            txOptions={txOptions}
            text={title}
            testID={`${testID ?? "button"}_text${suffix}`}
            style={[
              styles.label,
              padding,
              face,
              pressed ? resolved.pressedTextStyle : resolved.textStyle,
              textStyle,
            ]}
          />
        )
      }
    </Pressable>
  );
  // Inside a row the button takes the width of its content instead of stretching across its
  // parent.
  return fitToContent || FITTED.has(preset) ? <View style={styles.fitted}>{button}</View> : button;
}
