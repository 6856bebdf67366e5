/** The entries that can be read, in their order; one that can't is reported and takes no other with it. */
export function parseEach<Entry, Result>(
  entries: readonly Entry[],
  parse: (entry: Entry) => Result,
  report: (entry: Entry, error: unknown) => void,
): Result[] {
  return entries.flatMap((entry) => {
    try {
      return [parse(entry)];
    } catch (error) {
      report(entry, error);
      return [];
    }
  });
}

/** Orders by a text that may be missing. */
export const byText =
  <Item>(textOf: (item: Item) => string | undefined) =>
  (one: Item, other: Item): number =>
    (textOf(one) ?? "").localeCompare(textOf(other) ?? "");
