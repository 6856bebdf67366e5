declare global {
  /** How the bundler fetches the code of an `import()`. */
  var __loadBundleAsync: (addresses: string) => Promise<unknown>;
}

/** Lets an `import()` name several files: its own, and those with what it shares with others. */
export function fetchSeveralFiles(): void {
  // Sets the function. Else it would come with the rest of the package, which is too late for the first `import()`.
  require("expo/src/async-require");
  const fetchFile = globalThis.__loadBundleAsync;
  globalThis.__loadBundleAsync = (addresses) => Promise.all(addresses.split(" ").map(fetchFile));
}
