/*
 * Holds the plans and the account's subscriptions as the cloud lists them, and derives from them
 * what the account has and what it could be sold. Two requests fill the frozen lists; the views
 * lead from a subscription's plan over its billing period to the plan to recommend. Each block of
 * views builds on the blocks before it, so their order matters. `hasPlans` and `hasSubscriptions`
 * tell an empty list from one that was not fetched. Requests for subscriptions are numbered, so
 * that a late answer can't replace a newer one.
 */
import { flow, toGenerator, types } from "mobx-state-tree";
import { readRows, texts } from "@/core/cloudRecords";
import { Fetches } from "@/core/fetches";
import { VornixLogger } from "@/core/logger";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { sibling } from "@/core/siblingStores";
import { type Device, DeviceType } from "@/devices";
import {
  determinePricingVariantFromSubscription,
  filterCatalogByPricingVariant,
} from "./planRules/pricingVariants";
import { getRetentionDays } from "./planRules/retention";
import { getActiveSubscription, isFreePlan } from "./planRules/selection";
import { type PlanConfig, PlanConfigModel, type Subscription, SubscriptionModel } from "./types";

const getDevicesStore = sibling("devicesStore");

const log = new VornixLogger({ name: "SubscriptionsStoreModel" });

const PLANS = "plans";
const SUBSCRIPTIONS = "subscriptions";
/** No household is sold a plan for fewer. */
const FEWEST_CAMERAS = 2;
/** A free plan with this code stands for having none. */
const NO_SUBSCRIPTION = "nosub";

const report = (entry: unknown, error: unknown) =>
  log.error("Left out a plan or subscription:", JSON.stringify(entry), error);

/**
 * A missing plan counts as 0 days, 0 cameras and not subscribable, so a subscription whose plan is
 * not in the list needs no case of its own where these are used.
 */
const retentionOf = (plan?: PlanConfig) => plan?.features.retention ?? 0;
const quantityOf = (plan?: PlanConfig) => plan?.device_quantity ?? 0;
const isSubscribable = (plan?: PlanConfig) => plan?.features.subscribable ?? false;

