import type { DemoCloud } from "../cloud";
import { readPath } from "../devices/paths";
import { plans } from "../household/plans";
import { refuse } from "../refusal";
import type { DeviceRecord } from "../state";
import type { Answers } from "./types";

const isOnPlan = (device: DeviceRecord): boolean =>
  Number(readPath(device, "subscription.planConfig.billing_cycle")) > 0;

function firstOfNextMonth(): string {
  const now = new Date();
  return new Date(now.getFullYear(), now.getMonth() + 1, 1).toISOString();
}

export const planOperations = (
  cloud: DemoCloud,
): Answers<"getPlansByBrand" | "listSubscriptionsByAccount"> => ({
  getPlansByBrand: (brand) => ({ plans: plans(brand) }),

  listSubscriptionsByAccount(accountId) {
    const { customer } = cloud;
    if (accountId !== customer.accountId) refuse("This is somebody else's account", undefined, 403);
    const { planCode, devices } = customer;
    return {
      subscriptions: [
        {
          id: `${accountId}-plan`,
          device_ids: devices.filter(isOnPlan).map(({ vornixDeviceId }) => vornixDeviceId),
          plan_code: planCode ?? "free",
          provider: "recurly",
          status: "active",
          renewal_date: planCode && firstOfNextMonth(),
        },
      ],
      trialEligibility: { plans: [] },
    };
  },
});
