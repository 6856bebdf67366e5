/** Phones show no title but the page's own. */
export function showPageTitle(_title: string): () => void {
  return () => undefined;
}
