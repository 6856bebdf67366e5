/*
 * Renders the account's real screens in a navigator over a home from `startHome`, and returns that
 * home together with helpers that act as the user. Each helper that opens, presses or types ends
 * with `settle()`, so a test can look at the result as soon as the helper resolves.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { fireEvent, screen } from "@testing-library/react-native";
import { getAccountScreenStack } from "@/account";
import { NotificationStack } from "@/components";
import { navigationRef } from "@/core/navigation/rootNavigation";
import type { RouteName, RouteParams } from "@/core/navigation/routes";
import { settle, startHome } from "./devicePage";
import { renderThemed } from "./renderThemed";
import { takeAlert } from "./takeAlert";

const Stack = createNativeStackNavigator<RouteParams>();
/**
 * Pages outside the account draw nothing, but they must be registered so that the app can navigate
 * to them and `route()` can name them.
 */
const Elsewhere = () => null;

/** A signed-in home with these devices, and the account's pages, the last of them in front. */
export async function openAccountPages(
  household: Parameters<typeof startHome>[0],
  ...routes: { [Name in RouteName]: { name: Name; params?: RouteParams[Name] } }[RouteName][]
) {
  const home = await startHome(household);
  await home.stores.locationStore.listLocations();
  await settle();

  const open = async (...pages: typeof routes) => {
    // Home always lies at the bottom: for one page the routes are home and that page with index 1,
    // so going back has somewhere to lead.
    const all = [{ name: "home" as const }, ...pages];
    renderThemed(
      <NotificationStack>
        <NavigationContainer ref={navigationRef} initialState={{ index: all.length - 1, routes: all }}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            {getAccountScreenStack(Stack)}
            {(["home", "signIn", "deviceReady"] as const).map((name) => (
              <Stack.Screen key={name} name={name} component={Elsewhere} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </NotificationStack>,
    );
    await settle();
  };
  // Without routes nothing is rendered yet, and the test calls `open` itself.
  if (routes.length > 0) await open(...routes);

  return {
    ...home,
    open,
    route: () => navigationRef.getCurrentRoute()?.name,
    alert: () => takeAlert(settle),
    /** Presses the button, row or choice of that name on the page in front. */
    async press(name: string | RegExp) {
      // Matches by text come after those by label, so the last text match wins where there is one.
      // Taking the last also favours the page in front over those beneath it.
      const found = screen.queryAllByLabelText(name).concat(screen.queryAllByText(name));
      const last = found.at(-1);
      if (!last) throw new Error(`There is no "${name}" to press`);
      fireEvent.press(last);
      await settle();
    },
    async typeInto(label: string, text: string) {
      fireEvent.changeText(screen.getByLabelText(label), text);
      await settle();
    },
    async type(placeholder: string, text: string) {
      fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);
      await settle();
    },
  };
}
