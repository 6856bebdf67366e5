/*
 * Mounts two screens in a real stack navigator and presses a simulated back button, to check that
 * `useAndroidDisableBackButton` holds it only on the focused screen. The mocked `BackHandler`
 * collects listeners in a list, which `pressBack` then asks.
 */
import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, render, screen } from "@testing-library/react-native";
import { BackHandler, Text } from "react-native";
import { useAndroidDisableBackButton } from "./useAndroidDisableBackButton";

type Listener = Parameters<typeof BackHandler.addEventListener>[1];

type Routes = { guarded: undefined; next: undefined };
const Stack = createNativeStackNavigator<Routes>();
const navigation = createNavigationContainerRef<Routes>();
const held = jest.fn();

function Guarded() {
  useAndroidDisableBackButton(held);
  return <Text>guarded</Text>;
}

const Next = () => <Text>next screen</Text>;

test("the back button is held by a screen only while that is in front", () => {
  const listeners: Listener[] = [];
  jest.spyOn(BackHandler, "addEventListener").mockImplementation((_, listener) => {
    listeners.push(listener);
    return { remove: () => void listeners.splice(listeners.indexOf(listener), 1) };
  });
  // As on Android, the listener added last is asked first, and the first that returns true ends
  // the round. The list is copied, since a listener may remove itself or others while it runs.
  const pressBack = () =>
    act(
      () =>
        void [...listeners]
          .reverse()
          .some((listener) => listener({ type: "hardwareBackPress", timeStamp: 0 })),
    );
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="guarded" component={Guarded} />
        <Stack.Screen name="next" component={Next} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

  pressBack();
  expect(held).toHaveBeenCalledTimes(1);
  act(() => navigation.navigate("next"));
  screen.getByText("next screen");
  // The guarded screen stays mounted beneath but has lost focus, so this press leaves the next
  // screen without reaching `held`.
  pressBack();
  expect(screen.queryByText("next screen")).toBeNull();
  expect(held).toHaveBeenCalledTimes(1);
  // Back in front, the guarded screen listens again.
  pressBack();
  expect(held).toHaveBeenCalledTimes(2);
});
