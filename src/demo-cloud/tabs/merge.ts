import { isRecord } from "@/common/isRecord";
import type { CloudState } from "../state";
import { textOf, type Word } from "./words";

/** What has become of a value: another one, nothing, or changes of its parts. */
type Change = { to: unknown } | { parts: Map<string, Change> } | "gone";

const ID_NAMES = ["userId", "vornixDeviceId", "locationId", "_id", "scene_id", "id", "bluetoothId"];
const IS_ID = /^[0-9a-f]{24}/;

/** By what a row is known, wherever in its list it is. */
function idOf(row: unknown): string | undefined {
  if (typeof row === "string") return IS_ID.test(row) ? row : undefined;
  const id = isRecord(row)
    ? ID_NAMES.map((name) => row[name]).find((value) => value !== undefined)
    : undefined;
  return id === undefined ? undefined : String(id);
}

/** The fields of a record, or the rows of a list by their ids. Everything else changes as a whole. */
function partsOf(value: unknown): Map<string, unknown> | undefined {
  if (isRecord(value)) return new Map(Object.entries(value));
  if (!Array.isArray(value)) return undefined;
  const rows = value.flatMap((row): [string, unknown][] => {
    const id = idOf(row);
    return id === undefined ? [] : [[id, row]];
  });
  const parts = new Map(rows);
  return parts.size === value.length ? parts : undefined;
}

export function compare(was: unknown, is: unknown): Change | undefined {
  if (is === undefined) return was === undefined ? undefined : "gone";
  const [before, after] = [partsOf(was), partsOf(is)];
  if (!before || !after || Array.isArray(was) !== Array.isArray(is))
    return JSON.stringify(was) === JSON.stringify(is) ? undefined : { to: is };
  const parts = new Map<string, Change>();
  for (const name of new Set([...before.keys(), ...after.keys()])) {
    const change = compare(before.get(name), after.get(name));
    if (change) parts.set(name, change);
  }
  return parts.size > 0 ? { parts } : undefined;
}

/** Makes a change, in the value itself where that has parts: others hold on to them. */
export function make(change: Change | undefined, value: unknown): unknown {
  if (change === "gone") return undefined;
  if (!change) return value;
  if ("to" in change) return change.to;
  for (const [name, part] of change.parts) {
    if (Array.isArray(value)) {
      const index = value.findIndex((row) => idOf(row) === name);
      // Whose row was removed meanwhile has nothing left to change.
      const row =
        index < 0 && typeof part === "object" && "parts" in part ? undefined : make(part, value[index]);
      if (index < 0 && row !== undefined) value.push(row);
      else if (index >= 0) value.splice(index, 1, ...(row === undefined ? [] : [row]));
    } else if (isRecord(value)) {
      const field = make(part, value[name]);
      if (field === undefined) delete value[name];
      else value[name] = field;
    }
  }
  return value;
}

const changeOf = ({ was, is }: Pick<Word, "was" | "is">) => compare(JSON.parse(was), JSON.parse(is));

/**
 * Makes another tab's change in the state. What this tab has changed later stands, and so all tabs end up the same. Gives
 * the text of what they know of it by then.
 */
export function merge(state: CloudState, known: string, word: Word, own: readonly Word[]): string {
  const unsaid = { was: known, is: textOf(state) };
  const told = [word, ...own.filter(({ at }) => at > word.at)];
  const knownThen: CloudState = JSON.parse(known);
  for (const [target, words] of [
    [knownThen, told],
    [state, [...told, unsaid]],
  ] as const)
    for (const change of words.map(changeOf)) make(change, target);
  return textOf(knownThen);
}
