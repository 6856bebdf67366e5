/*
 * Checks that a span of time survives being stored and read back, also when it runs past midnight.
 * Random frames go through splitTimeFrames and joinTimeFrames, while a table of hours goes through
 * ParsePendingRule and, where a text is given, on to the rule's sentence. The last tests fix the
 * day that follows Saturday and the pairs that must not be joined.
 */
import "@tests/support/renderThemed";
import { createPendingRuleDefaultModel, type PendingRuleTimeFrame } from "../models/pendingRule";
import { TimeFrameModel } from "../models/rule";
import { ParsePendingRule } from "./conversions";
import { RuleSentenceBuilder } from "./sentences";
import { joinTimeFrames, splitTimeFrames, WEEK } from "./timeFrames";

const frame = (days: string[], start_offset_ms: number, end_offset_ms: number) =>
  TimeFrameModel.parse({ days, start_offset_ms, end_offset_ms });

test("any frame comes back from the cloud as the user chose it, whichever half comes first", () => {
  // Whole minutes end at 86,340,000 at the latest, so an end of 86,399,999 can only come from a
  // split.
  const minute = () => Math.floor(Math.random() * 1440) * 60_000;
  for (let round = 0; round < 2000; round++) {
    // The days may come out empty; both halves then have no days and still count as a pair.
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

const HOUR = 3_600_000;

// "chosen" is in hours and "sent" in milliseconds. Equal hours mean a full day: 10 to 10 is stored
// as 36,000,000 to 35,999,999, an end before its start, which splitTimeFrames would treat as
// overnight.
test.each([
  { chosen: [0, 0], sent: [0, 86_399_999], shown: { type: "anytime" } },
  // Nothing sets such a rule off but the time, which has to stay one that can be changed.
  {
    byClock: true,
    chosen: [0, 0],
    sent: [0, 86_399_999],
    text: /^Every day between 12:00.AM and 12:00.AM the next/,
  },
  { chosen: [10, 10], sent: [10 * HOUR, 10 * HOUR - 1], text: /between 10:00.AM and 10:00.AM the next day/ },
  // Else midnight would become a time of its own beside other ones.
  {
    byClock: true,
    chosen: [22, 0],
    sent: [22 * HOUR, 86_399_999],
    text: /between 10:00.PM and 12:00.AM the next/,
  },
  { byClock: true, chosen: [0, 6], sent: [0, 6 * HOUR], text: /between 12:00.AM and 06:00.AM$/ },
])("what the user chose is still so once it is saved: $chosen", ({ byClock, chosen, sent, shown, text }) => {
  const [start = 0, end = 0] = chosen;
  const frame = {
    type: "timeRange",
    days: [...WEEK],
    start_offset_ms: start * HOUR,
    end_offset_ms: end * HOUR,
  } satisfies PendingRuleTimeFrame;
  const stored = ParsePendingRule.toAPI({
    ...createPendingRuleDefaultModel(),
    ...(byClock ? { event_type: "schedule" } : { device_id: "camera" }),
    timeFrames: [frame],
  });
  expect(stored.timeFrames).toMatchObject([{ start_offset_ms: sent[0], end_offset_ms: sent[1] }]);
  const read = ParsePendingRule.toPendingRule(stored);
  // Without "shown", the frame must read back exactly as chosen, so a stored 86,399,999 has to
  // become 0 again.
  expect(read.timeFrames).toMatchObject([shown ?? frame]);
  if (text) expect(new RuleSentenceBuilder(read).getTriggerTimesDescription()).toMatch(text);
});

test("a night that begins on Saturday ends on Sunday", () => {
  expect(splitTimeFrames([frame(["Sat"], 82_800_000, 3_600_000)])).toEqual([
    frame(["Sat"], 82_800_000, 86_399_999),
    frame(["Sun"], 0, 3_600_000),
  ]);
});

// Monday ends at the day's last millisecond and Tuesday starts at 0, yet they stay apart because a
// morning must end before the evening starts, and 86,399,999 is not below 0. The second pair fails
// on the days, as Friday does not follow Monday.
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
