/*
 * Runs the failure page and the page for changing the pairing mode in a real navigator, over the
 * stores of a simulated home. The first test walks through the methods left to a camera that began
 * with Bluetooth and watches the session in pairingStore. The second keeps the exit question open
 * while an observable device changes state. Both set the shared home, which is stopped after each
 * test, and settle after a step so that pending work is done before they look.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { renderThemed } from "@tests/support/renderThemed";
import { observable, runInAction } from "mobx";
import type { RouteParams } from "@/core/navigation/routes";
import * as actionSheet from "@/platform/actionSheet";
import { expectArrival } from "../flow/expectedArrival";
import { ChangePairingMode } from "./ChangePairingMode";
import { UnableToPair } from "./UnableToPair";

const Stack = createNativeStackNavigator<RouteParams>();
const navigation = createNavigationContainerRef<RouteParams>();
/**
 * Stands for the page that follows the choice of a method; it renders nothing, as the test looks
 * at the session instead.
 */
const Instructions = () => null;

let home: Awaited<ReturnType<typeof startHome>>;

afterEach(() => home.stop());

async function press(text: string) {
  // Pages lower in the stack stay mounted, so a text can be found several times. The last match
  // belongs to the page pushed last.
  const [last] = screen.getAllByText(text).slice(-1);
  if (last) fireEvent.press(last);
  await settle();
}

test("each way in which a device can be paired is offered once, until none is left", async () => {
  home = await startHome({ devices: [{ product: "Smart Plug", name: "Plug" }] });
  const { devicesStore, pairingStore } = home.stores;
  devicesStore.getDeviceModels();
  await settle();
  // The session starts as if Bluetooth had just been tried, which leaves the other two methods to
  // be offered.
  pairingStore.setPairingSession({
    type: "category",
    pendingCategory: "camera",
    deviceTypes: ["camera"],
    method: "BT",
  });
  renderThemed(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="unableToPair" component={UnableToPair} />
        <Stack.Screen name="changePairingMode" component={ChangePairingMode} />
        <Stack.Screen name="pairingInstructions" component={Instructions} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await settle();
  // The order matters: QR_SCAN is offered first, and AP once QR_SCAN has been used too. The second
  // text is the button that leads on from that method.
  for (const [method, wayOn] of [
    ["QR_SCAN", "Steps to reset device"],
    ["AP", "Continue"],
  ] as const) {
    await press("Use another method");
    await press(wayOn);
    expect(pairingStore.pairingSession?.method).toBe(method);
    // Stands for another failed attempt: a fresh failure page on top, with the session kept as it
    // is.
    act(() => navigation.dispatch(StackActions.push("unableToPair")));
    await settle();
  }
  // AP is the method in use at this point, so it is not among the attempted ones yet; the list
  // holds those that were left behind, in their order.
  expect(pairingStore.pairingSession?.attemptedMethods).toEqual(["BT", "QR_SCAN"]);
});

test("whoever is asked whether to leave hears it anew when the device has learnt the network", async () => {
  home = await startHome({ devices: [] });
  // The sheet does not open, but its calls are recorded, so the messages can be compared.
  const ask = jest.spyOn(actionSheet, "showActionSheet").mockReturnValue();
  // It has to be observable, since the page learns of the change through MobX and not through
  // props.
  const device = observable({ isTold: false, goOn: () => undefined, end: () => undefined });
  const end = expectArrival(device);
  renderThemed(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="changePairingMode" component={ChangePairingMode} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await settle();
  await press("Exit");
  // Nothing is pressed between the two questions: the change of isTold alone must cause the
  // second.
  runInAction(() => {
    device.isTold = true;
  });
  const [first, second] = ask.mock.calls.map(([{ message }]) => message);
  expect(first).toBe("Your device will not be added to your account.");
  expect(second).not.toBe(first);
  expect(ask).toHaveBeenCalledTimes(2);
  end();
});
