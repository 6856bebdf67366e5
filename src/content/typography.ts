/*
 * Builds two sets of text styles from one table of font faces. Small helpers join a face with a
 * size and a line height, and each set exposes its sizes, the shared faces and the finished
 * styles. startTheme carries both sets, the second one under `v2`.
 */
import type { TextStyle } from "react-native";

/**
 * A weight or slant is chosen by family name, not by fontWeight or fontStyle. `as const` keeps the
 * names as literals; without it FontFamily would widen to any string.
 */
const styles = {
  bold: { fontFamily: "ProximaNova-Bold" },
  boldItalic: { fontFamily: "ProximaNova-BoldIt" },
  extraBold: { fontFamily: "ProximaNova-Extrabold" },
  light: { fontFamily: "ProximaNova-Light" },
  lightItalic: { fontFamily: "ProximaNova-LightItalic" },
  regular: { fontFamily: "ProximaNova-Regular" },
  regularItalic: { fontFamily: "ProximaNova-RegularItalic" },
  semiBold: { fontFamily: "ProximaNova-Semibold" },
  semiBoldItalic: { fontFamily: "ProximaNova-SemiboldItalic" },
} as const;

/**
 * The union of the entries above, so a new face is accepted by the helpers and by FontFamily at
 * once.
 */
type Face = (typeof styles)[keyof typeof styles];

/** Every family that the app loads; "FontAwesome" holds the few glyphs that stand inside texts. */
export type FontFamily = Face["fontFamily"] | "FontAwesome";

/**
 * Spreading makes a new object: light with 32 and 36 gives the light family, fontSize 32 and
 * lineHeight 36, and leaves the shared face untouched.
 */
const text = (face: Face, fontSize: number, lineHeight: number) => ({ ...face, fontSize, lineHeight });

/**
 * The literal type is needed, since a plain string would not satisfy TextStyle.
 */
const capitals = (face: Face, fontSize: number, lineHeight: number) => ({
  ...text(face, fontSize, lineHeight),
  textTransform: "uppercase" as const,
});

const sizes = {
  h1: 32,
  h2: 24,
  h3: 18,
  h4: 16,
  h5: 14,
  h6: 12,
  xxSmall: 8,
  xSmall: 10,
  small: 12,
  regular: 16,
  large: 24,
};

/**
 * The names overlap with those above but the values differ: `regular` is 18 here and 16 there.
 * Take a size from the set whose styles you use.
 */
const sizesV2 = {
  h1: 32,
  h2: 28,
  h3: 20,
  h4: 18,
  h5: 16,
  h6: 12,
  xxSmall: 8,
  xSmall: 10,
  small: 12,
  medium: 14,
  regular: 18,
  large: 28,
};

/**
 * `satisfies` checks each style and still keeps the exact keys, so a misspelt name is an error.
 */
export const typography = {
  sizes,
  styles,
  types: {
    h1: text(styles.light, sizes.h1, 36),
    h2: text(styles.light, sizes.h2, 32),
    h3: text(styles.light, sizes.h3, 24),
    h4: text(styles.regular, sizes.h4, 20),
    sectionTitle: capitals(styles.semiBold, sizes.h4, 22),
    listItem: text(styles.regular, sizes.h3, 24),
    subtitle: text(styles.regular, sizes.h5, 18),
    button: text(styles.regular, sizes.h3, 24),
    card: text(styles.regular, 20, 26),
  } satisfies Record<string, TextStyle>,
};

/**
 * A style need not use the size of its own name: `button` takes h5, which is 16.
 */
export const typographyV2 = {
  sizes: sizesV2,
  styles,
  types: {
    h1: text(styles.light, sizesV2.h1, 40),
    h2: text(styles.regular, sizesV2.h2, 36),
    h3: text(styles.regular, sizesV2.h3, 24),
    h4: text(styles.regular, sizesV2.h4, 20),
    h5: text(styles.regular, sizesV2.h5, 16),
    h6: text(styles.regular, sizesV2.h6, 12),
    subtitle: text(styles.regular, sizesV2.h5, 20),
    headSection: capitals(styles.semiBold, 18, 24),
    sectionTitle: capitals(styles.semiBold, sizesV2.h5, 22),
    listItem: text(styles.regular, sizesV2.h3, 24),
    button: text(styles.semiBold, sizesV2.h5, 22),
    bodyRegular: text(styles.regular, sizesV2.h5, 20),
    bodySmall: text(styles.regular, sizesV2.medium, 20),
    status: text(styles.semiBold, sizesV2.small, 16),
    finePrint: text(styles.regular, sizesV2.small, 16),
    tabs: capitals(styles.bold, sizesV2.xSmall, 12),
    card: text(styles.regular, sizesV2.h3, 26),
  } satisfies Record<string, TextStyle>,
};
