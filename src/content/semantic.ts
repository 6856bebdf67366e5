/** How a design token mixes with what is below it. */
export enum BlendMode {
  Normal = "normal",
}

/** What a colour is for. Every role is a colour text; those with a token have eight digits, the alpha last. */
export const DEFAULT_SEMANTIC_SHAPE = {
  transparent: "rgba(0,0,0,0)",
  surface: "",
  onsurface: "",
  surfacedim: "",
  onsurfacevariant: "",
  surfacecontainerlow: "",
  surfacecontainer: "",
  inversesurface: "",
  inverseonsurface: "",
  inversesurfacecontainer: "",
  inverseonsurfacecontainer: "",
  outline: "",
  outlinevariant: "",
  primary: { surface: "", onsurface: "" },
  secondary: { surface: "", onsurface: "" },
  error: { surface: "", onsurface: "" },
  errorcontainer: { surface: "", onsurface: "" },
  success: { surface: "", onsurface: "" },
  successcontainer: { surface: "", onsurface: "" },
  emphasis: { surface: "", onsurface: "" },
  emphasiscontainer: { surface: "", onsurface: "" },
  scrim: { surface: "", onsurface: "", bright: "", inverse: "", oninverse: "" },
  accent: {
    accent1: "",
    onaccent1: "",
    accent2: "",
    onaccent2: "",
    accent3: "",
    onaccent3: "",
    accent4: "",
    onaccent4: "",
    accent5: "",
    onaccent5: "",
    accent6: "",
    onaccent6: "",
    accent7: "",
    onaccent7: "",
    accent8: "",
    onaccent8: "",
    accent9: "",
    onaccent9: "",
    accent10: "",
    onaccent10: "",
    accent11: "",
    onaccent11: "",
    accent12: "",
    onaccent12: "",
    accent13: "",
    onaccent13: "",
    accent14: "",
    onaccent14: "",
  },
  neutral: {
    neutral1: "",
    neutral2: "",
    neutral3: "",
    neutral4: "",
    neutral5: "",
    neutral6: "",
    neutral7: "",
    neutral8: "",
    neutral9: "",
  },
};

/**
 * Derived from the object, so a role added there is at once part of the type.
 */
export type SemanticColors = typeof DEFAULT_SEMANTIC_SHAPE;

interface Token {
  readonly value?: string;
}

/**
 * A role is either one token or a group of named tokens, one level deep.
 */
type TokenGroup = { readonly [name: string]: Token | { readonly [member: string]: Token } };

type ColorGroup = { readonly [member: string]: string | undefined };

/** Fills a copy of the default roles with the colours of one appearance. */
export function filterSemanticDesignTokens(tokenSet: TokenGroup): SemanticColors {
  // The same object under a wider type, so that any name from the tokens can be looked up in it.
  const shape: { readonly [role: string]: string | ColorGroup } = DEFAULT_SEMANTIC_SHAPE;
  const colors: { [role: string]: string | ColorGroup | undefined } = {};
  for (const [role, initial] of Object.entries(shape)) {
    // Groups are copied, so a change to the result cannot reach the shared defaults.
    colors[role] = typeof initial === "string" ? initial : { ...initial };
  }
  for (const [name, entry] of Object.entries(tokenSet)) {
    // A name without a default gives undefined and is handled as a group; spreading undefined adds
    // nothing.
    const initial = shape[name];
    if (typeof initial === "string") {
      // A token without a text value sets the role to undefined instead of leaving the empty text.
      colors[name] = typeof entry.value === "string" ? entry.value : undefined;
    } else {
      const members = Object.entries(entry).map(([member, token]) => [member, token.value]);
      // Members from the tokens win and the others keep their default: a group with only `surface`
      // still gets an empty `onsurface`.
      colors[name] = { ...initial, ...Object.fromEntries(members) };
    }
  }
  // `colors` already has every role and wins; the defaults in front supply the type of the result.
  return { ...DEFAULT_SEMANTIC_SHAPE, ...colors };
}
