/*
 * Checks the status line of a subscription against a table of cases, with the clock held still so
 * that the counted days stay the same on every run. Each row is turned into a parsed subscription
 * and handed to describeStatus with a current and a pending plan.
 */
import "@tests/support/renderThemed";
import { type PlanConfig, PlanConfigModel, SubscriptionModel } from "../types";
import { describeStatus } from "./statusLine";

/**
 * Months count from zero, so this is noon on 24 December 2026, local time.
 */
const NOW = new Date(2026, 11, 24, 12);

beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

/**
 * The extra second decides the rounding: 12 days ahead is just over 12 and is floored to 12, while
 * -3 lies just under three days back and reads "2 days ago".
 */
const inDays = (days: number) => new Date(NOW.getTime() + days * 86_400_000 + 1000).toISOString();
const plan = (billing_cycle: number): PlanConfig =>
  PlanConfigModel.parse({ id: `plus ${billing_cycle}`, name: "Plus", billing_cycle });
const change = { pending_changes: { plan_code: "plus 1" } };
const pause = (from: number) => ({
  paused: { pause_effective: inDays(from), paused_until: new Date(2027, 0, 5).toISOString() },
});

// Rows with several facts test the order: a pause that has begun wins over a pending change. A
// trial that ends 0.1 days ahead, still the same day, gives way to the renewal.
test.each([
  { months: 1, renews: 20.5, line: "Renews in 20 days" },
  { months: 1, renews: 1.5, line: "Renews in 1 day" },
  { months: 12, renews: 95, line: "Renews in 3 months" },
  { months: 12, renews: 20, line: undefined },
  { months: 1, renews: -3, line: "Expired 2 days ago" },
  { months: 0, renews: 20, line: undefined },
  { months: 12, renews: 95, trial_end_date: inDays(12), line: "Free Trial - Expires in 12 days" },
  { months: 12, renews: 95, trial_end_date: inDays(0.1), line: "Renews in 3 months" },
  { months: 1, renews: 20, ...pause(1.2), line: "Pending pause in 2 days" },
  { months: 1, renews: 20, ...pause(-1), ...change, line: "Paused until 01/05/2027" },
  { months: 12, renews: 0.4, ...change, line: "Pending change to Plus Plan (Monthly) in 1 day" },
  { months: 12, renews: 45, ...change, line: "Pending change to Plus Plan (Monthly) in 1 month" },
  { months: 1, renews: 45, ...change, line: "Pending change to Plus Plan (Monthly) in 45 days" },
])(
  "a period of $months months that ends in $renews days says: $line",
  ({ months, renews, line, ...more }) => {
    const subscription = { id: "s", plan_code: "plus", renewal_date: inDays(renews), ...more };
    expect(describeStatus(SubscriptionModel.parse(subscription), plan(months), plan(1))).toBe(line);
  },
);
