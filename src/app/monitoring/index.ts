/*
 * Joins the error reporter, the tracer and the environment tag to a service whose code is fetched
 * apart from the app's. Their reports go through `tell`, which hangs each one on the promise
 * `arrival`, so what happens early is sent once the code is there.
 */
import { autorun } from "mobx";
import { fetchCode } from "@/common/fetchCode";
import { configureErrorReporter } from "@/core/errorReporter";
import { VornixLogger } from "@/core/logger";
import type { StartStores } from "@/core/rootStore";
import { recordSpans } from "../tracing/spanRecorder";
import { setTracer } from "../tracing/tracer";

const logger = new VornixLogger({ name: "Monitoring" });

type Report = (service: typeof import("./service")) => unknown;

/** Lets the project at `dsn` hear of errors and timings. They wait for the service's code, which nobody else waits for. */
export function startMonitoring(dsn: string, { configStore }: Pick<StartStores, "configStore">): void {
  // `start` runs before the promise resolves, so no report reaches a service that hasn't been
  // started.
  const arrival = fetchCode(() => import("./service")).then((service) => {
    service.start(dsn);
    return service;
  });
  const tell = (report: Report) =>
    void arrival.then(report).catch((error) => logger.warn("Failed to report to the service:", error));

  configureErrorReporter({
    captureException: (error, extra) => tell((service) => service.captureException(error, { extra })),
    captureMessage: (message, level, extra) =>
      tell((service) => service.captureMessage(message, { level, extra })),
  });
  setTracer(recordSpans((record) => tell((service) => service.sendTiming(record))));
  // Read outside `tell`: autorun follows only what is read while it runs, not in a later callback.
  autorun(() => {
    const { environment } = configStore;
    tell((service) => service.setTag("app.environment", environment));
  });
}
