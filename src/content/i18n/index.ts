export { homeTranslations } from "./homeTranslations";
export type { Translation, TranslationKey } from "./keys";
export { startTranslations } from "./startTranslations";
export { translations } from "./translations";
