import { useEffect, useState } from "react";
import { initialWindowMetrics, SafeAreaProvider } from "react-native-safe-area-context";
import { InternetConnectionProvider } from "@/common/InternetConnectionProvider";
import { DialogsProvider, GlobalOverlay, GlobalSnackbar } from "@/components/dialogs";
import { translations } from "@/content/i18n";
import { Theme, ThemeProvider } from "@/content/theme";
import { registeri18n } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { resetRoot } from "@/core/navigation/rootNavigation";
import type { RootStore } from "@/core/rootStore";
import { ActionSheetProvider } from "@/platform/actionSheet";
import { loadFonts } from "@/platform/fonts";
import { AppManager } from "./AppManager";
import { getConfigToken } from "./configTokens";
import { ErrorBoundary } from "./ErrorBoundary";
import { AppNavigator } from "./navigation/AppNavigator";
import { canExit, useBackButtonHandler } from "./navigation/backButton";
import { RootStoreProvider, setupRootStore } from "./rootStore";
import { trackAppStartup } from "./tracing/appStartup";

const logger = new VornixLogger({ name: "Halvo App" });

interface AppProps {
  /** A route to start on, chosen by the native host. */
  target?: keyof ReactNavigation.RootParamList;
}

/** Built once for each run; a root component that is mounted again finds it here. */
let launch: Promise<RootStore> | undefined;

async function launchApp(): Promise<RootStore> {
  logger.debug("App launched");
  logger.debug("Setting up Root Store");
  const [rootStore] = await Promise.all([setupRootStore(), registeri18n(translations), loadFonts()]);
  logger.debug("Root store setup completed");
  trackAppStartup(rootStore);
  return rootStore;
}

export function endSession({ authenticationStore }: Pick<RootStore, "authenticationStore">): void {
  logger.debug("Session timed out, navigating to sign in screen");
  const complain = (error: unknown) => logger.error("An error occurred while logging out. Details: ", error);
  try {
    resetRoot({ index: 0, routes: [{ name: "signIn" }] });
    if (authenticationStore.authenticated) authenticationStore.logout().catch(complain);
  } catch (error) {
    complain(error);
  }
}

export function App({ target }: AppProps) {
  const [rootStore, setRootStore] = useState<RootStore | null>(null);
  useBackButtonHandler(canExit);

  useEffect(() => {
    launch ??= launchApp();
    launch.then(setRootStore, (error: unknown) => logger.error("Failed to initialize root store:", error));
  }, []);

  return rootStore && <Running rootStore={rootStore} target={target} />;
}

function Running({ rootStore, target }: AppProps & { rootStore: RootStore }) {
  const [onSessionTimeout] = useState(() => () => endSession(rootStore));
  return (
    <ThemeProvider theme={Theme}>
      <ActionSheetProvider>
        <RootStoreProvider value={rootStore}>
          <AppManager getConfigToken={getConfigToken} onSessionTimeout={onSessionTimeout} />
          <SafeAreaProvider initialMetrics={initialWindowMetrics}>
            <ErrorBoundary catchErrors="prod">
              <InternetConnectionProvider>
                <DialogsProvider>
                  <AppNavigator initialRoute={target} />
                  <GlobalSnackbar />
                  <GlobalOverlay />
                </DialogsProvider>
              </InternetConnectionProvider>
            </ErrorBoundary>
          </SafeAreaProvider>
        </RootStoreProvider>
      </ActionSheetProvider>
    </ThemeProvider>
  );
}
