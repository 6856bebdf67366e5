/*
 * Checks a name against a set of the AnalyticsEvent values, built once when the module loads.
 */
import { AnalyticsEvent } from "./events";

const names: ReadonlySet<string> = new Set(Object.values(AnalyticsEvent));

export const isKnownEvent = (name: string): boolean => names.has(name);
