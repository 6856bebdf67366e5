/*
 * Wraps the wheel for several colours so that the owner's list reaches it only when its contents
 * change. Creating, dragging and releasing a handle each pass the full set to keep first and then
 * report the event.
 */
import { type ReactNode, useState } from "react";
import { Ring } from "@/components";
import type { ColorReport } from "@/components/rings/ColorPicker";
import type { ScrollViewRef } from "@/platform/scroll";
import type { StripSelector } from "./stripSelectors";

interface SeveralColorsProps {
  colors: readonly string[];
  limit: number;
  keep: (all: readonly StripSelector[]) => void;
  onDrag?: (report: ColorReport, selectors: unknown) => void;
  onDragEnd?: (report: ColorReport | StripSelector, selectors: unknown) => void;
  scrollViewRef?: ScrollViewRef;
  children: ReactNode;
}

/** The wheel with a handle for each colour. */
export function SeveralColors({
  colors,
  limit,
  keep,
  onDrag,
  onDragEnd,
  scrollViewRef,
  children,
}: SeveralColorsProps) {
  // The wheel takes each new list for a change from elsewhere.
  const [known, setKnown] = useState(colors);
  // Compared as joined text, so an equal list built anew on each render leaves the old array in
  // place, while another colour or another order gets through.
  if (`${known}` !== `${colors}`) setKnown(colors);
  return (
    <Ring
      initialColors={known}
      limit={limit}
      onCreateSelector={(created, all) => {
        // A new handle is reported like a finished drag, which is why onDragEnd may receive a
        // StripSelector.
        keep(all);
        onDragEnd?.(created, all);
      }}
      onDrag={(step, change) => {
        keep(change.updatedSelectors);
        onDrag?.(step, change);
      }}
      onDragEnd={(step, change) => {
        keep(change.updatedSelectors);
        onDragEnd?.(step, change);
      }}
      scrollViewRef={scrollViewRef}
      variant="multiple_color_picker"
    >
      {children}
    </Ring>
  );
}
