/** The list with another item at one of its places. */
export const replaceAt = <Item>(list: readonly Item[], index: number, item: Item): Item[] =>
  list.map((one, place) => (place === index ? item : one));
