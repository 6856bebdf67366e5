/** A timed piece of work. Times are milliseconds since the epoch; without one it ends now. */
export interface Span {
  end(time?: number): void;
  setAttribute(name: string, value: string | number | boolean): void;
  setMeasurement(name: string, milliseconds: number): void;
}

export interface SpanStart {
  name: string;
  operation: string;
  startTime: number;
  /** Without one the span stands for itself. */
  parent?: Span;
}

export interface Tracer {
  startSpan(start: SpanStart): Span;
}

let tracer: Tracer | undefined;

/** Connects the service that collects the timings. Until then nothing is traced. */
export function setTracer(service: Tracer | undefined): void {
  tracer = service;
}

export const startSpan = (start: SpanStart): Span | undefined => tracer?.startSpan(start);
