import { createContext, type PropsWithChildren, useContext, useEffect, useMemo, useState } from "react";
import type { OverlayEntry, SnackbarEntry } from "./types";

/** An entry with a key of its own, so that the next one never inherits the timers of the one before. */
export interface Queued<Entry> {
  readonly id: number;
  readonly entry: Entry;
}

interface Dialogs {
  overlayQueue: readonly Queued<OverlayEntry>[];
  /** Gives the function that takes the entry back, whether its turn has come or not. */
  enqueueOverlay(entry: OverlayEntry): () => void;
  dequeueOverlay(): void;
  snackbarQueue: readonly Queued<SnackbarEntry>[];
  enqueueSnackbar(entry: SnackbarEntry): void;
  dequeueSnackbar(): void;
}

const DialogsContext = createContext<Dialogs | null>(null);

let lastId = 0;

function useQueue<Entry>() {
  const [queue, setQueue] = useState<readonly Queued<Entry>[]>([]);
  const actions = useMemo(
    () => ({
      enqueue(entry: Entry) {
        lastId += 1;
        const queued = { id: lastId, entry };
        setQueue((entries) => [...entries, queued]);
        return () => setQueue((entries) => entries.filter(({ id }) => id !== queued.id));
      },
      dequeue: () => setQueue((entries) => entries.slice(1)),
      clear: () => setQueue([]),
    }),
    [],
  );
  return useMemo(() => ({ queue, ...actions }), [queue, actions]);
}

interface DialogsProviderProps extends PropsWithChildren {
  /** What one user was asked or told is taken away when he signs out. */
  isSignedIn?: boolean;
}

export function DialogsProvider({ isSignedIn, children }: DialogsProviderProps) {
  const overlays = useQueue<OverlayEntry>();
  const snackbars = useQueue<SnackbarEntry>();
  const clearOverlays = overlays.clear;
  const clearSnackbars = snackbars.clear;
  useEffect(() => {
    if (!isSignedIn) return undefined;
    return () => {
      clearOverlays();
      clearSnackbars();
    };
  }, [isSignedIn, clearOverlays, clearSnackbars]);

  const dialogs = useMemo(
    () => ({
      overlayQueue: overlays.queue,
      enqueueOverlay: overlays.enqueue,
      dequeueOverlay: overlays.dequeue,
      snackbarQueue: snackbars.queue,
      enqueueSnackbar: snackbars.enqueue,
      dequeueSnackbar: snackbars.dequeue,
    }),
    [overlays, snackbars],
  );
  return <DialogsContext value={dialogs}>{children}</DialogsContext>;
}

/** The app-wide queues of bottom sheets and snackbars; the first entry of each is on the screen. */
export function useDialogs(): Dialogs {
  const dialogs = useContext(DialogsContext);
  if (!dialogs) throw new Error("useDialogs needs a DialogsProvider");
  return dialogs;
}
