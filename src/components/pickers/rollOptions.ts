export interface RollOption {
  value: number;
  label: string;
}

export type RollType = "continuous" | "odd" | "even";

/** The whole numbers from `start` to `end`, both included. */
export function buildOptions(
  start = 0,
  end = 60,
  type: RollType = "continuous",
  prependZero = false,
): RollOption[] {
  const options: RollOption[] = [];
  for (let value = start; value <= end; value += 1) {
    if (type !== "continuous" && (value % 2 !== 0) !== (type === "odd")) continue;
    options.push({ value, label: prependZero && value < 10 ? `0${value}` : `${value}` });
  }
  return options;
}

/** Where a value stands in the wheel; what isn't there gives the first row. */
export function findNeedle(
  options: readonly RollOption[],
  needle: number | null | undefined,
): { index: number; value: number } {
  const index = needle ? options.findIndex(({ value }) => value === needle) : 0;
  return index > 0 ? { index, value: options[index].value } : { index: 0, value: options[0]?.value ?? 0 };
}
