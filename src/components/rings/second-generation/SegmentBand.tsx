import { useTheme } from "@/content/theme";
import type { Point } from "@/core/geometry";
import type { ScrollViewRef } from "@/platform/scroll";
import { useDragArea } from "../DragCanvas";
import { ValueStepper } from "../ValueStepper";
import { angleAt, getSegmentSelectedIndexByAngle } from "./geometry";
import type { RingEventType } from "./ringChange";
import { SectorV2 } from "./SectorV2";
import { CircleContainer, Disc, Drawing, useRingGeometry } from "./SvgContainer";

export interface BandSegment {
  color: string;
  /** Counter-clockwise from three o'clock, both from 0 up to 360. */
  startAngle: number;
  endAngle: number;
  isSelected: boolean;
}

interface SegmentBandProps {
  segments: readonly BandSegment[];
  /** A finger is on a segment, or has just left it. */
  onPick: (index: number, phase: RingEventType) => void;
  scrollViewRef?: ScrollViewRef;
  /** What is picked, for screen readers. */
  name: string;
  /** The picked value as it is said. */
  text: string;
  value: number;
  max: number;
  onStep: (direction: 1 | -1) => void;
}

/** A ring of coloured segments, picked by a finger that rests on one or passes over them. */
export function SegmentBand(props: SegmentBandProps) {
  const { segments, onPick, scrollViewRef, name, text, value, max, onStep } = props;
  const { cm } = useTheme();
  const { centerOfSvg: center, innerRadius, outerRadius } = useRingGeometry();
  const pick = (phase: RingEventType) => (point: Point) => {
    const index = getSegmentSelectedIndexByAngle(angleAt(point, center), segments);
    if (segments[index]?.color) onPick(index, phase);
  };
  useDragArea({
    contains: ({ x, y }) => {
      const distance = Math.hypot(x - center, y - center);
      return innerRadius <= distance && distance <= outerRadius;
    },
    onStart: pick("onTap"),
    onMove: pick("onDrag"),
    onEnd: pick("onDragEnd"),
    scrollViewRef,
  });
  return (
    <>
      <CircleContainer />
      {/* Shows between the segments, which may be as white as the page. */}
      <Disc color={cm.neutral.neutral3} radius={outerRadius} />
      <Drawing>
        {segments.map(({ color, startAngle, endAngle, isSelected }) => (
          <SectorV2
            endAngle={endAngle < startAngle ? endAngle + 360 : endAngle}
            fill={color}
            isSelected={isSelected}
            key={startAngle}
            startAngle={startAngle}
          />
        ))}
      </Drawing>
      <ValueStepper
        max={max}
        name={name}
        onStep={onStep}
        style={{ margin: center - outerRadius }}
        text={text}
        value={value}
      />
    </>
  );
}
