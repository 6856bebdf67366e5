import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { DialogsProvider, GlobalOverlay } from "@/components/dialogs";
import { Theme, ThemeProvider } from "@/content/theme";
import type { RouteParams } from "@/core/navigation/routes";
import { DeepTileScreen } from "./DeepTileScreen";

const Stack = createNativeStackNavigator<RouteParams>();
const navigation = createNavigationContainerRef<RouteParams>();
const NOTHING = { x: 0, y: 0, width: 0, height: 0, top: 0, left: 0, right: 0, bottom: 0 };
let home: Awaited<ReturnType<typeof startHome>>;

afterEach(() => home.stop());

async function open(id: string, deepTileType: string) {
  render(
    <ThemeProvider theme={Theme}>
      <DialogsProvider>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator>
            <Stack.Screen name="home">{() => null}</Stack.Screen>
            <Stack.Screen name="deepTile" component={DeepTileScreen} />
            <Stack.Screen name="deviceLanding">{() => null}</Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
        <SafeAreaProvider initialMetrics={{ frame: NOTHING, insets: NOTHING }}>
          <GlobalOverlay />
        </SafeAreaProvider>
      </DialogsProvider>
    </ThemeProvider>,
  );
  act(() => navigation.navigate("deepTile", { id, deepTileType }));
  await settle();
}

test("goes home when the device leaves the household", async () => {
  home = await startHome({ devices: [{ product: "Smart Plug", name: "Desk" }] });
  await open(home.device("Desk").id, "plug");
  expect(screen.getByText("Desk")).toBeTruthy();
  act(() => home.stores.devicesStore.clearStore());
  await settle();
  expect(navigation.getCurrentRoute()?.name).toBe("home");
});

test("a device of a kind without a control page shows its landing page", async () => {
  home = await startHome({ devices: [{ product: "Motion Sensor", name: "Stairs" }] });
  await open(home.device("Stairs").id, "sensor");
  expect(navigation.getCurrentRoute()?.name).toBe("deviceLanding");
});

test("says why a device can't be driven, and leads to where it can be mended", async () => {
  home = await startHome({
    devices: [{ product: "Smart Plug", name: "Desk", settings: { status: "OFFLINE" } }],
  });
  await open(home.device("Desk").id, "plug");
  expect(screen.getByText("Your device appears to be offline")).toBeTruthy();
  fireEvent.press(screen.getByText("Go to settings"));
  await settle();
  expect(navigation.getCurrentRoute()?.name).toBe("deviceLanding");
});
