import { isRecord } from "@/common/isRecord";
import { layOver } from "@/common/layOver";
import type { CloudState } from "../state";
import { textOf, type Word } from "./words";

const ID_NAMES = ["userId", "vornixDeviceId", "locationId", "_id", "scene_id", "id", "bluetoothId"];
const IS_ID = /^[0-9a-f]{24}/;

/** By what a row is known, wherever in its list it is. */
function identify(row: unknown): string | undefined {
  if (typeof row === "string") return IS_ID.test(row) ? row : undefined;
  const id = isRecord(row)
    ? ID_NAMES.map((name) => row[name]).find((value) => value !== undefined)
    : undefined;
  return id === undefined ? undefined : String(id);
}

/** Makes a value what it is to be, in its own records and lists: others hold on to them. */
function renew(value: unknown, wanted: unknown): unknown {
  if (value === wanted) return value;
  if (Array.isArray(value) && Array.isArray(wanted)) {
    const known = new Map(value.map((row) => [identify(row), row]));
    known.delete(undefined);
    value.splice(0, value.length, ...wanted.map((row) => renew(known.get(identify(row)), row)));
  } else if (isRecord(value) && isRecord(wanted)) {
    for (const name of Object.keys({ ...value, ...wanted })) {
      const field = renew(value[name], wanted[name]);
      if (field === undefined) delete value[name];
      else value[name] = field;
    }
  } else return wanted;
  return value;
}

const tell = (state: CloudState, { was, is }: Pick<Word, "was" | "is">): CloudState =>
  layOver(state, JSON.parse(was), JSON.parse(is), { identify, keepsRemoved: true });

/**
 * Makes another tab's change in the state. What this tab has changed later stands, and so all tabs end up the same. Gives
 * the text of what they know of it by then.
 */
export function merge(state: CloudState, known: string, word: Word, own: readonly Word[]): string {
  const unsaid = { was: known, is: textOf(state) };
  const told = [word, ...own.filter(({ at }) => at > word.at)];
  renew(state, [...told, unsaid].reduce(tell, state));
  return textOf(told.reduce(tell, JSON.parse(known)));
}
