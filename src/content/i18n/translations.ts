import { en } from "./en";
import { otherLanguages } from "./otherLanguages";

/** The texts by language tag. */
export const translations = { en, ...otherLanguages };
