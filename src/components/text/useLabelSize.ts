import { usePageSize } from "@/common/pageSize";
import { sizeSideBySide } from "./sideBySide";

interface Labels {
  texts: readonly string[];
  fontSize: number;
  /** Rough width of a letter, in parts of the font's size. */
  letter: number;
  /** How wide a tab is at the most, where they don't share all of the window. */
  widest?: number;
}

/** The size of the labels in a bar of tabs, by the longest of them. */
export function useLabelSize({ texts, fontSize, letter, widest = Number.POSITIVE_INFINITY }: Labels): number {
  const { width, fontScale } = usePageSize();
  const letters = Math.max(...texts.map(({ length }) => length));
  const room = Math.min(widest, width / texts.length);
  return sizeSideBySide({ fontSize, letter, letters, room, fontScale });
}
