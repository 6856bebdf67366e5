import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { renderThemed } from "@tests/support/renderThemed";
import { returnOrOpen } from "@/core/navigation/rootNavigation";
import type { RouteParams } from "@/core/navigation/routes";
import { DevicePaired } from "./DevicePaired";

const Stack = createNativeStackNavigator<RouteParams>();
const navigation = createNavigationContainerRef<RouteParams>();
const NextPage = () => null;

let home: Awaited<ReturnType<typeof startHome>>;

afterEach(() => home.stop());

test("each device that is paired in a row gets its own tiles", async () => {
  home = await startHome({
    devices: ["Lamp", "Fan"].map((name) => ({ product: "Smart Plug", name })),
  });
  const { dashboardStore } = home.stores;
  const addTiles = jest.spyOn(dashboardStore, "addPendingTiles").mockImplementation(() => undefined);
  const ids = ["Lamp", "Fan"].map((name) => home.device(name).id);
  renderThemed(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen
          name="devicePaired"
          component={DevicePaired}
          initialParams={{ vornixDeviceId: ids[0] }}
        />
        <Stack.Screen name="nameDevice" component={NextPage} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await settle();
  fireEvent.press(screen.getByText("Continue"));
  await settle();
  act(() => navigation.dispatch(returnOrOpen("devicePaired", { vornixDeviceId: ids[1] })));
  await settle();
  fireEvent.press(screen.getByText("Continue"));
  await settle();

  const offered = addTiles.mock.calls.map(([options]) => JSON.stringify(options));
  expect(offered).toEqual(ids.map((id) => expect.stringContaining(id)));
});
