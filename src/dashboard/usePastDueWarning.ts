/*
 * Reacts to a change of the sign-in state by looking up whether a payment is past due, and returns
 * the props of a snackbar while there is something to say. The time of the last check is kept in
 * local storage and spaces the checks out. `isShown` is the only state; without it the hook
 * returns undefined.
 */
import { useState } from "react";
import { LocalStorage } from "@/common/localStorage";
import { inSession } from "@/common/session";
import { useOnChange } from "@/common/useOnChange";
import type { SnackbarProps } from "@/components/snackbar/snackbarProps";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { navigate } from "@/core/navigation/rootNavigation";
import { useStores } from "@/core/rootStore";
import { openAccountDashboard } from "@/subscriptions";

const LAST_CHECK_KEY = "lastPaymentHistoryCheck";
/** Four days. */
const CHECK_PAUSE_MS = 345_600_000;

/** For observers: every few days, says after the sign-in that a payment has failed, and leads to where that is mended. */
export function usePastDueWarning(): SnackbarProps | undefined {
  const stores = useStores();
  const { authenticationStore, subscriptionsStore } = stores;
  const [isShown, setShown] = useState(false);

  useOnChange(authenticationStore.authenticated, async (isSignedIn) => {
    // Runs on signing out too, so that a warning doesn't outlast the account it was about.
    setShown(false);
    if (!isSignedIn) return;
    try {
      // A missing entry becomes 0 or NaN. Neither passes the `<=` test below, so the first check
      // goes ahead.
      const lastCheck = Number(await inSession(LocalStorage.get(LAST_CHECK_KEY)));
      if (Date.now() - lastCheck <= CHECK_PAUSE_MS) return;
      const isPastDue = await inSession(subscriptionsStore.checkPaymentHistory());
      setShown(isPastDue);
      // Reached only when the check succeeded; after a failure the old time stays and the next
      // sign-in tries again. It is written whatever the result, so a payment that is still due
      // isn't mentioned again within the pause.
      await LocalStorage.set(LAST_CHECK_KEY, String(Date.now()));
    } catch (error) {
      logger.error("Failed to check payment history:", error);
    }
  });

  if (!isShown) return undefined;
  return {
    preset: "danger",
    duration: 999_999,
    titleTx: "subscriptions.pastDue.title",
    subtitleTx: "subscriptions.pastDue.subtitle",
    action: {
      label: translate("subscriptions.pastDue.updateBilling"),
      onPress: () => {
        // Hides the snackbar first, without waiting for the billing page to open.
        setShown(false);
        Analytics.logEvent(AnalyticsEvent.PAST_DUE_UPDATE_BILLING);
        void openAccountDashboard(stores, {
          navigation: { navigate },
          params: { nextPath: "billing?mode=update" },
          source: "dashboard_past_due_snackbar",
        });
      },
    },
  };
}
