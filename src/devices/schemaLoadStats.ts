/*
 * Counts, for each page, how often its settings schema arrived and how often the wait ran out, and
 * logs every outcome. The counts live in one module-wide object, so all callers share them and
 * they last as long as the module does.
 */
import { VornixLogger } from "@/core/logger";

const log = new VornixLogger({ name: "useSettingsSchema" });

/** How often a page found its settings schema, and how often it waited in vain. */
export interface ComponentLoadStats {
  readonly successful: number;
  readonly timeouts: number;
  readonly lastSuccess?: Date;
  readonly lastTimeout?: Date;
}

const NO_LOADS: ComponentLoadStats = { successful: 0, timeouts: 0 };

/**
 * Entries are replaced, never changed in place. That keeps the shared `NO_LOADS` at zero and makes
 * a shallow copy enough for a snapshot.
 */
const statsByPage: Record<string, ComponentLoadStats> = {};

export const getLoadStats = (page: string): ComponentLoadStats => statsByPage[page] ?? NO_LOADS;

export const getAllComponentLoadStats = () => ({ ...statsByPage });

export function resetStatsForComponent(page: string): void {
  if (!(page in statsByPage)) return;
  statsByPage[page] = NO_LOADS;
  log.debug("Reset stats for component: ", page);
}

/**
 * Returns the live object, so later counts show up in it.
 */
export function logCurrentStats(): Readonly<Record<string, ComponentLoadStats>> {
  log.debug("Current component load statistics:", statsByPage);
  console.log("Component Load Statistics:", statsByPage);
  return statsByPage;
}

export function countSuccess(page: string): void {
  const stats = getLoadStats(page);
  statsByPage[page] = { ...stats, successful: stats.successful + 1, lastSuccess: new Date() };
  log.debug("Component load success: ", page, summary(page));
}

export function countTimeout(page: string): ComponentLoadStats {
  const stats = getLoadStats(page);
  statsByPage[page] = { ...stats, timeouts: stats.timeouts + 1, lastTimeout: new Date() };
  log.error("Component load timeout: ", page, summary(page));
  return statsByPage[page];
}

function summary(page: string) {
  const { successful, timeouts, lastSuccess, lastTimeout } = getLoadStats(page);
  // Both callers count first, so the sum is at least 1. Three successes and one timeout give
  // "75.0%".
  const successRate = `${((successful / (successful + timeouts)) * 100).toFixed(1)}%`;
  return { successful, timeouts, successRate, lastSuccess, lastTimeout };
}
