/** The whole number nearest to `level` that a device takes. A lower bound of 0 would switch it off. */
export function levelWithin(level: number, { min, max }: { min?: number; max?: number } = {}): number {
  return Math.min(Math.max(Math.round(level), min || 1), max || 100);
}
