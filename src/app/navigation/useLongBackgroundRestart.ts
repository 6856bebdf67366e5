import { when } from "mobx";
import { useStores } from "@/auth";
import { logger } from "@/core/logger";
import { resetRoot } from "@/core/navigation/rootNavigation";
import { restartApp } from "@/platform/appRestart";
import { useBackgroundedState } from "../useBackgroundedState";

/** Starts afresh on the dashboard when the user comes back after a long time. */
export function useLongBackgroundRestart(): void {
  const { authenticationStore } = useStores();

  useBackgroundedState(
    () => {
      // A session that was ended meanwhile has its own way out.
      if (!authenticationStore.authenticated) return;
      resetRoot({ index: 0, routes: [{ name: "home", params: { initialRouteName: "dashboardRoot" } }] });
    },
    async () => {
      // Cut off, a sign-out would leave the user's traces on the phone.
      await when(() => !authenticationStore.attemptingLogout);
      await restartApp();
      logger.debug("App restarted after a long time in the background");
    },
  );
}
