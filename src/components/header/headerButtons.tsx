/*
 * Turns the descriptions that screens give for header buttons into elements, in two steps. The
 * parser is set up once for a side, a theme and shared styles; run over a list, it fills gaps from
 * a preset, translates the text and works out the test ID and the spoken label. The renderer then
 * draws the parsed result without needing the theme or the presets again.
 */
import type { ReactElement } from "react";
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import type { IconName } from "@/content/icons";
import type { AppTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { Icon } from "../icon/Icon";
import { iconLabel } from "../icon/iconLabel";
import { Image, type PictureSource } from "../image/Image";
import { Touchable } from "../pressable/Touchable";
import { Text, type TextProps } from "../text/Text";

type HeaderPreset = "home" | "sd_card" | "filter" | "plus" | "close" | "back" | "text_caps" | "text";

/** What screens put into a header's button lists. */
export interface HeaderButton {
  preset?: HeaderPreset;
  /** A bitmap, drawn by first-generation headers only. */
  icon?: PictureSource;
  /** Wins over `icon`. */
  iconName?: IconName;
  iconColor?: string;
  iconHasShadow?: boolean;
  /** Wins over `text`. */
  tx?: TextProps["tx"];
  text?: string;
  /** Shows a badge when above 0. */
  itemCount?: number;
  disabled?: boolean;
  onPress?: () => void;
  /** What a screen reader says for a button without a text. */
  accessibilityLabel?: string;
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  itemCountStyle?: StyleProp<ViewStyle>;
  textCountStyle?: StyleProp<TextStyle>;
  iconWrapperStyle?: StyleProp<ViewStyle>;
}

/**
 * The picked fields are handed on as given or with a preset's value as fallback. Those declared
 * here are worked out by the parser, which is why the colour and the count are no longer optional.
 */
export interface ParsedHeaderButton
  extends Pick<
    HeaderButton,
    | "icon"
    | "iconName"
    | "iconHasShadow"
    | "iconWrapperStyle"
    | "disabled"
    | "onPress"
    | "textStyle"
    | "itemCountStyle"
    | "iconStyle"
    | "buttonStyle"
  > {
  testId: string;
  isRight: boolean;
  iconColor: string;
  iconSize: number;
  text?: string;
  itemCount: number;
  countStyles: HeaderButton["textCountStyle"];
  label?: string;
}

/**
 * Here `label` is the name of an icon, used only to find a spoken label. It does not make the
 * button draw that icon; the preset's drawing is `icon`.
 */
interface PresetButton {
  icon?: PictureSource;
  label?: IconName;
  iconStyle: ImageStyle;
  buttonStyle: ViewStyle;
  textStyle: TextStyle;
}

/**
 * Builds the whole table anew on each call, because pictures, font sizes and the opacity depend on
 * the arguments.
 */
export function getPresetButtons(theme: AppTheme, disabled = false): Record<HeaderPreset, PresetButton> {
  const { images, typography } = theme;
  // The opacity stands after the spread, so no preset can override it: 0.3 when disabled,
  // otherwise 1.
  const button = (icon?: PictureSource, parts: Partial<PresetButton> = {}): PresetButton => ({
    icon,
    label: parts.label,
    iconStyle: parts.iconStyle ?? {},
    buttonStyle: { ...parts.buttonStyle, opacity: disabled ? 0.3 : 1 },
    textStyle: parts.textStyle ?? {},
  });
  const low = { iconStyle: { height: 20 } };
  return {
    home: button(images["icons/home_regular"]),
    sd_card: button(images["icons/sd_card"]),
    filter: button(images["icons/filter"], { label: "filterStandard" }),
    plus: button(images["icons/plus"], { ...low, label: "add" }),
    close: button(images["icons/close"], { ...low, label: "cancel" }),
    back: button(images["icons/back"], { label: "back", buttonStyle: { height: 20, paddingRight: 14 } }),
    text_caps: button(undefined, {
      buttonStyle: { width: "auto", padding: 10, paddingTop: 12 },
      textStyle: { fontSize: typography.sizes.h5, textTransform: "uppercase" },
    }),
    text: button(undefined, {
      buttonStyle: { width: "auto", paddingVertical: 10, paddingHorizontal: 14 },
      textStyle: { fontSize: typography.sizes.h4, ...typography.styles.semiBold },
    }),
  };
}

/**
 * The own-property check catches names that get past the types at run time, inherited ones such as
 * "toString" included. An unknown name throws instead of giving a button without styles.
 */
export function getPresetButton(theme: AppTheme, name: HeaderPreset, disabled?: boolean): PresetButton {
  const presets = getPresetButtons(theme, disabled);
  if (!Object.hasOwn(presets, name)) throw new Error(`No header preset found for ${name}`);
  return presets[name];
}

/** Gives the function that makes a header's list of descriptions ready to draw. */
export function makeButtonParser(
  isRight: boolean,
  theme: AppTheme,
  iconStyle?: StyleProp<ImageStyle>,
  buttonStyle?: StyleProp<ViewStyle>,
) {
  // The parameters match those of an array's `map` callback, and the whole list is needed to
  // number the right side. Of three right buttons, index 0 becomes header_right_button3 and index
  // 2 header_right_button1; on the left, index 0 becomes header_left_button1.
  return (button: HeaderButton, index: number, all: readonly HeaderButton[]): ParsedHeaderButton => {
    const preset = button.preset && getPresetButton(theme, button.preset, button.disabled);
    // Right buttons count from the outer edge inwards.
    const number = isRight ? all.length - index : index + 1;
    const text = button.tx ? translate(button.tx) : button.text;
    const { itemCount = 0 } = button;
    // An empty `accessibilityLabel` is kept, since only null or undefined moves on. An empty text
    // does move on, to the label of the button's own icon and then to that of the preset's.
    const label = button.accessibilityLabel ?? (text || iconLabel(button.iconName ?? preset?.label));
    // A button's own style replaces the preset's as a whole; the two are not merged. A
    // `buttonStyle` given by a screen therefore also drops the preset's size, padding and opacity.
    // The shared style comes first in each array, so the more specific one wins where both set a
    // property.
    return {
      testId: `header_${isRight ? "right" : "left"}_button${number}`,
      isRight,
      icon: button.icon ?? preset?.icon,
      iconName: button.iconName,
      iconHasShadow: button.iconHasShadow,
      iconWrapperStyle: button.iconWrapperStyle,
      iconColor: button.iconColor ?? theme.cm.onsurface,
      iconSize: theme.iconSizes.sizes[1],
      text,
      itemCount,
      textStyle: button.textStyle ?? preset?.textStyle,
      itemCountStyle: button.itemCountStyle,
      countStyles: button.textCountStyle,
      iconStyle: [iconStyle, button.iconStyle ?? preset?.iconStyle],
      buttonStyle: [buttonStyle, button.buttonStyle ?? preset?.buttonStyle],
      disabled: button.disabled,
      onPress: button.onPress,
      // A label takes the place of all that the button shows, its badge too.
      label: label && itemCount > 0 ? `${label}, ${countText(itemCount)}` : label,
    };
  };
}

/**
 * Keeps the badge narrow: 9 gives "9" and 10 gives "9+". The spoken label uses the same form, so
 * both tell the same number.
 */
export const countText = (count: number) => (count > 9 ? "9+" : `${count}`);

/**
 * Picks one drawing: a named icon, else a picture, else the text. Since the parser has already
 * filled in a preset's picture, a button with preset "back" and a text draws the picture, and the
 * text serves only as its label.
 */
function content(button: ParsedHeaderButton, testID: string): ReactElement {
  if (button.iconName) {
    return (
      <Icon
        name={button.iconName}
        color={button.iconColor}
        size={button.iconSize}
        hasShadow={button.iconHasShadow}
        testID={`${testID}_icon`}
      />
    );
  }
  if (button.icon) return <Image source={button.icon} style={button.iconStyle} testID={`${testID}_icon`} />;
  return <Text text={button.text} style={button.textStyle} testID={`${testID}_text`} />;
}

const styles = StyleSheet.create({
  dimmed: { opacity: 0.5 },
  count: { position: "absolute", top: 0, right: -8 },
});
/**
 * `renderButton` does not apply this by itself; a disabled button gets it only when the caller
 * passes it as `disabledStyle`.
 */
export const DISABLED_BUTTON = styles.dimmed;

/** The button of first-generation headers. */
export function renderButton(button: ParsedHeaderButton, disabledStyle?: StyleProp<ViewStyle>): ReactElement {
  // The parsed ID already starts with "header_", so the final one reads
  // header_header_left_button1. The ID of the drawing inside is built on it.
  const testID = `header_${button.testId}`;
  return (
    <Touchable
      key={button.testId}
      accessibilityLabel={button.label}
      disabled={button.disabled}
      hitSlop={12}
      onPress={() => button.onPress?.()}
      style={[button.buttonStyle, button.disabled && disabledStyle]}
      testID={testID}
    >
      {content(button, testID)}
      {button.itemCount > 0 && (
        <View style={[styles.count, button.itemCountStyle]}>
          <Text text={countText(button.itemCount)} style={button.countStyles} />
        </View>
      )}
    </Touchable>
  );
}
