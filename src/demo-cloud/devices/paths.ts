/*
 * Reads and writes values in nested records by dotted path: "light.color" is the field color
 * inside the record light.
 */
import type { Json, JsonRecord } from "../state";

export const isRecord = (value: Json | undefined): value is JsonRecord =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/**
 * Writing through these names could reach an object's prototype instead of its own data.
 */
const FORBIDDEN = new Set(["__proto__", "prototype", "constructor"]);

export function readPath(record: JsonRecord, path: string): Json | undefined {
  let value: Json | undefined = record;
  for (const key of path.split(".")) {
    if (!isRecord(value) || !Object.hasOwn(value, key)) return undefined;
    value = value[key];
  }
  return value;
}

export function writePath(record: JsonRecord, path: string, value: Json): void {
  const keys = path.split(".");
  const last = keys.pop() ?? "";
  if ([...keys, last].some((key) => FORBIDDEN.has(key))) return;
  let holder = record;
  for (const key of keys) {
    const inner = holder[key];
    // A step that is missing or holds something else, arrays included, is replaced by an empty
    // record.
    if (isRecord(inner)) holder = inner;
    else {
      const created: JsonRecord = {};
      holder[key] = created;
      holder = created;
    }
  }
  holder[last] = value;
}
