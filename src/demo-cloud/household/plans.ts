import type { PlanRecord } from "@/core/sdk/operations";

interface Tier {
  code: string;
  name: string;
  cameras: number;
  days: number;
  /** US dollars a month. */
  price: number;
  isSmart: boolean;
}

const tiers: readonly Tier[] = [
  { code: "basic", name: "Basic", cameras: 2, days: 7, price: 2.99, isSmart: false },
  { code: "plus", name: "Plus", cameras: 5, days: 14, price: 5.99, isSmart: true },
  { code: "premium", name: "Premium", cameras: 100, days: 30, price: 9.99, isSmart: true },
];

/** A year costs as much as ten months. */
const cycles = [
  { months: 1, suffix: "", paidMonths: 1 },
  { months: 12, suffix: "_yearly", paidMonths: 10 },
];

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
  ...cycles.flatMap(({ months, suffix, paidMonths }) =>
    tiers.map(
      ({ code, name, cameras, days, price, isSmart }, index): PlanRecord => ({
        id: code + suffix,
        name,
        brand,
        billing_cycle: months,
        billing_order: index + 1,
        cost: [{ currency: "USD", amount: Math.round(price * paidMonths * 100) }],
        default: false,
        device_quantity: cameras,
        external_plan_code: code + suffix,
        features: {
          retention: days,
          smartAlerts: isSmart,
          snoozeNotifications: true,
          sendHelp: code === "premium",
          subscribable: true,
        },
        plan_group_code: code,
        provider: "recurly",
        visible: true,
      }),
    ),
  ),
];
