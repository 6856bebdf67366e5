/*
 * Runs the notifications page against the demo cloud and checks the snooze setting from the user's
 * side. A helper starts a home with a given customer, loads the plans and renders the page in a
 * navigator; the tests then press buttons and look at the texts, the messages told and the cloud's
 * state.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { fireEvent, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { renderThemed } from "@tests/support/renderThemed";
import type { RouteParams } from "@/core/navigation/routes";
import type { CustomerState } from "@/demo-cloud/state";
import { ActionSheetProvider } from "@/platform/actionSheet";
import { Notifications } from "./Notifications";

const Stack = createNativeStackNavigator<RouteParams>();

async function openNotifications(customer: Partial<CustomerState>) {
  const home = await startHome({ customer });
  const { authenticationStore, subscriptionsStore } = home.stores;
  // The page only reads the plan from subscriptionsStore, so both requests are started here and
  // settled before it renders.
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
  return home;
}

test("tells when the notifications can't be silenced, and shows until when they are", async () => {
  const home = await openNotifications({ planCode: "premium" });
  const snooze = async () => {
    // The name includes the current state, so a second call also proves that the refused first one
    // left the snooze off.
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

test("lets whoever is silenced end that without a plan, and do no more", async () => {
  // The customer has no plan, so the button is there only because the snooze is on.
  const silenced = { snooze: true, expiration: "2150-01-01T00:00:00.000Z" };
  const home = await openNotifications({ planCode: undefined, snooze: silenced });
  fireEvent.press(screen.getByRole("button", { name: "Snooze, Indefinitely" }));
  await settle();
  fireEvent.press(screen.getByText("Turn snooze off"));
  await settle();
  expect(home.cloud.customer.snooze.snooze).toBe(false);
  // With the snooze off and no plan, neither condition for the button holds any longer, and the
  // text takes its place.
  expect(screen.queryByRole("button", { name: /^Snooze/ })).toBeNull();
  expect(screen.getByText("Not in your plan")).toBeTruthy();
  home.stop();
});
