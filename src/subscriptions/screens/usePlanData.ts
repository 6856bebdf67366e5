import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useRef, useState } from "react";
import { isCancelledError } from "@/common/deferred";
import { useAppState } from "@/common/useAppState";
import { VornixLogger } from "@/core/logger";
import { useStores } from "@/core/rootStore";
import { isFatalNetworkError } from "../planRules";

const log = new VornixLogger({ name: "Subscriptions Page" });

/** Asks how the plan stands whenever the user comes to the screen, or back to the app from where plans are bought. */
export function usePlanData() {
  const { authenticationStore, configStore, subscriptionsStore } = useStores();
  const [hasFailed, setFailed] = useState(false);
  /** What was known before is about to be asked for again, and would only flash up. */
  const [isAsked, setAsked] = useState(false);
  const [isCheckingPayments, setCheckingPayments] = useState(true);
  const loads = useRef(0);
  const accountId = authenticationStore.profile?.accountId ?? "";
  const { brand } = configStore;

  const reload = useCallback(async () => {
    loads.current += 1;
    const load = loads.current;
    const end = (failed: boolean) => {
      if (load === loads.current) setFailed(failed);
    };
    try {
      await Promise.all([
        subscriptionsStore.listSubscriptionsByAccount(accountId),
        subscriptionsStore.getPlans(brand),
      ]);
      end(false);
    } catch (error) {
      if (isCancelledError(error)) return;
      log.error("Failed to load the plan:", error);
      // Somebody whose plan isn't known must not be offered one as if he had none.
      end(isFatalNetworkError(error) || !subscriptionsStore.loaded);
    }
  }, [accountId, brand, subscriptionsStore]);

  const checkPayments = useCallback(async () => {
    setCheckingPayments(true);
    await subscriptionsStore.checkPaymentHistory();
    setCheckingPayments(false);
  }, [subscriptionsStore]);

  const refresh = useCallback(() => {
    setAsked(true);
    void reload();
    void checkPayments();
  }, [checkPayments, reload]);

  useFocusEffect(refresh);
  useAppState().setAppResumedHandler(refresh);

  return { hasFailed, isAsked, isCheckingPayments, reload };
}
