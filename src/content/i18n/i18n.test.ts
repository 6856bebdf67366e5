/*
 * Checks the Spanish and French tables against the English one. Nested tables are first flattened
 * into pairs of dotted key and text, and the comparisons then run on those pairs, once per
 * language. They cover keys, placeholders, empty texts and the grouping of device categories, but
 * not whether a translation is good. A last test looks at French spacing and apostrophes alone.
 */
import { en } from "./en";
import { es } from "./es";
import { frCA } from "./fr-CA";

type Table = { readonly [name: string]: string | Table };

/**
 * Walks the table depth first, passing down a path that already ends in a dot: { a: { b: "x" } }
 * gives ["a.b", "x"]. An empty nested table leaves no trace in the result.
 */
function textsOf(table: Table, path = ""): [key: string, text: string][] {
  return Object.entries(table).flatMap(([name, entry]) =>
    typeof entry === "string" ? [[path + name, entry]] : textsOf(entry, `${path}${name}.`),
  );
}

/**
 * Without a placeholder, match gives null, which makes an empty set and so "". Repeats and order
 * don't count: "%{n} of %{m}, %{n}" becomes "%{m} %{n}", which lets a translation rearrange its
 * sentence.
 */
const placeholders = (text: string) => [...new Set(text.match(/%\{\w+\}/g))].sort().join(" ");

const english = new Map(textsOf(en));

/** These send to a website that exists in English only. */
const ENGLISH_ONLY = /^subscriptions\.root\.android/;

/** French says these without the word for on, off or mute. */
const WITHOUT_STATE: Record<string, readonly string[]> = {
  "fr-CA": [
    "deepTiles.camera.babyMonitor.lullabyFail",
    "deepTiles.camera.babyMonitor.muteFail",
    "deepTiles.camera.doorbell.muteFail",
    "deepTiles.camera.petCamera.muteFail",
    "deepTiles.camera.doorbell.doNotDisturbFail",
  ],
};

/** Device types whose categories have the same name share one entry of the catalogue. */
function categoriesByName(texts: ReadonlyMap<string, string>): string[] {
  // Maps each displayed name to the device types that bear it. The names are dropped at the end,
  // so two languages agree when they group the types alike, whatever words they use.
  const types = new Map<string, string[]>();
  for (const [key, name] of texts) {
    const type = key.match(/^addDevices\.categories\.(.*)/)?.[1];
    // Copies the list before sorting, and sorts so that the order of keys in a table has no
    // effect: types b and a under one name end up as "a,b".
    if (type) types.set(name, [...(types.get(name) ?? []), type].sort());
  }
  return [...types.values()].map(String).sort();
}

/**
 * Japanese is not listed: its table holds just a few texts, and the comparison below would fail
 * for each key that it leaves to English.
 */
const languages: [language: string, table: Table][] = [
  ["es", { ...es }],
  ["fr-CA", { ...frCA }],
];

describe.each(languages)("the texts in %s", (language, table) => {
  const texts = new Map(textsOf(table));

  it("are the same as in English, each with its placeholders", () => {
    // Each entry becomes key, placeholders and whether the text is empty, so an empty English text
    // must be empty in the translation too. For keys in WITHOUT_STATE the expected placeholders
    // are "", which means that French must leave them out there, not merely that it may.
    const expected = [...english]
      .filter(([key]) => !ENGLISH_ONLY.test(key))
      .map(([key, text]) => [
        key,
        WITHOUT_STATE[language]?.includes(key) ? "" : placeholders(text),
        text === "",
      ]);
    const found = [...texts].map(([key, text]) => [key, placeholders(text), text === ""]);
    expect(found.sort()).toEqual(expected.sort());
  });

  it("name the pairing categories so that the same devices share one", () => {
    expect(categoriesByName(texts)).toEqual(categoriesByName(english));
  });

  // The short text must occur word for word in the message, so rewording one means rewording the
  // other.
  it("say what to tap in the words of the sentence around it", () => {
    const sentence = texts.get("deepTiles.camera.findItThereMessage");
    expect(sentence).toContain(texts.get("deepTiles.camera.tapToReview"));
  });
});

it("writes French so that no line breaks before a sign", () => {
  // Finds an ordinary space before a closing sign or after «, and a straight apostrophe. The
  // lookahead spares placeholders: "50 %" is caught, but the space in "de %{brand}" is not. A
  // failure lists the keys with their texts.
  const breakable = textsOf({ ...frCA }).filter(([, text]) => / [:;!?»]| %(?!\{)|« |'/.test(text));
  expect(breakable).toEqual([]);
});
