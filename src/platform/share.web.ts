/*
 * Shares files and texts through the browser's own sheet, once the browser says it can take them.
 * Otherwise a file is refused with an error, while a text goes to the clipboard.
 */
import { fileAt } from "./files.web";
import type { SharedFile } from "./share";

export type { SharedFile };

export async function shareFile({ url, title, message }: SharedFile): Promise<void> {
  const shared = { files: [fileAt(url)], title, text: message };
  if (!navigator.canShare?.(shared)) throw new Error("This browser can't share files");
  await navigator.share(shared);
}

export async function shareText(text: string): Promise<"shared" | "copied"> {
  if (!navigator.canShare?.({ text })) {
    await navigator.clipboard.writeText(text);
    return "copied";
  }
  await navigator.share({ text }).catch((error: unknown) => {
    // The user has thought better of it.
    if (!(error instanceof DOMException && error.name === "AbortError")) throw error;
  });
  // Also the answer after a cancelled sheet.
  return "shared";
}
