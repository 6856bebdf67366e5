/*
 * Renders each control of cameraLights in a real navigator, which their navigation hooks need,
 * against a home started for that case. A case checks the texts of the unlit light, presses the
 * switch, then checks the stored setting and the texts of the lit light. The home is held at
 * module level so that afterEach can stop it.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { fireEvent, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { renderThemed } from "@tests/support/renderThemed";
import { getDeepTileActionTranslator } from "@/devices/control";
import { CameraLightControl, CameraLightToggle, FloodlightToggle } from "./cameraLights";

const Stack = createNativeStackNavigator();

let home: Awaited<ReturnType<typeof startHome>>;

afterEach(() => home.stop());

/**
 * Anchored at both ends, so it matches only a text that is this sentence and nothing more.
 */
const WAITS = /^Motion activation for the light is ON\.$/;
const RESTS = /^Motion activation is OFF until/;

/** What each says while the light is off, and then while it is on. */
test.each([
  ["CameraLightControl", "off", CameraLightControl, ["Spotlight", /will NOT turn on/], ["Spotlight"]],
  ["CameraLightToggle", "60", CameraLightToggle, [WAITS, /ON for one minute when/, "NEW"], [RESTS, "NEW"]],
  ["CameraLightToggle", "off", CameraLightToggle, [/will NOT turn on/], ["Spotlight"]],
  ["FloodlightToggle", "120", FloodlightToggle, [WAITS, /turn on for 2 minutes\.$/], [/light is OFF\.$/]],
  ["FloodlightToggle", "off", FloodlightToggle, ["Floodlight"], ["Floodlight", "NEW"]],
])("%s switches the light, whose auto-off is %s", async (_name, autooff, Control, off, on) => {
  // The auto-off is a string in seconds: the row with "60" expects "one minute", the one with
  // "120" expects "2 minutes".
  home = await startHome({
    devices: [{ product: "Floodlight Camera", name: "Yard", settings: { "light.autooff": autooff } }],
  });
  const device = home.device("Yard");
  const translator = { current: getDeepTileActionTranslator("light", device) };
  renderThemed(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="deepTile">
          {() => <Control deepTileActionTranslator={translator} device={device} />}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await settle();
  // getByText throws when a text is absent or appears twice, so these lines need no expect.
  for (const text of off) screen.getByText(text);
  fireEvent.press(screen.getByText("Turn on"));
  await settle();
  // Looks at the home's side, so a press that changed only the screen would fail here.
  expect(home.cloud.setting("Yard", "light.stateOn")).toBe(1);
  for (const text of on) screen.getByText(text);
  screen.getByText("Turn off");
});
