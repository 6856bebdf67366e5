const SOON = 50;

/** Resolves when nothing else is to be done; where the platform doesn't tell of such moments, after a short rest. */
export const idleMoment = (): Promise<void> =>
  new Promise((resolve) => {
    if (typeof requestIdleCallback === "function") requestIdleCallback(() => resolve());
    else setTimeout(resolve, SOON);
  });
