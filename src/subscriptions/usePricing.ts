/*
 * Gives observers two answers that depend on remote config. Both hooks start out without a value
 * and render again once the promise resolves; for prices, a paid plan settles the matter without
 * asking.
 */
import { useEffect, useState } from "react";
import { useStores } from "@/core/rootStore";
import {
  getPaymentGatewayFromRemoteConfig,
  getPricingVariantDefaultFromRemoteConfig,
  getPricingVariantForUser,
  type PricingVariant,
  resolveEffectivePricingVariant,
} from "./planRules";

/** For observers: the set of prices that the account is shown, once it is known. */
export function usePricingVariant(): { isKnown: boolean; pricingVariant: PricingVariant | null } {
  const {
    activeSubscription: subscription,
    availableSubscribablePlans,
    hasPaidPlan,
    planOf,
  } = useStores().subscriptionsStore;
  // The variant is wrapped in an object because null is a possible answer: undefined means that
  // none has come yet.
  const [usual, setUsual] = useState<{ variant: PricingVariant | null }>();

  useEffect(() => {
    if (hasPaidPlan) return;
    // Cleared by the cleanup, so that an answer arriving after unmounting, or after the account
    // got a paid plan, is dropped.
    let isWanted = true;
    void getPricingVariantDefaultFromRemoteConfig().then((variant) => {
      if (isWanted) setUsual({ variant });
    });
    return () => {
      isWanted = false;
      setUsual(undefined);
    };
  }, [hasPaidPlan]);

  // The external code of the subscribed plan goes first, and the subscription's own code stands in
  // where there is none.
  const code = (subscription && planOf(subscription)?.external_plan_code) || subscription?.plan_code;
  const requested = getPricingVariantForUser(hasPaidPlan, code, usual?.variant ?? null);
  return {
    isKnown: hasPaidPlan || usual !== undefined,
    pricingVariant: resolveEffectivePricingVariant(availableSubscribablePlans, requested),
  };
}

/** Who takes the payments, where it isn't the usual service. */
export function usePaymentGateway(): string | undefined {
  // Undefined until the config has answered, so callers can't tell waiting from the usual service.
  const [gateway, setGateway] = useState<string>();
  useEffect(() => {
    void getPaymentGatewayFromRemoteConfig().then(setGateway);
  }, []);
  return gateway;
}
