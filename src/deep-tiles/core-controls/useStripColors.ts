import { useEffect, useState } from "react";
import { replaceAt } from "@/common/replaceAt";
import { useLatest } from "@/common/useLatest";
import {
  arrangeSelectors,
  PAINTED,
  PATTERN_LIMITS,
  type StripPattern,
  type StripSelector,
  spreadSelectors,
  toSelector,
} from "./stripSelectors";

export type Selectors = readonly (StripSelector | undefined)[];

/** Reports the colours as they were placed, and as they lie over the strip. */
export type SelectorsListener = (change: {
  localSelectors: Selectors;
  calculatedSelectors: Selectors;
}) => void;

interface StripColorsOptions {
  /** The strip's one colour, with which the user begins. */
  color: string;
  pattern?: StripPattern;
  /** Segments are painted one by one. */
  isPainting: boolean;
  onChange?: SelectorsListener;
}

/** A colour that was dropped in the middle of the wheel. */
const REMOVED = "#ffffff";

const hexesOf = (selectors: Selectors) => selectors.map((selector) => selector?.colors.hex);

/** The colours that a user lays out over a strip, and those in which he paints its segments. */
export function useStripColors({ color, pattern, isPainting, onChange }: StripColorsOptions) {
  const [placed, place] = useState<readonly StripSelector[]>([toSelector(color)]);
  const [painted, paint] = useState<Selectors>(placed);
  const [selected, select] = useState<number[]>([]);
  const [wasPainting, setPainting] = useState(false);
  if (wasPainting !== isPainting) {
    setPainting(isPainting);
    if (isPainting) paint(spreadSelectors(placed, pattern));
  }

  const calculatedSelectors = arrangeSelectors(placed, pattern);
  const report = useLatest(() => onChange?.({ localSelectors: placed, calculatedSelectors }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: reported whenever one of them changes.
  useEffect(() => report(), [placed, pattern, report]);

  const [first, ...others] = selected;
  return {
    segments: hexesOf(painted),
    selected,
    select,
    /** Of the selected segment, where it is the only one. */
    selectedColor: others.length === 0 && first !== undefined ? painted[first]?.colors.hex : undefined,
    /** Gives the strip as it is then. */
    paintSelected(hex: string): Selectors {
      const next = painted.map((old, index) => (selected.includes(index) ? toSelector(hex) : old));
      paint(next);
      return next;
    },
    /** Each that the pattern has room for. */
    onWheel: hexesOf(
      pattern === PAINTED ? painted : placed.slice(0, pattern && PATTERN_LIMITS[pattern]),
    ).filter((hex) => hex !== undefined),
    keepWheel(all: readonly StripSelector[]): void {
      const kept = all.filter(({ colors }) => colors.hex !== REMOVED);
      if (pattern === PAINTED) paint(kept);
      else place(kept);
    },
    replaceFirst(hex: string): void {
      if (placed.length > 0) place(replaceAt(placed, 0, toSelector(hex)));
    },
    onStrip: hexesOf(pattern === PAINTED ? painted : calculatedSelectors),
  };
}
