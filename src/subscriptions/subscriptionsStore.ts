import { flow, toGenerator, types } from "mobx-state-tree";
import { readRows } from "@/core/cloudRecords";
import { VornixLogger } from "@/core/logger";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { getDevicesStore } from "@/core/siblingStores";
import { DeviceType } from "@/devices";
import { Fetches } from "@/devices/stores/fetches";
import { type PlanConfig, PlanConfigModel, type Subscription, SubscriptionModel } from "./types";

const log = new VornixLogger({ name: "SubscriptionsStoreModel" });

const PLANS = "plans";
const SUBSCRIPTIONS = "subscriptions";
/** No household is sold a plan for fewer. */
const FEWEST_CAMERAS = 2;

const report = (entry: unknown, error: unknown) =>
  log.error("Left out a plan or subscription:", JSON.stringify(entry), error);

const retentionOf = (plan?: PlanConfig) => plan?.features.retention ?? 0;

export const SubscriptionsStoreModel = types
  .model("SubscriptionsStore", {
    plans: types.frozen<readonly PlanConfig[]>([]),
    subscriptions: types.frozen<readonly Subscription[]>([]),
  })
  .volatile(() => ({ fetches: new Fetches(log), hasPlans: false, hasSubscriptions: false }))
  .views((self) => ({
    get isLoadingPlans(): boolean {
      return self.fetches.isRunning(PLANS);
    },
    get isLoadingSubscriptions(): boolean {
      return self.fetches.isRunning(SUBSCRIPTIONS);
    },
    get loaded(): boolean {
      return self.hasPlans && self.hasSubscriptions;
    },
    planOf({ plan_code }: Subscription): PlanConfig | undefined {
      return self.plans.find(({ id }) => id === plan_code);
    },
  }))
  .views((self) => ({
    get hasPaidPlan(): boolean {
      return self.subscriptions.some((one) => (self.planOf(one)?.billing_cycle ?? 0) > 0);
    },
    get subscriptionPlan(): PlanConfig | undefined {
      return self.subscriptions.map(self.planOf).find((plan) => plan?.features.subscribable);
    },
  }))
  .views((self) => ({
    get activityUpgradePlan(): PlanConfig | undefined {
      const offered = self.plans.filter(({ features }) => features.subscribable);
      const cycles = offered.map((plan) => plan.billing_cycle ?? 0).filter((months) => months > 0);
      const cycle = self.subscriptionPlan?.billing_cycle || Math.min(...cycles);
      const plans = offered
        .filter((plan) => plan.billing_cycle === cycle)
        .sort((one, other) => (one.billing_order ?? 0) - (other.billing_order ?? 0));

      const { CAMERA, DOORBELL, FLOODLIGHT } = DeviceType;
      const cameras = getDevicesStore(self).getDevicesByDeviceTypes([CAMERA, DOORBELL, FLOODLIGHT]).length;
      const needed = Math.max(cameras, FEWEST_CAMERAS);
      const largest = Math.max(...plans.map((plan) => plan.device_quantity ?? 0));
      const enough = Math.min(needed, largest || needed);
      return plans.find(
        (plan) =>
          (plan.device_quantity ?? 0) >= enough && retentionOf(plan) > retentionOf(self.subscriptionPlan),
      );
    },
  }))
  .actions((self) => ({
    clearStore(): void {
      self.plans = [];
      self.subscriptions = [];
      self.hasPlans = false;
      self.hasSubscriptions = false;
      self.fetches.clear();
      log.debug("Cleared subscriptions store");
    },
    getPlans: flow(function* getPlans(brand: string) {
      const end = self.fetches.begin(PLANS);
      try {
        const { plans } = yield* toGenerator(VornixSdk.getPlansByBrand(brand));
        self.plans = readRows(plans, PlanConfigModel, report);
        self.hasPlans = true;
      } finally {
        end();
      }
    }),
    listSubscriptionsByAccount: flow(function* listSubscriptionsByAccount(accountId: string) {
      const end = self.fetches.begin(SUBSCRIPTIONS);
      try {
        const { subscriptions } = yield* toGenerator(VornixSdk.listSubscriptionsByAccount(accountId));
        self.subscriptions = readRows(subscriptions, SubscriptionModel, report);
        self.hasSubscriptions = true;
      } finally {
        end();
      }
    }),
  }));
