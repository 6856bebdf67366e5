/*
 * Checks that a screen which has already closed can't close the one now in front. The navigation
 * object of `EditName` is kept outside the component, so that it can be used after the screen has
 * gone.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, render } from "@testing-library/react-native";
import { goBack, navigate, navigationRef } from "./rootNavigation";
import type { RouteParams } from "./routes";
import { type AppNavigation, useAppNavigation } from "./useAppNavigation";

const Stack = createNativeStackNavigator<RouteParams>();

const Elsewhere = () => null;

let editName: AppNavigation;

function EditName() {
  editName = useAppNavigation();
  return null;
}

it.each<[string, () => void]>([
  ["goBack", () => editName.goBack()],
  ["pop", () => editName.pop(2)],
])("closes no other screen with %s once its own has gone", (_name, leaveLate) => {
  // The container takes the `ref`, through which `navigate` and `goBack` work from outside the
  // screens.
  render(
    <NavigationContainer ref={navigationRef} initialState={{ routes: [{ name: "home" }] }}>
      <Stack.Navigator>
        <Stack.Screen name="home" component={Elsewhere} />
        <Stack.Screen name="accountInfo" component={Elsewhere} />
        <Stack.Screen name="editName" component={EditName} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => navigate("editName"));
  act(goBack);
  act(() => navigate("accountInfo"));
  // The stack is now home and accountInfo; without the check for the screen's own key, either call
  // would close accountInfo.
  act(leaveLate);
  expect(navigationRef.getCurrentRoute()?.name).toBe("accountInfo");
});
