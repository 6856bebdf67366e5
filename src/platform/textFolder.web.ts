import type { TextFolder } from "./textFolder";

export type { TextFolder };

/** A page has no folders; its texts last as long as it does. */
export function openTextFolder(_name: string): TextFolder {
  const files = new Map<string, string[]>();
  return {
    size: (name) => files.get(name)?.join("").length ?? 0,
    append: (name, text) => {
      const parts = files.get(name);
      if (parts) parts.push(text);
      else files.set(name, [text]);
    },
    move: (from, to) => {
      const parts = files.get(from);
      if (!parts) return;
      files.set(to, parts);
      files.delete(from);
    },
    read: async (name) => files.get(name)?.join(""),
  };
}
