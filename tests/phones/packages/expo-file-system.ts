/*
 * Keeps a file system in two collections of the phone: `files` maps an address to its bytes, and
 * `folders` holds the addresses of folders. File and directory objects hold just an address and
 * look it up at each call, so several objects for one address see the same state. Addresses of
 * files have no slash at the end and those of folders have one; lookups and comparisons rely on
 * it. Writing, creating and copying a file first require the folder right above it.
 */
import { SharedObject } from "./expoObjects";
import { NativeError, type NativePackage } from "./types";

const DOCUMENTS = "file:///app/documents/";
export const CACHES = "file:///app/caches/";
const BUNDLE = "file:///app/";

const withoutSlash = (address: string) => address.replace(/\/$/, "");
const folderOf = (address: string) => withoutSlash(address).replace(/[^/]*$/, "");

/** Files and folders. Neither system makes the folder that a file is written into. */
export const fileSystem: NativePackage = (phone, app) => {
  const { files, folders } = phone;
  // Without these two, the app's first write into its documents or caches would fail in
  // `needFolder`.
  for (const folder of [DOCUMENTS, CACHES]) folders.add(folder);
  // An iPhone has what comes with the app as files.
  if (phone.isIos) for (const file of phone.bundle.assets) files.set(BUNDLE + file, Buffer.from(file));

  // Methods of the classes below reach the app unwrapped, so their errors have to be adopted here.
  const fail = (name: string, message: string): never => {
    throw app.engine.adopt(new NativeError(`ERR_${name}`, message));
  };
  const needFolder = (address: string) =>
    folders.has(folderOf(address)) || fail("UNABLE_TO_CREATE", `There is no folder for ${address}`);

  class FileSystemFile extends SharedObject {
    uri: string;
    constructor(address: string) {
      super();
      this.uri = withoutSlash(address);
    }
    validatePath(): void {}
    get exists(): boolean {
      return files.has(this.uri);
    }
    get size(): number | null {
      // An empty file has the size 0, and a missing one null.
      return files.get(this.uri)?.length ?? null;
    }
    private get content(): Uint8Array {
      return files.get(this.uri) ?? fail("READ", `${this.uri} doesn't exist`);
    }
    create({ intermediates, overwrite }: { intermediates?: boolean; overwrite?: boolean } = {}): void {
      if (this.exists && !overwrite)
        fail("UNABLE_TO_CREATE", "Unable to create file or directory: it already exists");
      // This has to come before the check, which would otherwise refuse the missing folder. It
      // adds the folder right above, not those further up.
      if (intermediates) folders.add(folderOf(this.uri));
      needFolder(this.uri);
      files.set(this.uri, new Uint8Array());
    }
    write(
      content: string | Uint8Array,
      { append, encoding = "utf8" }: { append?: boolean; encoding?: "utf8" | "base64" } = {},
    ): void {
      needFolder(this.uri);
      const written = typeof content === "string" ? Buffer.from(content, encoding) : content;
      // Appending to a file that doesn't exist starts from nothing, so it creates the file.
      const before = append ? [files.get(this.uri) ?? new Uint8Array()] : [];
      // Stores a new array, so the caller may change its own bytes afterwards without changing the
      // file.
      files.set(this.uri, Uint8Array.from(Buffer.concat([...before, written])));
    }
    delete(): void {
      if (!files.delete(this.uri))
        fail("UNABLE_TO_DELETE", `Unable to delete file or directory: uri '${this.uri}' does not exist`);
    }
    textSync(): string {
      return Buffer.from(this.content).toString();
    }
    async text(): Promise<string> {
      return this.textSync();
    }
    bytesSync(): unknown {
      return app.engine.adopt(this.content);
    }
    async bytes(): Promise<unknown> {
      return this.bytesSync();
    }
    copySync(
      target: FileSystemFile | FileSystemDirectory,
      { overwrite }: { overwrite?: boolean } = {},
    ): string {
      const name = this.uri.slice(folderOf(this.uri).length);
      const address = target instanceof FileSystemDirectory ? target.uri + name : target.uri;
      needFolder(address);
      if (files.has(address) && !overwrite) fail("DESTINATION_ALREADY_EXISTS", "Destination already exists");
      // Both addresses share one array from here on. Writing to either puts a new array in its
      // place, so the other keeps its content.
      files.set(address, this.content);
      return address;
    }
    async copy(...args: Parameters<FileSystemFile["copySync"]>): Promise<void> {
      this.copySync(...args);
    }
    moveSync(...args: Parameters<FileSystemFile["copySync"]>): void {
      const address = this.copySync(...args);
      files.delete(this.uri);
      // The object follows its file: later calls on it work at the new address.
      this.uri = address;
    }
    async move(...args: Parameters<FileSystemFile["copySync"]>): Promise<void> {
      this.moveSync(...args);
    }
  }

  class FileSystemDirectory extends SharedObject {
    uri: string;
    constructor(address: string) {
      super();
      this.uri = `${withoutSlash(address)}/`;
    }
    validatePath(): void {}
    get exists(): boolean {
      return folders.has(this.uri);
    }
    create({ idempotent }: { idempotent?: boolean } = {}): void {
      if (this.exists && !idempotent)
        fail("UNABLE_TO_CREATE", "Unable to create file or directory: it already exists");
      folders.add(this.uri);
    }
    delete(): void {
      if (!folders.delete(this.uri))
        fail("UNABLE_TO_DELETE", `Unable to delete file or directory: uri '${this.uri}' does not exist`);
      // The slash at the end of `uri` keeps the neighbours: deleting ".../a/" leaves
      // ".../ab/x.txt" alone. A Map allows deleting entries while its keys are walked through.
      for (const address of files.keys()) if (address.startsWith(this.uri)) files.delete(address);
    }
    listAsRecords(): unknown {
      // Takes the files directly in this folder; those in deeper folders have another `folderOf`.
      const inside = [...files.keys()].filter((address) => folderOf(address) === this.uri);
      return app.engine.adopt(inside.map((uri) => ({ isDirectory: false, uri })));
    }
  }

  return {
    expoModules: {
      FileSystem: {
        availableDiskSpace: 1e10,
        bundleDirectory: phone.isIos ? "file:///app/bundle/" : "asset://",
        cacheDirectory: CACHES,
        documentDirectory: DOCUMENTS,
        FileSystemDirectory,
        FileSystemDownloadTask: SharedObject,
        FileSystemFile,
        FileSystemUploadTask: SharedObject,
        FileSystemWatcher: SharedObject,
        totalDiskSpace: 1e11,
        // Fetches nothing: the file's content becomes the text of its address. Plain errors are
        // enough here, since this is a module function, whose promise is adopted by the wrapper
        // around it.
        async downloadFileAsync(address: string, target: FileSystemFile, options?: { idempotent?: boolean }) {
          if (!/^https?:/.test(address))
            throw new NativeError("ERR_UNABLE_TO_DOWNLOAD", `Unable to download a file: ${address}`);
          if (target.exists && !options?.idempotent)
            throw new NativeError("ERR_DESTINATION_ALREADY_EXISTS", "Destination already exists");
          // Fails too if the target's folder doesn't exist, as any write does.
          target.write(address);
          return target.uri;
        },
      },
    },
  };
};
