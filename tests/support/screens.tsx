import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import type { RouteParams } from "@/core/navigation/routes";
import { registerScreens, type ScreenTable } from "@/core/navigation/screenStack";
import { renderThemed } from "./renderThemed";

const Stack = createNativeStackNavigator<RouteParams>();

/** The way through the screens that the test has rendered. */
export const navigation = createNavigationContainerRef<RouteParams>();

/** Stands for a screen that a test only comes from or goes to. */
export const Elsewhere = () => null;

/** Shows the first of the screens. The others open by their routes, as in the app. */
export const renderScreens = (screens: ScreenTable) =>
  renderThemed(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        {registerScreens(Stack, screens)}
      </Stack.Navigator>
    </NavigationContainer>,
  );
