/** Lightens every pair of digits of a "#" colour by a number or by a share such as "62%"; a negative amount darkens. */
export function lightenHexColor(color: string, amount: number | string): string {
  // Colours written as "rgba(...)", such as color.transparent, are refused with an error.
  if (!color.startsWith("#")) throw new Error("Unsupported color string");
  const step = typeof amount === "number" ? amount : toStep(amount);
  const pairs = color.slice(1).replace(/../g, (pair) => {
    // Held within 0 to 255, so each result still fits two digits: "f2" is 242, and 242 + 158 ends
    // at 255, "ff".
    const value = Math.min(255, Math.max(0, Number.parseInt(pair, 16) + step));
    // A numeric amount may have a fraction, which toString(16) would carry into the text, hence
    // the rounding. Padding keeps small values at two digits: 5 becomes "05".
    return Math.round(value).toString(16).padStart(2, "0");
  });
  return `#${pairs}`;
}

function toStep(share: string): number {
  if (!share.endsWith("%")) throw new Error("Unsupported amount string");
  // The share is of the full 255, not of the colour's own value: "62%" gives 158.1, so 158, which
  // turns black into "#9e9e9e". "-20%" gives -51. parseInt stops at the first character that is no
  // digit, so decimals of a percentage are dropped.
  return Math.round((255 * Number.parseInt(share, 10)) / 100);
}

/**
 * The base for both colour sets below. A change here also reaches paletteV2, except for the names
 * that it overrides.
 */
export const palette = {
  black: "#000000",
  mediumBlack: "#3d4543",
  white: "#ffffff",
  offWhite: "#f2f2f2",
  primary: "#37766F",
  darkPrimary: "#485755",
  secondary: "#C4D8D0",
  alert: "#F26847",
  lightAlert: "#F1A08F",
  success: "#1D864B",
  error: "#E85500",
  danger: "#F26847",
  muted: "#6c757d",
  disabled: "#888BD8",
  grey: "#939393",
  lightGrey: "#ededed",
  lightishGrey: "#dddddd",
  darkGrey: "#888B8D",
  lightSlateGrey: "#5C687CBF",
  slateGrey: "#5c687c",
  pulseGrey: "#F2F5FA",
  blue: "#96AEAD",
  lightBlue: "#72D5FF",
  darkBlue: "#023F88",
  red: "#F03C00",
  lightRed: "#F1A08F",
  darkRed: "#C82622",
  orange: "#FBB77F",
  lightOrange: "#F7A801",
  darkOrange: "#e85500",
  darkerOrange: "#AD4000",
  outletOrange: "#F7A801",
  green: "#66A723",
  lightGreen: "#A6D631",
  darkGreen: "#4A8000",
  darkerGreen: "#325700",
  switchGreen: "#81BB42",
  switchGreenLite: "#c0dda0",
  purple: "#8D2CD3",
  lightPurple: "#C057EC",
  darkPurple: "#5D2555",
  yellow: "#FFC42E",
  lightYellow: "#FFE09B",
  darkYellow: "#F7A801",
  outletYellowLite: "#FBD580",
  dimmerYellow: "#FFEEB8",
  dimmerYellowAccent: "#B2A781",
  dimmerYellowLite: "#FEF8DC",
  dimmerUnfillYellow: "#D9D4C0",
};

/**
 * The spread has to come first, so that the entries after it win. Four of them replace a colour of
 * the same name, and lighterYellow exists only here.
 */
export const paletteV2 = {
  ...palette,
  lightGreen: "#66A723",
  dimmerYellow: "#FFE288",
  darkGrey: "#38404C",
  darkPrimary: "#2F655E",
  lighterYellow: "#FCD163",
};

/**
 * Names colours by their use. The names don't always match the palette's: error takes
 * palette.alert, while alert takes palette.darkOrange.
 */
export const color = {
  palette,
  transparent: "rgba(0, 0, 0, 0)",
  shadowColorStart: "rgba(109, 110, 112, 0.2)",
  shadowColorEnd: "rgba(109, 110, 112, 0)",
  background: palette.white,
  primary: palette.primary,
  primaryDarker: palette.primary,
  line: palette.lightGrey,
  text: palette.black,
  textMuted: lightenHexColor(palette.black, "62%"),
  bannerBackgroundColor: palette.primary,
  bannerTextColor: palette.black,
  buttonTextPrimary: palette.white,
  buttonTextSecondary: palette.primary,
  dim: palette.muted,
  error: palette.alert,
  alert: palette.darkOrange,
  darkGrey: palette.darkGrey,
  black: palette.black,
  white: palette.white,
  lightSlateGrey: palette.lightSlateGrey,
  slateGrey: palette.slateGrey,
  link: palette.slateGrey,
  switchGreen: palette.switchGreen,
  switchGreenLite: palette.switchGreenLite,
  dimmerYellow: palette.dimmerYellow,
  dimmerYellowLite: palette.dimmerYellowLite,
  dimmerUnfillYellow: palette.dimmerUnfillYellow,
};

/**
 * Not a drop-in replacement for color: it has no shadow, banner, alert or lightSlateGrey entries.
 * Shared names can differ as well: buttonTextPrimary is black here and white there, and
 * primaryDarker is a darker shade instead of primary itself.
 */
export const colorV2 = {
  palette: paletteV2,
  transparent: "rgba(0, 0, 0, 0)",
  background: paletteV2.white,
  primary: paletteV2.primary,
  primaryDarker: paletteV2.darkPrimary,
  line: paletteV2.lightGrey,
  text: paletteV2.black,
  textMuted: lightenHexColor(paletteV2.black, "62%"),
  buttonTextPrimary: paletteV2.black,
  buttonTextSecondary: paletteV2.primary,
  dim: paletteV2.muted,
  error: paletteV2.alert,
  darkGrey: paletteV2.darkGrey,
  black: paletteV2.black,
  white: paletteV2.white,
  slateGrey: paletteV2.slateGrey,
  link: paletteV2.slateGrey,
  switchGreen: paletteV2.switchGreen,
  switchGreenLite: paletteV2.switchGreenLite,
  dimmerYellow: paletteV2.dimmerYellow,
  dimmerYellowLite: paletteV2.dimmerYellowLite,
  dimmerUnfillYellow: paletteV2.dimmerUnfillYellow,
};

/** The colours that the hue ring runs through. Each moves outward by one ring a step; the last step is the first again. */
export const cycleHue = [
  { inner: "#FF0000", middle: "#F5AA53", outer: "#FFDA21" },
  { inner: "#DD72DD", middle: "#FF0000", outer: "#F5AA53" },
  { inner: "#AA77CF", middle: "#DD72DD", outer: "#FF0000" },
  { inner: "#1133CC", middle: "#AA77CF", outer: "#DD72DD" },
  { inner: "#76CA5D", middle: "#1133CC", outer: "#AA77CF" },
  { inner: "#FFDA21", middle: "#76CA5D", outer: "#1133CC" },
  { inner: "#F5AA53", middle: "#FFDA21", outer: "#76CA5D" },
  { inner: "#FF0000", middle: "#F5AA53", outer: "#FFDA21" },
];
