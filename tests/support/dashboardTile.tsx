/*
 * Draws a single dashboard tile as the `home` route and lets a test press it, answer its alerts
 * and see which route it leads to. The other routes are empty, since only their names and
 * parameters matter. Presses wait for `settle`, so fake timers must be running before a tile is
 * opened.
 */
import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Alert } from "react-native";
import { InternetConnectionProvider } from "@/common/InternetConnectionProvider";
import { Theme, ThemeProvider } from "@/content/theme";
import type { RouteParams } from "@/core/navigation/routes";
import { renderDashboardTile } from "@/dashboard/tiles/TileFactory";
import { settle } from "./devicePage";

const Stack = createNativeStackNavigator<RouteParams>();
const navigation = createNavigationContainerRef<RouteParams>();
const Elsewhere = () => null;

/**
 * These names have to be registered for navigation to reach them: a tile asking for a route
 * missing here would leave `home` in front.
 */
const OPENED_BY_TILES = [
  "deepTile",
  "deepTileRecorder",
  "deviceLanding",
  "deviceSettings",
  "groupSettings",
  "liveView",
] as const;

/** Draws a tile of a device, a group or a scene on a dashboard, and touches it as a user does. */
export async function openTile({ id }: { id: string }, type: string, props = {}, editing = false) {
  const tile = renderDashboardTile({ created: "", id, type, props }, editing);
  const { unmount } = render(
    <ThemeProvider theme={Theme}>
      <InternetConnectionProvider>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator>
            <Stack.Screen name="home">{() => tile}</Stack.Screen>
            {OPENED_BY_TILES.map((name) => (
              <Stack.Screen key={name} name={name} component={Elsewhere} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </InternetConnectionProvider>
    </ThemeProvider>,
  );
  await settle();

  return {
    says: (text: string) => screen.queryByText(text) !== null,
    press: async () => {
      // For type `plug` this matches `baseTile_plug`, `baseEditTile_plug` and
      // `baseTile_plug_doorIndex-1`. The anchors keep out `baseTile_plug_primaryIcon`, which has
      // its own press below.
      fireEvent.press(screen.getByTestId(new RegExp(`^base(Edit)?Tile_${type}(_doorIndex-\\d)?$`)));
      await settle();
    },
    pressIcon: async () => {
      fireEvent.press(screen.getByTestId(`baseTile_${type}_primaryIcon`));
      await settle();
    },
    /** Presses a button of the alert in front. */
    answer: async (button: string) => {
      // `Alert.alert` takes title, message and buttons, so the third argument of the latest call
      // is read. `jest.mocked` only changes the type: the caller must have mocked the alert
      // already. Without a button of that text nothing is pressed.
      const [, , buttons] = jest.mocked(Alert.alert).mock.lastCall ?? [];
      act(() => buttons?.find(({ text }) => text === button)?.onPress?.());
      await settle();
    },
    pass: (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms)),
    /** The route in front, without its key. */
    get route() {
      const { name, params } = navigation.getCurrentRoute() ?? {};
      return [name, params];
    },
    close: unmount,
  };
}
