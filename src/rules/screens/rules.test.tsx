/*
 * Runs the rules page against a simulated home and cloud, to check what happens around scenes when
 * something is deleted or fails. Each test fills the cloud first, renders the page on its Scenes
 * tab with an offer for the scene "tea", and then lets pending work settle before it looks. The
 * home variable is replaced before each test and stopped after it.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { fireEvent, screen } from "@testing-library/react-native";
import { pass, settle, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { renderThemed } from "@tests/support/renderThemed";
import type { HomeTabParams } from "@/core/navigation/routes";
import { Rules } from "./Rules";

const Tabs = createNativeStackNavigator<HomeTabParams>();

let home: Awaited<ReturnType<typeof startHome>>;

beforeEach(async () => {
  home = await startHome({ devices: [{ product: "Smart Plug", name: "Kettle" }] });
});

afterEach(() => home.stop());

/**
 * Has to run after startHome, since the device id comes from the home's cloud. The scene sets one
 * value on one device.
 */
function addScene(): void {
  const actions = [
    { device_id: home.cloud.idOf("Kettle"), action_type: "setting", target_state: '{"powerStateOn":1}' },
  ];
  home.cloud.customer.scenes = [{ scene_id: "tea", name: "Tea", enabled: true, actions }];
}

function openScenes(): void {
  renderThemed(
    <NavigationContainer>
      <Tabs.Navigator>
        <Tabs.Screen
          component={Rules}
          initialParams={{ initialTab: "Scenes", idNewScene: "tea" }}
          name="rulesRoot"
        />
      </Tabs.Navigator>
    </NavigationContainer>,
  );
}

test("a deletion closes the offer that a new scene makes", async () => {
  addScene();
  home.cloud.customer.rules = [
    {
      id: "bell",
      enabled: true,
      rule_name: "Bell",
      event_type: "schedule",
      timeFrames: [{ days: ["Sun"], start_offset_ms: 0, end_offset_ms: 0 }],
      actions: [{ scene_id: "tea", commands: ["scene"] }],
    },
  ];
  // The rule enters the cloud after startHome has finished, so the list is asked for here. The
  // promise isn't awaited; settle below gives it time.
  void home.stores.rulesStore.getRulesList();
  openScenes();
  await settle();
  expect(screen.getByText("New Scene created")).toBeTruthy();

  fireEvent.press(screen.getByTestId("imageFooter_delete_button0"));
  await settle();
  expect(screen.getByText("Scene deleted")).toBeTruthy();
  expect(screen.queryByText("New Scene created")).toBeNull();
  // The wait of 6000 outlasts the offer's duration of 5000. The offer must not return once the
  // deletion message has had its time, and by then the scene must be gone from the cloud.
  await pass(6000);
  expect(screen.queryByText("New Scene created")).toBeNull();
  expect(home.cloud.customer.scenes).toEqual([]);

  // What only ran the scene is off, and says so.
  fireEvent.press(screen.getByText("Automations"));
  // The bell rule is enabled in the cloud and its only action runs "tea". With that scene deleted
  // it has nothing left to do, so its switch is expected to be both off and disabled.
  await settle();
  expect(screen.getByText("nothing happens yet.")).toBeTruthy();
  expect(screen.getByRole("switch", { name: "Bell", checked: false, disabled: true })).toBeTruthy();
});

test("whoever has left the list hears that a scene failed", async () => {
  addScene();
  openScenes();
  await settle();
  // Set after the page has loaded, so that just the run of the scene fails and not the listing.
  home.cloud.refuse("triggerScene");
  fireEvent.press(screen.getByRole("switch", { name: "Tea" }));
  // Unmounts between the press and its answer, so the failure arrives when no list is there to
  // show it. One message must still reach the user.
  screen.unmount();
  await settle();
  takeComplaints();
  expect(home.told()).toHaveLength(1);
});
