import { start } from "./en/start";
import { otherLanguages } from "./otherLanguages";

/** As `translations`, but of the English texts with those alone that the way to the sign-in shows. */
export const startTranslations = { en: start, ...otherLanguages };
