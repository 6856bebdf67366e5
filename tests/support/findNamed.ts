/** The device, group or record of that name; a case that misspells it fails right there. */
export function findNamed<Item extends { readonly name?: string }>(
  items: readonly Item[],
  name: string,
): Item {
  const found = items.find((item) => item.name === name);
  if (!found) throw new Error(`There is no "${name}" in the household`);
  return found;
}
