import dayjs from "dayjs";
import es from "dayjs/locale/es";
import frCa from "dayjs/locale/fr-ca";
import ja from "dayjs/locale/ja";
import { createElement, Fragment, isValidElement, type ReactElement, type ReactNode } from "react";
import type { TranslationKey } from "@/content/i18n";
import { findBestLocale, tellPageLanguage } from "@/platform/locale";
import { VornixLogger } from "./logger";
import { Texts, type TextValue, type TranslationTable } from "./texts";

const logger = new VornixLogger({ name: "i18n" });

/** Tables by locale tag. The default language is there from the start, the others come when one of them is needed. */
type TranslationTables = { readonly en: TranslationTable } & {
  readonly [locale: string]: TranslationTable | (() => Promise<TranslationTable>);
};

export interface TranslateValues {
  /** Chooses between the forms for one and for many. */
  readonly count?: number;
  /** The result when no table holds the key. */
  readonly defaultValue?: string;
  readonly [placeholder: string]: TextValue;
}

export type TranslateElements = { readonly [placeholder: string]: TextValue | ReactElement };

const DEFAULT_LOCALE = "en";

/** Handed over by name: the bundler leaves out what is only imported. */
const dateLocales: Readonly<Record<string, typeof es>> = { es, "fr-CA": frCa, ja };

export const i18n = new Texts(DEFAULT_LOCALE);

/** What words around a value have to agree with it in. One o'clock is singular in Spanish: "a la 1:30 PM". */
const agreements: Readonly<Record<string, (text: string) => string>> = {
  es: (text) => text.replace(/\blas 01:/g, "la 1:"),
};

/**
 * Installs the tables and takes the device's language, once, before the first text is shown. Resolves when that
 * language is there; it stays for the life of the app.
 */
export async function registeri18n(tables: TranslationTables): Promise<void> {
  i18n.tables[DEFAULT_LOCALE] = tables.en;
  const locale = await installLocale(tables, chooseLocale(Object.keys(tables)));
  i18n.locale = locale;
  tellPageLanguage(locale);
  dayjs.locale(dateLocales[locale] ?? DEFAULT_LOCALE);
}

/** Adds English texts that weren't there at the start. */
export function addTexts({ en }: TranslationTables): void {
  i18n.tables[DEFAULT_LOCALE] = { ...i18n.tables[DEFAULT_LOCALE], ...en };
}

function chooseLocale(tags: string[]): string {
  try {
    const tag = findBestLocale(tags);
    if (tag) {
      logger.info("Setting the device locale: ", tag);
      return tag;
    }
  } catch (error) {
    logger.error("Failed to find device locale: ", error);
  }
  return DEFAULT_LOCALE;
}

async function installLocale(tables: TranslationTables, locale: string): Promise<string> {
  const table = tables[locale];
  try {
    i18n.tables[locale] = typeof table === "function" ? await table() : table;
    return locale;
  } catch (error) {
    logger.error("Failed to load the texts of", locale, error);
    return DEFAULT_LOCALE;
  }
}

/**
 * The text of `key` in the device's language, or in English where that has none. When a placeholder is filled with an
 * element, such as a styled word or a link, the result is a list of pieces to show inside one text.
 */
export function translate(key: TranslationKey, values?: TranslateValues): string;
export function translate(key: TranslationKey, values: TranslateElements): ReactNode;
export function translate(key: TranslationKey, values: TranslateElements = {}): ReactNode {
  if (!key) throw new Error("No translation key provided");
  const elements = new Map<string, ReactElement>();
  const texts: Record<string, TextValue> = {};
  for (const [name, value] of Object.entries(values)) {
    if (isValidElement(value)) {
      const marker = `@NODE_EL_${name}@`;
      elements.set(marker, value);
      texts[name] = SEPARATOR + marker + SEPARATOR;
    } else {
      texts[name] = value;
    }
  }
  const text = (agreements[i18n.locale] ?? String)(i18n.translate(key, texts));
  return elements.size === 0 ? text : withElements(text, elements);
}

type TextsIn<Group extends string> = {
  readonly [Key in TranslationKey as Key extends `${Group}.${infer Name}` ? Name : never]: string;
};

/** All texts under one name, such as the countries under "region", by the rest of their keys. */
export function translateGroup<Group extends string>(
  group: keyof TextsIn<Group> extends never ? never : Group,
): TextsIn<Group> {
  const texts: unknown = i18n.get(group);
  const isGroup = (entry: unknown): entry is TextsIn<Group> => typeof entry === "object" && entry !== null;
  if (!isGroup(texts)) throw new Error(`There are no texts under "${group}"`);
  return texts;
}

/** The code of a country or state whose name somebody has written out, in the user's language or in English. */
export const findKeyOf = (group: "region" | "usRegions", name: string): string | undefined =>
  i18n.findKeyOf(group, name);

/** Lets a word of the cloud serve as a key when there is a text for it. */
export function isTranslationKey(word: string): word is TranslationKey {
  const entry: unknown = i18n.get(word);
  return typeof entry === "string" || (typeof entry === "object" && entry !== null && "other" in entry);
}

const SEPARATOR = "@NODE_SEP@";

function withElements(text: string, elements: ReadonlyMap<string, ReactElement>): ReactNode {
  const pieces = text.split(SEPARATOR).filter(Boolean);
  if (!pieces.some((piece) => elements.has(piece))) return text;
  return pieces.map((piece, index) =>
    createElement(Fragment, { key: `text_${index}` }, elements.get(piece) ?? piece),
  );
}

/** Joins names as a sentence does: "lamp, plug, and siren". */
export function toSentence(words: readonly string[]): string {
  const last = words.at(-1);
  if (last === undefined) return "";
  if (words.length === 1) return last;
  if (words.length === 2) return words.join(translate("common.twoWordsConnector") || " and ");
  const first = words.slice(0, -1).join(translate("common.wordConnector") || ", ");
  return first + (translate("common.lastWordConnector") || ", and ") + last;
}
