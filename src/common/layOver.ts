import { compareStructural as isSame } from "mobx";
import { isRecord } from "./isRecord";

interface MergeWays {
  /**
   * Tells which row of a list is which, whatever else has changed in it; needed where rows have no ids that do. A list with
   * rows that it doesn't know is one choice, which changes as a whole.
   */
  identify: (row: unknown) => string | undefined;
  /** Fields whose parts only make sense together: the whole of one choice holds, never half of each. */
  units: readonly string[];
  /** What others have removed stays so, though he has changed something in it. */
  keepsRemoved: boolean;
}

/** By the ids in it: its own, and those of the device or scene that it is about. */
const byIds = (row: unknown): string => {
  if (!isRecord(row)) return JSON.stringify(row);
  const ids = Object.entries(row).filter(([name, value]) => /id$/i.test(name) && value !== undefined);
  return JSON.stringify(ids.length > 0 ? ids : row);
};

/** Rows by their identity. Of several with the same one, each next counts as another row. */
function byIdentity(rows: readonly unknown[], identify: MergeWays["identify"]) {
  const found = new Map<string, unknown>();
  for (const row of rows) {
    const identity = identify(row);
    if (identity === undefined) return undefined;
    let name = identity;
    for (let count = 2; found.has(name); count += 1) name = `${identity} ${count}`;
    found.set(name, row);
  }
  return found;
}

function layRowsOver(
  newest: readonly unknown[],
  before: readonly unknown[],
  after: readonly unknown[],
  ways: MergeWays,
): readonly unknown[] {
  const [known, old, own] = [newest, before, after].map((rows) => byIdentity(rows, ways.identify));
  if (!known || !old || !own) return after;
  const merged = new Map(known);
  for (const name of old.keys()) if (!own.has(name)) merged.delete(name);
  for (const [name, row] of own) merged.set(name, lay(merged.get(name), old.get(name), row, ways));
  return [...merged.values()].filter((row) => row !== undefined);
}

function lay(newest: unknown, before: unknown, after: unknown, ways: MergeWays): unknown {
  if (isSame(before, after)) return newest;
  if (isSame(newest, before)) return after;
  if (Array.isArray(newest) && Array.isArray(before) && Array.isArray(after))
    return layRowsOver(newest, before, after, ways);
  if (!isRecord(before) || !isRecord(after)) return after;
  if (!isRecord(newest)) return newest === undefined && ways.keepsRemoved ? undefined : after;
  const merged: Record<string, unknown> = { ...newest };
  for (const name of new Set([...Object.keys(before), ...Object.keys(after)])) {
    const isChanged = !isSame(before[name], after[name]);
    merged[name] =
      isChanged && ways.units.includes(name)
        ? after[name]
        : lay(newest[name], before[name], after[name], ways);
  }
  return merged;
}

/**
 * The newest record with nothing but the user's own change in it: what he has changed between `before`, as he found it,
 * and `after`. What others have changed meanwhile stays; where both changed the same field, his change holds.
 *
 * Lists are merged row by row, unless `ways` says otherwise.
 */
export function layOver<T>(newest: T, before: T, after: T, ways: Partial<MergeWays> = {}): T {
  // Every part comes from one of the three, at the place where it was.
  return lay(newest, before, after, { identify: byIds, units: [], keepsRemoved: false, ...ways }) as T;
}
