/*
 * Opens one trace, backdated to `appStart`, and hangs three timed parts on it: sign-in first, then
 * the device list and device models side by side, both starting when sign-in ended. The total
 * waits for the dashboard's `loaded` flag alone, so parts still open then run on until their
 * condition holds or the time limit cuts them off.
 */
import type { RootStore } from "@/core/rootStore";
import { appStart } from "../appStart";
import { Trace } from "./trace";

const TIME_LIMIT = 60_000;

type TracedStores = Pick<RootStore, "authenticationStore" | "configStore" | "devicesStore"> & {
  /**
   * Without this store the finishing condition stays false, and the trace ends at `TIME_LIMIT`
   * with no total.
   */
  readonly dashboardStore?: { readonly loaded: boolean };
};

/** Times the way from the app's start to a loaded dashboard. */
export function trackAppStartup(stores: TracedStores): void {
  const { authenticationStore, configStore, devicesStore, dashboardStore } = stores;
  const trace = Trace.start({ name: "App Startup", operation: "app.start", startTime: appStart }, TIME_LIMIT);
  if (!trace) return;
  trace.root.setAttribute("app.environment", configStore.environment);

  trace.part(
    { name: "Authenticate", operation: "auth", startTime: appStart },
    () => authenticationStore.authenticated && !authenticationStore.attempting,
    (startTime) => {
      const fetched = { operation: "http.client", startTime };
      trace.part({ ...fetched, name: "Fetch Device List" }, () => devicesStore.deviceListFetches > 0);
      trace.part({ ...fetched, name: "Fetch Device Models" }, () => devicesStore.deviceModelList.length > 0);
    },
  );
  trace.after(
    () => dashboardStore?.loaded === true,
    () => trace.finish("app.startup.total_ms"),
  );
}
