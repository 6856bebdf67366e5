/*
 * Holds the text styles of both design generations and picks one by version and preset name. Each
 * generation's table is built from a theme on first use and kept for that theme, so later lookups
 * share the same style objects. textStyle goes through getPresets and falls back to the table's
 * default look when the name isn't in it.
 */
import { StyleSheet, type TextStyle } from "react-native";
import type { AppTheme } from "@/content/theme";
import { onceForEachTheme } from "../theme";

const FIRST_GENERATION = [
  "default",
  "bold",
  "semibold",
  "sectionTitle",
  "subtitle",
  "inputLabel",
  "listItem",
] as const;

const SECOND_GENERATION = [
  "default",
  "headline1",
  "headline2",
  "headline3",
  "headline4",
  "headline5",
  "headline6",
  "subtitle",
  "headSection",
  "sectionTitle",
  "button",
  "bodySmall",
  "status",
  "finePrint",
  "tabs",
  "bold",
  "semibold",
  "inputLabel",
  "listItem",
] as const;

type FirstGeneration = (typeof FIRST_GENERATION)[number];
type SecondGeneration = (typeof SECOND_GENERATION)[number];
export type TextPreset = FirstGeneration | SecondGeneration;
/**
 * Only default is sure to be there. A name of one generation may be missing in the other, such as
 * headline1 in the first.
 */
type TextPresets = Readonly<{ default: TextStyle } & Partial<Record<TextPreset, TextStyle>>>;

/**
 * Kept by the theme's identity: a changed theme has to be a new object, or the old colours stay.
 */
const firstGeneration = onceForEachTheme(({ cm, typography }): Record<FirstGeneration, TextStyle> => {
  // The typography is spread last, so a size or line height in it would win over those above.
  const base = {
    color: cm.onsurface,
    lineHeight: 20,
    fontSize: typography.sizes.h4,
    ...typography.styles.regular,
  };
  const muted = { ...base, color: cm.onsurfacevariant };
  return {
    default: base,
    bold: { ...base, ...typography.styles.bold },
    semibold: { ...base, ...typography.styles.semiBold },
    sectionTitle: { ...muted, ...typography.types.sectionTitle },
    subtitle: { ...muted, ...typography.types.subtitle },
    inputLabel: { ...muted, fontSize: typography.sizes.h5 },
    listItem: { ...base, ...typography.types.listItem },
  };
});

const secondGeneration = onceForEachTheme(({ cm, typography, v2 }): Record<SecondGeneration, TextStyle> => {
  const { types, styles } = v2.typography;
  const base = { color: cm.onsurface };
  // bold and semibold come from the plain styles, not the types, and inputLabel takes its size
  // from the first generation's typography.
  return {
    default: { ...base, ...types.bodyRegular },
    headline1: { ...base, ...types.h1 },
    headline2: { ...base, ...types.h2 },
    headline3: { ...base, ...types.h3 },
    headline4: { ...base, ...types.h4 },
    headline5: { ...base, ...types.h5 },
    headline6: { ...base, ...types.h6 },
    subtitle: { ...base, ...types.subtitle },
    headSection: { ...base, ...types.headSection },
    sectionTitle: { ...base, ...types.sectionTitle },
    button: { ...base, ...types.button },
    bodySmall: { ...base, ...types.bodySmall },
    status: { ...base, ...types.status },
    finePrint: { ...base, ...types.finePrint },
    tabs: { ...base, ...types.tabs },
    bold: { ...base, ...styles.bold },
    semibold: { ...base, ...styles.semiBold },
    inputLabel: { color: cm.onsurfacevariant, fontSize: typography.sizes.h5 },
    listItem: { ...base, ...types.listItem },
  };
});

/** The text styles of one generation of the design, for components that style text without `Text`. */
export function getPresets(theme: AppTheme, version = 1): TextPresets {
  // An undefined version becomes 1 through the default, while 0 or 3 gives the second generation.
  return version === 1 ? firstGeneration(theme) : secondGeneration(theme);
}

export function textStyle(
  theme: AppTheme,
  version: number | undefined,
  preset: TextPreset = "default",
): TextStyle {
  const presets = getPresets(theme, version);
  // Screens name second-generation presets on first-generation texts and rely on the plain look.
  return StyleSheet.flatten(presets[preset] ?? presets.default);
}
