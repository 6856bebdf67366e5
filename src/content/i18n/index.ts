export { homeTranslations } from "./homeTranslations";
export type { Translation, TranslationKey } from "./keys";
export { regionTranslations } from "./regionTranslations";
export { signInPageTranslations } from "./signInPageTranslations";
export { startTranslations } from "./startTranslations";
export { translations } from "./translations";
