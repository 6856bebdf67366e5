import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { fireEvent, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { renderThemed } from "@tests/support/renderThemed";
import type { RouteParams } from "@/core/navigation/routes";
import { ActionSheetProvider } from "@/platform/actionSheet";
import { Notifications } from "./Notifications";

const Stack = createNativeStackNavigator<RouteParams>();

test("tells when the notifications can't be silenced, and shows until when they are", async () => {
  const home = await startHome({ customer: { planCode: "premium" } });
  const { authenticationStore, subscriptionsStore } = home.stores;
  void subscriptionsStore.getPlans("halvo");
  void subscriptionsStore.listSubscriptionsByAccount(authenticationStore.profile?.accountId ?? "");
  await settle();
  renderThemed(
    <ActionSheetProvider>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="notifications" component={Notifications} />
        </Stack.Navigator>
      </NavigationContainer>
    </ActionSheetProvider>,
  );
  await settle();
  const snooze = async () => {
    fireEvent.press(screen.getByRole("button", { name: "Snooze, Off" }));
    await settle();
    fireEvent.press(screen.getByText("1 hour"));
    await settle();
  };

  home.cloud.refuse("snoozeNotifications");
  await snooze();
  takeComplaints();
  expect(home.told()).toHaveLength(1);
  await snooze();
  expect(home.told()).toEqual([]);
  expect(screen.getByText(/until/i)).toBeTruthy();
  home.stop();
});
