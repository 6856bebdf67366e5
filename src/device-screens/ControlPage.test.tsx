/*
 * Walks through the page of a single device inside a small navigator: it presses the switch, then
 * empties the device store and expects to land on the home route. The navigator has only the two
 * routes that this needs, and home draws nothing because only its name is checked.
 */
import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { Theme, ThemeProvider } from "@/content/theme";
import type { RouteParams } from "@/core/navigation/routes";
import { DeepTile } from "./ControlPage";

const Stack = createNativeStackNavigator<RouteParams>();
const navigation = createNavigationContainerRef<RouteParams>();
let home: Awaited<ReturnType<typeof startHome>>;

// The test leaves its home in the variable above, so that it is stopped even when an expectation
// fails.
afterEach(() => home.stop());

test("switches a device, and goes home when the device leaves the household", async () => {
  home = await startHome({ devices: [{ product: "Smart Plug", name: "Desk" }] });
  const { id } = home.device("Desk");
  render(
    <ThemeProvider theme={Theme}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="home">{() => null}</Stack.Screen>
          <Stack.Screen name="deepTile" component={DeepTile} />
        </Stack.Navigator>
      </NavigationContainer>
    </ThemeProvider>,
  );
  act(() => navigation.navigate("deepTile", { id }));
  fireEvent.press(screen.getByTestId("controlPage_switch"));
  await settle();
  // Checks both ends, the text on the screen and the setting in the cloud.
  expect([screen.queryByText("On") !== null, home.cloud.setting("Desk", "powerStateOn")]).toEqual([true, 1]);
  // The customer stays signed in, which the page requires before it leaves.
  act(() => home.stores.devicesStore.clearStore());
  await settle();
  expect(navigation.getCurrentRoute()?.name).toBe("home");
});
