import type { RootStore } from "@/core/rootStore";
import { Trace } from "./trace";

const TIME_LIMIT = 30_000;

interface TabTrace {
  transactionName: string;
  fetchSpanName: string;
  isAlreadyLoaded(store: RootStore): boolean;
  /** Fixes what counts as old; the answer tells when something newer is there. */
  makeIsLoaded(store: RootStore): () => boolean;
}

const tabTraces = {
  devices: {
    transactionName: "Devices Screen Load",
    fetchSpanName: "Fetch Devices",
    isAlreadyLoaded: ({ devicesStore }) => devicesStore.deviceListFetches > 0 && !devicesStore.attempting,
    makeIsLoaded: ({ devicesStore }) => {
      const before = devicesStore.deviceListFetches;
      return () => devicesStore.deviceListFetches > before && !devicesStore.attempting;
    },
  },
  account: {
    transactionName: "Account Screen Load",
    fetchSpanName: "Render Account",
    isAlreadyLoaded: () => true,
    makeIsLoaded: () => () => true,
  },
} satisfies Record<string, TabTrace>;

export type TracedTab = keyof typeof tabTraces;

/** The tabs that were opened in this run: the first time of each is the slow one. */
export const sessionVisitedTabs = new Set<string>();

const openTraces = new Map<TracedTab, Trace>();

/** Times the way from the press of a tab to its data. */
export function startTabTracking(tab: TracedTab, rootStore: RootStore): void {
  openTraces.get(tab)?.cutOff();
  openTraces.delete(tab);

  const { transactionName, fetchSpanName, isAlreadyLoaded, makeIsLoaded }: TabTrace = tabTraces[tab];
  const isFirst = !sessionVisitedTabs.has(tab);
  sessionVisitedTabs.add(tab);
  const startTime = Date.now();
  const operation = isFirst ? "navigation.cold" : "navigation.warm";
  const trace = Trace.start({ name: transactionName, operation, startTime }, TIME_LIMIT);
  if (!trace) return;
  trace.root.setAttribute("navigation.first_in_session", isFirst);
  trace.root.setAttribute("app.environment", rootStore.configStore.environment);

  const finish = () => trace.finish(`${tab}.load.total_ms`);
  if (isAlreadyLoaded(rootStore)) {
    finish();
    return;
  }
  openTraces.set(tab, trace);
  const fetched = { name: fetchSpanName, operation: "http.client", startTime };
  trace.part(fetched, makeIsLoaded(rootStore), finish);
}
