/*
 * Draws the app's one stack of screens inside the navigation container. The sign-in's screens and
 * the home are in it from the start; the feature screens join them once `getFeatures` returns
 * something, which the observers `AppStack` and `Home` notice by themselves. Around the stack,
 * `AppNavigator` tells the platform's helpers which page is open.
 */
import { DefaultTheme } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { observer } from "mobx-react-lite";
import { useEffect, useMemo } from "react";
import { getAuthenticationScreenStack } from "@/auth";
import { useInternetConnection } from "@/common/InternetConnectionProvider";
import { Snackbar } from "@/components";
import { LateIndicator } from "@/components/loading/LateIndicator";
import { useTheme } from "@/content/theme";
import { WaitingContext } from "@/core/navigation/lazyScreen";
import { navigationRef } from "@/core/navigation/rootNavigation";
import type { RouteParams } from "@/core/navigation/routes";
import { keepClicksOnTheirPage } from "@/platform/doubleClick";
import { notePage } from "@/platform/meantPress";
import { NavigationContainer } from "@/platform/navigationContainer";
import { keepPageFocus, returnPageFocus } from "@/platform/pageFocus";
import { hideSplash } from "@/platform/splash";
import { followWheelBeside } from "@/platform/wheelBeside";
import { getFeatures } from "../loadFeatures";
import { UntilHome } from "./UntilHome";
import type { FirstRoute } from "./useFirstRoute";
import { WaitingPage } from "./WaitingPage";

/**
 * Made once, outside the components: a new stack in each render would mount all screens anew.
 */
const Stack = createNativeStackNavigator<RouteParams>();

/**
 * Until the container is ready there is no route to ask for, and the answer is undefined.
 */
const findPage = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);

/**
 * The route exists before its code does, so the sign-in can lead here at any time; an indicator
 * fills the gap.
 */
const Home = observer(function Home() {
  const features = getFeatures();
  return features ? <features.Home /> : <LateIndicator />;
});

const AppStack = observer(function AppStack() {
  return (
    <Stack.Navigator
      initialRouteName="splash"
      screenLayout={({ children, navigation }) => <UntilHome navigation={navigation}>{children}</UntilHome>}
      screenOptions={{ headerShown: false, animationTypeForReplace: "push" }}
    >
      {getAuthenticationScreenStack(Stack)}
      <Stack.Screen name="home" component={Home} options={{ animation: "fade" }} />
      {getFeatures()?.getScreens(Stack)}
    </Stack.Navigator>
  );
});

/**
 * The container begins with `firstRoute` alone, so there is no screen beneath it to go back to.
 */
export function AppNavigator({ firstRoute }: { firstRoute: FirstRoute }) {
  const { connectionSnackbar } = useInternetConnection();
  const { surface } = useTheme().cm;
  // What shows between two screens.
  const theme = useMemo(
    () => ({ ...DefaultTheme, colors: { ...DefaultTheme.colors, background: surface } }),
    [surface],
  );
  // What these three helpers return is handed to React as the effect's cleanup.
  useEffect(() => keepPageFocus(findPage), []);
  useEffect(followWheelBeside, []);
  // Gets a function instead of a key, so the effect runs once and still finds the page that is
  // open at that moment.
  useEffect(() => keepClicksOnTheirPage(() => findPage()?.key), []);
  return (
    <NavigationContainer
      ref={navigationRef}
      initialState={{ routes: [firstRoute] }}
      onReady={hideSplash}
      onStateChange={() => {
        notePage(findPage()?.key);
        returnPageFocus();
      }}
      theme={theme}
    >
      <WaitingContext value={<WaitingPage />}>
        <AppStack />
      </WaitingContext>
      <Snackbar {...connectionSnackbar} />
    </NavigationContainer>
  );
}
