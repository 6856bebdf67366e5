import { fileAt } from "./files.web";
import type { SharedFile } from "./share";

export type { SharedFile };

export async function shareFile({ url, title, message }: SharedFile): Promise<void> {
  const shared = { files: [fileAt(url)], title, text: message };
  if (!navigator.canShare?.(shared)) throw new Error("This browser can't share files");
  await navigator.share(shared);
}
