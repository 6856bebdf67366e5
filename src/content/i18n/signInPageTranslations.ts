import { signInPages } from "./en/signInPages";

/** The English texts of the pages around the sign-in, which may open before the home is there. */
export const signInPageTranslations = { en: signInPages };
