/** What has a fixed room, such as a bar or a ring, has letters that hardly grow with the phone's text size. */
export const MAX_BAR_SCALE = 1.15;
const LEAST_SCALE = 0.7;

interface Line {
  fontSize: number;
  /** Rough width of a letter, in parts of the font's size. */
  letter: number;
  letters: number;
  room: number;
  /** The phone's own. */
  fontScale: number;
}

/** The size in which texts fit that stand side by side: all become smaller together, so that none looks less than the others. */
export function sizeSideBySide({ fontSize, letter, letters, room, fontScale }: Line): number {
  const width = letters * letter * fontSize * Math.min(fontScale, MAX_BAR_SCALE);
  return fontSize * Math.min(1, Math.max(LEAST_SCALE, room / width));
}
