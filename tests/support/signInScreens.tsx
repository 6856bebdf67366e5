/*
 * Opens one screen of sign-in and account inside a real navigator, with stores that talk to a demo
 * cloud, and returns what a test needs to act on it. The stores are made and handed to the app's
 * modules first, then the requests run, and the screens are rendered last. Time is faked
 * throughout, so whatever acts on the screen also moves the clock on through `settle`.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { types } from "mobx-state-tree";
import { type ComponentType, createContext } from "react";
import { Alert } from "react-native";
import {
  authenticationStoreModel,
  getAuthenticationScreenStack,
  setAuthenticationPluginRootStore,
} from "@/auth";
import { NotificationStack } from "@/components";
import { DialogsProvider, GlobalOverlay } from "@/components/dialogs";
import { Analytics, analyticsStoreModel } from "@/core/analytics";
import { navigationRef } from "@/core/navigation/rootNavigation";
import type { RouteName, RouteParams } from "@/core/navigation/routes";
import { type StartStores, setStartStoresContext } from "@/core/rootStore";
import { startDemoCloud, TEST_ACCOUNT } from "./demoCloud";
import { renderThemed } from "./renderThemed";
import { takeAlert } from "./takeAlert";

const Stack = createNativeStackNavigator<RouteParams>();
const RootModel = types.model("TestRoot", { ...analyticsStoreModel, ...authenticationStoreModel });
const Elsewhere = () => null;

/** Lets the cloud answer and the screens follow. */
export const settle = (ms = 600) => act(() => jest.advanceTimersByTimeAsync(ms));

/**
 * The screens of sign-in and account on a demo cloud with this customer, who is signed in unless the case says
 * otherwise. `others` are routes that the case ends on. Needs fake timers.
 */
export async function openScreen<Name extends RouteName>(
  name: Name,
  params: RouteParams[Name],
  {
    others = [],
    home = Elsewhere,
    ...household
  }: Parameters<typeof startDemoCloud>[0] & { others?: RouteName[]; home?: ComponentType } = {},
) {
  // The cloud starts signed out in every case. A signed-in customer comes from a real sign-in
  // through the store below, so that the store and the cloud agree.
  const cloud = startDemoCloud({ ...household, signedIn: false });
  const stores: StartStores = RootModel.create({ configStore: { brand: "halvo" } });
  // The stores are the context's default value, so the screens find them without a provider around
  // them.
  setStartStoresContext(createContext<StartStores | null>(stores));
  setAuthenticationPluginRootStore(stores);
  // `takeAlert` reads the calls that this mock records.
  jest.spyOn(Alert, "alert").mockImplementation();
  jest.spyOn(Analytics, "logEvent").mockImplementation();

  const { authenticationStore, configStore } = stores;
  const { email, password } = TEST_ACCOUNT;
  const ready = [configStore.fetchAppConfig()];
  // Leaving `signedIn` out counts as signed in; only an explicit `false` skips this.
  if (household.signedIn !== false)
    ready.push(authenticationStore.authenticateByEmail("halvo", email, password).then(() => undefined));
  // The clock has to move before the requests are awaited: under fake timers, waiting first for an
  // answer that hangs on a timer would never end. `Promise.all` then passes on a failure.
  await settle();
  await Promise.all(ready);

  renderThemed(
    <NotificationStack>
      <DialogsProvider>
        <NavigationContainer
          ref={navigationRef}
          initialState={{ index: 1, routes: [{ name: "home" }, { name, params }] }}
        >
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            {getAuthenticationScreenStack(Stack)}
            {(["home", ...others] as const).map((other) => (
              <Stack.Screen key={other} name={other} component={other === "home" ? home : Elsewhere} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
        <GlobalOverlay />
      </DialogsProvider>
    </NotificationStack>,
  );
  // Gives the screen time for what it starts when it appears.
  await settle();

  return {
    cloud,
    ...stores,
    currentRoute: () => navigationRef.getCurrentRoute()?.name,
    // Takes the recorded alerts away, so a second call sees only later ones.
    alert: () => takeAlert(settle),
    async press(text: string, role: "button" | "link" = "button") {
      // Throws unless exactly one element has this role and name.
      fireEvent.press(screen.getByRole(role, { name: text }));
      await settle();
    },
    async type(label: string, text: string) {
      fireEvent.changeText(screen.getByLabelText(label), text);
      await settle();
    },
    /** Pastes a code into the boxes. */
    async enterCode(code = "") {
      // The first box gets the whole code, and its label carries the number of boxes: "123456"
      // looks for "1 / 6". A code of another length than the screen expects finds no box.
      fireEvent.changeText(screen.getByLabelText(`1 / ${code.length}`), code);
      await settle();
    },
  };
}
