/*
 * Lets the user have a verification code sent, either to a phone number that he types or to the
 * e-mail address on show. The MFA method in the store picks one of two components, and both wrap
 * their content in `MethodFrame` for the same header, button and loading indicator. A press hands
 * `sendCode` a request and its destination; it awaits the request, logs the start and pushes the
 * screen that takes the code. `nextRoute` is passed along, so that later screens know where to go
 * in the end.
 */
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { StyleSheet } from "react-native";
import { useFittingSquare } from "@/common/pageSize";
import { useSaving } from "@/common/useSaving";
import { BackHeader, Button, Image, LoadingIndicator, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import type { RouteParams } from "@/core/navigation/routes";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStartStores } from "@/core/rootStore";
import { showIdentityAlert } from "../identityAlert";
import { MfaMethod } from "../stores/types";
import { PhoneNumberForm } from "./PhoneNumberForm";
import { usePhoneNumberForm } from "./usePhoneNumberForm";

const styles = StyleSheet.create({
  centre: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
  centred: { textAlign: "center" },
});

/** Has the cloud send the code that switches two-step verification on, by the method that the brand offers. */
export const TwoStepConfigureMethod = observer(function TwoStepConfigureMethod() {
  const { mfaData } = useStartStores().authenticationStore;
  // A sign-out forgets the method while the screen is still on its way out.
  const [mfaMethod] = useState(mfaData.mfaMethod);
  // Each method has its own component, so the hooks of one, such as those of the phone form, don't
  // run for the other. The choice holds as long as the screen is mounted, because `mfaMethod` is
  // state that is never set again.
  if (mfaMethod === MfaMethod.PHONE) return <TwoStepConfigurePhoneNumber />;
  if (mfaMethod === MfaMethod.EMAIL) return <TwoStepConfigureEmail />;
  // A method that is undefined at the first render ends here too, so the MFA data must be in the
  // store before this screen opens.
  throw new Error(`Invariant violation: a known MFA method was expected, got [ ${mfaMethod} ]`);
});

/**
 * The callers below fill in just one of the two. The next screen relies on that: it takes a
 * `phoneNumber` as the sign that the code went to a phone.
 */
type Destination = Pick<NonNullable<RouteParams["twoStepVerification"]>, "phoneNumber" | "email">;

/** Has a code sent and asks for it on the next screen. */
function useSendCode(method: "phone" | "email") {
  const { nextRoute } = useRouteParams("twoStepConfigureMethod") ?? {};
  const navigation = useAppNavigation();

  const { isSaving: isSending, save: sendCode } = useSaving(
    async (request: () => Promise<unknown>, destination: Destination) => {
      // The request comes as a function, so that it starts inside this `try`, while `isSending`
      // already guards the button. A failure ends in an alert and the user stays here to try
      // again.
      try {
        await request();
        Analytics.logTimedEvent(AnalyticsEvent.TWO_STEP_VERIFICATION_STARTED, {
          method,
        });
        // Checked after the wait, because the user may have gone back in the meantime. Pushing
        // then would drag him from the screen he has chosen to one he no longer expects.
        if (navigation.isFocused()) navigation.push("twoStepVerification", { ...destination, nextRoute });
      } catch (error) {
        showIdentityAlert(error);
      }
    },
  );
  return { isSending, sendCode };
}

const TwoStepConfigurePhoneNumber = observer(function TwoStepConfigurePhoneNumber() {
  const { authenticationStore } = useStartStores();
  const { isSending, sendCode } = useSendCode("phone");
  const form = usePhoneNumberForm(authenticationStore.mfaData.phoneNumber);

  return (
    <MethodFrame
      isSending={isSending}
      canSend={form.isValid}
      onSend={() =>
        form.submit((phoneNumber) =>
          sendCode(() => authenticationStore.mfaUpdatePhoneNumber(phoneNumber), { phoneNumber }),
        )
      }
    >
      <PhoneNumberForm
        {...form.inputProps}
        formTitle={translate("twoStepVerification.formTitle.PHONE")}
        formSubtitle={translate("twoStepVerification.formSubtitle.PHONE")}
        inputLabel={translate("twoStepVerification.formMobile")}
        readonly={isSending}
        testID="phoneNumber_Input"
      />
    </MethodFrame>
  );
});

const TwoStepConfigureEmail = observer(function TwoStepConfigureEmail() {
  const { authenticationStore } = useStartStores();
  const { images } = useTheme();
  const { isSending, sendCode } = useSendCode("email");
  const pictureSize = useFittingSquare(200);
  // With `||` an empty username falls back to the address in the MFA data as well, which `??`
  // would not do. The address is for display here and on the next screen; the request itself takes
  // none.
  const email = authenticationStore.username || authenticationStore.mfaData.email;

  return (
    <MethodFrame
      isCentred
      isSending={isSending}
      canSend
      onSend={() => void sendCode(() => authenticationStore.mfaTriggerEmailOTP(), { email })}
    >
      <Text
        accessibilityRole="header"
        version={2}
        preset="headline1"
        tx="twoStepVerification.formTitle.EMAIL"
        style={styles.centred}
      />
      <Image source={images.add_email} cacheable={false} style={pictureSize} />
      <Text style={styles.centred}>
        {translate("twoStepVerification.formSubtitle.EMAIL", {
          method: <Text preset="bold" text={email} />,
        })}
      </Text>
    </MethodFrame>
  );
});

interface MethodFrameProps {
  isCentred?: boolean;
  isSending: boolean;
  /**
   * Says whether there is something to send. The e-mail page passes true at all times, as nothing
   * has to be typed there, while the phone page waits for a valid number.
   */
  canSend: boolean;
  onSend: () => void;
  children: ReactNode;
}

function MethodFrame({ isCentred = false, isSending, canSend, onSend, children }: MethodFrameProps) {
  const { spacing } = useTheme();
  return (
    <Screen
      preset="scroll"
      header={<BackHeader headerTx="twoStepVerification.formHeader" isBusy={isSending} />}
      footer={
        <Button
          tx="twoStepVerification.formSubmit"
          disabled={isSending || !canSend}
          isGrave
          onPress={onSend}
          testID="twoStepConfigureMethod_submit_button"
        />
      }
      contentStyle={[isCentred && styles.centre, { padding: spacing.sizes[4], gap: spacing.sizes[4] }]}
      testID="twoStepConfigureMethod"
    >
      {children}
      {isSending && <LoadingIndicator />}
    </Screen>
  );
}
