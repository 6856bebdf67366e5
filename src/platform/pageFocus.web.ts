const focused = new WeakMap<object, HTMLElement>();

/** Notes what has the focus on each page. */
export function keepPageFocus(findPage: () => object | undefined): () => void {
  const note = ({ target }: FocusEvent) => {
    const page = findPage();
    // A field that gets the focus back would call up the keyboard of a phone.
    if (page && target instanceof HTMLElement && !(target instanceof HTMLInputElement))
      focused.set(page, target);
  };
  document.addEventListener("focusin", note);
  return () => document.removeEventListener("focusin", note);
}

/** Lets the keyboard go on where it was when the user left this page: the browser forgets that with the page above. */
export function returnPageFocus(page: object | undefined): void {
  requestAnimationFrame(() => {
    if (page && document.activeElement === document.body) focused.get(page)?.focus({ preventScroll: true });
  });
}
