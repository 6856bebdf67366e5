/*
 * Starts the app and draws its root. The setup launches the stores together with texts, fonts and
 * optional monitoring, and its promise is kept outside the component. App draws nothing until that
 * promise resolves, then hands the stores and the beginning to Running. Running wraps the
 * navigator in the providers and takes theme and root store from the features once they are
 * loaded. A session that times out comes back through endSession, which AppManager receives as a
 * callback.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { initialWindowMetrics, SafeAreaProvider } from "react-native-safe-area-context";
import { openSignIn } from "@/auth";
import { buildSettings } from "@/common/buildInfo";
import { InternetConnectionProvider } from "@/common/InternetConnectionProvider";
import { NotificationStack } from "@/components";
import { DialogsProvider, GlobalOverlay, GlobalSnackbar } from "@/components/dialogs";
import { SnackbarHost } from "@/components/snackbar/SnackbarHost";
import { startTheme, ThemeProvider } from "@/content/theme";
import { VornixLogger } from "@/core/logger";
import { ShakeInspector } from "@/core/navigation/designInspector";
import type { StartStores } from "@/core/rootStore";
import { OnboardingProvider } from "@/deep-tiles/onboarding/OnboardingProvider";
import { ActionSheetProvider } from "@/platform/actionSheet";
import { loadFonts } from "@/platform/fonts";
import { PassingAlerts } from "@/platform/passingAlert";
import { TouchWatch } from "@/platform/touchWatch";
import { AppManager } from "./AppManager";
import { clearBetweenUsers } from "./betweenUsers";
import { getConfigToken } from "./configTokens";
import { ErrorBoundary } from "./ErrorBoundary";
import { lastUser, launchApp } from "./launch";
import { getFeatures, loadFeatures, loadTexts } from "./loadFeatures";
import { getCompleteTheme } from "./loadPageContent";
import { AppNavigator } from "./navigation/AppNavigator";
import { canExit, useBackButtonHandler } from "./navigation/backButton";
import { type Beginning, useFirstRoute } from "./navigation/useFirstRoute";
import { OutcomeNotice } from "./OutcomeNotice";
import { type AppStores, RootStoreProvider, StartStoresProvider } from "./rootStore";

const logger = new VornixLogger({ name: "Halvo App" });

interface AppProps {
  /** A route to start on, chosen by the native host. */
  target?: keyof ReactNavigation.RootParamList;
}

/**
 * Held as one state, so Running never gets the stores without knowing where to begin.
 */
interface Start {
  stores: AppStores;
  begin: Beginning;
}

/** Set up once for each run; a root component that is mounted again finds it here. */
let setup: Promise<AppStores> | undefined;

async function setUp(): Promise<AppStores> {
  // All parts load side by side, and the slowest sets the pace. A monitoring module that can't be
  // loaded becomes undefined and the start goes on without it, whereas a failure of the launch,
  // the texts or the fonts rejects the whole setup.
  const [stores, monitoring] = await Promise.all([
    launchApp(loadFeatures),
    buildSettings.errorMonitoringDsn ? import("./monitoring").catch(() => undefined) : undefined,
    loadTexts(),
    loadFonts(),
  ]);
  // Comes after the wait because monitoring is given the finished stores.
  monitoring?.startMonitoring(buildSettings.errorMonitoringDsn, stores);
  logger.debug("Root store setup completed");
  clearBetweenUsers(stores);
  return stores;
}

/**
 * Opens the sign-in page first and doesn't wait for the logout, so a slow or failing one can't
 * hold the user back. Failures are only logged: `catch` on the promise takes a rejected logout,
 * the outer `try` whatever is thrown directly.
 */
export function endSession({ authenticationStore }: Pick<StartStores, "authenticationStore">): void {
  logger.debug("Session timed out, navigating to sign in screen");
  const complain = (error: unknown) => logger.error("An error occurred while logging out. Details: ", error);
  try {
    openSignIn();
    // Logs out only if somebody is still signed in, so a timeout reported after a logout merely
    // opens the page.
    if (authenticationStore.authenticated) authenticationStore.logout().catch(complain);
  } catch (error) {
    complain(error);
  }
}

export function App({ target }: AppProps) {
  const [start, setStart] = useState<Start>();
  useBackButtonHandler(canExit);

  useEffect(() => {
    // Only the first mount starts the setup. Later mounts, or a changed target, wait for the same
    // promise and get the same stores, so nothing is launched twice.
    setup ??= setUp();
    setup.then(
      // The last user's sign-in is on its way before anything is drawn.
      (stores) => setStart({ stores, begin: target ?? lastUser.take(stores) }),
      (error: unknown) => logger.error("Failed to initialize root store:", error),
    );
  }, [target]);

  // Running is mounted only with a complete start, so its hooks can rely on the stores from their
  // first render.
  return start && <Running {...start} />;
}

/**
 * Being an observer, it is drawn again when the sign-in state or the capture button setting
 * changes. AppManager stands outside ErrorBoundary and RootStoreProvider, so it stays mounted when
 * a page below fails, and works before the root store is there.
 */
const Running = observer(function Running({ stores, begin }: Start) {
  // May still be empty on early renders. The theme then falls back to startTheme, and
  // RootStoreProvider gets null.
  const features = getFeatures();
  // While there is no first route the navigator is left out, but the providers, the snackbar and
  // the overlays are already in place.
  const firstRoute = useFirstRoute(begin);
  // useState calls a function it is given, so the callback is wrapped in another one. This way
  // AppManager gets the same callback on every render.
  const [onSessionTimeout] = useState(() => () => endSession(stores));
  return (
    <ShakeInspector
      serverUrl={buildSettings.figmaBridgeUrl || "http://localhost:4759"}
      showButton={stores.configStore.figmaCaptureButtonEnabled}
    >
      <ThemeProvider theme={getCompleteTheme() ?? features?.theme ?? startTheme}>
        <OnboardingProvider>
          <SafeAreaProvider initialMetrics={initialWindowMetrics}>
            <TouchWatch>
              <ActionSheetProvider>
                <StartStoresProvider value={stores}>
                  <AppManager getConfigToken={getConfigToken} onSessionTimeout={onSessionTimeout} />
                  <RootStoreProvider value={features?.rootStore ?? null}>
                    <ErrorBoundary catchErrors="prod">
                      <NotificationStack>
                        <InternetConnectionProvider isSignedIn={stores.authenticationStore.authenticated}>
                          <DialogsProvider isSignedIn={stores.authenticationStore.authenticated}>
                            <SnackbarHost>
                              {firstRoute && <AppNavigator firstRoute={firstRoute} />}
                              <GlobalSnackbar />
                              <OutcomeNotice />
                            </SnackbarHost>
                            <GlobalOverlay />
                            <PassingAlerts />
                          </DialogsProvider>
                        </InternetConnectionProvider>
                      </NotificationStack>
                    </ErrorBoundary>
                  </RootStoreProvider>
                </StartStoresProvider>
              </ActionSheetProvider>
            </TouchWatch>
          </SafeAreaProvider>
        </OnboardingProvider>
      </ThemeProvider>
    </ShakeInspector>
  );
});
