import { home } from "./en/home";

/** The English texts that the home tabs start with. */
export const homeTranslations = { en: home };
