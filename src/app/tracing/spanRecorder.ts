import type { Span, SpanStart, Tracer } from "./tracer";

/** A span as it can be told afterwards. */
export class SpanRecord implements Span {
  endTime: number | undefined;
  readonly attributes: Record<string, string | number | boolean> = {};
  readonly measurements: Record<string, number> = {};
  readonly parts: SpanRecord[] = [];

  constructor(
    readonly start: SpanStart,
    private readonly onEnd: () => void,
  ) {}

  get isComplete(): boolean {
    return this.endTime !== undefined && this.parts.every((part) => part.isComplete);
  }

  end(time = Date.now()): void {
    this.endTime = time;
    this.onEnd();
  }

  readonly partEnded = (): void => this.onEnd();

  setAttribute(name: string, value: string | number | boolean): void {
    this.attributes[name] = value;
  }

  setMeasurement(name: string, milliseconds: number): void {
    this.measurements[name] = milliseconds;
  }
}

/**
 * Hands over each timing as a whole once all its parts have ended, so that the app can be timed before the service's code
 * is there.
 */
export const recordSpans = (handOver: (record: SpanRecord) => void): Tracer => ({
  startSpan(start) {
    const { parent } = start;
    if (!(parent instanceof SpanRecord)) {
      const root: SpanRecord = new SpanRecord(start, () => root.isComplete && handOver(root));
      return root;
    }
    const part = new SpanRecord(start, parent.partEnded);
    parent.parts.push(part);
    return part;
  },
});
