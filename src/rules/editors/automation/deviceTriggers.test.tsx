/*
 * Checks that the trigger device chosen in the list of detections is dropped again when the user
 * leaves its page, by going back or by the remove button. The real list and device page run
 * against a started home with two cameras, and the tests read the outcome from the rules store.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { Elsewhere, navigation, renderScreens } from "@tests/support/screens";
import { AutomationCategoryListItem, AutomationDeviceTriggers } from ".";

let home: Awaited<ReturnType<typeof startHome>>;

beforeEach(async () => {
  home = await startHome({
    devices: [
      { product: "Indoor Camera", name: "Hall" },
      { product: "Indoor Camera", name: "Kitchen" },
    ],
  });
  renderScreens({
    home: Elsewhere,
    automationCategoryListItem: AutomationCategoryListItem,
    automationDeviceTriggers: AutomationDeviceTriggers,
  });
  // Opens the list as the trigger flow does, so that a pressed camera becomes the device of the
  // pending rule.
  act(() =>
    navigation.navigate("automationCategoryListItem", { type: "detections", automationType: "trigger" }),
  );
  await settle();
});

afterEach(() => home.stop());

const press = async (name: string) => {
  fireEvent.press(screen.getByText(name));
  await settle();
};
const trigger = () => home.stores.rulesStore.pendingRule.device_id;

test("a device from which the user goes back, whichever way, makes room for another", async () => {
  await press("Hall");
  expect(trigger()).toBe(home.device("Hall").id);
  // Goes back through the navigator and not through a button of the page, so the clearing may not
  // depend on a press.
  act(() => navigation.goBack());
  await settle();
  expect(trigger()).toBeUndefined();
  await press("Kitchen");
  expect(trigger()).toBe(home.device("Kitchen").id);
  await press("Remove trigger");
  expect([trigger(), navigation.getCurrentRoute()?.name]).toEqual([undefined, "automationCategoryListItem"]);
});
