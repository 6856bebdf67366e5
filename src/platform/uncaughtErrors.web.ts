/**
 * A browser reports them by itself. What the framework calls fatal here is, in development, each `import()` whose code
 * has yet to be fetched.
 */
export function onUncaughtError(): void {}
