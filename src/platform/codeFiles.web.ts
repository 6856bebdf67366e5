declare global {
  /** How the bundler fetches the code of an `import()`. */
  var __loadBundleAsync: (addresses: string) => Promise<unknown>;
}

/** Lets an `import()` name several files: its own, and those with what it shares with others. */
export function fetchSeveralFiles(): void {
  const fetchFile = globalThis.__loadBundleAsync;
  globalThis.__loadBundleAsync = (addresses) => Promise.all(addresses.split(" ").map(fetchFile));
}
