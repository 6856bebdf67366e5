/*
 * Mounts the control screen for devices and groups inside its providers, in a stack whose other
 * routes draw nothing, and lets a test drive it by visible text. The tree starts on `home`;
 * navigation through the module's one container ref then brings the control screen to the front.
 * Each step waits for `settle`, which advances jest's clock, so the caller must have fake timers
 * running.
 */
import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { InternetConnectionProvider } from "@/common/InternetConnectionProvider";
import { DialogsProvider, GlobalOverlay } from "@/components/dialogs";
import { SnackbarHost } from "@/components/snackbar/SnackbarHost";
import { Theme, ThemeProvider } from "@/content/theme";
import type { RouteParams } from "@/core/navigation/routes";
import { DeepTileScreen } from "@/deep-tiles/screens/DeepTileScreen";
import { settle } from "./devicePage";

const Stack = createNativeStackNavigator<RouteParams>();
const navigation = createNavigationContainerRef<RouteParams>();
/**
 * One object serves as both frame and insets, hence the fields of each. Given as initial metrics,
 * it lets the provider draw its children at once instead of waiting for a native measurement.
 */
const NOTHING = { x: 0, y: 0, width: 0, height: 0, top: 0, left: 0, right: 0, bottom: 0 };
const Elsewhere = () => null;

/**
 * Opens the control page of a device or a group, and goes on to the tab of that title. `screen` is the route of the tab
 * that whoever leads there asks for.
 */
export async function openControlPage(
  { id, screen: first }: { id: string; screen?: string },
  deepTileType: string,
  tab?: string,
) {
  render(
    <ThemeProvider theme={Theme}>
      <SafeAreaProvider initialMetrics={{ frame: NOTHING, insets: NOTHING }}>
        <DialogsProvider>
          <InternetConnectionProvider>
            <NavigationContainer ref={navigation}>
              <SnackbarHost>
                <Stack.Navigator>
                  <Stack.Screen name="home" component={Elsewhere} />
                  <Stack.Screen name="deepTile" component={DeepTileScreen} />
                  <Stack.Screen name="deviceLanding" component={Elsewhere} />
                  <Stack.Screen name="microphonePermissions" component={Elsewhere} />
                </Stack.Navigator>
              </SnackbarHost>
            </NavigationContainer>
          </InternetConnectionProvider>
          <GlobalOverlay />
        </DialogsProvider>
      </SafeAreaProvider>
    </ThemeProvider>,
  );
  // `home` is already in the stack, so the control screen lands on top of it and going back has
  // somewhere to go.
  act(() => navigation.navigate("deepTile", { id, deepTileType, screen: first }));
  await settle();

  const press = async (text: string) => {
    // `getByText` throws unless exactly one element matches, so a misspelt or ambiguous title
    // stops the test here.
    fireEvent.press(screen.getByText(text));
    await settle();
  };
  if (tab) await press(tab);
  return {
    press,
    says: (text: string | RegExp) => screen.queryByText(text) !== null,
    /** The name of the route in front. */
    get route() {
      // Being a getter, this looks up the route at each read; destructuring it would freeze the
      // name of that moment.
      return navigation.getCurrentRoute()?.name;
    },
  };
}
