/*
 * Lets a finger or a screen reader pick a colour temperature from a ring of segments. The slots of
 * the temperature range are laid out clockwise and turned round for `SegmentBand`, which counts
 * the other way. Either kind of pick goes through the same handler, which asks `onChange` first
 * and leaves the storing to `storeIfAccepted`. The stored index comes back to tell which of two
 * segments with the same temperature is marked.
 */
import type { ReactNode } from "react";
import { getTemperaturesRange } from "@/core/colors";
import { translate } from "@/core/i18n";
import type { ScrollViewRef } from "@/platform/scroll";
import { addTemperatureHistoryItemByDeviceId, setTemperatureIndexByDeviceId } from "./history";
import {
  type RingChangeHandler,
  type RingEventType,
  storeIfAccepted,
  type TemperatureRingSegment,
} from "./ringChange";
import { SegmentBand } from "./SegmentBand";
import { SvgContainer } from "./SvgContainer";
import { useTemperatureIndex } from "./useTemperatureIndex";

export interface TemperaturePickerV2Props {
  /** Kelvin, as all temperatures here. */
  temperature?: number;
  onChange: RingChangeHandler;
  minTemperature?: number;
  maxTemperature?: number;
  /** Under which the picks are kept. */
  uniqueId?: string;
  scrollViewRef?: ScrollViewRef;
  /** What the ring depends on besides. */
  deps?: readonly unknown[];
  children?: ReactNode;
}

/** From warm at the top to cool at the bottom, on the right. */
const FROM_WARM_TO_COOL = [12, 13, 14, 15, 0, 1, 2, 3, 4];

/**
 * Brings an angle into 0 up to 360, given that it is not below -360: -11.25 becomes 348.75.
 */
const lap = (angle: number) => (angle + 360) % 360;

/** Each temperature between the warmest and the coolest has two segments, one on either side of the ring. */
function temperatureSegments(min?: number, max?: number): TemperatureRingSegment[] {
  // Slot 0 is centred on three o'clock, hence the halves. With 16 slots each is 22.5 wide, slot 0
  // runs from 348.75 to 11.25 and slot 12 has its middle at the top.
  const range = getTemperaturesRange(min, max);
  const width = 360 / range.length;
  return range.map((slot, index) => ({
    ...slot,
    index,
    floorK: slot.degrees,
    startAngle: lap(width * (index - 0.5)),
    endAngle: lap(width * (index + 0.5)),
  }));
}

export function TemperaturePickerV2(props: TemperaturePickerV2Props) {
  const { temperature, onChange, uniqueId = "temp_picker_V2_test_id", scrollViewRef, children } = props;
  const segments = temperatureSegments(props.minTemperature, props.maxTemperature);
  const stored = useTemperatureIndex(uniqueId);

  const pick = (index: number, eventType: RingEventType) => {
    const segment = segments[index];
    const { floorK, segmentColor } = segment;
    const answer = onChange({ mode: "temperature", value: floorK, eventType, segment });
    void storeIfAccepted(answer, async () => {
      if (eventType === "onDragEnd") {
        const item = { index, color: segmentColor, temperature: floorK };
        // Only the end of a pick enters the history; the index is stored in every phase.
        await addTemperatureHistoryItemByDeviceId(uniqueId, item);
      }
      await setTemperatureIndexByDeviceId(uniqueId, index);
    });
  };
  // -1 if no segment on the right has this temperature. A step up then picks the warmest and a
  // step down nothing, as at either end of the list.
  const place = FROM_WARM_TO_COOL.findIndex((index) => segments[index].floorK === temperature);
  const step = (direction: 1 | -1) => {
    const next = FROM_WARM_TO_COOL[place + direction];
    if (next !== undefined) pick(next, "onDragEnd");
  };

  return (
    <SvgContainer>
      <SegmentBand
        max={FROM_WARM_TO_COOL.length}
        name={translate("deepTiles.ledStripPatternSelect.temperature")}
        onPick={pick}
        onStep={step}
        scrollViewRef={scrollViewRef}
        segments={segments.map(({ index, floorK, segmentColor, startAngle, endAngle }) => ({
          color: segmentColor,
          // These count clockwise.
          startAngle: lap(-endAngle),
          endAngle: lap(-startAngle),
          isSelected: index === stored && floorK === temperature,
        }))}
        text={temperature ? `${temperature} K` : ""}
        value={place + 1}
      />
      {children}
    </SvgContainer>
  );
}
