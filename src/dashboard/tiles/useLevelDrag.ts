import { computed, observable, runInAction } from "mobx";
import { useRef, useState } from "react";
import { attempt, type OnFailure } from "@/core/attempt";

/** What reads and sets the level: the translator of a device, or of a group. */
interface Dimmer {
  readonly level: number | undefined;
  setLevel(level: number, localOnly?: boolean): Promise<void>;
  dropLevel(): void;
}

interface LevelDragOptions {
  /** In percent. */
  min?: number;
  max?: number;
  /** The level is as it was before the drag. */
  onFailure: OnFailure;
}

/** A drag under way. */
interface Grip {
  /** Between the finger and the level, so that the level doesn't jump to the finger. */
  readonly offset: number;
  /** Where the finger has taken the level; nothing while it only rests. */
  level?: number;
}

/** A finger that only presses the tile moves this little. */
export const TREMBLING = 4;
/** Whatever else shows the device follows the finger in steps of this length: drawing it all takes longer than a frame. */
const FOLLOW_TIME = 300;
/** In percent, for keys and screen readers. */
const STEP = 10;

/**
 * Sets a level by dragging up and down anywhere on a tile, by as many percent of the tile's height as the finger
 * travels. Only the level at which the finger leaves is sent.
 */
export function useLevelDrag(dimmer: Dimmer, { min = 1, max = 100, onFailure }: LevelDragOptions) {
  const [{ dragged, isDragging }] = useState(() => {
    const level = observable.box<number>();
    return { dragged: level, isDragging: computed(() => level.get() !== undefined) };
  });
  const setDragged = (level?: number) => runInAction(() => dragged.set(level));
  const grip = useRef<Grip>(undefined);
  const following = useRef<ReturnType<typeof setTimeout>>(undefined);
  const readLevel = () => dimmer.level ?? 0;
  const within = (wanted: number) => Math.round(Math.min(Math.max(wanted, min), max));
  const send = (wanted: number) => void attempt(dimmer.setLevel(wanted), onFailure);

  const letOthersFollow = () => {
    following.current ??= setTimeout(() => {
      following.current = undefined;
      const level = grip.current?.level;
      // A level that the device doesn't take leaves the one that shows.
      if (level !== undefined) dimmer.setLevel(level, true).catch(() => undefined);
    }, FOLLOW_TIME);
  };

  return {
    /**
     * Goes with the finger, and so does the drawing of every observer that reads it. Somebody else's change doesn't move
     * it meanwhile.
     */
    get level(): number {
      return dragged.get() ?? readLevel();
    },
    /** As the device has it. */
    levelAtRest: readLevel(),
    min,
    max,
    get isDragging(): boolean {
      return isDragging.get();
    },
    start(height: number): void {
      grip.current = { offset: height - readLevel() };
    },
    move(height: number, way: number): void {
      if (!grip.current) return;
      if (grip.current.level === undefined && Math.abs(way) < TREMBLING) return;
      const wanted = within(height - grip.current.offset);
      grip.current.level = wanted;
      setDragged(wanted);
      letOthersFollow();
    },
    end(): void {
      const wanted = grip.current?.level;
      grip.current = undefined;
      setDragged(undefined);
      if (wanted !== undefined) send(wanted);
    },
    /** The level can't be set any more: the device went off under the finger. */
    cancel(): void {
      if (grip.current) dimmer.dropLevel();
      grip.current = undefined;
      setDragged(undefined);
    },
    /** To the next full ten. */
    step(direction: 1 | -1): void {
      const level = readLevel();
      const steps = direction === 1 ? Math.floor(level / STEP) + 1 : Math.ceil(level / STEP) - 1;
      const wanted = within(steps * STEP);
      if (wanted !== level) send(wanted);
    },
  };
}

export type LevelDrag = ReturnType<typeof useLevelDrag>;
