/** The second click of a double click is meant for the page of the first, and not for what has opened there since. */
export function keepClicksOnTheirPage(findPage: () => string | undefined): () => void {
  let page: string | undefined;
  const check = (event: MouseEvent) => {
    const current = findPage();
    if (event.detail > 1 && current !== page) {
      event.stopImmediatePropagation();
      // Nobody would keep a link from leading the browser out of the app.
      event.preventDefault();
    } else page = current;
  };
  window.addEventListener("click", check, true);
  return () => window.removeEventListener("click", check, true);
}
