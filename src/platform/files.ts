import { Asset } from "expo-asset";
import { File, Paths } from "expo-file-system";

const pathOf = (uri: string) => decodeURIComponent(uri.replace(/^file:\/\//, "")).replace(/\/$/, "");

/** Files under a plain path, or under a "file://" address. */
export const fileAt = (path: string) =>
  new File(path.startsWith("file:") ? path : `file://${encodeURI(path)}`);

/** Kept until the user deletes them. */
export const documentsFolder = pathOf(Paths.document.uri);

/** Kept as long as the system has room. */
export const cachesFolder = pathOf(Paths.cache.uri);

/**
 * A picture that came with the app is a file of its own on an iPhone. Android knows it by a name without a scheme, has it in
 * its package, and copies it out.
 */
async function findLocalFile(url: string): Promise<string | null> {
  if (url.startsWith("file:")) return url;
  if (url.includes(":")) return null;
  const { localUri } = await new Asset({ name: url, type: "png", uri: url }).downloadAsync();
  return localUri;
}

/** Rejects, and leaves no file behind, unless the whole of it came. */
export async function downloadFile(url: string, path: string): Promise<void> {
  const file = fileAt(path);
  try {
    const local = await findLocalFile(url);
    if (local) await fileAt(local).copy(file, { overwrite: true });
    else await File.downloadFileAsync(url, file, { idempotent: true });
  } catch (error) {
    if (file.exists) file.delete();
    throw error;
  }
}

/** Keeps a PNG file in base 64 until `release`. */
export function keepPicture(png: string): { address: string; extension: string; release(): void } {
  const file = new File(Paths.cache, `picture-${Date.now()}.png`);
  file.write(png, { encoding: "base64" });
  return { address: file.uri, extension: "png", release: () => file.delete() };
}

export async function deleteFile(path: string): Promise<void> {
  fileAt(path).delete();
}
