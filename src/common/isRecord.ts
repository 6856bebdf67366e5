/** Whether a value from outside has named fields: neither a list nor nothing at all. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value);
