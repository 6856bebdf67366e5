type MessageLevel = "debug" | "info" | "warning" | "error";

/** The crash-reporting service. */
interface ErrorSink {
  captureException(error: unknown, extra?: Record<string, unknown>): unknown;
  captureMessage(message: string, level?: MessageLevel, extra?: Record<string, unknown>): unknown;
}

let sink: ErrorSink = {
  captureException: () => undefined,
  captureMessage: () => undefined,
};

/** Installs the crash-reporting service, once, before the first screen. What was reported earlier is lost. */
export function configureErrorReporter(newSink: ErrorSink): void {
  sink = newSink;
}

export const errorReporter: ErrorSink = {
  captureException: (error, extra) => sink.captureException(error, extra),
  captureMessage: (message, level, extra) => sink.captureMessage(message, level, extra),
};
