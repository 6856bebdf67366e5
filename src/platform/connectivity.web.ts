import type { Connectivity } from "./connectivity";

export type { Connectivity };

/**
 * The page has just arrived from its server, so it starts connected, also on a machine that serves it to itself and
 * has no network; from then on the browser tells of each change.
 */
let isOnline = true;

const listeners = new Set<(state: Connectivity) => void>();

const current = (): Connectivity => ({ type: isOnline ? "other" : "none", isInternetReachable: isOnline });

function change(online: boolean): void {
  isOnline = online;
  for (const listener of listeners) listener(current());
}

window.addEventListener("online", () => change(true));
window.addEventListener("offline", () => change(false));

export async function getConnectivity(): Promise<Connectivity> {
  return current();
}

export function addConnectivityListener(listener: (state: Connectivity) => void): () => void {
  listeners.add(listener);
  listener(current());
  return () => listeners.delete(listener);
}
