/** A colour that the user has placed on a strip. */
export interface StripSelector {
  colors: { hex: string };
}

export const toSelector = (hex: string): StripSelector => ({ colors: { hex } });

/** How many colours each pattern of a strip takes. */
export const PATTERN_LIMITS = { 1: 8, 2: 4, 3: 4, 4: 2, 5: 8, 6: 16 } as const;
export type StripPattern = keyof typeof PATTERN_LIMITS;

/** What each of the strip's 16 segments is painted in, one by one. */
export const PAINTED: StripPattern = 6;
export const GRADIENT: StripPattern = 5;

const SEGMENTS = 16;

/** Lays the placed colours out over a strip. A segment may have none. */
export function arrangeSelectors(
  placed: readonly StripSelector[],
  pattern?: StripPattern,
): (StripSelector | undefined)[] {
  const used = placed.slice(0, pattern && PATTERN_LIMITS[pattern]);
  const fill = (placeOf: (segment: number) => number) =>
    Array.from({ length: SEGMENTS }, (_, segment) => used[placeOf(segment) % used.length]);
  if (pattern === 2) return [...used, ...used];
  if (pattern === 3) return fill((segment) => segment);
  if (pattern === 4) return fill((segment) => (segment % 3 === 0 ? 0 : 1));
  return used;
}

/** A colour for each segment, to begin painting with. */
export function spreadSelectors(
  placed: readonly StripSelector[],
  pattern?: StripPattern,
): (StripSelector | undefined)[] {
  const arranged = arrangeSelectors(placed, pattern);
  if (arranged.length === SEGMENTS) return arranged;
  const times = Math.floor((SEGMENTS - 1) / placed.length) + 1;
  return placed.flatMap((selector) => Array.from({ length: times }, () => selector));
}
