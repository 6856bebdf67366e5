import { createContext, useContext, useEffect, useState, useSyncExternalStore } from "react";
import { type ModalProps, Modal as PlainModal } from "react-native";
import { useCover } from "./useCover";

/** Without a word about it, an iPhone turns the whole screen upright for a modal, also one that lies on its side. */
const EVERY_WAY: ModalProps["supportedOrientations"] = ["portrait", "portrait-upside-down", "landscape"];

/** How long a modal is still on the screen at the most, after it was told to go. */
const LEAVING_MS = { animated: 1000, atOnce: 100 };
/** Something of the system's own may be in the way. What hasn't come by then holds up nobody else. */
const COMING_MS = 2000;

interface Place {
  isUp: boolean;
  timer?: ReturnType<typeof setTimeout>;
  /** For the modals that open in this one. */
  readonly inside: Line;
}

/** Those who want to show over the same thing, the first of whom does. */
class Line {
  private places: readonly Place[] = [];
  private readonly watchers = new Set<() => void>();

  readonly subscribe = (watcher: () => void) => {
    this.watchers.add(watcher);
    return () => void this.watchers.delete(watcher);
  };

  enter(place: Place): void {
    clearTimeout(place.timer);
    if (!place.isUp) this.change([...this.places, place]);
  }

  leave(place: Place): void {
    clearTimeout(place.timer);
    place.isUp = false;
    this.letPass(place);
  }

  private letPass(place: Place): void {
    this.change(this.places.filter((one) => one !== place));
  }

  private change(places: readonly Place[]): void {
    this.places = places;
    const [first] = places;
    if (first && !first.isUp) {
      first.isUp = true;
      first.timer = setTimeout(() => this.letPass(first), COMING_MS);
    }
    for (const watcher of [...this.watchers]) watcher();
  }
}

const LineContext = createContext(new Line());

/**
 * The framework's modal, which waits for the one before it to go. An iPhone refuses a second one over the same page, and
 * doesn't show it later either: whoever opened it would wait for an answer for ever.
 */
export function Modal({ visible = true, onShow, onDismiss, children, ...props }: ModalProps) {
  useCover(visible);
  const line = useContext(LineContext);
  const [place] = useState((): Place => ({ isUp: false, inside: new Line() }));
  const isUp = useSyncExternalStore(line.subscribe, () => place.isUp);
  const leavingTime = LEAVING_MS[(props.animationType ?? "none") === "none" ? "atOnce" : "animated"];

  useEffect(() => {
    if (!visible) return;
    line.enter(place);
    return () => {
      if (!place.isUp) line.leave(place);
      else {
        clearTimeout(place.timer);
        place.timer = setTimeout(() => line.leave(place), leavingTime);
      }
    };
  }, [leavingTime, line, place, visible]);

  return (
    <PlainModal
      supportedOrientations={EVERY_WAY}
      {...props}
      onDismiss={() => {
        if (!visible) line.leave(place);
        onDismiss?.();
      }}
      onShow={(event) => {
        if (visible) clearTimeout(place.timer);
        onShow?.(event);
      }}
      visible={visible && isUp}
    >
      <LineContext value={place.inside}>{children}</LineContext>
    </PlainModal>
  );
}
