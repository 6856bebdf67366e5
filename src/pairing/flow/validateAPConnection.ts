/** Products name their hotspots by patterns; one that is none is taken by the letter. */
function startsWith(name: string, prefix: string): boolean {
  try {
    return new RegExp(`^${prefix}`, "i").test(name);
  } catch {
    return name.toLowerCase().startsWith(prefix.toLowerCase());
  }
}

/** Whether a network is a device's own hotspot. */
export const validateAPConnection = (name: string | undefined, prefixes: readonly string[]): boolean =>
  Boolean(name) && prefixes.some((prefix) => startsWith(name ?? "", prefix));
