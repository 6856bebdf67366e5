import { logger } from "@/core/logger";

export type RingEventType = "onTap" | "onDrag" | "onDragEnd";

/** What a colour or temperature ring reports. */
export interface RingChangeEvent {
  mode: "color" | "temperature";
  /** "#rrggbb", or kelvin. */
  value: string | number;
  eventType: RingEventType;
  /** The place in the temperature ring of a temperature that was used before. */
  index?: number;
  segment?: TemperatureRingSegment;
}

export interface TemperatureRingSegment {
  index: number;
  /** Kelvin. */
  floorK: number;
  degrees: number;
  segmentColor: string;
  /** What belongs to it, clockwise from three o'clock. */
  startAngle: number;
  endAngle: number;
}

export type RingChangeHandler = (event: RingChangeEvent) => unknown;

/** Stores a pick once whoever heard of it has answered true. Everybody else stores it themselves, or not at all. */
export async function storeIfAccepted(answer: unknown, store: () => Promise<void>): Promise<void> {
  try {
    if ((await answer) === true) await store();
  } catch (error) {
    logger.error("A pick on a ring could not be kept: ", error);
  }
}
