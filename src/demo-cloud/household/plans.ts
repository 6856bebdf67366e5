/*
 * Builds the plan records of the demo cloud from the catalogue and a table of tiers, and puts
 * subscriptions on cameras. The catalogue gives a plan's code, tier, months and price; the tier
 * gives what it covers. The order of the tier table decides both the billing order and the rank of
 * a plan. Nothing is kept between calls, but coverCameras writes into the device records it is
 * given.
 */
import type { PlanRecord } from "@/core/sdk/operations";
import catalogue from "../../../public/account-dashboard/catalogue.js";
import type { DeviceRecord, JsonRecord } from "../state";

interface Tier {
  name: string;
  cameras: number;
  days: number;
  isSmart: boolean;
}

/**
 * Also the fallback where a tier or plan code is not found: such a plan covers two cameras for 7
 * days instead of failing.
 */
const basic: Tier = { name: "Basic", cameras: 2, days: 7, isSmart: false };

/** From the lowest to the highest. */
const tiers = new Map<string, Tier>([
  ["basic", basic],
  ["plus", { name: "Plus", cameras: 5, days: 14, isSmart: true }],
  ["premium", { name: "Premium", cameras: 100, days: 30, isSmart: true }],
]);
/**
 * A Map keeps the order of insertion, so basic is 0, plus 1 and premium 2. Billing orders add 1,
 * which keeps them above the 0 of the free plan.
 */
const ranks = [...tiers.keys()];

const free: Omit<PlanRecord, "brand"> = {
  id: "free",
  name: "Lite",
  billing_cycle: 0,
  billing_order: 0,
  cost: [{ currency: "USD", amount: 0 }],
  default: true,
  external_plan_code: "free",
  features: { retention: 1 },
  provider: "recurly",
  visible: false,
};

export const plans = (brand: string): PlanRecord[] => [
  { ...free, brand },
  ...catalogue.map(({ id, tier, months, cents }): PlanRecord => {
    const { name, cameras, days, isSmart } = tiers.get(tier) ?? basic;
    return {
      id,
      name,
      brand,
      billing_cycle: months,
      billing_order: ranks.indexOf(tier) + 1,
      cost: [{ currency: "USD", amount: cents }],
      default: false,
      device_quantity: cameras,
      external_plan_code: id,
      features: {
        retention: days,
        smartAlerts: isSmart,
        snoozeNotifications: isSmart,
        sendHelp: tier === "premium",
        subscribable: true,
      },
      plan_group_code: tier,
      provider: "recurly",
      trial: { duration: 30, unit: "day" },
      visible: true,
    };
  }),
];

/** How high a plan ranks; -1 without one. */
export const rankOf = (planCode?: string): number =>
  ranks.indexOf(catalogue.find(({ id }) => id === planCode)?.tier ?? "");

/** What the records of the devices on a plan say of it. */
function planConfigOf(planCode: string): JsonRecord {
  const { tier = "", months = 0 } = catalogue.find(({ id }) => id === planCode) ?? {};
  const { name, days, isSmart } = tiers.get(tier) ?? basic;
  return { name, billing_cycle: months, features: { smartAlerts: isSmart, activityViewable: `${days}d` } };
}

/** Puts as many cameras on the plan as it covers, first those that were on the one before. */
export function coverCameras(devices: readonly DeviceRecord[], planCode: string): void {
  const cameras = devices.filter(({ subscribable }) => subscribable === true);
  const { cameras: quantity } = tiers.get(ranks[rankOf(planCode)] ?? "") ?? basic;
  // Noted before the loop changes any subscription. If only C of the cameras A, B and C had one,
  // the order becomes C, A, B: a Basic plan then covers C and A, and B is left without.
  const before = new Set(cameras.filter(({ subscription }) => subscription));
  const inOrder = [...before, ...cameras.filter((camera) => !before.has(camera))];
  inOrder.forEach((camera, index) => {
    if (index < quantity) camera.subscription = { planConfig: planConfigOf(planCode) };
    else delete camera.subscription;
  });
}
