/*
 * Checks the plan rules through their common index: prices and savings, tiers and pricing
 * variants, renewal dates, pauses, billing cycles, dashboard links, and the parsing of odd
 * records. Most plans come from the demo catalogue or a small factory, and both go through the
 * model's parser, so the rules see plans with the shape they have in the app. Dates are set
 * relative to the present moment.
 */
import "@tests/support/renderThemed";
import { i18n } from "@/core/i18n";
import type { SubscriptionRecord } from "@/core/sdk/operations";
import { plans as demoPlans } from "@/demo-cloud/household/plans";
import { type PlanConfig, PlanConfigModel, SubscriptionModel } from "../types";
import {
  buildSubscribeNextPath,
  calculateSavingsInfo,
  calculateSavingsPercent,
  extractPlanTier,
  filterCatalogByPricingVariant,
  formatPlanPrice,
  getBillingFrequencyInfo,
  getInitialBillingCycle,
  getLostFeaturesForDowngrade,
  getPlanSelectionMode,
  isCurrentlyPaused,
  isDowngrade,
  isFatalNetworkError,
  isPendingPause,
  isSafePlanId,
  parseQueryParams,
  resolveEffectivePricingVariant,
  resolvePlanIdForTierAndCycle,
  sortPlansByTier,
} from ".";

const DAY = 86_400_000;

const catalogue = demoPlans("halvo").map((plan) => PlanConfigModel.parse(plan));
/**
 * The id joins code and amount, as in "plus 599", so plans of different prices stay distinct
 * within a test.
 */
const priced = (amount: number, currency = "USD", code = "plus"): PlanConfig =>
  PlanConfigModel.parse({ id: `${code} ${amount}`, plan_group_code: code, cost: [{ currency, amount }] });

// The locale is global state; without the reset a French case would affect the tests after it.
afterEach(() => {
  i18n.locale = "en";
});

// US dollar amounts are in cents here, so 599 is $5.99, whereas 7.9 Canadian dollars are already
// dollars. Yen have no smaller unit and stay at 600. A currency that no formatter knows keeps its
// name behind the number.
test.each([
  ["en", "USD", 599, "$5.99"],
  ["en", "USD", 11999, "$119.99"],
  ["en", "JPY", 600, "¥600"],
  ["en", "CAD", 7.9, "CA$7.90"],
  ["fr-CA", "USD", 5990, "59,90 $ US"],
  ["fr-CA", "CAD", 7.9, "7,90 $"],
  ["es", "USD", 299, "$2.99"],
  ["en", "shells", 4, "4.00 shells"],
])("in %s a price in %s is right to the cent", (locale, currency, amount, price) => {
  i18n.locale = locale;
  // Locale formats may use non-breaking spaces, which \s matches too, so the table can be written
  // with plain ones.
  expect(formatPlanPrice(priced(amount, currency))?.replace(/\s/g, " ")).toBe(price);
});

// Undefined lets the plan's card leave out the price line.
test("a plan whose price the cloud doesn't tell doesn't look free", () => {
  expect(formatPlanPrice(PlanConfigModel.parse({ id: "plus" }))).toBeUndefined();
});

// The yearly price is compared with twelve months: 12 × 1000 = 12000, so 10000 saves 2000, or
// 16.67 %, rounded to 17. A dearer year gives a negative number, and a monthly price of zero gives
// 0 instead of a division by zero.
test.each([
  { monthly: 1000, yearly: 10000, percent: 17 },
  { monthly: 1000, yearly: 9600, percent: 20 },
  // 7 %, though a computer finds a little more.
  { monthly: 2500, yearly: 27900, percent: 7 },
  { monthly: 1000, yearly: 13200, percent: -10 },
  { monthly: 0, yearly: 9600, percent: 0 },
])("a year for $yearly in place of months for $monthly saves $percent %", ({ monthly, yearly, percent }) => {
  expect(calculateSavingsPercent(priced(monthly), priced(yearly))).toBe(percent);
});

