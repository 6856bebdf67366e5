import type { RootStore } from "@/core/rootStore";

let rootStore: RootStore | undefined;

export function setRootStore(store: RootStore): void {
  rootStore = store;
}

/** For what runs outside the screens, where no context reaches. */
export function getRootStore(): RootStore {
  if (!rootStore) throw new Error("No context set");
  return rootStore;
}
