export { homeTranslations } from "./homeTranslations";
export type { Translation, TranslationKey } from "./keys";
export { regionTranslations } from "./regionTranslations";
export { startTranslations } from "./startTranslations";
export { translations } from "./translations";