test("savings are promised for the same tier only, and for all plans only where they are the same", () => {
  const monthly = [priced(1000), priced(2000, "USD", "premium")];
  const savings = (...yearly: PlanConfig[]) => calculateSavingsInfo(monthly, yearly);
  // Plus saves 2000 of 12000 and premium 4000 of 24000, both 17 %. The capitals show that tiers
  // match regardless of case.
  expect(savings(priced(10000), priced(20000, "USD", "PREMIUM"))).toEqual({
    maxSavings: 17,
    allSameSavings: true,
  });
  // At 19200 premium saves 4800 of 24000, or 20 %, so the highest figure no longer holds for both
  // tiers.
  expect(savings(priced(10000), priced(19200, "USD", "premium"))).toEqual({
    maxSavings: 20,
    allSameSavings: false,
  });
  // No monthly basic plan exists to compare with, so nothing is promised, and an empty comparison
  // counts as uniform.
  expect(savings(priced(100, "USD", "basic"))).toEqual({ maxSavings: 0, allSameSavings: true });
});

// A move upwards loses nothing, and neither does one from "family", which isn't among the ranked
// tiers.
test.each([
  ["premium", "basic", ["sendHelp", "smartDetection", "snoozeNotifications"]],
  ["PREMIUM", "plus", ["sendHelp"]],
  ["plus", "basic", ["smartDetection", "snoozeNotifications"]],
  ["basic", "premium", []],
  ["family", "basic", []],
])("from %s to %s a household loses %j", (current, target, lost) => {
  expect(getLostFeaturesForDowngrade(current, target)).toEqual(lost);
  // Ties the two functions together: a move is a downgrade exactly when it loses a feature.
  expect(isDowngrade(current, target)).toBe(lost.length > 0);
});

test("a plan's tier is the one that its code names, or a word of its other names", () => {
  const tierOf = (plan: object) => extractPlanTier(PlanConfigModel.parse({ id: "x", ...plan }));
  // The code outranks the name when they disagree, and the tier comes back in lower case.
  expect(tierOf({ plan_group_code: "Plus", name: "Premium" })).toBe("plus");
  expect(tierOf({ id: "premium_q425" })).toBe("premium");
  // The tier must stand as a word of its own: an underscore separates words, but "premiumplan" is
  // a single one.
  expect(tierOf({ id: "premiumplan" })).toBeNull();
  // The third plan takes the factory's default code, plus. An unranked code sorts behind the known
  // tiers.
  const codes = sortPlansByTier([priced(1, "USD", "family"), priced(2, "USD", "premium"), priced(3)]);
  expect(codes.map(({ plan_group_code }) => plan_group_code)).toEqual(["plus", "premium", "family"]);
});

test("nobody sees a set of prices that lacks a plan, nor two sets at once", () => {
  // The demo's newest set has no yearly premium plan.
  expect(resolveEffectivePricingVariant(catalogue, "q226")).toBe("q425");
  // The whole older set replaces the incomplete one; the plans that the newer set does have aren't
  // mixed in.
  expect(filterCatalogByPricingVariant(catalogue, "q226").map(({ id }) => id)).toEqual([
    "basic_q425",
    "plus_q425",
    "premium_q425",
    "basic_yearly_q425",
    "plus_yearly_q425",
    "premium_yearly_q425",
  ]);
  // Removing a single monthly plan is enough to disqualify the last complete set.
  const incomplete = catalogue.filter(({ id }) => id !== "plus_q425");
  expect(resolveEffectivePricingVariant(incomplete, "q425")).toBeNull();
  // With no complete set left, the lookup falls back to the id without a variant suffix, and the
  // tier's case doesn't matter.
  expect(resolvePlanIdForTierAndCycle(incomplete, "q425", "PLUS", "yearly")).toBe("plus_yearly");
  expect(resolvePlanIdForTierAndCycle([], "q425", "plus", "yearly")).toBeNull();
});

