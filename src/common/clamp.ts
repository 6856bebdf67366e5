/** The value, or the nearer limit where it lies beyond one. */
export const clamp = (value: number, min: number, max: number): number => Math.min(Math.max(value, min), max);
