/*
 * Draws the form for signing in with email and password, together with the social sign-in buttons
 * and the ways to a new account or a forgotten password. The form, the loading flag and the submit
 * step come from useSignIn, and this screen binds them to fields and buttons. When the welcome
 * carousel is due it takes the place of the whole form, and completeSignIn runs once the carousel
 * is done.
 */
import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { FormProvider } from "react-hook-form";
import { Pressable, ScrollView, StyleSheet, type TextInput, View } from "react-native";
import { isDevBuild } from "@/common/buildInfo";
import { usePageSize } from "@/common/pageSize";
import { Button, Image, LoadingIndicator, Screen, Text, TextField, usePageTitle } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { lazyScreen } from "@/core/navigation/lazyScreen";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStartStores } from "@/core/rootStore";
import { SocialAuthenticationStack } from "../components/SocialAuthenticationStack";
import { EMAIL_PATTERN, PASSWORD_PATTERN } from "../patterns";
import { useSignIn } from "../useSignIn";
import { WelcomeCarousel } from "../welcome";

/**
 * Given as a loader with a dynamic import, since the picker is used just in dev builds and needn't
 * be among the static imports of this screen.
 */
const DebugEnvironmentPicker = lazyScreen(
  async () => (await import("../components/DebugEnvironmentPicker")).DebugEnvironmentPicker,
);

/**
 * The header's minHeight equals the height of the logo. The header therefore stays as high when
 * the small loading indicator replaces the logo, and the fields below don't jump.
 */
const styles = StyleSheet.create({
  header: { minHeight: 32, alignItems: "center", justifyContent: "center" },
  logo: { width: 150, height: 32 },
  scroll: { flex: 1 },
  footer: {
    minHeight: 44,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    gap: 4,
    borderTopWidth: 1,
  },
});

export const SignIn = observer(function SignIn() {
  const { configStore } = useStartStores();
  usePageTitle(translate("login.signIn"));
  const navigation = useAppNavigation();
  const { cm, images, spacing } = useTheme();
  const { isOnSide } = usePageSize();
  // The email param fills in the address when another screen leads back here, such as the one for
  // the second sign-in step. Without params the hook gets undefined.
  const { form, loading, setLoading, welcome, completeSignIn, submit } = useSignIn(
    useRouteParams("signIn")?.email,
  );
  // Lets the next key of the email field move the focus to the password. The email field has
  // submitBehavior "submit", which keeps it from blurring first, so the keyboard doesn't close and
  // open again between the two.
  const passwordField = useRef<TextInput>(null);
  // Toggled by pressing the logo, which is disabled outside dev builds. While loading the logo is
  // gone, so the picker can't be toggled then.
  const [isPickerShown, setPickerShown] = useState(false);
  // The auth part of the config may be missing. Both flags are then undefined and count as
  // switched off.
  const { googleSignin, appleSignin } = configStore.auth ?? {};

  // The createAccount screen is used if at least one social provider is on. With neither, the user
  // goes straight to the signUp form. For example, Google off and Apple on gives "createAccount".
  const onCreateAccountPress = () => {
    Analytics.logTimedEvent(AnalyticsEvent.TAP_CREATE_ACCOUNT);
    navigation.navigate(googleSignin || appleSignin ? "createAccount" : "signUp");
  };

  // Comes after all the hooks, whose order must not change between renders. The carousel gets
  // setLoading and setShown, so it can drive the same state as the form.
  if (welcome.isShown) {
    return (
      <WelcomeCarousel onComplete={completeSignIn} setLoading={setLoading} setShown={welcome.setShown} />
    );
  }

  // The social stack also holds the main sign-in button, so hiding it during loading takes away
  // every button that could start another sign-in. The main button is enabled once both fields
  // pass their rules, and the done key of the password field calls the same submit. The
  // forgotten-password button reads the email at the moment of the press and hands it over even if
  // it is incomplete, as the next screen checks it again.
  return (
    <Screen testID="signIn">
      <View style={[styles.header, { marginTop: spacing.sizes[isOnSide ? 2 : 5] }]} testID="signIn_header">
        {loading && <LoadingIndicator size="small" absolute={false} />}
        {!loading && images.brand_logo && (
          <Pressable disabled={!isDevBuild()} onPress={() => setPickerShown(!isPickerShown)}>
            <Image source={images.brand_logo} style={styles.logo} testID="signIn_header_image" />
          </Pressable>
        )}
      </View>
      <FormProvider {...form}>
        <ScrollView
          contentContainerStyle={{ padding: spacing.sizes[4], paddingTop: isOnSide ? 0 : spacing.sizes[4] }}
          keyboardShouldPersistTaps="handled"
          style={styles.scroll}
        >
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
              pattern: { value: EMAIL_PATTERN, message: translate("login.emailInvalid") },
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
              pattern: { value: PASSWORD_PATTERN, message: translate("login.passwordNoSpaces") },
            }}
          />
          <Button
            preset="secondary"
            tx="login.forgotPassword"
            testID="signIn_login_button"
            onPress={() => navigation.navigate("forgotPassword", { email: form.getValues("email") })}
          />
          {isPickerShown && <DebugEnvironmentPicker />}
          {!loading && (
            <View testID="signIn_socialAuth_component">
              <SocialAuthenticationStack
                primaryButtonTx="login.signIn"
                isPrimaryButtonEnabled={form.formState.isValid}
                onPress={submit}
                enableGoogle={googleSignin}
                enableApple={appleSignin}
                setShowWelcomeCarouselCallback={welcome.setShown}
              />
            </View>
          )}
        </ScrollView>
      </FormProvider>
      <Pressable
        accessibilityRole="button"
        onPress={onCreateAccountPress}
        style={[styles.footer, { borderColor: cm.outlinevariant, padding: spacing.sizes[2] }]}
        testID="signIn_createAccount_button"
      >
        <Text tx="signUp.newToBrand" testID="signIn_createAccount_text" />
        <Text preset="bold" tx="signUp.createAnAccount" />
      </Pressable>
    </Screen>
  );
});
