import { registerRootComponent } from "expo";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { translations } from "@/content/i18n";
import { Theme, ThemeProvider } from "@/content/theme";
import { registeri18n } from "@/core/i18n";
import { loadFonts } from "@/platform/fonts";
import { pages } from "./pages";

const name = decodeURIComponent(location.hash.slice(1));

function Gallery() {
  const Page = pages[name];
  return (
    <ThemeProvider theme={Theme}>
      <SafeAreaProvider>{Page && <Page />}</SafeAreaProvider>
    </ThemeProvider>
  );
}

Promise.all([registeri18n(translations), loadFonts()])
  .then(() => registerRootComponent(Gallery))
  .catch((error: unknown) => console.error(error));

Object.assign(globalThis, { galleryPages: Object.keys(pages) });
