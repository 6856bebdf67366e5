/**
 * What the phones' engine knows beyond the language of 2022, which is all that `tsconfig.json` offers. Browsers and Node
 * know more, such as `toSorted`, `Object.groupBy` or an iterator's `map`: on a phone it ends the app.
 */
interface ReadonlyArray<T> {
  findLast<Found extends T>(isWanted: (item: T, index: number) => item is Found): Found | undefined;
  findLast(isWanted: (item: T, index: number) => unknown): T | undefined;
  findLastIndex(isWanted: (item: T, index: number) => unknown): number;
}

interface Array<T> {
  findLast<Found extends T>(isWanted: (item: T, index: number) => item is Found): Found | undefined;
  findLast(isWanted: (item: T, index: number) => unknown): T | undefined;
  findLastIndex(isWanted: (item: T, index: number) => unknown): number;
}
