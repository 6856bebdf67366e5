import type { en } from "./en";

/** A text in two forms, chosen by `count`. */
interface Plural {
  one: string;
  other: string;
}

type Name<Table> = keyof Table & (string | number);

type TextPath<Table> = {
  // A name with a dot in it can't be reached by a path.
  [Key in Name<Table>]: Key extends `${string}.${string}`
    ? never
    : Table[Key] extends string | Plural
      ? `${Key}`
      : `${Key}.${TextPath<Table[Key]>}`;
}[Name<Table>];

/** Dotted path of a text, such as "common.cancel". */
export type TranslationKey = TextPath<typeof en>;

type TextsOf<Table> = {
  readonly [Key in keyof Table]: Table[Key] extends string ? string : TextsOf<Table[Key]>;
};

/** The texts of another language: what is missing there shows in English. */
export type Translation = Partial<TextsOf<typeof en>>;
