import { translations } from "@/content/i18n";
import { type BaseTheme, Theme } from "@/content/theme";
import { addTexts } from "@/core/i18n";

/** Makes the texts complete, and gives the complete theme. */
export function addPageContent(): BaseTheme {
  addTexts(translations);
  return Theme;
}
