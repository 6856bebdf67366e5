import type { Size } from "@/common/pageSize";
import type { TouchPoint } from "@/platform/touchTracking";

export interface DragReport {
  /** How far the finger has travelled since the drag started. */
  x: number;
  y: number;
  /** Where the finger is in the view, in points and in percent of its size. */
  grabX: number;
  grabY: number;
  grabX_w_pc: number;
  grabY_h_pc: number;
}

type Pair = readonly [before: number, now: number];

/** Whether any of the values has changed by more than the threshold. */
export function comparePairsWithThreshold(threshold = 1, ...pairs: Pair[]): boolean {
  return pairs.some(([before, now]) => Math.abs(now - before) > threshold);
}

const percentOf = (part: number, whole: number) => (whole === 0 ? 0 : (part * 100) / whole);

/** Makes the reports of one view's drags. */
export class DragReporter {
  #start: TouchPoint | undefined;
  #last: Pick<DragReport, "x" | "y" | "grabX" | "grabY"> = { x: -1, y: -1, grabX: -1, grabY: -1 };

  start(point: TouchPoint, size: Size): DragReport {
    this.#start = point;
    return this.report(point, size);
  }

  report({ x: grabX, y: grabY, absoluteX, absoluteY }: TouchPoint, { width, height }: Size): DragReport {
    const x = this.#start ? absoluteX - this.#start.absoluteX : 0;
    const y = this.#start ? absoluteY - this.#start.absoluteY : 0;
    this.#last = { x, y, grabX, grabY };
    return { ...this.#last, grabX_w_pc: percentOf(grabX, width), grabY_h_pc: percentOf(grabY, height) };
  }

  /** Nothing while the finger only trembles. */
  move(point: TouchPoint, size: Size): DragReport | undefined {
    const before = this.#last;
    const now = this.report(point, size);
    const hasMoved = comparePairsWithThreshold(
      1,
      [before.x, now.x],
      [before.y, now.y],
      [before.grabX, now.grabX],
      [before.grabY, now.grabY],
    );
    if (hasMoved) return now;
    this.#last = before;
    return undefined;
  }
}
