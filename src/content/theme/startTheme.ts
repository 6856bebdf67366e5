/*
 * Gathers colours, sizes, text styles and a first set of drawings into one plain object. The type
 * of a theme is inferred from that object, so it is value and contract at once: homeTheme and
 * Theme spread it and replace the drawings, and ThemeProvider adds the colour roles on top.
 */
import type { TextStyle, ViewStyle } from "react-native";
import { color, colorV2, cycleHue } from "../colors";
import type { IconGenerator, IconName } from "../icons";
import { startIcons } from "../icons/startIcons";
import type { IllustrationGenerator, IllustrationName } from "../illustrations";
import { startImages } from "../images/startImages";
import { iconSizes, spacing, timing } from "../scales";
import { designTokens } from "../tokens";
import { typography, typographyV2 } from "../typography";

/**
 * Both records are partial, so a lookup by name may give undefined.
 */
interface Drawings {
  icons: Readonly<Partial<Record<IconName, IconGenerator>>>;
  illustrations: Readonly<Partial<Record<IllustrationName, IllustrationGenerator>>>;
}

/**
 * The annotation widens the type; inferred from this value, BaseTheme would not offer the names of
 * icons that are added later.
 */
const components: Drawings = { icons: startIcons, illustrations: {} };

const step = spacing.sizes[4];

/** Looks that screens share by name. */
const styles = {
  content: { padding: step } satisfies ViewStyle,
  disabled: { opacity: 0.4 } satisfies ViewStyle,
  h2: typographyV2.types.h2,
  h3: typographyV2.types.h3,
  bodyRegular: typographyV2.types.bodyRegular,
  bodySmall: typographyV2.types.bodySmall,
  bold: typography.styles.bold,
  button: typographyV2.types.button,
  contentTitle: { ...typography.types.h1, margin: step, marginBottom: 6 } satisfies TextStyle,
};

/** The theme with just the drawings that the way to the sign-in shows. */
export const startTheme = {
  color,
  spacing,
  iconSizes,
  typography,
  timing,
  components,
  v2: { typography: typographyV2, color: colorV2, cycleHue },
  styles,
  images: startImages,
  tokens: { designTokens },
};

export type BaseTheme = typeof startTheme;
