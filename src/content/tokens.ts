/*
 * Holds the brand's colours as design tokens and offers them once for each appearance. The token
 * type is derived from SemanticColors, so the compiler compares the list with the roles that
 * components read. ThemeProvider picks the set of the current appearance and passes it through
 * filterSemanticDesignTokens to get plain colours. Dark and light point to the same object, so a
 * change to one of its tokens shows in both.
 */
import { BlendMode, type SemanticColors } from "./semantic";

/** One colour as the design tool exports it: eight digits, the alpha last. */
interface DesignToken {
  /**
   * Part of the exported format; the tokens built here leave it empty.
   */
  description: string;
  type: "color";
  value: string;
  blendMode: BlendMode;
}

/**
 * Follows the shape of the roles: a string becomes a token, and a group is walked again. `surface`
 * thus needs one token, while `primary` needs an object with a token for `surface` and one for
 * `onsurface`.
 */
type TokensOf<Roles> = {
  readonly [Role in keyof Roles]: Roles[Role] extends string ? DesignToken : TokensOf<Roles[Role]>;
};

/** The colours of one appearance, a token for each role. */
type TokenSet = TokensOf<Omit<SemanticColors, "transparent">>;

/**
 * The parameter type asks for no more than a leading "#". A value such as "#fff" would compile, so
 * the eight digits are a rule for whoever edits the list, and the theme test checks them.
 */
const color = (value: `#${string}`): DesignToken => ({
  description: "",
  type: "color",
  value,
  blendMode: BlendMode.Normal,
});

/**
 * With the annotation, a forgotten or misspelt role fails to compile. The last two digits are the
 * alpha: b3 is 179 of 255, about 70%, and 80 is 128 of 255, about half. Outside of `scrim` the
 * colours are opaque.
 */
const brand: TokenSet = {
  surface: color("#ffffffff"),
  onsurface: color("#000000ff"),
  surfacedim: color("#edededff"),
  onsurfacevariant: color("#666c6cff"),
  surfacecontainerlow: color("#ffffffff"),
  surfacecontainer: color("#edededff"),
  inversesurface: color("#666c6cff"),
  inverseonsurface: color("#ffffffff"),
  inversesurfacecontainer: color("#666c6cff"),
  inverseonsurfacecontainer: color("#ffffffff"),
  outline: color("#666c6cff"),
  outlinevariant: color("#edededff"),
  primary: { surface: color("#37766fff"), onsurface: color("#ffffffff") },
  secondary: { surface: color("#485755ff"), onsurface: color("#ffffffff") },
  error: { surface: color("#c44317ff"), onsurface: color("#ffffffff") },
  errorcontainer: { surface: color("#ffefedff"), onsurface: color("#c44317ff") },
  success: { surface: color("#1d864bff"), onsurface: color("#ffffffff") },
  successcontainer: { surface: color("#e1eee7ff"), onsurface: color("#1d864bff") },
  emphasis: { surface: color("#c44317ff"), onsurface: color("#ffffffff") },
  emphasiscontainer: { surface: color("#ffefedff"), onsurface: color("#c44317ff") },
  scrim: {
    surface: color("#000000b3"),
    onsurface: color("#ffffffff"),
    bright: color("#5c687c80"),
    inverse: color("#ffffff80"),
    oninverse: color("#000000ff"),
  },
  accent: {
    accent1: color("#c4d8d0ff"),
    onaccent1: color("#000000ff"),
    accent2: color("#84b6a7ff"),
    onaccent2: color("#000000ff"),
    accent3: color("#37766fff"),
    onaccent3: color("#ffffffff"),
    accent4: color("#fae04bff"),
    onaccent4: color("#000000ff"),
    accent5: color("#f7a801ff"),
    onaccent5: color("#000000ff"),
    accent6: color("#ee8900ff"),
    onaccent6: color("#000000ff"),
    accent7: color("#d1a3ffff"),
    onaccent7: color("#000000ff"),
    accent8: color("#aa66eeff"),
    onaccent8: color("#000000ff"),
    accent9: color("#7d3bc0ff"),
    onaccent9: color("#ffffffff"),
    accent10: color("#72d5ffff"),
    onaccent10: color("#000000ff"),
    accent11: color("#01a4ffff"),
    onaccent11: color("#000000ff"),
    accent12: color("#005db2ff"),
    onaccent12: color("#ffffffff"),
    accent13: color("#ffe288ff"),
    onaccent13: color("#000000ff"),
    accent14: color("#a0c7ddff"),
    onaccent14: color("#000000ff"),
  },
  neutral: {
    neutral1: color("#ffffffff"),
    neutral2: color("#edededff"),
    neutral3: color("#a1a7a6ff"),
    neutral4: color("#666c6cff"),
    neutral5: color("#4d5251ff"),
    neutral6: color("#3a4140ff"),
    neutral7: color("#2c3231ff"),
    neutral8: color("#1b1f1eff"),
    neutral9: color("#000000ff"),
  },
};

/** The brand wears the same colours by day and by night. */
export const designTokens = { color: { dark: brand, light: brand } };
