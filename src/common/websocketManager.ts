import { observable, runInAction } from "mobx";
import { useEffect } from "react";
import { addConnectivityListener } from "@/platform/connectivity";
import { type LiveEvent, tellEventListeners } from "./eventListeners";
import { type LiveSocketRequest, openLiveSocket } from "./liveSocket";

/** After this many milliseconds without the live channel, what the app shows counts as stale. */
export const SOCKET_CLOSED_THRESHOLD = 30_000;

const FIRST_RETRY_DELAY = 1_000;
const LONGEST_RETRY_DELAY = 30_000;

/** When the channel last closed, also when it was closed on purpose, as in the background. */
let lastClosed: number | undefined;

interface LiveChannel {
  isOpen: boolean;
  /** When it opened, or was open for the last time. */
  since: number;
}

const channel = observable.box<LiveChannel | undefined>(undefined, { deep: false });
const showChannel = (state?: LiveChannel) => runInAction(() => channel.set(state));

/** Observable: how the live channel is; undefined while nobody wants it, as in the background. */
export const getLiveChannel = (): LiveChannel | undefined => channel.get();

/**
 * Holds the live channel open and passes its events to the registered listeners, until the returned function ends it.
 * A lost connection is tried again, after pauses that grow from one to thirty seconds, and at once when the phone is
 * back online. Listeners hear `onClosed` once for each outage, however many tries it takes, and not when the channel is
 * ended on purpose.
 */
function keepLiveChannel(request: LiveSocketRequest): () => void {
  let close: (() => void) | undefined;
  let isOpen = false;
  let isOutageKnown = false;
  let isEnded = false;
  let failures = 0;
  let retry: ReturnType<typeof setTimeout> | undefined;

  const connect = () => {
    clearTimeout(retry);
    retry = undefined;
    close = openLiveSocket(request, {
      onOpen: () => {
        if (isEnded) return;
        isOpen = true;
        isOutageKnown = false;
        failures = 0;
        showChannel({ isOpen, since: Date.now() });
        const msSinceLastClose = lastClosed === undefined ? -1 : Date.now() - lastClosed;
        tellEventListeners((listener) => listener.onOpen?.(msSinceLastClose));
      },
      onMessage: (text) => {
        const message = isEnded ? undefined : parseEvent(text);
        if (message) tellEventListeners((listener) => listener.onMessage?.(message));
      },
      onError: () => {
        if (!isEnded) tellEventListeners((listener) => listener.onError?.());
      },
      onClosed: () => {
        if (isEnded) return;
        if (isOpen) lastClosed = Date.now();
        isOpen = false;
        showChannel({ isOpen, since: lastClosed ?? 0 });
        close = undefined;
        const delay = Math.min(FIRST_RETRY_DELAY * 2 ** failures++, LONGEST_RETRY_DELAY);
        // Spread out, so that after an outage of the cloud not every phone comes back in the same instant.
        retry = setTimeout(connect, delay * (0.5 + Math.random() / 2));
        if (isOutageKnown) return;
        isOutageKnown = true;
        tellEventListeners((listener) => listener.onClosed?.());
      },
    });
  };

  showChannel({ isOpen, since: lastClosed ?? 0 });
  connect();
  const endConnectivity = addConnectivityListener(({ isInternetReachable }) => {
    if (isInternetReachable === false) {
      // A socket takes minutes to notice that its network is gone; closing it makes the outage known at once.
      close?.();
    } else if (retry !== undefined) {
      failures = 0;
      connect();
    }
  });

  return () => {
    isEnded = true;
    showChannel(undefined);
    if (isOpen) lastClosed = Date.now();
    clearTimeout(retry);
    endConnectivity();
    close?.();
  };
}

function parseEvent(text: string): LiveEvent | undefined {
  try {
    const message: unknown = JSON.parse(text);
    if (typeof message === "object" && message !== null) return { ...message };
  } catch {
    // Reported below.
  }
  console.warn("The live channel sent something that is no event");
  return undefined;
}

interface WebsocketManagerProps extends LiveSocketRequest {
  isAuthenticated: boolean;
}

/** Holds the live channel while it is shown to a signed-in user; other props give a new connection. Draws nothing. */
export function WebsocketManager({ url, token, brand, isAuthenticated }: WebsocketManagerProps): null {
  useEffect(
    () => (isAuthenticated ? keepLiveChannel({ url, token, brand }) : undefined),
    [url, token, brand, isAuthenticated],
  );
  return null;
}
