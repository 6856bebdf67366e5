import { feedbackIntegration, init, replayIntegration } from "@sentry/browser";
import type { MonitoringOptions } from "./monitoringOptions";

export {
  captureException,
  captureMessage,
  setMeasurement,
  setTag,
  startInactiveSpan,
} from "@sentry/browser";

export function startErrorMonitoring(options: MonitoringOptions): void {
  // Left to itself it puts a button of its own over the app.
  init({ ...options, integrations: [replayIntegration(), feedbackIntegration({ autoInject: false })] });
}
