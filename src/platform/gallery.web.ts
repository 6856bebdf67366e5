import { fileAt } from "./files.web";

/** The browser's downloads folder is where its user looks for a saved photo. */
export async function saveToGallery(path: string): Promise<void> {
  const file = fileAt(path);
  const address = URL.createObjectURL(file);
  const link = document.createElement("a");
  link.href = address;
  link.download = file.name;
  link.click();
  // The browser reads the file after this call returns.
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
}
