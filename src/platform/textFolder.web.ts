import type { TextFolder } from "./textFolder";

export type { TextFolder };

/** A page has no folders; its texts last as long as it does. */
export function openTextFolder(_name: string): TextFolder {
  const files = new Map<string, Blob>();
  return {
    size: (name) => files.get(name)?.size ?? 0,
    append: (name, text) => void files.set(name, new Blob([files.get(name) ?? "", text])),
    move: (from, to) => {
      const file = files.get(from);
      if (file) files.set(to, file);
      files.delete(from);
    },
    read: async (name) => files.get(name)?.text(),
  };
}
