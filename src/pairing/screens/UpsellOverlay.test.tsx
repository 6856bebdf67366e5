/*
 * Checks who sees the offer of a larger plan at the end of a pairing. The helper pair starts a
 * household with three cameras and a plug, loads plans and subscriptions into the stores, and then
 * renders the overlay for the device named. The tests look at the text and at the current route.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { Elsewhere, navigation, renderScreens } from "@tests/support/screens";
import { UpsellOverlay } from "./UpsellOverlay";

/**
 * Ready reads this when it renders, so pair must set it before it calls renderScreens.
 */
let paired = "";
const Ready = () => <UpsellOverlay device={home.device(paired)} />;

const cameras = ["Hall", "Porch", "Garden"].map((name) => ({ product: "Indoor Camera", name }));
const plug = { product: "Smart Plug", name: "Lamp" };

let home: Awaited<ReturnType<typeof startHome>>;

/** The end of a pairing, in a household with more cameras than its plan covers. */
async function pair(name: string, planCode?: string) {
  // Without a planCode the customer has no plan, which is the case that leads to the subscriptions
  // page.
  home = await startHome({ devices: [...cameras, plug], customer: { planCode } });
  const { authenticationStore, subscriptionsStore } = home.stores;
  // Neither request is awaited; the settle below lets them finish, so the plans are there at the
  // first render.
  void subscriptionsStore.getPlans("halvo");
  void subscriptionsStore.listSubscriptionsByAccount(authenticationStore.profile?.accountId ?? "");
  await settle();
  paired = name;
  renderScreens({ deviceReady: Ready, subscriptions: Elsewhere });
  await settle();
}

afterEach(() => home.stop());

test("after a camera too many, a household is offered the plan that covers them all", async () => {
  await pair("Hall", "basic");
  expect(screen.getByText(/Your Basic plan supports 2 cameras. Upgrade to Plus to use up to 5/)).toBeTruthy();
  fireEvent.press(screen.getByTestId("overlay_cancel_button"));
  // The overlay gets several rounds to close before its text is looked for.
  for (let waits = 0; waits < 5; waits += 1) await settle();
  expect(screen.queryByText("Upgrade to Plus")).toBeNull();
});

// The plug gets no offer although three cameras exceed the 2 of the basic plan. The camera gets
// none on the plus plan, as 3 is within its 5. Without a plan even the plug's owner is led to the
// plans.
test.each([
  { name: "Lamp", planCode: "basic", route: "deviceReady" },
  { name: "Hall", planCode: "plus", route: "deviceReady" },
  { name: "Lamp", planCode: undefined, route: "subscriptions" },
])("after $name with the plan $planCode the user is at $route", async ({ name, planCode, route }) => {
  await pair(name, planCode);
  expect(screen.queryByText(/Upgrade to/)).toBeNull();
  expect(navigation.getCurrentRoute()?.name).toBe(route);
});
