import { useSyncExternalStore } from "react";
import { addConnectivityListener } from "@/platform/connectivity";

let isConnected: boolean | undefined;
const watchers = new Set<() => void>();
let endWatch: (() => void) | undefined;

/** However many components watch, the phone is asked once. */
function watch(onChange: () => void): () => void {
  watchers.add(onChange);
  endWatch ??= addConnectivityListener(({ isInternetReachable }) => {
    isConnected = isInternetReachable;
    for (const watcher of watchers) watcher();
  });
  return () => {
    watchers.delete(onChange);
    if (watchers.size > 0) return;
    endWatch?.();
    endWatch = undefined;
  };
}

/** For components that show the connection: `isConnected` is undefined until it is known. */
export function useConnectionState(): { isConnected: boolean | undefined } {
  return { isConnected: useSyncExternalStore(watch, () => isConnected) };
}
