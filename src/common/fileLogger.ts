import { openTextFolder, type TextFolder } from "@/platform/textFolder";

/** Takes an archive of logs under its key and resolves to the address or name under which it can be found. */
type UploadLogs = (key: string, archive: Uint8Array) => Promise<string>;

let uploadLogs: UploadLogs | undefined;

/** Says where packed logs go. Until it is called, packing them fails. */
export function setLogStore(upload: UploadLogs): void {
  uploadLogs = upload;
}

interface FileLoggerOptions {
  /** In bytes; a file that would grow beyond it becomes a backup. */
  maxSize: number;
  /** How many full files are kept beside the current one. */
  backups: number;
  folder: string;
}

const fileName = (age: number) => (age === 0 ? "log.txt" : `log.${age}.txt`);

/** A log in files that never outgrow their limits: the current one, and its newest predecessors. */
export class FileLogger {
  private files: TextFolder | undefined;
  private size = 0;
  /** Lines that wait for the end of this turn of the script, or for `init`. */
  private waiting = "";

  constructor(private readonly options: FileLoggerOptions) {}

  async init(): Promise<void> {
    const files = openTextFolder(this.options.folder);
    this.size = files.size(fileName(0));
    this.files = files;
    this.write();
  }

  append(text: string): void {
    if (this.waiting === "") queueMicrotask(() => this.write());
    this.waiting += text;
  }

  /** Packs the current file and its backups and hands them to the log store under `prefix` and `archiveName`. */
  async compressAndUploadLogs(prefix: string, archiveName: string): Promise<string> {
    if (!uploadLogs) throw new Error("No log store has been set up");
    this.write();
    const { strToU8, zipSync } = await import("fflate");
    const names = Array.from({ length: this.options.backups + 1 }, (_, age) => fileName(age));
    const texts = await Promise.all(names.map(async (name) => [name, await this.files?.read(name)] as const));
    const found = texts.flatMap(([name, text]) => (text ? [[name, strToU8(text)] as const] : []));
    return uploadLogs(prefix + archiveName, zipSync(Object.fromEntries(found)));
  }

  private write(): void {
    if (!this.files || this.waiting === "") return;
    const text = this.waiting;
    this.waiting = "";
    try {
      if (this.size > 0 && this.size + text.length > this.options.maxSize) this.rotate(this.files);
      this.files.append(fileName(0), text);
      this.size += text.length;
    } catch {
      // The storage is full, perhaps. Lines get lost then; a complaint about it would only be the next line to write.
    }
  }

  private rotate(files: TextFolder): void {
    for (let age = this.options.backups; age > 0; age--) files.move(fileName(age - 1), fileName(age));
    this.size = 0;
  }
}
