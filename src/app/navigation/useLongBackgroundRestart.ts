import { when } from "mobx";
import { inTime } from "@/common/deferred";
import { keepPromises } from "@/common/session";
import { logger } from "@/core/logger";
import { resetRoot } from "@/core/navigation/rootNavigation";
import { type StartStores, useStartStores } from "@/core/rootStore";
import { restartApp } from "@/platform/appRestart";
import { useBackgroundedState } from "../useBackgroundedState";

const PATIENCE_MS = 5_000;

type Session = Pick<StartStores["authenticationStore"], "authenticated" | "attemptingLogout">;

export function showDashboard({ authenticated, attemptingLogout }: Session): void {
  // A session that was ended meanwhile has its own way out.
  if (!authenticated || attemptingLogout) return;
  resetRoot({ index: 0, routes: [{ name: "home", params: { initialRouteName: "dashboardRoot" } }] });
}

/** Cut off, a sign-out would leave the user's traces on the phone. */
export async function restartAfterLogout(session: Session): Promise<void> {
  await when(() => !session.attemptingLogout);
  // Whoever comes back to switch a lamp on has pressed it already.
  await inTime(keepPromises(), PATIENCE_MS).catch(() => undefined);
  await restartApp();
  logger.debug("App restarted after a long time in the background");
}

/** Starts afresh on the dashboard when the user comes back after a long time. */
export function useLongBackgroundRestart(): void {
  const { authenticationStore } = useStartStores();
  useBackgroundedState(
    () => showDashboard(authenticationStore),
    () => restartAfterLogout(authenticationStore),
  );
}
