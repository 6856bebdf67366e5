import type { ReactNode } from "react";
import { translate } from "@/core/i18n";
import type { ScrollViewRef } from "@/platform/scroll";
import { nameColor } from "../colorName";
import {
  addColorHistoryItemByDeviceId,
  type ColorHistoryItem,
  setTemperatureIndexByDeviceId,
  type TemperatureHistoryItem,
} from "./history";
import { type RingChangeHandler, type RingEventType, storeIfAccepted } from "./ringChange";
import { type BandSegment, SegmentBand } from "./SegmentBand";
import { SvgContainer } from "./SvgContainer";

interface HistoryRingProps {
  onChange: RingChangeHandler;
  /** Under which the picks are kept. */
  uniqueId?: string;
  scrollViewRef?: ScrollViewRef;
  /** What the ring depends on besides. */
  deps?: readonly unknown[];
  children?: ReactNode;
}

export interface ColorHistoryProps extends HistoryRingProps {
  /** Newest first. */
  colorHistory: readonly ColorHistoryItem[];
  color?: string;
}

export interface TemperatureHistoryProps extends HistoryRingProps {
  /** Newest first. */
  temperatureHistory: readonly TemperatureHistoryItem[];
  /** Kelvin. */
  temperature?: number;
}

/** The colours that were used last. */
export function ColorHistory(props: ColorHistoryProps) {
  const { colorHistory, color, onChange, uniqueId = "color_picker_V2_test_id" } = props;
  const pick = (item: ColorHistoryItem, phase: RingEventType) => {
    const eventType = phase === "onTap" ? "onDrag" : phase;
    const answer = onChange({ mode: "color", value: item.color, eventType });
    void storeIfAccepted(answer, async () => {
      if (eventType === "onDragEnd") await addColorHistoryItemByDeviceId(uniqueId, { color: item.color });
    });
  };
  return (
    <HistoryRing
      {...props}
      isSelected={(item) => item.color === color}
      items={colorHistory}
      name={translate("deepTiles.ledStripPatternSelect.colors")}
      pick={pick}
      sayItem={(item) => nameColor(item.color)}
    />
  );
}

/** The colour temperatures that were used last. */
export function TemperatureHistory(props: TemperatureHistoryProps) {
  const { temperatureHistory, temperature, onChange, uniqueId = "temp_picker_V2_test_id" } = props;
  const pick = ({ index, temperature: value }: TemperatureHistoryItem, eventType: RingEventType) =>
    void storeIfAccepted(onChange({ mode: "temperature", value, eventType, index }), () =>
      setTemperatureIndexByDeviceId(uniqueId, index),
    );
  return (
    <HistoryRing
      {...props}
      isSelected={(item) => item.temperature === temperature}
      items={temperatureHistory}
      name={translate("deepTiles.ledStripPatternSelect.temperature")}
      pick={pick}
      sayItem={(item) => `${item.temperature} K`}
    />
  );
}

interface RecentItemsProps<Item> {
  items: readonly Item[];
  isSelected: (item: Item) => boolean;
  pick: (item: Item, phase: RingEventType) => void;
  name: string;
  sayItem: (item: Item) => string;
  scrollViewRef?: ScrollViewRef;
  children?: ReactNode;
}

/** The newest item starts at twelve o'clock, the older ones follow counter-clockwise. */
function HistoryRing<Item extends { color: string }>(props: RecentItemsProps<Item>) {
  const { items, isSelected, pick, name, sayItem, scrollViewRef, children } = props;
  const width = 360 / items.length;
  const segments = items.map(
    (item, index): BandSegment => ({
      color: item.color,
      startAngle: (90 + width * index) % 360,
      endAngle: (90 + width * (index + 1)) % 360,
      isSelected: isSelected(item),
    }),
  );
  const selected = items.findIndex(isSelected);
  const step = (direction: 1 | -1) => {
    const next = items[selected + direction];
    if (next) pick(next, "onDragEnd");
  };
  return (
    <SvgContainer>
      <SegmentBand
        max={items.length}
        name={name}
        onPick={(index, phase) => pick(items[index], phase)}
        onStep={step}
        scrollViewRef={scrollViewRef}
        segments={segments}
        text={items[selected] ? sayItem(items[selected]) : ""}
        value={selected + 1}
      />
      {children}
    </SvgContainer>
  );
}
