import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, cleanup, render } from "@testing-library/react-native";
import { observer } from "mobx-react-lite";
import { Alert } from "react-native";
import { DialogsProvider } from "@/components/dialogs";
import { translations } from "@/content/i18n";
import { Theme, ThemeProvider } from "@/content/theme";
import { Analytics } from "@/core/analytics";
import { registeri18n } from "@/core/i18n";
import type { RouteParams } from "@/core/navigation/routes";
import type { RootStore } from "@/core/rootStore";
import type { Device, Group } from "@/devices";
import { setupRootStoreEventSubscriptions } from "@/devices/live/reactions";
import { appStores } from "./appStores";
import { startDemoCloud, TEST_ACCOUNT } from "./demoCloud";
import { findNamed } from "./findNamed";

const Stack = createNativeStackNavigator<RouteParams>();
const navigation = createNavigationContainerRef<RouteParams>();
const Elsewhere = () => null;

/** Lets debounced changes go out and the cloud answer. */
export const settle = () => act(() => jest.advanceTimersByTimeAsync(450));

const STEP_MS = 500;

/** In steps, so that answers, and what they change on the screen, come in between and not after it all. */
export async function pass(ms: number): Promise<void> {
  for (let left = ms; left > 0; left -= STEP_MS)
    await act(() => jest.advanceTimersByTimeAsync(Math.min(left, STEP_MS)));
}

/** A signed-in home with these devices, whose clock is in the test's hand until the test calls `stop`. */
export async function startHome(household: Parameters<typeof startDemoCloud>[0]) {
  await registeri18n(translations);
  jest.useFakeTimers();
  const cloud = startDemoCloud({ ...household, signedIn: false });
  const stores: RootStore = appStores();
  const stopSubscriptions = setupRootStoreEventSubscriptions(stores);
  const { authenticationStore, configStore } = stores;
  const started = Promise.all([
    configStore.fetchAppConfig(),
    authenticationStore.authenticateByEmail("halvo", TEST_ACCOUNT.email, TEST_ACCOUNT.password),
  ]);
  await settle();
  await started;
  await settle();
  const alert = jest.spyOn(Alert, "alert").mockImplementation();
  const logEvent = jest.spyOn(Analytics, "logEvent").mockImplementation();

  return {
    cloud,
    stores,
    /** What the user has been told by alerts since the last time somebody asked. */
    told: () => alert.mock.calls.splice(0).map(([, message]) => message),
    /** The usage events since the last time somebody asked. */
    counted: () => logEvent.mock.calls.splice(0).map(([event]) => event),

    device: (name: string): Device => findNamed(stores.devicesStore.devices, name),
    group: (name: string): Group => findNamed(stores.groupsStore.groups, name),

    /** Closes its pages too: they live by the test's clock. */
    stop(): void {
      cleanup();
      stopSubscriptions();
      alert.mockRestore();
      logEvent.mockRestore();
      jest.useRealTimers();
    },
  };
}

/** Runs a hook in a page of the app. `current` is what it gave at the last drawing. */
export async function openPage<Result>(useHook: () => Result) {
  const results: Result[] = [];
  const Page = observer(() => {
    results.push(useHook());
    return null;
  });
  const { unmount } = render(
    <ThemeProvider theme={Theme}>
      <DialogsProvider>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator>
            <Stack.Screen name="deviceSettings" component={Page} initialParams={{ vornixDeviceId: "" }} />
            {(
              [
                "home",
                "activityRedirect",
                "forceUpdate",
                "addDevices",
                "devicesFound",
                "groupSelectDevice",
                "microphonePermissions",
              ] as const
            ).map((name) => (
              <Stack.Screen key={name} name={name} component={Elsewhere} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </DialogsProvider>
    </ThemeProvider>,
  );
  await settle();

  return {
    get current(): Result {
      return results[results.length - 1];
    },
    /** The route in front. */
    get route() {
      return navigation.getCurrentRoute();
    },
    /** Does something on the page, and waits for what follows. */
    async do(action: (page: Result) => unknown): Promise<void> {
      await act(async () => void action(results[results.length - 1]));
      await settle();
    },
    close: unmount,
  };
}
