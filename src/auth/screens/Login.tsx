/*
 * Shows a welcome picture and a greeting above two buttons, which lead to the routes for creating
 * an account and for signing in. Each button logs a timed analytics event and then pushes its
 * route. The brand and the page size affect just the layout, and the screen keeps no state of its
 * own.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { usePageSize } from "@/common/pageSize";
import { Button, Image, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStartStores } from "@/core/rootStore";

/**
 * On a page of normal height the picture and the greeting share the free space 55 to 45. On a
 * short page shortGreeting overrides the 45 with 0: the greeting takes the height of its texts and
 * the picture gets the rest.
 */
const styles = StyleSheet.create({
  picture: { flex: 55, alignItems: "center" },
  image: { height: "100%" },
  greeting: { flex: 45, alignItems: "center", justifyContent: "center" },
  shortGreeting: { flex: 0 },
  buttons: { gap: 12 },
});

/** What a new user sees first: the choice between a new account and his own. */
export const Login = observer(function Login() {
  const { configStore } = useStartStores();
  const { cm, images, spacing } = useTheme();
  const { width, isShort } = usePageSize();
  const navigation = useAppNavigation();
  // One brand gets a narrower picture. On a page 400 wide that is 220 instead of 360. With
  // resizeMode "contain" the picture is fitted into this width without being cropped.
  const pictureWidth = width * (configStore.brand === "halvo" ? 0.55 : 0.9);

  // The event is logged before the push, so it counts the tap itself and not the arrival at the
  // next screen. signIn keeps the same order.
  const createAccount = () => {
    Analytics.logTimedEvent(AnalyticsEvent.TAP_CREATE_ACCOUNT);
    navigation.push("createAccount");
  };
  const signIn = () => {
    Analytics.logTimedEvent(AnalyticsEvent.TAP_SIGNIN);
    navigation.push("signIn");
  };

  return (
    <Screen
      testID="login"
      contentStyle={{ paddingTop: isShort ? spacing.sizes[4] : 3 * spacing.sizes[7] }}
      footer={
        <View style={styles.buttons}>
          <Button
            preset="secondary"
            tx="signUp.createAccount"
            testID="login_createAccount_button"
            onPress={createAccount}
          />
          <Button tx="login.signIn" testID="login_signIn_button" onPress={signIn} />
        </View>
      }
    >
      <View style={styles.picture}>
        {images.sign_in_or_create_account && (
          <Image
            source={images.sign_in_or_create_account}
            style={[styles.image, { width: pictureWidth }]}
            resizeMode="contain"
          />
        )}
      </View>
      <View style={[styles.greeting, isShort && styles.shortGreeting]}>
        <Text version={2} preset="headline1" tx="login.greeting" />
        <Text
          version={2}
          preset="headline5"
          tx="login.signUpOrSignIn"
          style={{ color: cm.onsurfacevariant }}
        />
      </View>
    </Screen>
  );
});
