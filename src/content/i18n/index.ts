/** Dotted path of a text in the translation tables. */
export type TranslationKey = string;
