/*
 * Starts the error monitoring and turns finished span records into the service's own spans. A
 * record may hold parts, which are records again, so `sendTiming` walks down the tree and gives
 * each part the span above it as parent.
 */
import {
  captureException,
  captureMessage,
  setMeasurement,
  setTag,
  startErrorMonitoring,
  startInactiveSpan,
} from "@/platform/errorMonitoring";
import type { SpanRecord } from "../tracing/spanRecorder";

// Builds without a monitoring project neither fetch nor contain what this file imports.

export { captureException, captureMessage, setTag };

/** Signed addresses of pictures and clips open them for everybody. */
const withoutQuery = (address: unknown) =>
  typeof address === "string" ? address.replace(/\?.*/, "") : address;

export function start(dsn: string): void {
  startErrorMonitoring({
    dsn,
    sendDefaultPii: true,
    enableLogs: true,
    tracesSampleRate: 1,
    replaysSessionSampleRate: 0.1,
    replaysOnErrorSampleRate: 1,
    spotlight: false,
    // An address such as `clip.mp4?key=1` is noted as `clip.mp4`; a breadcrumb without an address
    // stays as it is.
    beforeBreadcrumb: (breadcrumb) =>
      breadcrumb.data?.url
        ? { ...breadcrumb, data: { ...breadcrumb.data, url: withoutQuery(breadcrumb.data.url) } }
        : breadcrumb,
  });
}

type ServiceSpan = ReturnType<typeof startInactiveSpan>;

/**
 * Records count in milliseconds, spans in seconds: 1500 becomes 1.5.
 */
const toSeconds = (milliseconds: number) => milliseconds / 1000;

export function sendTiming(record: SpanRecord, parent?: ServiceSpan): void {
  // A record that has no end yet ends now.
  const { start, endTime = Date.now(), attributes, measurements, parts } = record;
  const span = startInactiveSpan({
    name: start.name,
    op: start.operation,
    startTime: toSeconds(start.startTime),
    attributes,
    parentSpan: parent ?? null,
    forceTransaction: !parent,
  });
  for (const [name, value] of Object.entries(measurements)) setMeasurement(name, value, "millisecond", span);
  // The parts go first, while their parent is still open.
  for (const part of parts) sendTiming(part, span);
  span.end(toSeconds(endTime));
}
