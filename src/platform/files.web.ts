/** A page has no folders: its files live in memory, until they are saved, shared or deleted. */
const files = new Map<string, File>();

const keyOf = (path: string) => path.replace(/^file:\/\//, "");

export function fileAt(path: string): File {
  const file = files.get(keyOf(path));
  if (!file) throw new Error("There is no such file");
  return file;
}

export const documentsFolder = "/documents";
export const cachesFolder = "/caches";

export async function downloadFile(url: string, path: string): Promise<void> {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`The download ended with status ${answer.status}`);
  const content = await answer.blob();
  const name = path.slice(path.lastIndexOf("/") + 1);
  files.set(keyOf(path), new File([content], name, { type: content.type }));
}

export async function deleteFile(path: string): Promise<void> {
  files.delete(keyOf(path));
}
