import { Directory, File, Paths } from "expo-file-system";

/** A folder of the app's own, with small text files. */
export interface TextFolder {
  /** In bytes; 0 when there is no such file. */
  size(name: string): number;
  append(name: string, text: string): void;
  /** Replaces the target; does nothing when there is no such file. */
  move(from: string, to: string): void;
  read(name: string): Promise<string | undefined>;
}

export function openTextFolder(name: string): TextFolder {
  const folder = new Directory(Paths.document, name);
  folder.create({ idempotent: true, intermediates: true });
  const at = (fileName: string) => new File(folder, fileName);
  return {
    size: (fileName) => (at(fileName).exists ? at(fileName).size : 0),
    append: (fileName, text) => at(fileName).write(text, { append: true }),
    move: (from, to) => {
      if (!at(from).exists) return;
      if (at(to).exists) at(to).delete();
      at(from).moveSync(at(to));
    },
    read: async (fileName) => (at(fileName).exists ? at(fileName).text() : undefined),
  };
}
