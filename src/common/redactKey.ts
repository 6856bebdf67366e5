/** A copy of `record` for the log, with the value under `key` hidden. */
export function redactKey(record: object, key: string): Record<string, unknown> {
  return key in record ? { ...record, [key]: "***" } : { ...record };
}
