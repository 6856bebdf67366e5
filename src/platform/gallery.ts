import { Asset } from "expo-media-library";
import { fileAt } from "./files";

/** Puts a photo or video into the phone's gallery; which of the two it is shows in the name's extension. */
export async function saveToGallery(path: string): Promise<void> {
  await Asset.create(fileAt(path).uri);
}
