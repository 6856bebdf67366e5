/*
 * Shows the gallery page that the address's hash names, once translations and fonts are both
 * ready. If either fails, the error is logged and nothing is mounted.
 */
import { registerRootComponent } from "expo";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { translations } from "@/content/i18n";
import { ThemeProvider, useTheme } from "@/content/theme";
import { registeri18n } from "@/core/i18n";
import { loadFonts } from "@/platform/fonts";
import { pages } from "./pages";
import { galleryTheme } from "./theme";

/**
 * Read once at load: `#list%20rows` gives `list rows`.
 */
const name = decodeURIComponent(location.hash.slice(1));

/**
 * A component of its own because `useTheme` has to run below the `ThemeProvider`. An unknown name
 * leaves just the coloured surface.
 */
function Surface() {
  const Page = pages[name];
  return (
    <SafeAreaProvider style={{ backgroundColor: useTheme().cm.surface }}>{Page && <Page />}</SafeAreaProvider>
  );
}

const Gallery = () => (
  <ThemeProvider theme={galleryTheme}>
    <Surface />
  </ThemeProvider>
);

Promise.all([registeri18n(translations), loadFonts()])
  .then(() => registerRootComponent(Gallery))
  .catch((error: unknown) => console.error(error));

Object.assign(globalThis, { galleryPages: Object.keys(pages) });
