/*
 * Mounts a screen that uses the hook in a real stack navigator and records, in order, what the
 * hook tells the orientation platform. Both platform calls are replaced by spies that write to
 * `said`, so the list shows when the screen is freed and when it is locked again.
 */
import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, render } from "@testing-library/react-native";
import { followAppState } from "@tests/support/appState";
import * as orientation from "@/platform/orientation";
import { useEnableOrientationRotation } from "./useEnableOrientationRotation";

type Routes = { picture: undefined; next: undefined };
const Stack = createNativeStackNavigator<Routes>();
const navigation = createNavigationContainerRef<Routes>();

function Picture() {
  useEnableOrientationRotation();
  return null;
}

test("a picture turns with the phone while it is in front, also after the app was away", () => {
  const said: string[] = [];
  jest.spyOn(orientation, "unlockOrientation").mockImplementation(() => void said.push("free"));
  jest.spyOn(orientation, "lockOrientation").mockImplementation((name) => void said.push(name));
  const changeAppState = followAppState();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="picture" component={Picture} />
        <Stack.Screen name="next">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Mounting gave the first "free"; the app's return has the focus listener unlock once more and
  // gives the second.
  changeAppState("active");
  expect(said).toEqual(["free", "free"]);
  // Losing focus runs the effect's cleanup, which drops the listener and then locks. The next
  // return of the app therefore adds no third "free".
  act(() => navigation.navigate("next"));
  changeAppState("active");
  expect(said).toEqual(["free", "free", "portrait"]);
});
