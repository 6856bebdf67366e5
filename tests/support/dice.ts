/** The same choices for the same seed. */
export function dice(seed: number) {
  let state = Math.imul(seed, 0x9e3779b1);
  const roll = () => {
    state = (state + 0x6d2b79f5) | 0;
    const mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    const more = mixed ^ (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed));
    // `>>> 0` makes the number unsigned, so the quotient stays below 1: with three items, 0.5
    // picks index 1, and index 3 is unreachable.
    return ((more ^ (more >>> 14)) >>> 0) / 2 ** 32;
  };
  return <Item>(items: readonly Item[]): Item => items[Math.floor(roll() * items.length)];
}
