/** A live event as the cloud sends it; who reads a field checks it first. */
export type LiveEvent = Record<string, unknown>;

export interface WSEventListener {
  /** A live channel opened; -1 when it had not been closed before. */
  onOpen?(msSinceLastClose: number): void;
  onClosed?(): void;
  onError?(): void;
  onMessage?(message: LiveEvent): void;
}

/** Everyone who hears the live channels (the cloud's websocket and the video module), in order of registration. */
export const eventListeners = new Set<WSEventListener>();

export function registerWSEventListener(listener: WSEventListener): void {
  eventListeners.add(listener);
}

export function unregisterWSEventListener(listener: WSEventListener): void {
  eventListeners.delete(listener);
}

/** Hands one event to every listener; a listener that fails keeps nobody else from hearing it. */
export function tellEventListeners(tell: (listener: WSEventListener) => void): void {
  for (const listener of eventListeners) {
    try {
      tell(listener);
    } catch (error) {
      console.error("A listener failed on a live event: ", error);
    }
  }
}
