import type { PendingRuleTimeFrame } from "../models/pendingRule";
import { TimeFrameModel } from "../models/rule";
import { ParsePendingRule } from "./conversions";
import { joinTimeFrames, splitTimeFrames, WEEK } from "./timeFrames";

const frame = (days: string[], start_offset_ms: number, end_offset_ms: number) =>
  TimeFrameModel.parse({ days, start_offset_ms, end_offset_ms });

test("any frame comes back from the cloud as the user chose it, whichever half comes first", () => {
  const minute = () => Math.floor(Math.random() * 1440) * 60_000;
  for (let round = 0; round < 2000; round++) {
    const chosen = frame(
      WEEK.filter(() => Math.random() < 0.5),
      minute(),
      minute(),
    );
    const sent = splitTimeFrames([chosen]);
    for (const { start_offset_ms = 0, end_offset_ms = 0 } of sent)
      expect(end_offset_ms).toBeGreaterThanOrEqual(start_offset_ms);
    expect(joinTimeFrames(sent)).toEqual([chosen]);
    expect(joinTimeFrames(sent.reverse())).toEqual([chosen]);
  }
});

test.each([
  { from: "midnight", start: 0, end: 86_399_999, shown: { type: "anytime" } },
  {
    from: "ten",
    start: 36_000_000,
    end: 35_999_999,
    shown: { type: "timeRange", end_offset_ms: 36_000_000 },
  },
])("from $from to the same time on the next day is a whole day, not a moment", ({ start, end, shown }) => {
  const chosen = {
    type: "timeRange",
    days: ["Mon"],
    start_offset_ms: start,
    end_offset_ms: start,
  } satisfies PendingRuleTimeFrame;
  const sent = ParsePendingRule.toAPI({
    name: "",
    event_type: "motion",
    actions: [],
    settings: [],
    smart_detection_types: [],
    timeFrames: [chosen],
    version: 3,
  });
  expect(sent.timeFrames).toMatchObject([{ start_offset_ms: start, end_offset_ms: end }]);
  expect(ParsePendingRule.toPendingRule(sent).timeFrames).toMatchObject([shown]);
});

test("a night that begins on Saturday ends on Sunday", () => {
  expect(splitTimeFrames([frame(["Sat"], 82_800_000, 3_600_000)])).toEqual([
    frame(["Sat"], 82_800_000, 86_399_999),
    frame(["Sun"], 0, 3_600_000),
  ]);
});

test.each([
  ["whole days", frame(["Mon"], 0, 86_399_999), frame(["Tue"], 0, 86_399_999)],
  [
    "an evening and another day's morning",
    frame(["Mon"], 72_000_000, 86_399_999),
    frame(["Fri"], 0, 3_600_000),
  ],
])("%s stay apart", (_, ...frames) => {
  expect(joinTimeFrames(frames)).toEqual(frames);
});
