/*
 * Shows an alert with two ways out to a user who signs in while his account awaits deletion.
 * Keeping the request signs him out and clears the remembered sign-in preferences. Cancelling it
 * asks the cloud first, and the caller's success callback runs only once that has worked. If it
 * fails, the user gets a message with a button that opens an e-mail to the support address from
 * the configuration.
 */
import { useCallback } from "react";
import { isCancelledError } from "@/common/deferred";
import { LocalStorage } from "@/common/localStorage";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { useStartStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { Alert } from "@/platform/alert";
import { canOpenURL, openURL } from "@/platform/linking";
import { SignInMethod } from "./stores/types";

interface AccountDeletionAlertOptions {
  /** The account is usable again. */
  onCancelDeletionSuccess: () => void;
  setLoading?: (loading: boolean) => void;
  /** The user wants the account deleted and has been signed out. */
  onDismiss?: () => void;
}

/**
 * Serves the steps that run unawaited: a failure is logged, and neither the user nor the remaining
 * steps notice it.
 */
const complain = (error: unknown) => logger.error("Failed to keep the sign-in preferences:", error);

async function writeToSupport(address: string | undefined): Promise<void> {
  // The address comes from the configuration and may be absent or empty, in which case there is no
  // link to build.
  if (!address) {
    tellFailure(undefined, {
      titleTx: "login.accountDeletionAlert.error.supportMissingTitle",
      messageTx: "login.accountDeletionAlert.error.supportMissingMessage",
    });
    return;
  }
  const subject = translate("login.accountDeletionAlert.error.supportEmailSubject");
  // The subject is translated text, so it may hold spaces, "&" or "?", which would cut the link
  // short or break it unless encoded.
  const link = `mailto:${address}?subject=${encodeURIComponent(subject)}`;
  try {
    // Thrown into the catch below, so that a phone without a mail app and a failed opening end in
    // the same message, which shows the address for writing by other means.
    if (!(await canOpenURL(link))) throw new Error("No app opens e-mail links");
    await openURL(link);
  } catch (error) {
    tellFailure(error, {
      titleTx: "login.accountDeletionAlert.error.emailNotSupportedTitle",
      messageTx: "login.accountDeletionAlert.error.emailNotSupportedMessage",
      values: { email: address },
      logged: "Failed to write to the support:",
    });
  }
}

/** Asks a user whose account is about to be deleted whether he wants to keep it; only then he gets in. */
export function useAccountDeletionAlert(): (options: AccountDeletionAlertOptions) => void {
  const { authenticationStore, configStore } = useStartStores();
  const { supportEmail } = configStore;

  return useCallback(
    ({ onCancelDeletionSuccess, setLoading, onDismiss }) => {
      const keepRequest = () => {
        Analytics.logTimedEvent(AnalyticsEvent.CONFIRM_DELETE_ACCOUNT_TAP);
        // The three steps start together and none waits for another, so one that fails can't keep
        // the others from running. onDismiss is called without waiting for them either.
        authenticationStore.logout().catch(complain);
        LocalStorage.remove("authMethod").catch(complain);
        LocalStorage.remove("isSocialSignInUser").catch(complain);
        onDismiss?.();
      };

      const cancelRequest = async () => {
        Analytics.logTimedEvent(AnalyticsEvent.CANCEL_DELETE_ACCOUNT_TAP);
        setLoading?.(true);
        try {
          await authenticationStore.cancelAccountDeletionRequest();
          onCancelDeletionSuccess();
        } catch (error) {
          // A cancelled request is no failure to report. The finally block still runs and takes
          // the loading state back.
          if (isCancelledError(error)) return;
          // After a failed cancellation the remembered way of signing in falls back to the manual
          // one, and the social sign-in mark is cleared.
          authenticationStore.updateSignInMethod(SignInMethod.MANUAL).catch(complain);
          authenticationStore.updateIsSocialSignInUser(false).catch(complain);
          tellFailure(error, {
            titleTx: "login.accountDeletionAlert.error.requestFailedTitle",
            messageTx: "login.accountDeletionAlert.error.requestFailedMessage",
            buttons: [
              {
                tx: "login.accountDeletionAlert.error.contactSupport",
                onPress: () => void writeToSupport(supportEmail),
              },
            ],
            logged: "An error occurred while attempting to cancel an account deletion request: ",
          });
        } finally {
          // Runs after success, failure and cancellation alike, so the caller's loading state
          // can't stay on.
          setLoading?.(false);
        }
      };

      Alert.alert(
        translate("login.accountDeletionAlert.title"),
        translate("login.accountDeletionAlert.subtitle"),
        [
          { text: translate("login.accountDeletionAlert.dismiss"), style: "cancel", onPress: keepRequest },
          { text: translate("login.accountDeletionAlert.confirm"), onPress: () => void cancelRequest() },
        ],
      );
    },
    [authenticationStore, supportEmail],
  );
}
