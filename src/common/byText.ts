let collator: Intl.Collator | undefined;

function compare(one: string, other: string): number {
  collator ??= new Intl.Collator();
  return collator.compare(one, other);
}

/** The first comparison takes the system several milliseconds. Whoever has time for that can spare the user from it. */
export const prepareSorting = (): unknown => compare("", "");

/** Orders by a text that may be missing, as people look things up: "Écurie" stands between "Den" and "Fan". */
export const byText =
  <Item>(textOf: (item: Item) => string | undefined) =>
  (one: Item, other: Item): number =>
    compare(textOf(one) ?? "", textOf(other) ?? "");
