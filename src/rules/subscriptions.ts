/*
 * Ties the scenes store to the session: signing out empties it, and being signed in without a
 * loaded list makes `keepAsking` fetch one. Both watchers run until the returned function is
 * called.
 */
import { reaction } from "mobx";
import { keepAsking } from "@/core/keepAsking";
import { LoggerLevel, VornixLogger } from "@/core/logger";
import type { RootStore } from "@/core/rootStore";

const log = new VornixLogger({ name: "RulesStoreSubscriptions", level: LoggerLevel.TRACE });

/** Has the scenes there before anybody asks for them, and gone with the one whose they are. */
export function setupRootStoreEventSubscriptions({
  authenticationStore,
  scenesStore,
}: Pick<RootStore, "authenticationStore" | "scenesStore">): () => void {
  log.info("Setting up root store subscriptions");

  const stops = [
    reaction(
      () => authenticationStore.authenticated,
      (authenticated) => {
        if (!authenticated) scenesStore.clearStore();
      },
    ),
    keepAsking({
      // Nothing counts as missing while authentication is still being attempted, so no request
      // goes out before its outcome.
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
