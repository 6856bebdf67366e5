export type TranslationTable = { readonly [key: string]: string | TranslationTable | undefined };

export type TextValue = string | number | boolean | null | undefined;

type TextValues = { readonly [placeholder: string]: TextValue };

type Entry = string | TranslationTable;

function find(table: TranslationTable | undefined, key: string): Entry | undefined {
  let entry: Entry | undefined = table;
  for (const name of key.split("."))
    entry = typeof entry === "object" && Object.hasOwn(entry, name) ? entry[name] : undefined;
  return entry;
}

const fill = (text: string, values: TextValues): string =>
  text.replaceAll(/%\{(\w+)\}/g, (placeholder, name: string) =>
    String(values[name] ?? `[missing ${placeholder}]`),
  );

/** The tables of texts, in the language of the device and in the one that stands in for what that lacks. */
export class Texts {
  readonly tables: Record<string, TranslationTable> = {};
  locale: string;

  constructor(private readonly defaultLocale: string) {
    this.locale = defaultLocale;
  }

  /** A text, or a whole group of them. */
  get(key: string): Entry | undefined {
    return find(this.tables[this.locale], key) ?? find(this.tables[this.defaultLocale], key);
  }

  /** The last part of the key, in the group, of a text in either language. */
  findKeyOf(group: string, text: string): string | undefined {
    const wanted = text.toLowerCase();
    for (const locale of [this.locale, this.defaultLocale]) {
      const texts = find(this.tables[locale], group);
      const found =
        typeof texts === "object" &&
        Object.keys(texts).find((name) => String(texts[name]).toLowerCase() === wanted);
      if (found) return found;
    }
    return undefined;
  }

  translate(key: string, values: TextValues = {}): string {
    const entry = this.get(key);
    const { count, defaultValue } = values;
    const text =
      typeof entry === "object" && count !== undefined ? entry[count === 1 ? "one" : "other"] : entry;
    if (typeof text === "string") return fill(text, values);
    return defaultValue === undefined ? `[missing "${key}"]` : String(defaultValue);
  }
}
