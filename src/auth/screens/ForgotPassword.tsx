/*
 * Asks the cloud to mail a password recovery link and leads the user through three views: the
 * address form, the notice that a mail was sent, and the notice that it was sent again. One mode
 * value picks the texts, the picture and the footer together. It moves on only after a request has
 * succeeded, so a failure leaves the user where he was, with an alert. While a request runs, a
 * loading indicator replaces both the content and the footer.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { FormProvider, useForm } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { usePageSize } from "@/common/pageSize";
import { useConnectionState } from "@/common/useConnectionState";
import { useOneAtATime } from "@/common/useOneAtATime";
import { ActionScreen, Button, Image, LoadingIndicator, Text, TextField } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import type { ImageKey } from "@/content/images";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStartStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";

/**
 * Runs from left to right and never back: resetPassword leads to checkEmail, and a resend from
 * there leads to emailSent. The names are also part of the test ids.
 */
type ViewMode = "resetPassword" | "checkEmail" | "emailSent";

interface ViewTexts {
  picture: ImageKey;
  titleTx: TranslationKey;
  messageTx: TranslationKey;
}

const views: Record<ViewMode, ViewTexts> = {
  resetPassword: {
    picture: "lock_phone",
    titleTx: "forgotPassword.forgotPassword",
    messageTx: "forgotPassword.forgotPasswordSubtitle",
  },
  checkEmail: {
    picture: "add_email",
    titleTx: "forgotPassword.checkYourEmail",
    messageTx: "forgotPassword.weSentARecoveryLink",
  },
  emailSent: {
    picture: "add_email",
    titleTx: "forgotPassword.emailResent",
    messageTx: "forgotPassword.weSentARecoveryLink",
  },
};