export const SubscriptionsStoreModel = types
  .model("SubscriptionsStore", {
    plans: types.frozen<readonly PlanConfig[]>([]),
    subscriptions: types.frozen<readonly Subscription[]>([]),
    trialPlanCodes: types.frozen<readonly string[]>([]),
    hasPastDuePayment: false,
  })
  .volatile(() => ({
    fetches: new Fetches(log),
    hasPlans: false,
    hasSubscriptions: false,
    /** Count the questions for the subscriptions, and say which of them was answered last. */
    questions: 0,
    answeredQuestion: 0,
    /** When that was asked. */
    knownAt: 0,
    /** The last question whose answer may be out of date. */
    doubtedQuestion: 0,
  }))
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
    // Strictly greater: if question 2 is under way when `doubtPlan` is called, 2 is doubted and
    // its answer is not enough. Only an answer to question 3 or later makes the plan known again.
    get isPlanKnown(): boolean {
      return self.hasPlans && self.hasSubscriptions && self.answeredQuestion > self.doubtedQuestion;
    },
    planOf({ plan_code }: Pick<Subscription, "plan_code">): PlanConfig | undefined {
      return self.plans.find(({ id }) => id === plan_code);
    },
    devicesOf({ device_ids }: Subscription): Device[] {
      return device_ids.flatMap((id) => getDevicesStore(self).getDevice(id) ?? []);
    },
    isUserTrialEligible: ({ id, trial }: PlanConfig): boolean =>
      trial !== undefined && self.trialPlanCodes.includes(id),
    get availableSubscribablePlans(): readonly PlanConfig[] {
      return self.plans.filter(isSubscribable);
    },
    get userCameraDevices(): readonly Device[] {
      const { CAMERA, DOORBELL, FLOODLIGHT } = DeviceType;
      return getDevicesStore(self).getDevicesByDeviceTypes([CAMERA, DOORBELL, FLOODLIGHT]);
    },
  }))
  .views((self) => {
    const findByPlan = (isWanted: (plan?: PlanConfig) => boolean | undefined) =>
      self.subscriptions.find((subscription) => isWanted(self.planOf(subscription)));
    return {
      get hasPaidPlan(): boolean {
        // The plan decides, not the subscription: one whose plan is missing from `plans` counts as
        // unpaid, so the result means something only once `loaded` is true.
        return findByPlan((plan) => (plan?.billing_cycle ?? 0) > 0) !== undefined;
      },
      get paidSubscriptions(): readonly Subscription[] {
        return self.subscriptions.filter((subscription) => !isFreePlan(self.planOf(subscription)));
      },
      get freeSubscription(): Subscription | undefined {
        return findByPlan((plan) => isFreePlan(plan) && plan?.external_plan_code !== NO_SUBSCRIPTION);
      },
      get subscription(): Subscription | undefined {
        // Two passes, so that a subscribable plan wins over the default one whatever their order
        // in the list.
        return findByPlan(isSubscribable) ?? findByPlan((plan) => plan?.default);
      },
      get subscriptionPlan(): PlanConfig | undefined {
        const subscription = findByPlan(isSubscribable);
        return subscription && self.planOf(subscription);
      },
    };
  })
  .views((self) => ({
    get retentionDays(): number {
      return getRetentionDays(self);
    },
    get activeSubscription(): Subscription | undefined {
      return getActiveSubscription(self.hasPaidPlan, self.paidSubscriptions, self.freeSubscription);
    },
    get pricingVariant() {
      return determinePricingVariantFromSubscription(self.subscriptionPlan?.id);
    },
  }))
  .views((self) => ({
    get plansOnBillingCycle(): readonly PlanConfig[] {
      const plans = filterCatalogByPricingVariant(self.availableSubscribablePlans, self.pricingVariant);
      const cycles = plans.map((plan) => plan.billing_cycle ?? 0).filter((months) => months > 0);
      // Without a plan, or on one with 0 months, the shortest period on offer counts: of 1 and 12
      // that is 1. With no periods at all Math.min gives Infinity, which fits no plan, and the
      // list is empty.
      const cycle = self.subscriptionPlan?.billing_cycle || Math.min(...cycles);
      return plans
        .filter((plan) => plan.billing_cycle === cycle)
        .sort((one, other) => (one.billing_order ?? 0) - (other.billing_order ?? 0));
    },
  }))
  .views((self) => ({
    get supportedDeviceUpgradePlans(): readonly PlanConfig[] {
      // With 1 camera, 2 are needed. With 7, where the plans cover 2 and 5, the largest lowers the
      // bar to 5, so that the plan for 5 remains instead of none. A largest of 0 is ignored, and
      // then no plan qualifies.
      const needed = Math.max(self.userCameraDevices.length, FEWEST_CAMERAS);
      const largest = Math.max(...self.plansOnBillingCycle.map(quantityOf));
      return self.plansOnBillingCycle.filter(
        (plan) => quantityOf(plan) >= Math.min(needed, largest || needed),
      );
    },
  }))
  .views((self) => ({
    get defaultRecommendedPlan(): PlanConfig | undefined {
      // Without a plan 0 cameras are covered: enough for an account that has none, too few for one
      // with a camera. The pick is the first in billing order, not the closest in size.
      const isCovered = quantityOf(self.subscriptionPlan) >= self.userCameraDevices.length;
      return isCovered ? undefined : self.supportedDeviceUpgradePlans[0];
    },
    get activityUpgradePlan(): PlanConfig | undefined {
      // Without a subscription there is no history to beat, whatever `retentionDays` says: a plan
      // with 1 day is already longer.
      const days = self.subscriptions.length > 0 ? self.retentionDays : 0;
      return self.supportedDeviceUpgradePlans.find((plan) => retentionOf(plan) > days);
    },
  }))
  .actions((self) => ({
    clearStore(): void {
      self.plans = [];
      self.subscriptions = [];
      self.trialPlanCodes = [];
      self.hasPastDuePayment = false;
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
      self.questions += 1;
      // Question 2, asked after a checkout, may be answered before question 1; then 1 < 2, and the
      // older list is dropped. A failed request rejects and leaves the lists as they were.
      const question = self.questions;
      // The time of asking, not of the answer: what changed in between may be missing from it.
      const askedAt = Date.now();
      try {
        const answer = yield* toGenerator(
          self.fetches.ask(() => VornixSdk.listSubscriptionsByAccount(accountId)),
        );
        // Whoever comes back from the checkout must not see what was before it.
        if (question < self.answeredQuestion) return;
        self.answeredQuestion = question;
        self.knownAt = askedAt;
        self.subscriptions = readRows(answer.subscriptions, SubscriptionModel, report);
        self.trialPlanCodes = texts.parse(answer.trialEligibility?.plans);
        self.hasSubscriptions = true;
      } finally {
        end();
      }
    }),
    doubtPlan(): void {
      self.doubtedQuestion = self.questions;
    },
    resumeSubscription: flow(function* resumeSubscription(subscriptionId: string) {
      log.debug("Resuming subscription:", subscriptionId);
      // A failure throws here, before anything local has changed, so the subscription still shows
      // as paused.
      yield VornixSdk.resumeSubscription(subscriptionId);
      self.fetches.noteChange();
      // It is so, whether or not the next list arrives.
      self.subscriptions = self.subscriptions.map((one) =>
        one.id === subscriptionId ? { ...one, paused: undefined } : one,
      );
    }),
    checkPaymentHistory: flow(function* checkPaymentHistory() {
      try {
        const payments: unknown = yield* toGenerator(VornixSdk.getPaymentHistory());
        // An answer that isn't a list counts as nothing overdue. A failed request returns false
        // too, but leaves `hasPastDuePayment` as it was.
        self.hasPastDuePayment =
          Array.isArray(payments) && payments.some((payment) => payment?.status === "past_due");
        return self.hasPastDuePayment;
      } catch (error) {
        log.error("checkPaymentHistory - failed:", error);
        return false;
      }
    }),
  }));
