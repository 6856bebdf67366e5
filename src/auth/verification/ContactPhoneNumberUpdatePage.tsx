/*
 * Lets the user change, confirm again or remove his contact phone number. The route decides what
 * saving means: with verifyPhoneNumber the page waits for the cloud and goes on to the code page,
 * handing over nextRoute and headerTx; without it the page closes at once and the update runs on
 * behind it. The stored number, whether it is verified and what is in the form together decide
 * which of the buttons can be used.
 */
import { observer } from "mobx-react-lite";
import { useSaving } from "@/common/useSaving";
import { BackHeader, Button, LoadingIndicator, Screen } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { toDialable } from "@/core/phoneNumber";
import { useStartStores } from "@/core/rootStore";
import { Alert } from "@/platform/alert";
import { showIdentityAlert } from "../identityAlert";
import { PhoneNumberForm } from "./PhoneNumberForm";
import { usePhoneNumberForm } from "./usePhoneNumberForm";

/** The number under which the user can be called: another one, or none. */
export const ContactPhoneNumberUpdatePage = observer(function ContactPhoneNumberUpdatePage() {
  const { authenticationStore, configStore } = useStartStores();
  const { profile } = authenticationStore;
  // The page can be opened without parameters; it then saves without asking for a code.
  const { verifyPhoneNumber = false, nextRoute, headerTx } = useRouteParams("contactPhoneNumberUpdate") ?? {};
  const { spacing } = useTheme();
  const navigation = useAppNavigation();

  // Brought into dialable form before the comparison below, so that a mere difference in spelling
  // of the stored number doesn't count as a change. Without a stored number the form is compared
  // with the empty string.
  const stored = toDialable(profile?.phoneNumber);
  const form = usePhoneNumberForm(stored);
  const isChanged = form.value !== (stored ?? "");
  /** Its code can be asked for once more. */
  const isWaitingForCode = verifyPhoneNumber && stored !== undefined && !profile?.phoneNumberVerified;
  // The number has to stay while Send Help is enabled or while the configuration makes a phone
  // number part of the registration.
  const isRemovable = !profile?.userHasSendHelpEnabled && !configStore.auth?.includePhoneInRegistration;

  const { isSaving, save } = useSaving(async (phoneNumber: string) => {
    // Nothing is left to do here; a refusal shows over the screen before.
    if (!verifyPhoneNumber) navigation.goBack();
    try {
      await authenticationStore.updateContactPhoneNumber(configStore.brand, phoneNumber, verifyPhoneNumber);
      // Asked after the request: a user who has gone back in the meantime isn't sent to the code
      // page.
      if (verifyPhoneNumber && navigation.isFocused()) {
        navigation.navigate("contactPhoneNumberVerify", { phoneNumber, nextRoute, headerTx });
      }
    } catch (error) {
      showIdentityAlert(error);
    }
  });

  // Keeps its own busy state, apart from isSaving, so the spinner appears in the remove button and
  // not in the header, while both states block both buttons.
  const { isSaving: isRemoving, save: remove } = useSaving(async () => {
    try {
      await authenticationStore.removeContactPhoneNumber();
    } catch (error) {
      showIdentityAlert(error);
    } finally {
      form.clear();
    }
  });

  // Removing starts only from the second button of this question; cancelling changes nothing.
  const askToRemove = () =>
    Alert.alert(translate("twoStepVerification.removePhoneConfirmation"), undefined, [
      { text: translate("twoStepVerification.cancel"), style: "cancel" },
      { text: translate("twoStepVerification.remove"), onPress: () => void remove() },
    ]);

  // Next needs a valid number that is either new or still waiting for its code. With an unverified
  // stored number left unchanged, it is enabled if verifyPhoneNumber is set and disabled if not.
  // The remove button appears only for a verified, removable number, and goes as soon as the user
  // edits the field, so it can't be mistaken for acting on what he is typing.
  return (
    <Screen
      preset="scroll"
      header={
        <BackHeader
          headerTx={headerTx ?? "accountInfo.phone"}
          isBusy={isSaving}
          rightButtons={[
            {
              preset: "text",
              tx: "common.next",
              disabled: !form.isValid || !(isChanged || isWaitingForCode) || isSaving || isRemoving,
              onPress: () => form.submit(save),
            },
          ]}
        />
      }
      footer={
        stored && isRemovable && !isChanged && profile?.phoneNumberVerified ? (
          <Button
            preset="dangerInverse"
            tx="twoStepVerification.formRemovePhone"
            disabled={isSaving || isRemoving}
            onPress={askToRemove}
            testID="contactPhoneNumberUpdate_remove_button"
          >
            {isRemoving && <LoadingIndicator size="small" absolute={false} />}
          </Button>
        ) : undefined
      }
      contentStyle={{ padding: spacing.sizes[4] }}
      testID="contactPhoneNumberUpdate"
    >
      <PhoneNumberForm
        {...form.inputProps}
        formTitle={translate("twoStepVerification.formTitle.PHONE")}
        formSubtitle={translate("twoStepVerification.formSubtitle.PHONE")}
        inputLabel={translate("twoStepVerification.formMobile")}
        readonly={isSaving}
        testID="contactPhoneNumberUpdate_input"
      />
    </Screen>
  );
});