/** Wider than the rule of the sign-in form: what counts here is whether a mail can reach the address. */
const ADDRESS =
  /^(?=[^@]{1,64}@.{1,255}$)[\w!#$%&'*+/=?^`{|}~-]+(?:\.[\w!#$%&'*+/=?^`{|}~-]+)*@(?!.*\.\.)[a-z\d](?:[a-z\d.-]*[a-z\d])?$/i;

/**
 * The small size makes room for the keyboard while the user types, and for the low height of a
 * device on its side.
 */
const PICTURE_SIZE = 200;
const SMALL_PICTURE_SIZE = 50;

const styles = StyleSheet.create({ body: { alignItems: "center" }, text: { textAlign: "center" } });

export const ForgotPassword = observer(function ForgotPassword() {
  const { authenticationStore, configStore } = useStartStores();
  const navigation = useAppNavigation();
  // The sign-in form passes the address typed there, so the user needn't enter it twice. Without
  // params the field starts empty.
  const params = useRouteParams("forgotPassword");
  const { isConnected } = useConnectionState();
  const { images, spacing } = useTheme();
  const { isOnSide } = usePageSize();
  const [mode, setMode] = useState<ViewMode>("resetPassword");
  const [loading, setLoading] = useState(false);
  const [isTyping, setTyping] = useState(false);
  // Validation on each change keeps formState.isValid current, and the reset button depends on
  // that. The form lives in this component and not in the fields, so the address outlasts the time
  // when the text field is unmounted.
  const form = useForm({ mode: "onChange", defaultValues: { email: params?.email ?? "" } });
  const { picture, titleTx, messageTx } = views[mode];
  // A plain read that doesn't subscribe to the field. It is current where the sent notices show
  // it, as the change of mode renders the screen anew.
  const email = form.getValues("email");

  // One alert for both kinds of failure. The offline case passes no error, since no request was
  // made.
  const explainFailure = (messageTx: TranslationKey, error?: unknown) =>
    tellFailure(error, {
      titleTx: "forgotPassword.errorSendingForgotPasswordEmailTitle",
      messageTx,
      buttons: [{ tx: "common.okay" }],
      logged: "An error occurred while sending the forgot password request:",
    });

  // Takes the view to show on success, so that the first request and the resend share one path.
  const sendResetRequest = async (thenShow: ViewMode) => {
    // Compared with false on purpose: while the connection state is still unknown, the request is
    // tried and not refused.
    if (isConnected === false) {
      explainFailure("forgotPassword.errorSendingForgotPasswordOfflineDetails");
      return;
    }
    setLoading(true);
    try {
      await authenticationStore.forgotPassword(configStore.brand, form.getValues("email"));
      // Stands after the await, so a rejected request skips it and the mode stays the same.
      setMode(thenShow);
    } catch (error) {
      explainFailure("forgotPassword.errorSendingForgotPasswordEmailDetails", error);
    } finally {
      // The loading indicator unmounts the text field, so its onEndEditing can't be counted on to
      // arrive. Without this reset the next view could keep the small picture.
      setTyping(false);
      setLoading(false);
    }
  };

  // Both the button and the keyboard's done key end up here, so a quick double press must not
  // start two requests. handleSubmit returns a function, hence the second pair of brackets, and it
  // calls sendResetRequest only if the address passes its rules.
  const requestOnce = useOneAtATime(() => form.handleSubmit(() => sendResetRequest("checkEmail"))());
  const request = () => void requestOnce();
  // Built once, as two of the three footers use it.
  const returnToSignIn = (
    <Button
      tx="forgotPassword.returnToSignIn"
      onPress={navigation.goBack}
      testID="forgotPassword_returnToSignIn_button"
    />
  );
  // The resend calls sendResetRequest directly, without the form check, because the address has
  // passed it to get this far. The last footer has no resend, so a visit to this screen allows one
  // successful resend.
  const footers: Record<ViewMode, React.ReactElement> = {
    resetPassword: (
      <Button
        tx="forgotPassword.resetPassword"
        disabled={!form.formState.isValid}
        isGrave
        onPress={request}
        testID="forgotPassword_resetPassword_button"
      />
    ),
    checkEmail: (
      <>
        <Button
          preset="secondary"
          tx="forgotPassword.resendEmail"
          isGrave
          onPress={() => void sendResetRequest("emailSent")}
          testID="forgotPassword_resendEmail_button"
        />
        {returnToSignIn}
      </>
    ),
    emailSent: returnToSignIn,
  };

  // For example, focusing the field shrinks the picture from 200 to 50, and it grows back when
  // editing ends, unless the device is on its side.
  const size = isTyping || isOnSide ? SMALL_PICTURE_SIZE : PICTURE_SIZE;
  // The theme may lack this picture. The image is then left out and the texts move up.
  const source = images[picture];
  return (
    <ActionScreen
      preset="scroll"
      headerProps={{
        version: 2,
        headerTx: "forgotPassword.forgotPassword",
        leftButtons: [{ iconName: "back", onPress: navigation.goBack }],
      }}
      footer={loading ? undefined : footers[mode]}
      testID="forgotPassword"
    >
      {loading ? (
        <LoadingIndicator absolute={false} />
      ) : (
        <FormProvider {...form}>
          <View style={[styles.body, { gap: spacing.sizes[3] }]}>
            {source && (
              <Image
                source={source}
                style={{ width: size, height: size }}
                testID={`forgotPassword_${mode}_image`}
              />
            )}
            <Text
              preset="bold"
              tx={titleTx}
              style={styles.text}
              testID={`forgotPassword_${mode}Title_text`}
            />
            <Text
              tx={messageTx}
              txOptions={{ email }}
              style={styles.text}
              testID={`forgotPassword_${mode}${mode === "resetPassword" ? "Subtitle" : "Content"}_text`}
            />
            {mode === "resetPassword" && (
              <TextField
                name="email"
                placeholderTx="login.emailAddress"
                autoCapitalize="none"
                autoComplete="email"
                autoCorrect={false}
                keyboardType="email-address"
                returnKeyType="done"
                onFocus={() => setTyping(true)}
                onEndEditing={() => setTyping(false)}
                onSubmitEditing={request}
                rules={{
                  required: translate("login.emailRequired"),
                  pattern: { value: ADDRESS, message: translate("login.emailInvalid") },
                }}
                testID="forgotPassword_resetPasswordEmail_textField"
              />
            )}
          </View>
        </FormProvider>
      )}
    </ActionScreen>
  );
});
