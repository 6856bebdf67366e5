/*
 * Starts Sentry on phones with session replay and feedback, and passes on its reporting functions.
 */
import { feedbackIntegration, init, mobileReplayIntegration } from "@sentry/react-native";
import type { MonitoringOptions } from "./monitoringOptions";

export {
  captureException,
  captureMessage,
  setMeasurement,
  setTag,
  startInactiveSpan,
} from "@sentry/react-native";

export function startErrorMonitoring(options: MonitoringOptions): void {
  // Standing after the spread, this list replaces one in `options`.
  init({ ...options, integrations: [mobileReplayIntegration(), feedbackIntegration()] });
}
