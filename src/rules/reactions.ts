/*
 * Keeps the rules and scenes stores in step with the sign-in state and the socket, and reports
 * rule counts to analytics. Two keepAsking watchers request lists that are still missing, the
 * listener fetches both again when the socket reopens, and a reaction clears both stores on
 * sign-out. The returned function ends all of it.
 */
import { reaction } from "mobx";
import { registerWSEventListener, unregisterWSEventListener } from "@/common/eventListeners";
import { Analytics } from "@/core/analytics";
import { keepAsking } from "@/core/keepAsking";
import { LoggerLevel, VornixLogger } from "@/core/logger";
import type { RootStore } from "@/core/rootStore";

const log = new VornixLogger({ name: "RulesStoreSubscriptions", level: LoggerLevel.TRACE });

/** Has the rules and scenes there before anybody asks for them, and gone with the one whose they are. */
export function setupRootStoreEventSubscriptions({
  authenticationStore,
  rulesStore,
  scenesStore,
}: Pick<RootStore, "authenticationStore" | "rulesStore" | "scenesStore">): () => void {
  log.info("Setting up root store subscriptions");

  // Kept in a constant because unregistering needs the same object.
  const listener = {
    // Closed also while the app is in the background. Nothing announces what others do to rules and scenes meanwhile.
    onOpen(msSinceLastClose: number): void {
      if (msSinceLastClose < 0 || !authenticationStore.authenticated) return;
      rulesStore.getRulesList().catch((error: unknown) => log.warn("Failed to list the rules anew:", error));
      void scenesStore.getSceneList();
    },
  };
  registerWSEventListener(listener);

  const stops = [
    () => unregisterWSEventListener(listener),
    reaction(
      () => authenticationStore.authenticated,
      (authenticated) => {
        // A reaction skips the initial value, so the stores are cleared only when the state
        // changes to signed out.
        if (authenticated) return;
        rulesStore.clearStore();
        scenesStore.clearStore();
      },
    ),
    reaction(
      () => rulesStore.rules,
      (rules) => {
        // The effect is not tracked, so counts skipped here wait for the next change of the rules.
        if (!Analytics.initialized) return;
        // Rules without a device drop out and a shared device counts once: two rules of one camera
        // and one schedule without a device give 1.
        const triggers = new Set(rules.map(({ device_id }) => device_id).filter(Boolean));
        Analytics.updateProfile({
          RulesCount: rules.length,
          HasRules: rules.length > 0,
          DevicesWithRules: triggers.size,
        });
      },
    ),
    keepAsking({
      // The number of fetches decides, not the length of the list, so having no rules is in itself
      // no reason to ask again.
      isMissing: () =>
        authenticationStore.authenticated &&
        !authenticationStore.attempting &&
        rulesStore.rulesListFetches === 0,
      isAsked: () => rulesStore.attempting,
      ask: () => rulesStore.getRulesList(),
    }),
    keepAsking({
      isMissing: () =>
        authenticationStore.authenticated && !authenticationStore.attempting && !scenesStore.loaded,
      isAsked: () => scenesStore.attempting,
      ask: scenesStore.getSceneList,
    }),
  ];

  return () => {
    for (const stop of stops) stop();
  };
}
