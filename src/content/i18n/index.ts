import { en } from "./en";

export type { Translation, TranslationKey } from "./keys";

/** The tables by language tag. Only English is loaded with the app. */
export const translations = { en };
