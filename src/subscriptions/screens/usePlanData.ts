import { useFocusEffect } from "@react-navigation/native";
import { runInAction } from "mobx";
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
  /** The phone has no connection. */
  const [hasFailed, setFailed] = useState(false);
  /** What was known before would only flash up. */
  const [isReloading, setReloading] = useState(true);
  const [isCheckingPayments, setCheckingPayments] = useState(true);
  const loads = useRef(0);
  const accountId = authenticationStore.profile?.accountId ?? "";
  const { brand } = configStore;

  const reload = useCallback(async () => {
    loads.current += 1;
    const load = loads.current;
    const end = (failed: boolean) => {
      if (load !== loads.current) return;
      setFailed(failed);
      setReloading(false);
    };
    setReloading(true);
    try {
      await Promise.all([
        subscriptionsStore.listSubscriptionsByAccount(accountId),
        subscriptionsStore.getPlans(brand),
      ]);
      end(false);
    } catch (error) {
      if (isCancelledError(error)) return;
      log.error("Failed to load the plan:", error);
      end(isFatalNetworkError(error));
    }
  }, [accountId, brand, subscriptionsStore]);

  const checkPayments = useCallback(async () => {
    setCheckingPayments(true);
    await subscriptionsStore.checkPaymentHistory();
    setCheckingPayments(false);
  }, [subscriptionsStore]);

  const refresh = useCallback(() => {
    // In one step, so that nobody else asks as well.
    runInAction(() => {
      subscriptionsStore.doubtPlan();
      void reload();
    });
    void checkPayments();
  }, [checkPayments, reload, subscriptionsStore]);

  useFocusEffect(refresh);
  useAppState().setAppResumedHandler(refresh);

  return { hasFailed, isReloading, isCheckingPayments, reload };
}
