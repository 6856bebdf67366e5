import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { Suspense } from "react";
import { getAuthenticationScreenStack } from "@/auth";
import { useInternetConnection } from "@/common/InternetConnectionProvider";
import { LoadingIndicator, Snackbar } from "@/components";
import { navigationRef } from "@/core/navigation/rootNavigation";
import type { RouteName, RouteParams } from "@/core/navigation/routes";
import { getDashboardScreenStack } from "@/dashboard";
import { getDevicesScreenStack } from "@/device-screens";
import { hideSplash } from "@/platform/splash";
import { Home } from "./Home";

const Stack = createNativeStackNavigator<RouteParams>();

interface NavigatorProps {
  initialRoute?: RouteName;
}

export function AppStack({ initialRoute = "splash" }: NavigatorProps) {
  return (
    <Stack.Navigator
      initialRouteName={initialRoute}
      screenOptions={{ headerShown: false, animationTypeForReplace: "push" }}
      // Most screens are fetched when they are first opened.
      screenLayout={({ children }) => <Suspense fallback={<LoadingIndicator />}>{children}</Suspense>}
    >
      {getAuthenticationScreenStack(Stack)}
      {getDashboardScreenStack(Stack)}
      {getDevicesScreenStack(Stack)}
      <Stack.Screen name="home" component={Home} options={{ animation: "fade" }} />
    </Stack.Navigator>
  );
}

export function AppNavigator({ initialRoute }: NavigatorProps) {
  const { connectionSnackbar } = useInternetConnection();
  return (
    // Without `linking`, no route and none of its parameters reaches the browser's address bar or history.
    <NavigationContainer ref={navigationRef} documentTitle={{ enabled: false }} onReady={hideSplash}>
      <AppStack initialRoute={initialRoute} />
      <Snackbar {...connectionSnackbar} />
    </NavigationContainer>
  );
}
