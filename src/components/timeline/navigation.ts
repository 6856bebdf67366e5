import { type Clip, indexOfClip, startOf } from "./timeScale";

/** Which of the buttons beside the time can be pressed. */
export interface Directions {
  prev: boolean;
  next: boolean;
}

/** The index of the clip that holds a time, the later one where two do, and how far into it that is. */
export function clipAt(clips: readonly Clip[], time: number): [index: number, second: number] {
  const index = clips.findLastIndex((clip) => startOf(clip) <= time && time <= startOf(clip) + clip.duration);
  return index < 0 ? [-1, 0] : [index, time - startOf(clips[index])];
}

/** Where one can go from a time at which the strip was let go. */
export function directionsFrom(clips: readonly Clip[], time: number): Directions {
  const first = clips[0];
  const last = clips[clips.length - 1];
  if (!first || !last) return { prev: false, next: false };
  if (time >= startOf(last)) return { prev: true, next: false };
  return { prev: time > startOf(first) + first.duration, next: true };
}

export interface Step {
  directions: Directions;
  /** The clip to play; absent beyond the first and the last one. */
  index?: number;
}

/** One clip back (-1) or on (1) from the selected one. */
export function stepFromClip(clips: readonly Clip[], selected: Clip, step: -1 | 1): Step {
  const index = indexOfClip(clips, selected) + step;
  const directions = { prev: index !== 0, next: index !== clips.length - 1 };
  return index in clips ? { directions, index } : { directions: { prev: true, next: true } };
}

/** One clip back or on from a time between the clips. The index may lie behind the last clip. */
export function stepFromTime(clips: readonly Clip[], time: number, step: -1 | 1): Required<Step> {
  const before = Math.max(
    clips.findLastIndex((clip) => startOf(clip) < time),
    0,
  );
  return step < 0
    ? { directions: { prev: before !== 0, next: true }, index: before }
    : { directions: { prev: true, next: before !== clips.length - 2 }, index: before + 1 };
}
