import { when } from "mobx";
import { type Span, type SpanStart, startSpan } from "./tracer";

/**
 * A timing with its parts, each of which ends when the stores say so. What is still open at the time limit ends
 * there, so that no reaction outlives its trace.
 */
export class Trace {
  private readonly openParts = new Set<Span>();
  private readonly disposers = new Set<() => void>();
  private readonly timers: ReturnType<typeof setTimeout>[] = [];
  private isFinished = false;

  /** Undefined when nobody collects timings. */
  static start(start: SpanStart, timeLimit: number): Trace | undefined {
    const root = startSpan(start);
    return root && new Trace(root, start.startTime, timeLimit);
  }

  private constructor(
    readonly root: Span,
    readonly startTime: number,
    timeLimit: number,
  ) {
    this.limit(timeLimit);
  }

  /** Cuts the timing off this much later, unless an earlier limit does so before. */
  limit(timeLimit: number): void {
    this.timers.push(setTimeout(() => this.cutOff(), timeLimit));
  }

  /** Times a part from `startTime` until `isDone`, then goes on with `next`. */
  part(
    { name, operation, startTime }: Omit<SpanStart, "parent">,
    isDone: () => boolean,
    next?: (endTime: number) => void,
  ): void {
    const span = startSpan({ name, operation, startTime, parent: this.root });
    if (span) this.openParts.add(span);
    this.after(isDone, () => {
      const endTime = Date.now();
      span?.end(endTime);
      if (span) this.openParts.delete(span);
      next?.(endTime);
    });
  }

  after(isDone: () => boolean, next: () => void): void {
    const dispose = when(isDone, () => {
      this.disposers.delete(dispose);
      next();
      this.tidy();
    });
    this.disposers.add(dispose);
  }

  /** Ends the whole timing; parts that are under way may still report. */
  finish(measurement: string): void {
    if (this.isFinished) return;
    this.isFinished = true;
    const endTime = Date.now();
    this.root.setMeasurement(measurement, endTime - this.startTime);
    this.root.end(endTime);
    this.tidy();
  }

  cutOff(): void {
    this.stopClocks();
    for (const dispose of this.disposers) dispose();
    this.disposers.clear();
    for (const span of this.openParts) span.end();
    this.openParts.clear();
    if (!this.isFinished) this.root.end();
    this.isFinished = true;
  }

  private tidy(): void {
    if (this.isFinished && this.disposers.size === 0) this.stopClocks();
  }

  private stopClocks(): void {
    for (const timer of this.timers) clearTimeout(timer);
  }
}
