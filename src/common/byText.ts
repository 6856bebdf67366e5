const { compare } = new Intl.Collator();

/** Orders by a text that may be missing, as people look things up: "Écurie" stands between "Den" and "Fan". */
export const byText =
  <Item>(textOf: (item: Item) => string | undefined) =>
  (one: Item, other: Item): number =>
    compare(textOf(one) ?? "", textOf(other) ?? "");
