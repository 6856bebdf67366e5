/*
 * Waits for a promise that names the next route, then replaces the splash with that route. The
 * promise comes as the route parameter `decision`, or is started here by checkAuthPref, which also
 * gets setLoading. While loading, isCloudFailing decides between a small indicator and the way
 * out: CloudWait with a sign-out button.
 */
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useLatest } from "@/common/useLatest";
import { Button, CloudWait, Image, Screen } from "@/components";
import { LateIndicator } from "@/components/loading/LateIndicator";
import { useTheme } from "@/content/theme";
import { isCloudFailing } from "@/core/keepAsking";
import { logger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStartStores } from "@/core/rootStore";
import { checkAuthPref, type StartRoute } from "../startRoute";

const styles = StyleSheet.create({
  centre: { flex: 1, alignItems: "center", justifyContent: "center" },
  logo: { width: 220, minHeight: 120 },
  indicator: { marginTop: 20 },
});

/** How long the first screen has the network for itself before the home behind the sign-in is fetched. */
const HEAD_START = 1_000;

/** The brand's logo while it is decided where the user goes. */
export const Splash = observer(function Splash({ children }: { children?: ReactNode }) {
  const stores = useStartStores();
  const navigation = useAppNavigation();
  const { images } = useTheme();
  const decision = useRouteParams("splash")?.decision;
  // With a given decision no setLoading is passed on, so loading starts as true and stays so.
  // Otherwise it starts as false and checkAuthPref holds the setter.
  const [loading, setLoading] = useState(decision !== undefined);
  const isStuck = loading && isCloudFailing();

  const awaitNextUser = () => {
    stores.authenticationStore.prepareLogin();
    void stores.authenticationStore.forgetLastUser();
  };
  const leave = useLatest((route: StartRoute) => {
    navigation.replace(route);
    // The replacement unmounts the splash, so the timer has to outlive it: clearing it in a
    // cleanup would cancel the preparation. For "signIn" it runs 1000 ms after the replacement,
    // for "home" not at all.
    if (route !== "home") setTimeout(awaitNextUser, HEAD_START);
  });

  useEffect(() => {
    // The promise can't be cancelled. Each run of the effect has its own flag, so an answer after
    // unmounting or for older dependencies no longer navigates.
    let isShown = true;
    void (decision ?? checkAuthPref(stores, setLoading)).then((route) => {
      if (isShown) leave(route);
    });
    return () => {
      isShown = false;
    };
  }, [stores, decision, leave]);

  // Navigates nowhere itself: the sign-out makes a pending checkAuthPref settle on a route, and
  // the effect above follows it.
  const giveUp = () => {
    stores.authenticationStore
      .logout()
      .catch((error: unknown) => logger.error("Failed to remove everything at the sign-out:", error));
  };

  return (
    <Screen
      iosStatusBar="dark-content"
      footer={
        isStuck && <Button isGrave preset="secondary" tx="login.signOut" onPress={giveUp} version={2} />
      }
      testID="splash"
    >
      {children ?? (
        <View style={styles.centre}>
          <Image source={images.brand_logo} style={styles.logo} resizeMode="contain" />
          {loading && !isStuck && <LateIndicator size="small" absolute={false} style={styles.indicator} />}
        </View>
      )}
      {isStuck && <CloudWait />}
    </Screen>
  );
});
