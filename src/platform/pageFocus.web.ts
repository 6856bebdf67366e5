import type { FindPage } from "./focusKeeper";

let giveBack: (() => void) | undefined;

/**
 * Whoever works by keys, or with a screen reader, goes on where he was when a page, a message or a control has gone. What
 * sees to that arrives when something has the focus for the first time.
 */
export function keepPageFocus(findPage: FindPage): () => void {
  const end = new AbortController();
  const load = async () => {
    const { keepFocus } = await import("./focusKeeper");
    giveBack = keepFocus(findPage, end.signal);
  };
  // Without a connection the browser's own order has to do.
  const begin = () => void load().catch(() => undefined);
  document.addEventListener("focusin", begin, { once: true, signal: end.signal });
  return () => end.abort();
}

/** Lets the keyboard go on where it was when the user left this page: the browser forgets that with the page above. */
export function returnPageFocus(): void {
  giveBack?.();
}

/** For a message that comes up: the next press on the Tab key leads to its button, and the one after that back. */
export function comesNext(message: unknown): void {
  if (message instanceof HTMLElement) message.dataset.passing = "";
}
