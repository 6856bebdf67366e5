const titles: string[] = [];
let appName: string | undefined;

function write(): void {
  appName ??= document.title;
  document.title = [titles.at(-1), appName].filter(Boolean).join(" · ");
}

/** Names the browser's tab after the page. Returns what takes the title away when the page goes. */
export function showPageTitle(title: string): () => void {
  titles.push(title);
  write();
  return () => {
    titles.splice(titles.lastIndexOf(title), 1);
    write();
  };
}
