import { translations } from "@/content/i18n";
import { prepareIcons } from "@/content/icons";
import { type BaseTheme, Theme } from "@/content/theme";
import { addTexts } from "@/core/i18n";

/** Makes the texts complete and the icons ready, and gives the complete theme. */
export function addPageContent(): BaseTheme {
  addTexts(translations);
  prepareIcons();
  return Theme;
}
