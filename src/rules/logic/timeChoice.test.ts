/*
 * Checks which kinds of time a rule is offered, what a chosen time does to the times already
 * there, and how chosen days are ordered. The first table goes through offerTimes, with each case
 * naming only the facts that differ from a plain rule. The later tests pass small frames through
 * withTime and lists of days through withChosenDays.
 */
import {
  createPendingRuleDefaultModel,
  type PendingRuleTimeFrame,
  type TimeType,
} from "../models/pendingRule";
import { offerTimes, withChosenDays, withTime } from "./timeChoice";

type Facts = Parameters<typeof offerTimes>[0];
const plain: Facts = {
  isScheduling: false,
  isQuickRule: false,
  isEditMode: false,
  isSimple: false,
  hasTrigger: false,
};

/** The kinds that can be chosen, then those that only show. */
const offered = (facts: Partial<Facts>) => {
  // Hidden kinds land in neither list. Both lists keep the key order of offerTimes (anytime,
  // scheduledTime, timeRange), and toEqual minds order, so the expected lists must follow it.
  const offers = Object.entries(offerTimes({ ...plain, ...facts }));
  const named = (offer: string) => offers.filter((entry) => entry[1] === offer).map(([type]) => type);
  return [named("offered"), named("disabled")];
};

test.each<[string, Partial<Facts>, TimeType[], TimeType[]]>([
  ["a simple rule", { isSimple: true, hasTrigger: true }, ["anytime", "timeRange"], ["scheduledTime"]],
  ["a simple schedule", { isSimple: true, isScheduling: true }, ["scheduledTime", "timeRange"], []],
  ["a quick schedule", { isQuickRule: true, isScheduling: true }, ["scheduledTime", "timeRange"], []],
  [
    "a template for motion",
    { isQuickRule: true, hasTrigger: true, allowed: "anytime" },
    ["anytime", "timeRange"],
    [],
  ],
  [
    "another time of a range",
    { hasTrigger: true, allowed: "timeRange" },
    ["timeRange"],
    ["anytime", "scheduledTime"],
  ],
  ["another time of a schedule", { isScheduling: true, allowed: "scheduledTime" }, ["scheduledTime"], []],
  [
    "a stored automation with a trigger",
    { isQuickRule: true, isEditMode: true, hasTrigger: true },
    ["anytime", "timeRange"],
    [],
  ],
])("the times of %s", (_case, facts, choices, disabled) => {
  expect(offered(facts)).toEqual([choices, disabled]);
});

const frame = (type: TimeType, start_offset_ms = 0) => ({ type, start_offset_ms, days: ["Sun"] });
/**
 * The offsets only tell the two frames apart.
 */
const evening = frame("timeRange", 1);
const night = frame("timeRange", 2);

test("a chosen time is added, changed, or alone", () => {
  const choose = (timeFrames: PendingRuleTimeFrame[], chosen: PendingRuleTimeFrame, place = {}) =>
    withTime({ ...createPendingRuleDefaultModel(), timeFrames }, chosen, { isSimple: false, ...place })
      .timeFrames;
  expect(choose([evening], night)).toEqual([evening, night]);
  // Two equal frames show that the index decides which one is replaced, not a match of contents.
  expect(choose([evening, evening], night, { timeFrameIndex: 1 })).toEqual([evening, night]);
  expect(choose([evening, evening], night, { isInitialTimeFrame: true })).toEqual([night]);
  expect(choose([evening, night], frame("anytime"))).toEqual([frame("anytime")]);
});

test("a day that is taken out and put back stands last", () => {
  // Kept days come first in their old order, so Monday, missing from "without", is appended after
  // Tuesday.
  const without = withChosenDays(["Sun", "Mon", "Tue"], ["Sun", "Tue"]);
  expect(withChosenDays(without, ["Sun", "Mon", "Tue"])).toEqual(["Sun", "Tue", "Mon"]);
});
