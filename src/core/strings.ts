export { makeTestAttributes, type TestAttributes } from "@/platform/testAttributes";

function upperCaseFirst(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1);
}

function padString(value: string | number | undefined, width: number): string {
  return String(value ?? "").padStart(width, "0");
}

const QUARTERS = ["", "1/4", "1/2", "3/4"];

export const StringUtils = {
  /** "pet_feeder" reads "Pet feeder". */
  humanize(text: string): string {
    return text
      .replace(/^[\s_]+|[\s_]+$/g, "")
      .replace(/[\s_]+/g, " ")
      .replace(/^[a-z]/, (letter) => letter.toUpperCase());
  },

  /** "LOW" reads "Low". */
  properCase<T extends string | undefined>(text: T): T | string {
    return text
      ? text.toLowerCase().replace(/(?<![a-z0-9_À-ɏ])[a-z]/g, (letter) => letter.toUpperCase())
      : text;
  },

  /** Capitals at the beginning of each line and sentence only. */
  sentenceCase<T extends string | undefined>(text: T): T | string {
    if (!text) return text;
    return text.toLowerCase().replace(/(^[^a-z0-9À-ɏ]*|\.\s+)[a-z0-9À-ɏ]/gm, (start) => start.toUpperCase());
  },

  capitalizeFirstLetter: upperCaseFirst,

  /** "door_window" becomes "doorWindow". */
  convertSnakeToCamelCase(text: string): string {
    const [first, ...rest] = text.split("_");
    return first + rest.map(upperCaseFirst).join("");
  },

  /** Sorts the list itself, and returns it. */
  alphabetize(list: string[]): string[] {
    const compare = (a: string, b: string) => (a === b ? 0 : a < b ? -1 : 1);
    return list.sort((a, b) => compare(a.toLowerCase(), b.toLowerCase()));
  },

  /** All but the last, joined, and the last. */
  delimitList(
    list: readonly string[] | undefined,
    delimiter: string,
  ): { list: string; last: string | undefined } | undefined {
    if (!Array.isArray(list)) return undefined;
    return { list: list.slice(0, -1).join(`${delimiter} `), last: list.at(-1) };
  },

  /** "(555) 123-4567" for a North American number; any other comes back as it is. */
  formatPhoneNumber(value: string, withCountryCode = false): string {
    const match = /^(1?)(\d{3})(\d{3})(\d{4})$/.exec(value.replace(/\D/g, ""));
    if (!match) return value;
    const [, countryCode, area, exchange, line] = match;
    return `${countryCode && withCountryCode ? "+1 " : ""}(${area}) ${exchange}-${line}`;
  },

  padString,

  /** "01:15" for 75 seconds. */
  convertTimePlayer(seconds: number): string {
    const whole = Math.round(seconds);
    return `${padString(Math.floor(whole / 60), 2)}:${padString(whole % 60, 2)}`;
  },

  /** A quantity of food, counted in quarters: "1 1/4" for 5. The blank in the middle always stands. */
  convertDispenseQuantityToString(quarters: number): string {
    return `${Math.floor(quarters / 4) || ""} ${QUARTERS[quarters % 4]}`;
  },

  /** The way back from `convertDispenseQuantityToString`; not-a-number for anything else. */
  convertStringFractionToQuartersInt(text: string): number {
    const match = /^(?:(\d+(?:\.\d+)?|\.\d+)|(?:(\d+) )?(\d+)\/(\d+))$/.exec(text.trim());
    if (!match) return Number.NaN;
    const [, decimal, whole = 0, numerator, denominator] = match;
    if (decimal !== undefined) return Number(decimal) * 4;
    if (Number(denominator) === 0) return Number.NaN;
    return (Number(whole) + Number(numerator) / Number(denominator)) * 4;
  },
};
