import { en } from "./en";

export type { Translation, TranslationKey } from "./keys";

/** The texts by language tag. Only English comes with the app; the others load when a device speaks them. */
export const translations = {
  en,
  es: () => import("./es").then(({ es }) => es),
  ja: () => import("./ja").then(({ ja }) => ja),
  "fr-CA": () => import("./fr-CA").then(({ frCA }) => frCA),
};
