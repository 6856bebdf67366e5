import type { RootStore, StartStores } from "@/core/rootStore";
import { Trace } from "./trace";

const TIME_LIMIT = 30_000;

interface TabTrace {
  transactionName: string;
  fetchSpanName: string;
  isAlreadyLoaded(store: RootStore): boolean;
  /** Fixes what counts as old; the answer tells when something newer is there. */
  makeIsLoaded(store: RootStore): () => boolean;
}

/** For a tab with a list, which counts its answers. */
function untilListed(
  read: (store: RootStore) => { fetches: number; attempting: boolean },
): Pick<TabTrace, "isAlreadyLoaded" | "makeIsLoaded"> {
  const hasMoreThan = (before: number, store: RootStore) => {
    const { fetches, attempting } = read(store);
    return fetches > before && !attempting;
  };
  return {
    isAlreadyLoaded: (store) => hasMoreThan(0, store),
    makeIsLoaded: (store) => {
      const before = read(store).fetches;
      return () => hasMoreThan(before, store);
    },
  };
}

const tabTraces = {
  rules: {
    transactionName: "Rules Screen Load",
    fetchSpanName: "Fetch Rules",
    ...untilListed(({ rulesStore: { rulesListFetches, attempting } }) => ({
      fetches: rulesListFetches,
      attempting,
    })),
  },
  devices: {
    transactionName: "Devices Screen Load",
    fetchSpanName: "Fetch Devices",
    ...untilListed(({ devicesStore: { deviceListFetches, attempting } }) => ({
      fetches: deviceListFetches,
      attempting,
    })),
  },
  account: {
    transactionName: "Account Screen Load",
    fetchSpanName: "Render Account",
    isAlreadyLoaded: () => true,
    makeIsLoaded: () => () => true,
  },
} satisfies Record<string, TabTrace>;

type TracedTab = keyof typeof tabTraces;

/** The tabs that were opened in this run: the first time of each is the slow one. */
export const sessionVisitedTabs = new Set<string>();

const latestTraces = new Map<string, Trace>();

/** Begins to time a tab that was pressed just now; what its press before began is cut off. */
export function traceTab(
  tab: string,
  name: string,
  { configStore }: Pick<StartStores, "configStore">,
): Trace | undefined {
  latestTraces.get(tab)?.cutOff();
  latestTraces.delete(tab);
  const isFirst = !sessionVisitedTabs.has(tab);
  sessionVisitedTabs.add(tab);
  const operation = isFirst ? "navigation.cold" : "navigation.warm";
  const trace = Trace.start({ name, operation, startTime: Date.now() }, TIME_LIMIT);
  if (!trace) return undefined;
  latestTraces.set(tab, trace);
  trace.root.setAttribute("navigation.first_in_session", isFirst);
  trace.root.setAttribute("app.environment", configStore.environment);
  return trace;
}

/** Times the way from the press of a tab to its data. */
export function startTabTracking(tab: TracedTab, rootStore: RootStore): void {
  const { transactionName, fetchSpanName, isAlreadyLoaded, makeIsLoaded }: TabTrace = tabTraces[tab];
  const trace = traceTab(tab, transactionName, rootStore);
  if (!trace) return;
  const finish = () => trace.finish(`${tab}.load.total_ms`);
  if (isAlreadyLoaded(rootStore)) {
    finish();
    return;
  }
  const fetched = { name: fetchSpanName, operation: "http.client", startTime: trace.startTime };
  trace.part(fetched, makeIsLoaded(rootStore), finish);
}
