/*
 * Registers the app's font files with expo-font under the family names that its text styles use.
 * Weight and slant are part of the family name here, so each italic is a family of its own. The
 * table has to cover `FontFamily` in full: a name added there without an entry here doesn't
 * compile.
 */
import { Figtree_300Light } from "@expo-google-fonts/figtree/300Light";
import { Figtree_300Light_Italic } from "@expo-google-fonts/figtree/300Light_Italic";
import { Figtree_400Regular } from "@expo-google-fonts/figtree/400Regular";
import { Figtree_400Regular_Italic } from "@expo-google-fonts/figtree/400Regular_Italic";
import { Figtree_600SemiBold } from "@expo-google-fonts/figtree/600SemiBold";
import { Figtree_600SemiBold_Italic } from "@expo-google-fonts/figtree/600SemiBold_Italic";
import { Figtree_700Bold } from "@expo-google-fonts/figtree/700Bold";
import { Figtree_700Bold_Italic } from "@expo-google-fonts/figtree/700Bold_Italic";
import { Figtree_800ExtraBold } from "@expo-google-fonts/figtree/800ExtraBold";
import { loadAsync } from "expo-font";
import type { FontFamily } from "@/content/typography";

/** The brand's faces are served by Figtree, whose letters run equally wide. */
const faces: Record<FontFamily, number> = {
  "ProximaNova-Light": Figtree_300Light,
  "ProximaNova-LightItalic": Figtree_300Light_Italic,
  "ProximaNova-Regular": Figtree_400Regular,
  "ProximaNova-RegularItalic": Figtree_400Regular_Italic,
  "ProximaNova-Semibold": Figtree_600SemiBold,
  "ProximaNova-SemiboldItalic": Figtree_600SemiBold_Italic,
  "ProximaNova-Bold": Figtree_700Bold,
  "ProximaNova-BoldIt": Figtree_700Bold_Italic,
  "ProximaNova-Extrabold": Figtree_800ExtraBold,
  FontAwesome: require("./assets/textIcons.ttf"),
};

/** Resolves when the faces can be drawn. Should they fail, texts show in the phone's own face. */
export function loadFonts(): Promise<void> {
  // The whole table loads as one promise. The `catch` turns its rejection into a plain end, so a
  // caller that waits for the fonts goes on either way, and isn't told of the failure.
  return loadAsync(faces).catch(() => undefined);
}
