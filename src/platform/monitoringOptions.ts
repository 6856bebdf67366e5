import type { Breadcrumb } from "@sentry/browser";

/** What the service's packages for phones and for browsers are both told. */
export interface MonitoringOptions {
  /** The project's address. */
  dsn: string;
  sendDefaultPii: boolean;
  enableLogs: boolean;
  /** Of all timings, sessions and sessions with an error, from 0 to 1. */
  tracesSampleRate: number;
  replaysSessionSampleRate: number;
  replaysOnErrorSampleRate: number;
  spotlight: boolean;
  beforeBreadcrumb: (breadcrumb: Breadcrumb) => Breadcrumb;
}
