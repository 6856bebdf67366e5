/*
 * Passes the account's paid status, its plan code and a remotely configured default to the plan
 * rules, which yield the prices to show. The default is fetched only without a paid plan, and
 * `isKnown` is false until it has arrived.
 */
import { useEffect, useState } from "react";
import { useStores } from "@/core/rootStore";
import {
  getPaymentGatewayFromRemoteConfig,
  getPricingVariantDefaultFromRemoteConfig,
  getPricingVariantForUser,
  type PricingVariant,
  resolveEffectivePricingVariant,
} from "../planRules";

/** The prices that the account is shown, once they are known, and who takes the payment. */
export function usePricing(currentPlanCode?: string) {
  const { hasPaidPlan, availableSubscribablePlans } = useStores().subscriptionsStore;
  // Wrapped in an object, so that an answer of null differs from no answer yet.
  const [usual, setUsual] = useState<{ variant: PricingVariant | null }>();
  const [paymentGateway, setPaymentGateway] = useState<string>();

  useEffect(() => {
    void getPaymentGatewayFromRemoteConfig().then(setPaymentGateway);
  }, []);

  useEffect(() => {
    if (hasPaidPlan) return;
    // An answer that comes after the cleanup is dropped.
    let isWanted = true;
    void getPricingVariantDefaultFromRemoteConfig().then((variant) => {
      if (isWanted) setUsual({ variant });
    });
    return () => {
      isWanted = false;
      setUsual(undefined);
    };
  }, [hasPaidPlan]);

  const requested = getPricingVariantForUser(hasPaidPlan, currentPlanCode, usual?.variant ?? null);
  return {
    isKnown: hasPaidPlan || usual !== undefined,
    pricingVariant: resolveEffectivePricingVariant(availableSubscribablePlans, requested),
    paymentGateway,
  };
}
