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

/** They send to a website that exists in English only. */
type EnglishOnly =
  | "androidPairDeviceToSubscribe"
  | "androidNoActiveServicePlanTitle"
  | "androidChoosePlanOnWeb"
  | "androidManageSubscriptionOnWeb";

/** The texts of an English table in another language. */
export type Translation<Table> = {
  readonly [Key in Exclude<keyof Table, EnglishOnly>]: Table[Key] extends string
    ? string
    : Translation<Table[Key]>;
};
