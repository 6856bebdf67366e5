import { reaction } from "mobx";
import { LoggerLevel, VornixLogger } from "@/core/logger";
import type { RootStore } from "@/core/rootStore";

const log = new VornixLogger({ name: "RulesStoreSubscriptions", level: LoggerLevel.TRACE });

/** Has the scenes there before anybody asks for them, and gone with the one whose they are. */
export function setupRootStoreEventSubscriptions({
  authenticationStore,
  scenesStore,
}: Pick<RootStore, "authenticationStore" | "scenesStore">): () => void {
  log.info("Setting up root store subscriptions");

  function prefetchRules(): void {
    if (authenticationStore.attempting || scenesStore.loaded || scenesStore.attempting) return;
    log.info("Prefetching scenes data");
    void scenesStore.getSceneList();
  }

  return reaction(
    () => [authenticationStore.authenticated, authenticationStore.attempting],
    ([authenticated]) => (authenticated ? prefetchRules() : scenesStore.clearStore()),
    { fireImmediately: true },
  );
}