// A month is about 30.44 days, so 100 days make 3 whole months and 45 make 1. A pending change
// less than 31 days away is told in days even for a yearly plan, and 0.4 days, which round down to
// 0, are raised to 1.
test.each([
  { days: 100, months: 12, expected: { timeUntilRenewal: 3, renewalDateUnit: "months", priceUnit: "year" } },
  { days: 20.5, months: 1, expected: { timeUntilRenewal: 20, renewalDateUnit: "days", priceUnit: "month" } },
  { days: -3.5, months: 1, expected: { timeSinceExpiration: 3, renewalDateUnit: "days" } },
  { days: 0.4, months: 12, isPending: true, expected: { timeUntilRenewal: 1, renewalDateUnit: "days" } },
  { days: 20, months: 12, isPending: true, expected: { timeUntilRenewal: 20, renewalDateUnit: "days" } },
  { days: 45, months: 12, isPending: true, expected: { timeUntilRenewal: 1, renewalDateUnit: "months" } },
])("$days days from now are $expected", ({ days, months, isPending, expected }) => {
  // The extra second makes up for the time until the function reads the clock; without it, 20 days
  // would already round down to 19.
  const date = new Date(Date.now() + days * DAY + 1000).toISOString();
  expect(getBillingFrequencyInfo(date, months, false, isPending)).toMatchObject(expected);
});

test("a pause is pending until it begins, and no date is none", () => {
  const from = (days: number) => ({ pause_effective: new Date(Date.now() + days * DAY).toISOString() });
  expect([isPendingPause(from(1)), isCurrentlyPaused(from(1))]).toEqual([true, false]);
  expect([isPendingPause(from(-1)), isCurrentlyPaused(from(-1))]).toEqual([false, true]);
  // A missing or unreadable date becomes NaN, for which both comparisons are false, so the pause
  // is neither pending nor current.
  expect([isPendingPause(undefined), isCurrentlyPaused({ pause_effective: "soon" })]).toEqual([false, false]);
});

test("whoever pays changes his plan from where it is, all others start with a year", () => {
  expect(getPlanSelectionMode("plus", true, true)).toBe("upgrade");
  expect(getPlanSelectionMode("plus", false, true)).toBe("trial");
  expect(getPlanSelectionMode(undefined, true, false)).toBe("subscribe");
  // Only an upgrade looks at the current period; a trial ignores the same 1 and starts with a
  // year.
  expect(getInitialBillingCycle("upgrade", 1)).toBe("monthly");
  expect(getInitialBillingCycle("trial", 1)).toBe("yearly");
});

test("the query of a link is read as it is written", () => {
  // Covers the edges of the parser: an empty value stays empty, text after a second equals sign is
  // dropped, and a lone percent sign can't be decoded and gives undefined. The key "plan" must not
  // match "planId".
  const read = parseQueryParams("?planId=plus%20one&promo=&code=a=b&odd=%");
  expect(["planId", "promo", "code", "odd", "plan"].map(read)).toEqual([
    "plus one",
    "",
    "a",
    undefined,
    undefined,
  ]);
  // The page differs between iOS and other platforms, so either is accepted.
  expect(buildSubscribeNextPath("plus")).toMatch(/^(checkout|plans)\?planId=plus$/);
  // The last id is refused for its percent sign, which could otherwise stand for an encoded
  // ampersand.
  expect(["plus_q425", "plus&gateway=x", "plus/../x", "a%26b"].map(isSafePlanId)).toEqual([
    true,
    false,
    false,
    false,
  ]);
});

test("only a lost connection is fatal, and an odd record costs itself alone", () => {
  expect(isFatalNetworkError(new Error("The request timed out."))).toBe(true);
  // The message must match to the letter, including the full stop.
  expect(isFatalNetworkError(new Error("The request timed out"))).toBe(false);
  // The null device is dropped and the unfamiliar provider doesn't make the parser throw, so the
  // rest of the subscription survives.
  const odd = { id: "a", plan_code: "plus", device_ids: ["x", null], status: "resting", provider: "shells" };
  const record: Partial<SubscriptionRecord> | object = odd;
  expect(SubscriptionModel.parse(record).device_ids).toEqual(["x"]);
  // A malformed trial is left out while the plan around it is still parsed.
  expect(PlanConfigModel.parse({ id: "b", trial: { duration: "long" } }).trial).toBeUndefined();
});
