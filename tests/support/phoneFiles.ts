/*
 * Builds classes for files and directories over one map from address to content, which belongs to
 * a single call of the function. An entry is no more than its address: two `File` objects with the
 * same address see the same content, and making one creates nothing. A file exists from its first
 * write, copy, move or download.
 */
import { posix } from "node:path";

/** The phone's file system, in memory, with as much of it as the app uses. */
export function fileSystem() {
  /** A file's content in the pieces in which it was written: a log has thousands. */
  const files = new Map<string, Buffer[]>();

  class Entry {
    readonly uri: string;

    constructor(...parts: (string | Entry)[]) {
      const [first, ...rest] = parts.map((part) => (typeof part === "string" ? part : part.uri));
      this.uri = `file://${posix.join(first.replace("file://", ""), ...rest)}`;
    }
  }

  class Directory extends Entry {
    /**
     * Folders are not recorded, so a file can be written below one that was never created.
     */
    create() {}
  }

  class File extends Entry {
    get exists() {
      return files.has(this.uri);
    }
    get size() {
      // Counts bytes, not characters, and gives 0 for a missing file.
      return Buffer.concat(files.get(this.uri) ?? []).length;
    }
    write(text: string, { append = false, encoding = "utf8" as BufferEncoding } = {}) {
      const before = append ? files.get(this.uri) : undefined;
      const content = Buffer.from(text, encoding);
      if (before) before.push(content);
      else files.set(this.uri, [content]);
    }
    async copy(target: File) {
      files.set(target.uri, files.get(this.uri) ?? []);
    }
    async text() {
      // Joins the bytes before decoding, so that a character split between two pieces comes out
      // whole.
      return Buffer.concat(files.get(this.uri) ?? []).toString();
    }
    delete() {
      if (!files.delete(this.uri)) throw new Error(`There is no file ${this.uri}`);
    }
    moveSync(target: File) {
      const content = files.get(this.uri);
      if (!content) throw new Error(`There is no file ${this.uri}`);
      files.set(target.uri, content);
      files.delete(this.uri);
    }
    static async downloadFileAsync(url: string, target: File) {
      const answer = await fetch(url);
      // Throws before anything is stored: after a failed download the target keeps what it had.
      if (!answer.ok) throw new Error(`Unable to download: ${answer.status}`);
      files.set(target.uri, [Buffer.from(await answer.arrayBuffer())]);
      return target;
    }
  }

  return {
    File,
    Directory,
    Paths: { document: new Directory("/phone/documents"), cache: new Directory("/phone/caches") },
  };
}
