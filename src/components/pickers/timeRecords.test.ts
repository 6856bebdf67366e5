/*
 * Checks how two wheels keep a duration within its top value, and how a wheel's rows are built and
 * searched. Each case plays a list of turns through `turnWheel` and compares the final values.
 */
import { translations } from "@/content/i18n";
import { registeri18n } from "@/core/i18n";
import { buildOptions, findNeedle } from "./rollOptions";
import { startRecords, turnWheel } from "./timeRecords";

// `turnWheel` recognizes a pair by comparing the first label with translated names, so the texts
// must be there before the cases run.
beforeAll(() => registeri18n(translations));

const hoursAndMinutes = [{ label: "hrs" }, { label: "min" }];
const minutesAndSeconds = [{ label: "min" }, { label: "sec" }];

// The last column names the wheel that the picker itself moved. In the second case, 24 hours set
// the minutes to 0; then 15 minutes meet hours at 24 and move them to 23, so "hrs" is expected.
test.each([
  [
    "24 hours leave no minutes",
    hoursAndMinutes,
    [
      ["min", 15],
      ["hrs", 24],
    ],
    { hrs: 24, min: 0 },
    "min",
  ],
  [
    "minutes take an hour off 24",
    hoursAndMinutes,
    [
      ["hrs", 24],
      ["min", 15],
    ],
    { hrs: 23, min: 15 },
    "hrs",
  ],
  [
    "hours stay where they were turned back to",
    hoursAndMinutes,
    [
      ["hrs", 24],
      ["hrs", 2],
      ["min", 30],
    ],
    { hrs: 2, min: 30 },
    undefined,
  ],
  [
    "seconds take a minute off 60",
    minutesAndSeconds,
    [
      ["min", 60],
      ["sec", 10],
    ],
    { min: 59, sec: 10 },
    "min",
  ],
] as const)("%s", (_case, wheels, turns, values, moved) => {
  let records = startRecords({}, wheels);
  // Each turn builds on the records left by the one before.
  for (const [label, value] of turns) records = turnWheel(records, wheels, label, value);
  const entries = Object.entries(records);
  expect(Object.fromEntries(entries.map(([label, { value }]) => [label, value]))).toEqual(values);
  expect(entries.find(([, { controlled }]) => controlled)?.[0]).toBe(moved);
});

test("a wheel's range holds both its ends, and a value that it lacks stands for the first", () => {
  expect(buildOptions(0, 24, "continuous", true)[7]).toEqual({ value: 7, label: "07" });
  expect(buildOptions(0, 10, "odd").map(({ value }) => value)).toEqual([1, 3, 5, 7, 9]);
  expect(findNeedle(buildOptions(1, 3), 3)).toEqual({ index: 2, value: 3 });
  expect(findNeedle(buildOptions(1, 3), 8)).toEqual({ index: 0, value: 1 });
  expect(findNeedle([], 8)).toEqual({ index: 0, value: 0 });
});
