import { feedbackIntegration, init, replayIntegration } from "@sentry/browser";
import type { MonitoringOptions } from "./monitoringOptions";

export {
  captureException,
  captureMessage,
  setMeasurement,
  setTag,
  startInactiveSpan,
} from "@sentry/browser";

type SessionOptions = NonNullable<Parameters<typeof replayIntegration>[0]>;

/** What follows the "?" of an address can open a camera's picture for everybody, or sign somebody in. */
const recordedSessions: SessionOptions = {
  block: ["iframe", '[style*="url("]'],
  beforeAddRecordingEvent: (event) =>
    JSON.parse(JSON.stringify(event).replace(/(https?:[^"\\\s?]*)\?[^"\\\s]*/g, "$1")),
};

export function startErrorMonitoring(options: MonitoringOptions): void {
  init({
    ...options,
    // Left to itself the form for feedback puts a button of its own over the app.
    integrations: [replayIntegration(recordedSessions), feedbackIntegration({ autoInject: false })],
  });
}
