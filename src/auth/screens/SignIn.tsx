import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { FormProvider, useForm } from "react-hook-form";
import { Pressable, ScrollView, StyleSheet, type TextInput, View } from "react-native";
import { useConnectionState } from "@/common/useConnectivityState";
import {
  Button,
  Image,
  LoadingIndicator,
  Screen,
  Text,
  TextField,
  TextFieldFormDefaults,
} from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { DateTimeUtils } from "@/core/dateTime";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { Alert } from "@/platform/alert";
import { landSignedInUser } from "../landing";
import { useStores } from "../stores";
import {
  getErrorCode,
  isLimitExceededError,
  lrErrorCodes,
  mapLRErrorCodeToAlert,
} from "../stores/identityErrors";
import { isMfaNeeded } from "../stores/mfa";

interface Credentials {
  email: string;
  password: string;
}

const EMAIL = /^\b[\w\\.+-]+@[\w\\.-]+\.\w{2,4}\b$/;

const styles = StyleSheet.create({
  header: { minHeight: 32, alignItems: "center", justifyContent: "center" },
  logo: { width: 150, height: 32 },
  footer: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: 4, borderTopWidth: 1 },
});

class OfflineError extends Error {
  readonly data = { statusCode: lrErrorCodes.noInternetConnection };

  constructor() {
    super("Cannot log in, device is offline");
  }
}

export const SignIn = observer(function SignIn() {
  const { authenticationStore, configStore } = useStores();
  const navigation = useAppNavigation();
  const params = useRouteParams("signIn");
  const { isConnected } = useConnectionState();
  const { cm, images, spacing } = useTheme();
  const passwordField = useRef<TextInput>(null);
  const [loading, setLoading] = useState(false);
  const form = useForm<Credentials>({
    ...TextFieldFormDefaults,
    defaultValues: { email: params?.email ?? "", password: "" },
  });

  const completeSignIn = () => {
    const { initialUrl } = authenticationStore;
    form.reset();
    landSignedInUser(initialUrl);
  };

  const signIn = async ({ email, password }: Credentials) => {
    if (isConnected === false) throw new OfflineError();
    const result = await authenticationStore.authenticateByEmail(configStore.brand, email, password);
    if (isMfaNeeded(result)) {
      form.resetField("password");
      return;
    }
    completeSignIn();
  };

  const explainFailure = (error: unknown, credentials: Credentials) => {
    const code = getErrorCode(error);
    if (isLimitExceededError(code)) {
      Alert.alert(translate("login.twoStepAlertTitle"), translate("login.twoStepRequestAlertMessage"));
      return;
    }
    const { titleTx, bodyTx, nextRoute } = mapLRErrorCodeToAlert(code);
    const buttons = nextRoute && [
      { text: translate("login.cancel"), style: "cancel" as const },
      { text: translate("login.verifyAccount"), onPress: () => navigation.push("verifyEmail", credentials) },
    ];
    Alert.alert(translate(titleTx), translate(bodyTx), buttons);
  };

  const submitSignIn = async (credentials: Credentials) => {
    const { email } = credentials;
    Analytics.logEvent(AnalyticsEvent.TAP_SIGNIN, { email, timestamp: DateTimeUtils.timestamp });
    setLoading(true);
    try {
      await signIn(credentials);
    } catch (error) {
      logger.debug("Error occurred while attempting to login: ", error);
      explainFailure(error, credentials);
    } finally {
      setLoading(false);
      logger.debug("Login complete. Authenticated: ", authenticationStore.authenticated);
    }
  };
  const submit = () => void form.handleSubmit(submitSignIn)();

  const createAccount = () => {
    Analytics.logEvent(AnalyticsEvent.TAP_CREATE_ACCOUNT, { timestamp: DateTimeUtils.timestamp });
    const { googleSignin, appleSignin } = configStore.auth ?? {};
    navigation.navigate(googleSignin || appleSignin ? "createAccount" : "signUp");
  };

  return (
    <Screen testID="signIn">
      <View style={styles.header} testID="signIn_header">
        {loading ? (
          <LoadingIndicator size="small" absolute={false} />
        ) : (
          images.brand_logo && (
            <Image source={images.brand_logo} style={styles.logo} testID="signIn_header_image" />
          )
        )}
      </View>
      <FormProvider {...form}>
        <ScrollView contentContainerStyle={{ padding: spacing.sizes[4] }} keyboardShouldPersistTaps="handled">
          <TextField
            name="email"
            testID="signIn_email"
            placeholderTx="login.email"
            autoCapitalize="none"
            autoCorrect={false}
            autoComplete="email"
            keyboardType="email-address"
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => passwordField.current?.focus()}
            rules={{
              required: translate("login.emailRequired"),
              pattern: { value: EMAIL, message: translate("login.emailInvalid") },
            }}
          />
          <TextField
            name="password"
            testID="signIn_password"
            placeholderTx="login.password"
            secure
            forwardedRef={passwordField}
            textContentType="password"
            autoComplete="current-password"
            returnKeyType="done"
            onSubmitEditing={submit}
            rules={{
              required: translate("login.passwordRequired"),
              pattern: { value: /^\S+$/, message: translate("login.passwordNoSpaces") },
            }}
          />
          <Button
            preset="secondary"
            tx="login.forgotPassword"
            testID="signIn_login_button"
            onPress={() => {
              logger.debug("Forgot password");
              navigation.navigate("forgotPassword");
            }}
          />
          {!loading && <Button tx="login.signIn" disabled={!form.formState.isValid} onPress={submit} />}
        </ScrollView>
      </FormProvider>
      <Pressable
        accessibilityRole="button"
        onPress={createAccount}
        style={[styles.footer, { borderColor: cm.outlinevariant, padding: spacing.sizes[3] }]}
        testID="signIn_createAccount_button"
      >
        <Text tx="signUp.newToBrand" testID="signIn_createAccount_text" />
        <Text preset="bold" tx="signUp.createAnAccount" />
      </Pressable>
    </Screen>
  );
});
