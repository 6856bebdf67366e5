import { type BaseTheme, Theme } from "@/content/theme";

const { light, dark } = Theme.tokens.designTokens.color;

const TURNED_OVER = [
  "surface",
  "onsurface",
  "surfacedim",
  "onsurfacevariant",
  "surfacecontainerlow",
  "surfacecontainer",
  "inversesurface",
  "inverseonsurface",
  "inversesurfacecontainer",
  "inverseonsurfacecontainer",
  "outline",
  "outlinevariant",
] as const;

/** White becomes black; the alpha at the end stays. */
function turnOver(color: string): string {
  const turned = 0xffffff - Number.parseInt(color.slice(1, 7), 16);
  return `#${turned.toString(16).padStart(6, "0")}${color.slice(7)}`;
}

/**
 * The brand's colours are the same in both appearances. In the gallery, the dark one has its surfaces and texts turned
 * over: that shows whatever counts on light ones.
 */
export const galleryTheme: BaseTheme = {
  ...Theme,
  tokens: {
    designTokens: {
      color: {
        light,
        dark: {
          ...dark,
          ...Object.fromEntries(
            TURNED_OVER.map((role) => [role, { ...dark[role], value: turnOver(dark[role].value) }]),
          ),
        },
      },
    },
  },
};
