/*
 * Answers which plans there are, what the customer subscribes to and how the payments stand, and
 * resumes a paused subscription. Apart from the list of plans, each operation awaits takeOrders
 * before it reads the subscription, so that its changes to the customer count in the answer.
 */
import type { DemoCloud } from "../cloud";
import { readPath } from "../devices/paths";
import { plans } from "../household/plans";
import { refuse } from "../refusal";
import type { CustomerState, DeviceRecord } from "../state";
import { takeOrders } from "./dashboardOrders";
import type { Answers } from "./types";

/**
 * A device without a billing cycle gives NaN, which is not above 0, so it counts as not on the
 * plan.
 */
const isOnPlan = (device: DeviceRecord): boolean =>
  Number(readPath(device, "subscription.planConfig.billing_cycle")) > 0;

/**
 * Derived from the account id and stored nowhere; resumeSubscription compares with the same text.
 */
const idOf = ({ accountId }: CustomerState) => `${accountId}-plan`;

function firstOfNextMonth(): string {
  const now = new Date();
  // In December the month is 12, which Date turns into January of the next year.
  return new Date(now.getFullYear(), now.getMonth() + 1, 1).toISOString();
}

export const planOperations = (
  cloud: DemoCloud,
): Answers<
  "getPlansByBrand" | "listSubscriptionsByAccount" | "resumeSubscription" | "getPaymentHistory"
> => ({
  getPlansByBrand: (brand) => ({ plans: plans(brand) }),

  async listSubscriptionsByAccount(accountId) {
    const { customer } = cloud;
    if (accountId !== customer.accountId) refuse("This is somebody else's account", undefined, 403);
    await takeOrders(cloud);
    // Read only after takeOrders, since these copies would not follow a later change.
    const { planCode, devices, subscription, hadTrial } = customer;
    // A trial is open only to a customer who has no plan and never had a trial.
    const mayTry = !planCode && !hadTrial;
    return {
      subscriptions: [
        {
          id: idOf(customer),
          device_ids: devices.filter(isOnPlan).map(({ vornixDeviceId }) => vornixDeviceId),
          plan_code: planCode ?? "free",
          provider: "recurly",
          status: "active",
          ...(planCode && { renewal_date: firstOfNextMonth(), ...subscription }),
        },
      ],
      trialEligibility: { plans: mayTry ? plans("").flatMap(({ id, trial }) => (trial ? [id] : [])) : [] },
    };
  },

  async resumeSubscription(subscriptionId) {
    const { customer } = cloud;
    await takeOrders(cloud);
    if (subscriptionId !== idOf(customer)) refuse("There is no such subscription", undefined, 404);
    if (!customer.subscription?.paused) refuse("The subscription isn't paused", undefined, 409);
    // The copy keeps everything else that the subscription holds.
    customer.subscription = { ...customer.subscription, paused: undefined };
    cloud.save();
  },

  async getPaymentHistory() {
    const { customer } = cloud;
    await takeOrders(cloud);
    // Without a plan there are no payments. A debt shows in the last of the two entries.
    return customer.planCode
      ? [{ status: "paid" }, { status: customer.isPastDue ? "past_due" : "paid" }]
      : [];
  },
});
