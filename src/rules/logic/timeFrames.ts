import { DateTimeUtils } from "@/core/dateTime";
import type { RuleDraft, TimeFrame } from "../models/rule";

export const DAY_END_MS = 86_399_999;
/** How older records write the end of a day. */
const LEGACY_DAY_END_MS = 86_400_000;

export const WEEK: readonly string[] = DateTimeUtils.days.map(({ dayShort }) => dayShort);

const nextDay = (day: string): string => WEEK[(WEEK.indexOf(day) + 1) % WEEK.length] ?? "Sun";

const isOvernight = ({ start_offset_ms: start = 0, end_offset_ms: end = start }: TimeFrame) => end < start;

/** The cloud knows no frame that runs past midnight, so that such a one becomes two. */
export const splitTimeFrames = <Frame extends TimeFrame>(frames: readonly Frame[]): Frame[] =>
  frames.flatMap((frame) =>
    isOvernight(frame)
      ? [
          { ...frame, end_offset_ms: DAY_END_MS },
          { ...frame, start_offset_ms: 0, days: frame.days.map(nextDay) },
        ]
      : [frame],
  );

function isSplitPair(evening: TimeFrame, morning: TimeFrame): boolean {
  const { start_offset_ms: start = 0, end_offset_ms: end } = evening;
  const { end_offset_ms: morningEnd = 0 } = morning;
  const days = new Set(evening.days.map(nextDay));
  return (
    (end === DAY_END_MS || end === LEGACY_DAY_END_MS) &&
    morning.start_offset_ms === 0 &&
    morningEnd < start &&
    days.size === new Set(morning.days).size &&
    morning.days.every((day) => days.has(day))
  );
}

/** Makes one frame again of what was split; any other frames stay as they are. */
export function joinTimeFrames(frames: readonly TimeFrame[]): TimeFrame[] {
  const [first, second] = frames;
  if (frames.length !== 2 || !first || !second) return [...frames];
  if (isSplitPair(first, second)) return [{ ...first, end_offset_ms: second.end_offset_ms }];
  if (isSplitPair(second, first)) return [{ ...second, end_offset_ms: first.end_offset_ms }];
  return [...frames];
}

/** A rule as the cloud keeps it, and as the app does. */
export const ParseRule = {
  forService: <Draft extends RuleDraft>(rule: Draft) => ({
    ...rule,
    timeFrames: splitTimeFrames(rule.timeFrames),
  }),
  fromService: <Draft extends RuleDraft>(rule: Draft): Draft => ({
    ...rule,
    timeFrames: joinTimeFrames(rule.timeFrames),
  }),
};
