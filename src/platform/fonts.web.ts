import type { FontFamily } from "@/content/typography";

/** The brand's faces are served by Figtree, whose letters run equally wide. */
const faces: Record<FontFamily, string> = {
  "ProximaNova-Light": require("@fontsource/figtree/files/figtree-latin-300-normal.woff2"),
  "ProximaNova-LightItalic": require("@fontsource/figtree/files/figtree-latin-300-italic.woff2"),
  "ProximaNova-Regular": require("@fontsource/figtree/files/figtree-latin-400-normal.woff2"),
  "ProximaNova-RegularItalic": require("@fontsource/figtree/files/figtree-latin-400-italic.woff2"),
  "ProximaNova-Semibold": require("@fontsource/figtree/files/figtree-latin-600-normal.woff2"),
  "ProximaNova-SemiboldItalic": require("@fontsource/figtree/files/figtree-latin-600-italic.woff2"),
  "ProximaNova-Bold": require("@fontsource/figtree/files/figtree-latin-700-normal.woff2"),
  "ProximaNova-BoldIt": require("@fontsource/figtree/files/figtree-latin-700-italic.woff2"),
  "ProximaNova-Extrabold": require("@fontsource/figtree/files/figtree-latin-800-normal.woff2"),
  FontAwesome: require("./assets/textIcons.ttf"),
};

/** Every screen has them, so they are fetched while the first one is made, or it would start in another face. */
const EVERYWHERE: ReadonlySet<string> = new Set<FontFamily>(["ProximaNova-Regular", "ProximaNova-Semibold"]);

/** Without a connection, rather these than a browser's serifs. */
const SUBSTITUTES = ["Helvetica Neue", "Roboto", "Arial", "Liberation Sans"].map(
  (name) => `local("${name}")`,
);

/** Another face has none of its glyphs, and would show boxes for a moment. */
const GLYPHS = "FontAwesome" satisfies FontFamily;

/** Nothing waits for a face: the browser fetches the others when the first text asks for them. */
export function loadFonts(): Promise<void> {
  for (const [family, address] of Object.entries(faces)) {
    const sources = [`url("${address}")`, ...SUBSTITUTES].join();
    const face = new FontFace(family, sources, { display: family === GLYPHS ? "block" : "swap" });
    document.fonts.add(face);
    if (EVERYWHERE.has(family)) face.load().catch(() => undefined);
  }
  return Promise.resolve();
}
