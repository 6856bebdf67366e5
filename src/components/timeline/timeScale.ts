import { Dimensions } from "react-native";
import { IN_COLUMN } from "@/common/pageSize";
import { DateTimeUtils } from "@/core/dateTime";

/** Points along the strip for each second. */
export const SCALE_FACTOR = 0.2;
export const DIMENSIONS = {
  width: Math.min(Dimensions.get("window").width, IN_COLUMN.maxWidth),
  height: 330,
};
/** Before any clip is shown, the strip runs from the hour before midnight to seven in the morning. */
export const MIN_HOUR = -3600;
export const MAX_HOUR = 25200;
/** Seconds before and after the range, so that its ends can stand under the line in the middle. */
export const MARGIN_HORIZONTAL = DIMENSIONS.width / 2 / SCALE_FACTOR;
/** How far before the last clip the strip reaches back. */
export const SHOWN_SECONDS = 6 * 3600;

const HOUR = 3600;
const DAY = 24 * HOUR;

export const MotionType = {
  MOTION: "motion",
  SOUND: "sound",
  PERSON: "person",
  VEHICLE: "vehicle",
  ANIMAL: "animal",
} as const;
export type MotionType = (typeof MotionType)[keyof typeof MotionType];

/** A recording. `created` also tells clips apart. */
export interface Clip {
  created: string | number;
  /** In seconds, as every time here. */
  duration: number;
  type?: readonly MotionType[];
  thumbnail?: string;
  /** The position at which the clip is playing. */
  currentSecond?: number;
}

/** In seconds since midnight. */
export interface TimeRange {
  min: number;
  max: number;
}

export const startOf = (clip: Clip): number => DateTimeUtils.getTotalSecondsFromDate(clip.created);

export const indexOfClip = (clips: readonly Clip[], clip: Clip): number =>
  clips.findIndex(({ created }) => created === clip.created);

/** The clips that begin at most `seconds` before the last one does. */
export function filterClips(clips: readonly Clip[] = [], seconds = HOUR): Clip[] {
  const last = clips[clips.length - 1];
  if (!last) return [];
  const end = startOf(last);
  return clips.filter((clip) => startOf(clip) >= end - seconds && startOf(clip) <= end);
}

export function rangeOf(clips: readonly Clip[]): TimeRange {
  return {
    min: Math.min(...clips.map(startOf)),
    max: Math.max(...clips.map((clip) => startOf(clip) + clip.duration)),
  };
}

export const stripWidth = ({ min, max }: TimeRange): number =>
  (max - min + 2 * MARGIN_HORIZONTAL) * SCALE_FACTOR;

/** Where a time lies on the strip. */
export const positionOf = (time: number, { min }: TimeRange): number =>
  (time - min + MARGIN_HORIZONTAL) * SCALE_FACTOR;

/** The scroll offset that brings a time under the line in the middle, and back. */
export const offsetOf = (time: number, min: number): number => (time - min) * SCALE_FACTOR;
export const timeAt = (offset: number, min: number): number => offset / SCALE_FACTOR + min;

const inDay = (seconds: number) => ((Math.trunc(seconds) % DAY) + DAY) % DAY;

/** Today at a time of day; times of the days around it count as those of today. */
export function timeOfDay(seconds: number): Date {
  const date = new Date();
  date.setHours(0, 0, inDay(seconds), 0);
  return date;
}

const onDial = (hour: number) => (hour > 12 ? hour - 12 : hour);
const period = (hour: number) => (hour < 12 ? "AM" : "PM");

/** The full hours on the strip, from left to right. */
export function hourMarkers(range: TimeRange): { position: number; label: string }[] {
  const first = Math.ceil((range.min - MARGIN_HORIZONTAL) / HOUR);
  const last = Math.floor((range.max + MARGIN_HORIZONTAL) / HOUR);
  return Array.from({ length: last - first + 1 }, (_, index) => {
    const hour = inDay((first + index) * HOUR) / HOUR;
    return { position: positionOf((first + index) * HOUR, range), label: `${onDial(hour)} ${period(hour)}` };
  });
}

/** "1:07:45 PM": the time of day of a date, some seconds later. */
export function getFormattedTime(date: Date | string | number, extraSeconds = 0): string {
  const time = new Date(date);
  time.setSeconds(Math.trunc(time.getSeconds() + extraSeconds));
  const hour = time.getHours();
  const [minutes, seconds] = [time.getMinutes(), time.getSeconds()].map((part) => `${part}`.padStart(2, "0"));
  return `${onDial(hour)}:${minutes}:${seconds} ${period(hour)}`;
}
