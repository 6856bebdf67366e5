/** On phones, screen readers do this themselves. */
export function keepPageFocus(_findPage: () => object | undefined): () => void {
  return () => undefined;
}

export function returnPageFocus(): void {}

/** A phone's screen reader is told of a message, and finds it. */
export function comesNext(_message: unknown): void {}
