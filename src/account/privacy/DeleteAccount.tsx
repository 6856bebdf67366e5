/*
 * Shows what deleting the account entails and, on confirmation, sends the request, signs the user
 * out and opens the sign-in page. One busy flag from the saving hook governs the page: it disables
 * both buttons, puts a loading indicator in place of the text and is handed to the header and the
 * way out. A failed request leaves the user signed in on this page, with an alert that offers to
 * write to support.
 */
import { observer } from "mobx-react-lite";
import { openSignIn } from "@/auth";
import { useSaving } from "@/common/useSaving";
import { BackHeader, Button, LoadingIndicator, Screen, Text } from "@/components";
import { useWayOut } from "@/components/screen/useWayOut";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { logger } from "@/core/logger";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { openURL } from "@/platform/linking";

const consequences = [
  "privacy.deleteAccount.immediatelySignedOut",
  "privacy.deleteAccount.rules",
  "privacy.deleteAccount.cancelDelete",
] as const;

/** Asks the cloud to delete the account. Whoever signs in again before it does can take that back. */
export const DeleteAccount = observer(function DeleteAccount() {
  const { authenticationStore, configStore } = useStores();
  const { brandName = "", supportEmail = "" } = configStore;
  const { spacing } = useTheme();

  // Opening a mail address can fail, for instance where no mail app is set up; that is logged and
  // goes no further.
  const writeToSupport = () =>
    void openURL(`mailto:${supportEmail}`).catch((error: unknown) =>
      logger.error("Failed to write to the support:", error),
    );

  // The order matters: the sign-out follows only once the cloud has accepted the deletion.
  const { isSaving: isBusy, save: deleteAccountFlow } = useSaving(async () => {
    Analytics.logTimedEvent(AnalyticsEvent.DELETE_ACCOUNT_TAP);
    try {
      await authenticationStore.deleteAccount();
    } catch (error) {
      tellFailure(error, {
        titleTx: "privacy.deleteAccount.sorry",
        messageTx: "privacy.deleteAccount.tryAgain",
        buttons: [
          { tx: "privacy.deleteAccount.okay", style: "cancel" },
          { tx: "privacy.deleteAccount.emailSupport", onPress: writeToSupport },
        ],
      });
      // Without this return a refused deletion would still sign the user out.
      return;
    }
    // Not awaited, so the sign-in page opens without waiting for the clean-up. A failure there is
    // only logged, as the deletion itself has already been accepted.
    authenticationStore
      .logout()
      .catch((error: unknown) => logger.error("Failed to remove everything at the sign-out:", error));
    openSignIn();
  });
  // Nothing is entered on this page, so there are never changes to lose; only a running request
  // matters for leaving.
  const leave = useWayOut({ isChanged: false, isSaving: isBusy });

  return (
    <Screen
      preset="scroll"
      header={<BackHeader headerTx="privacy.deleteAccount.deleteAccount" onBack={leave} isBusy={isBusy} />}
      footer={
        <>
          <Button
            disabled={isBusy}
            onPress={leave}
            preset="secondary"
            testID="deleteAccount_cancel_button"
            tx="privacy.deleteAccount.cancel"
          />
          <Button
            disabled={isBusy}
            isGrave
            onPress={() => void deleteAccountFlow()}
            testID="deleteAccount_delete_button"
            tx="privacy.deleteAccount.deleteAccount"
          />
        </>
      }
      contentStyle={{ padding: spacing.sizes[4], gap: spacing.sizes[3] }}
      testID="deleteAccount"
    >
      {isBusy ? (
        <LoadingIndicator />
      ) : (
        <>
          <Text accessibilityRole="header" preset="sectionTitle" tx="privacy.deleteAccount.areYouSure" />
          <Text tx="privacy.deleteAccount.whenYouSubmit" txOptions={{ brand: brandName }} />
          {consequences.map((tx) => (
            <Text key={tx} tx={tx} />
          ))}
        </>
      )}
    </Screen>
  );
});
