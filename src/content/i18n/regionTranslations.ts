import { regions } from "./en/regions";

/** The English names of countries and states, for a page that needs them before the home is there. */
export const regionTranslations = { en: regions };
