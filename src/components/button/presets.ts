/*
 * Works out how a button looks from theme, preset name, generation and disabled state. The first
 * generation defines a look for each name, and the second is derived from it with three of them
 * changed, so an edit to the first usually shows in both. `getPreset` is the last step: it fills
 * in absent pressed looks, lays the disabled look on top and returns flat styles that `Button` can
 * use as they are.
 */
import { StyleSheet, type TextStyle, type ViewStyle } from "react-native";
import type { AppTheme } from "@/content/theme";
import { darkenPressedColor } from "@/core/colors";
import { onceForEachTheme } from "../theme";

/**
 * `ButtonPreset` is derived from this list, and the records below are keyed by it, so a new name
 * doesn't compile until it has a look.
 */
const NAMES = [
  "primary",
  "secondary",
  "tertiary",
  "tertiaryNegative",
  "danger",
  "dangerInverse",
  "link",
] as const;
export type ButtonPreset = (typeof NAMES)[number];

/** A pressed look that is absent is the resting one. */
interface ButtonLook {
  style: ViewStyle;
  pressedStyle?: ViewStyle;
  disabledStyle: ViewStyle;
  textStyle: TextStyle;
  pressedTextStyle?: TextStyle;
  disabledTextStyle: TextStyle;
}

type ButtonPresets = Readonly<Record<ButtonPreset, ButtonLook>>;

/**
 * Unlike in `ButtonLook`, nothing is optional here: the fallbacks and the disabled look have been
 * applied.
 */
interface ButtonStyles {
  style: ViewStyle;
  pressedStyle: ViewStyle;
  textStyle: TextStyle;
  pressedTextStyle: TextStyle;
}

const firstGeneration = onceForEachTheme(({ cm, spacing }): ButtonPresets => {
  // Also clears the background, whereas `dimmed` leaves a filled button its colour at half
  // strength.
  const faded = { backgroundColor: cm.transparent, opacity: 0.5 };
  const dimmed = { opacity: 0.5 };
  const mutedLink = { backgroundColor: cm.transparent, color: cm.onsurfacevariant };
  // Without the annotation, "auto" would widen to `string` and no longer fit `ViewStyle`.
  const toContent: ViewStyle = { width: "auto" };

  // Sets no pressed text style, so the label keeps its colour while the surface darkens.
  const filled = (role: { surface: string; onsurface: string }) => ({
    style: { backgroundColor: role.surface },
    pressedStyle: { backgroundColor: darkenPressedColor(role.surface) },
    textStyle: { color: role.onsurface },
  });
  // The counterpart of `filled`: the label darkens, and without a pressed style the box stays as
  // it is.
  const lettered = (color: string) => ({
    textStyle: { color },
    pressedTextStyle: { color: darkenPressedColor(color) },
  });
  const linkText: TextStyle = {
    color: cm.onsurface,
    textDecorationLine: "underline",
    padding: 0,
    backgroundColor: cm.transparent,
  };

  return {
    primary: {
      ...filled(cm.primary),
      disabledStyle: { backgroundColor: cm.surfacedim, opacity: 0.5 },
      disabledTextStyle: { color: cm.onsurfacevariant },
    },
    secondary: {
      ...lettered(cm.primary.surface),
      style: {},
      disabledStyle: faded,
      disabledTextStyle: { color: cm.secondary.surface },
    },
    tertiary: {
      ...lettered(cm.primary.surface),
      style: toContent,
      disabledStyle: faded,
      disabledTextStyle: { color: cm.secondary.surface },
    },
    tertiaryNegative: {
      ...lettered(cm.error.surface),
      style: toContent,
      disabledStyle: faded,
      disabledTextStyle: { color: cm.onsurfacevariant },
    },
    danger: { ...filled(cm.error), disabledStyle: dimmed, disabledTextStyle: {} },
    dangerInverse: {
      ...lettered(cm.error.surface),
      style: { backgroundColor: cm.transparent },
      disabledStyle: dimmed,
      disabledTextStyle: {},
    },
    link: {
      style: { alignItems: "flex-start", padding: spacing.sizes[1], backgroundColor: cm.transparent },
      disabledStyle: mutedLink,
      textStyle: linkText,
      pressedTextStyle: { ...linkText, color: darkenPressedColor(cm.onsurface) },
      disabledTextStyle: mutedLink,
    },
  };
});

/**
 * Calls the first generation with the same theme, and the presets gathered in `same` pass through
 * unchanged.
 */
const secondGeneration = onceForEachTheme((theme): ButtonPresets => {
  const { cm } = theme;
  const { danger, dangerInverse, link, ...same } = firstGeneration(theme);
  // An empty style and an absent one differ here. `pressedStyle: {}` is a value, so a pressed
  // "dangerInverse" takes nothing from its resting box. `pressedTextStyle: undefined` makes a
  // pressed "link" fall back to its resting text.
  return {
    ...same,
    danger: {
      ...danger,
      disabledStyle: { backgroundColor: cm.onsurfacevariant, opacity: 0.5 },
      disabledTextStyle: {},
    },
    dangerInverse: { ...dangerInverse, pressedStyle: {}, disabledTextStyle: { color: cm.onsurfacevariant } },
    link: { ...link, pressedTextStyle: undefined },
  };
});

/**
 * Any version other than 2 gets the first generation.
 */
export function getPresets(theme: AppTheme, version = 1): ButtonPresets {
  return version === 2 ? secondGeneration(theme) : firstGeneration(theme);
}

/**
 * The check concerns names that get past the type. `Object.hasOwn` also turns away inherited ones
 * such as "toString", which a plain lookup would find.
 */
export function getPreset(theme: AppTheme, name: ButtonPreset, disabled = false, version = 1): ButtonStyles {
  const presets = getPresets(theme, version);
  if (!Object.hasOwn(presets, name)) throw new Error(`No button preset found for ${name}`);
  const look = presets[name];
  // Later entries win and `false` is skipped. A disabled "primary" starts with its own surface
  // colour and ends with `surfacedim` at opacity 0.5. The pressed style ends the same way, so a
  // disabled button shows no change.
  const box = (style: ViewStyle) => StyleSheet.flatten<ViewStyle>([style, disabled && look.disabledStyle]);
  const label = (style: TextStyle) =>
    StyleSheet.flatten<TextStyle>([style, disabled && look.disabledTextStyle]);
  return {
    style: box(look.style),
    pressedStyle: box(look.pressedStyle ?? look.style),
    textStyle: label(look.textStyle),
    pressedTextStyle: label(look.pressedTextStyle ?? look.textStyle),
  };
}
