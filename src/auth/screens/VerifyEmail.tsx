/*
 * Chooses one of three views from the brand's identity provider and the progress of the
 * verification. One useEmailVerification call in VerifyEmail holds the state and the actions, and
 * the views receive its result as a prop. With a code, CodeForm hands the entry to `verify` and
 * Success takes its place once `isVerified` is set. With a link, the user can only ask for another
 * mail or return to the sign-in.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { useFittingSquare } from "@/common/pageSize";
import {
  ActionScreen,
  BackHeader,
  Button,
  Header,
  Image,
  LoadingIndicator,
  Screen,
  Text,
} from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { resetRoot } from "@/core/navigation/rootNavigation";
import { useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStartStores } from "@/core/rootStore";
import { AppPermissionOverlay } from "../permissions";
import { useEmailVerification } from "../useEmailVerification";
import { SentCodeForm } from "../verification/SentCodeForm";

/**
 * Derived from the hook, so that a changed result shows up as a type error in the views that use
 * it.
 */
type Verification = ReturnType<typeof useEmailVerification>;

interface ViewProps {
  email: string;
  verification: Verification;
}

const styles = StyleSheet.create({
  centred: { textAlign: "center" },
  body: { flex: 1, alignItems: "center", justifyContent: "center" },
  success: { width: "100%" },
});

/** Where a new account's address is confirmed, with a code or with a link, as the brand's identity service does it. */
export const VerifyEmail = observer(function VerifyEmail() {
  const { configStore } = useStartStores();
  // Opened without parameters, the screen still renders: the password is then undefined, and the
  // hook is called all the same.
  const { email, password } = useRouteParams("verifyEmail") ?? { email: "" };
  const verification = useEmailVerification(email, password);

  // The provider is compared in lower case, so its spelling in capitals doesn't matter. A missing
  // provider gives undefined, which differs too and leads to the link. As this check comes first,
  // Success can be reached only by the way of the code.
  if (configStore.authProvider?.toLowerCase() !== "loginradius") {
    return <LinkForm email={email} verification={verification} />;
  }
  if (verification.isVerified) return <Success verification={verification} />;
  return <CodeForm email={email} verification={verification} />;
});

/**
 * Keeps no state of its own: the code typed in goes to the hook, and its error and its two waiting
 * flags come back through the parent's next render.
 */
function CodeForm({ email, verification }: ViewProps) {
  return (
    <Screen header={<BackHeader headerTx="verifyEmail.createAnAccount" />} testID="verifyEmail">
      <SentCodeForm
        email={email}
        verifyingLabel={translate("verifyEmail.verifying")}
        verificationErrorMessage={verification.codeError}
        isResending={verification.isResending}
        isVerifying={verification.isBusy}
        onComplete={verification.verify}
        onResend={verification.resend}
      />
    </Screen>
  );
}

/**
 * Nothing here watches for the link being opened. The way on is the second button, which resets
 * the root to the single route "login", so that no step back leads here again.
 */
function LinkForm({ email, verification }: ViewProps) {
  const { images, spacing, typography } = useTheme();
  const pictureSize = useFittingSquare(200);
  return (
    <Screen
      header={<Header version={2} headerTx="verifyEmail.headerTitle" />}
      footer={
        <>
          <Button
            tx="verifyEmail.resendEmail"
            isGrave
            onPress={verification.resend}
            testID="verifyEmail_resendEmail_button"
          />
          <Button
            preset="secondary"
            tx="verifyEmail.returnToSignIn"
            onPress={() => resetRoot({ index: 0, routes: [{ name: "login" }] })}
            testID="verifyEmail_returnToSignIn_button"
          />
        </>
      }
      contentStyle={[styles.body, { padding: spacing.sizes[4], gap: spacing.sizes[3] }]}
      testID="verifyEmailLink"
    >
      {images.email_icon && <Image source={images.email_icon} style={pictureSize} />}
      <Text tx="verifyEmail.checkEmail" style={typography.styles.semiBold} />
      <Text tx="verifyEmail.emailLinkSent" txOptions={{ email }} style={styles.centred} />
    </Screen>
  );
}

/**
 * The button doesn't enter the app directly. It calls continueSignedIn, the hook's
 * isAskingPermissions decides whether the overlay shows, and the overlay gets enterApp as its
 * confirmation.
 */
function Success({ verification }: Pick<ViewProps, "verification">) {
  const { isBusy, continueSignedIn, isAskingPermissions, setAskingPermissions, enterApp } = verification;
  const { cm, images, spacing } = useTheme();
  // Only the height is taken from the square, since the style stretches the picture to the full
  // width.
  const { height } = useFittingSquare(265);
  // Stands below the hooks because React needs the same hooks in the same order at every render.
  // While busy, the indicator replaces the whole page, the permission overlay included.
  if (isBusy) return <LoadingIndicator />;
  // A theme may lack this picture, and the page then begins with the dividing line.
  const picture = images["icons/email_verification_success"];
  return (
    <ActionScreen
      preset="scroll"
      footer={
        <Button tx="verifyEmail.continue" onPress={continueSignedIn} testID="verifyEmail_continue_button" />
      }
      testID="verifyEmail"
    >
      {picture && <Image source={picture} style={[styles.success, { height }]} />}
      <View style={{ borderTopWidth: 1, borderColor: cm.outlinevariant, marginBottom: spacing.sizes[4] }} />
      <Text
        accessibilityRole="header"
        version={2}
        preset="headline1"
        tx="verifyEmail.activated"
        style={styles.centred}
      />
      <Text version={2} preset="subtitle" tx="verifyEmail.confirmedSubtitle" style={styles.centred} />
      <AppPermissionOverlay
        visible={isAskingPermissions}
        setVisible={setAskingPermissions}
        successConfirm={enterApp}
      />
    </ActionScreen>
  );
}
