/*
 * Renders the head of the overlay queue; closing it through either callback removes that entry, so
 * that the next sheet follows.
 */
import { Overlays } from "../overlays/Overlays";
import { useDialogs } from "./DialogsProvider";

/** Shows the first sheet of the queue. */
export function GlobalOverlay() {
  const { overlayQueue, dequeueOverlay } = useDialogs();
  const [first] = overlayQueue;
  if (!first) return null;
  const { children, onDismiss, onRequestClose, ...sheet } = first.entry;
  return (
    <Overlays
      key={first.id}
      {...sheet}
      visible
      onDismiss={() => {
        // The entry's own callback runs before the queue moves on.
        onDismiss?.();
        dequeueOverlay();
      }}
      onRequestClose={() => {
        onRequestClose?.();
        dequeueOverlay();
      }}
    >
      {children}
    </Overlays>
  );
}
