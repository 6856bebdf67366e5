/*
 * Adds files to `phone.gallery` as text, in the order in which they are added. The permission is
 * checked before the file is looked up, so an iPhone without it reports that error even for a
 * missing file.
 */
import { SharedObject } from "./expoObjects";
import { NativeError, type NativePackage } from "./types";

const PERMISSION = "ios.permission.PHOTO_LIBRARY_ADD_ONLY";

/** The gallery. An iPhone refuses whoever hasn't been allowed to add to it, and asks nobody then. */
export const mediaLibrary: NativePackage = (phone, app) => {
  const add = async (address: string) => {
    if (phone.isIos && phone.permissions.get(PERMISSION) !== "granted")
      throw new NativeError("ERR_FAILED_TO_GRANT_PERMISSIONS", "Missing MEDIA_LIBRARY permissions.");
    const file = phone.files.get(address);
    if (!file) throw new NativeError("ERR_ASSET", `There is no file ${address}`);
    phone.gallery.push(Buffer.from(file).toString());
    return new Asset();
  };
  class Asset extends SharedObject {
    /**
     * A static method isn't wrapped like a module function, so it adopts the promise itself.
     */
    static create = (address: string) => app.engine.adopt(add(address));
  }
  return {
    expoModules: { ExpoMediaLibraryNext: { Album: SharedObject, Asset, Query: SharedObject } },
  };
};
