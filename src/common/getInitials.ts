/** The first letters of the first and the last word of a name: "Ana Maria Silva" gives "AS". */
export function getInitials(name: string): string {
  const words = name.split(/\s+/).filter(Boolean);
  const first = words[0];
  const last = words.length > 1 ? words.at(-1) : undefined;
  // Spread, not indexed: a letter may take more than one code unit.
  return [first, last]
    .map((word) => (word ? [...word][0] : ""))
    .join("")
    .toUpperCase();
}
