/** On phones, screen readers do this themselves. */
export function keepPageFocus(_findPage: () => object | undefined): () => void {
  return () => undefined;
}

export function returnPageFocus(_page: object | undefined): void {}
