import { hexToRgb } from "@/core/colors";

/** Into how many pieces a strip is drawn. */
export const DEFAULT_SEGMENTS_NUMBER = 15;

export const ColorStripPattern = {
  MULTICOLOR: "multicolor",
  WIDE: "wideStripes",
  THIN: "thinStripes",
  PIN: "pinStripes",
  GRADIENT: "gradient",
  TRANSITION: "transition",
  CUSTOM: "custom",
  NO_PATTERN: "noPattern",
} as const;
export type ColorStripPattern = (typeof ColorStripPattern)[keyof typeof ColorStripPattern];

export const SegmentModes = {
  DISTRIBUTED: "distributed",
  STRIPES: "stripes",
  CYCLE: "cycle",
  CUSTOM: "custom",
} as const;
export type SegmentModes = (typeof SegmentModes)[keyof typeof SegmentModes];

/** As they are shown; devices name them in lower case. */
export const Effects = {
  SOLID: "Solid",
  GRADIENT: "Gradient",
  FADING: "Fading",
  JUMPING: "Jumping",
  BREATHING: "Breathing",
  FLASHING: "Flashing",
  FLOWING: "Flowing",
  ROLLING: "Rolling",
} as const;
export type Effects = (typeof Effects)[keyof typeof Effects];

type Colors = readonly string[];

interface PatternedStrip {
  /** One colour for each segment; the empty text where it has none. */
  colorsArray: string[];
  /** How many segments in a row belong together. */
  segmentDistribution: number[];
}

const NO_COLOR = "";
const LONGEST_CYCLE = 5;

const toHex = (channels: readonly number[]) =>
  `#${channels.map((channel) => channel.toString(16).padStart(2, "0")).join("")}`;

const channelsOf = (color: string) => {
  const { r, g, b } = hexToRgb(color);
  return [r, g, b];
};

function getGradientColor(from: string, to: string, share = 0.5): string {
  const end = channelsOf(to);
  return toHex(channelsOf(from).map((start, index) => Math.floor((end[index] - start) * share + start)));
}

/** Shares the segments out evenly; what is left over goes to the first. */
function calcSegmentDistribution(total: number, parts: number): number[] {
  return Array.from({ length: parts }, (_, index) => Math.floor((total + parts - 1 - index) / parts));
}

interface GradientStop {
  color: string;
  at: number;
}

/** The colours stand in the middle of their shares, the first and the last at the ends. */
function generateIndexArray(colors: Colors, distribution: readonly number[], total: number): GradientStop[] {
  const last = colors.length - 1;
  let position = 0;
  const stops = colors.map((color, index) => {
    const count = distribution[index];
    const middle = index === 0 ? 0 : index === last ? total - 1 : position + Math.floor(count / 2);
    const stop = { color, at: count > 1 ? middle : position };
    position += count;
    return stop;
  });
  if (stops[last].at < total - 1) stops.push({ color: colors[last], at: total - 1 });
  return stops;
}

/** One colour for each segment: between the stops they run into each other. */
const generateGradientArray = (stops: readonly GradientStop[]): string[] =>
  stops.flatMap(({ color, at }, index) => {
    if (index === 0) return color;
    const before = stops[index - 1];
    const way = at - before.at;
    const between = Array.from({ length: Math.max(way - 1, 0) }, (_, step) =>
      getGradientColor(before.color, color, (step + 1) / way),
    );
    return [...between, color];
  });

/** Lays the chosen colours out over a strip. */
export function calcColorArrayByPattern(
  colors: Colors,
  pattern: string = ColorStripPattern.MULTICOLOR,
  total: number = DEFAULT_SEGMENTS_NUMBER,
): PatternedStrip {
  if (colors.length === 0 && pattern === ColorStripPattern.GRADIENT)
    return { colorsArray: Array.from({ length: total }, () => NO_COLOR), segmentDistribution: [] };
  // Stripes need a second colour.
  const used = colors.length === 1 ? [colors[0], NO_COLOR] : colors;
  const cycle = Math.min(used.length, LONGEST_CYCLE);
  const segments = (colorAt: (index: number) => string | undefined) =>
    Array.from({ length: total }, (_, index) => colorAt(index) ?? NO_COLOR);

  switch (pattern) {
    case ColorStripPattern.WIDE: {
      const width = total % 2 === 0 ? 2 : 3;
      return {
        colorsArray: segments((index) => used[Math.floor(index / width) % cycle]),
        segmentDistribution: [3, 3, 3, 3, 3],
      };
    }
    case ColorStripPattern.THIN:
      return {
        colorsArray: segments((index) => used[index % cycle]),
        segmentDistribution: Array.from({ length: 15 }, () => 1),
      };
    case ColorStripPattern.PIN:
      return {
        colorsArray: segments((index) => used[index % 3 === 0 ? 0 : 1]),
        segmentDistribution: [1, 2, 1, 2, 1, 2, 1, 2, 1, 2],
      };
  }

  const segmentDistribution = calcSegmentDistribution(total, colors.length);
  const colorsArray =
    pattern === ColorStripPattern.GRADIENT
      ? generateGradientArray(generateIndexArray(colors, segmentDistribution, total))
      : segmentDistribution.flatMap((count, index) => Array.from({ length: count }, () => colors[index]));
  return { colorsArray, segmentDistribution };
}

const isSimilar = (color: string, other: string) => {
  const channels = channelsOf(other);
  return channelsOf(color).every((channel, index) => Math.abs(channel - channels[index]) <= 1);
};

/** Finds the colours again that a strip was made of. */
export function getOriginalColors(segments: Colors, pattern: string = ColorStripPattern.GRADIENT): string[] {
  if (pattern !== ColorStripPattern.GRADIENT) {
    const distinct = [...new Set(segments)];
    return distinct.includes(NO_COLOR) ? distinct.slice(0, -1) : distinct;
  }
  const last = segments.length - 1;
  return segments.filter((color, index) => {
    if (index === 0) return true;
    if (index === last) return color !== segments[0];
    // Where the colours don't run on evenly, one was chosen.
    return !isSimilar(color, getGradientColor(segments[index - 1], segments[index + 1]));
  });
}

export function getLedStripSegments(
  colors: Colors,
  pattern?: string,
  total: number = DEFAULT_SEGMENTS_NUMBER,
): { originalColors: string[]; colors: string[]; segmentDistribution: number[] } {
  const { colorsArray, segmentDistribution } = calcColorArrayByPattern(colors, pattern, total);
  return { originalColors: getOriginalColors(colors, pattern), colors: colorsArray, segmentDistribution };
}

export function getRandomColor(): string {
  return toHex([0, 0, 0].map(() => Math.floor(Math.random() * 255)));
}
