import { useState } from "react";
import { useOnChange } from "@/common/useOnChange";
import {
  type ColorHistoryItem,
  getTemperatureIndexByDeviceId,
  Icon,
  type RingChangeEvent,
  RingV2,
  SingleSliderCenterUiV2,
  setTemperatureIndexByDeviceId,
  type TemperatureHistoryItem,
} from "@/components";
import { useDraggedValue } from "@/components/rings/useDraggedValue";
import { useTheme } from "@/content/theme";
import { getColorContrast, getTemperatureIndex, getTemperaturesRange, isColorBright } from "@/core/colors";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { formatPercent } from "@/core/numbers";
import type { ScrollViewRef } from "@/platform/scroll";

export interface FaceProps {
  /** "#rrggbb", or "0" for none. */
  color?: string;
  /** Kelvin; 0 for none. */
  temperature?: number;
  /** In percent. */
  brightness?: number;
  /** Under which the picks are kept. */
  uniqueId?: string;
  /** Only a pick that is answered with true enters the history. */
  onChange: (event: RingChangeEvent) => Promise<boolean>;
  onSlide: (brightness: number, phase: "stop") => void;
  /** Whether the level in the middle casts a shadow. */
  isRaised?: boolean;
  scrollViewRef?: ScrollViewRef;
}

const WARM_WHITE = 2700;
const NO_COLOR = "0";
export const ANY_LIGHT = "light";

/** What is kept under `id`, read again whenever `picked` is another one. */
export function useStored<Item>(read: (id: string) => Promise<Item[]>, id: string, picked: unknown) {
  const [items, setItems] = useState<readonly Item[]>([]);
  useOnChange(`${id} ${picked}`, () =>
    read(id).then(setItems, (error: unknown) => logger.error("The last picks can't be read:", error)),
  );
  return items;
}

/** The wheel of colours. */
export function ColorControl({ color = "#FFFFFF", uniqueId = ANY_LIGHT, ...props }: FaceProps) {
  return (
    <RingV2.ColorPickerV2
      color={color}
      indicator={color !== NO_COLOR}
      onChange={props.onChange}
      scrollViewRef={props.scrollViewRef}
      uniqueId={uniqueId}
    >
      <Brightness {...props} color={color} />
    </RingV2.ColorPickerV2>
  );
}

export function LightColorHistoryControl({
  items,
  ...props
}: FaceProps & { items: readonly ColorHistoryItem[] }) {
  const { color = "#FFFFFF", uniqueId = ANY_LIGHT, onChange, scrollViewRef } = props;
  return (
    <RingV2.ColorHistory
      color={color}
      colorHistory={items}
      onChange={onChange}
      scrollViewRef={scrollViewRef}
      uniqueId={uniqueId}
    >
      <Brightness {...props} color={color} />
    </RingV2.ColorHistory>
  );
}

const slots = getTemperaturesRange();

/** The slot of the ring that stands for a temperature, also for one between two slots. */
const slotOf = (kelvin: number) => slots[getTemperatureIndex(kelvin, slots)];

/**
 * Lamps of one kind share the slot that was picked last, and each temperature but the ends has two. So a lamp takes
 * the stored slot only when it has its temperature, and else the first one that has it.
 */
async function chooseSlot(id: string, kelvin: number): Promise<void> {
  const index = getTemperatureIndex(kelvin, slots);
  if (index < 0) return;
  const stored = await getTemperatureIndexByDeviceId(id);
  if (slots[stored]?.degrees !== slots[index].degrees) await setTemperatureIndexByDeviceId(id, index);
}

const complain = (error: unknown) => logger.error("A picked temperature can't be kept:", error);

interface TemperatureProps extends FaceProps {
  /** Leaves the mark where it is until the owner has accepted the pick. */
  waits?: boolean;
}

export function ColorTemperatureControl({ waits, onChange, ...props }: TemperatureProps) {
  const { temperature = WARM_WHITE, uniqueId = ANY_LIGHT } = props;
  const [dragged, drag] = useDraggedValue(temperature);
  useOnChange(`${uniqueId} ${temperature}`, () => chooseSlot(uniqueId, temperature).catch(complain));
  const slot = slotOf(waits ? temperature : dragged);

  const pick = (event: RingChangeEvent) => {
    drag(Number(event.value), event.eventType === "onDrag");
    // Also for a pick that its owner doesn't accept: the mark is where the finger was.
    setTemperatureIndexByDeviceId(uniqueId, event.segment?.index ?? 0).catch(complain);
    return onChange(event);
  };
  return (
    <RingV2.TemperaturePickerV2
      onChange={waits ? onChange : pick}
      scrollViewRef={props.scrollViewRef}
      temperature={slot?.degrees}
      uniqueId={uniqueId}
    >
      <Brightness {...props} color={slot?.segmentColor} />
    </RingV2.TemperaturePickerV2>
  );
}

export function ColorTemperatureHistoryControl({
  items,
  ...props
}: FaceProps & { items: readonly TemperatureHistoryItem[] }) {
  const { temperature = WARM_WHITE, uniqueId = ANY_LIGHT, onChange, scrollViewRef } = props;
  return (
    <RingV2.TemperatureHistory
      onChange={onChange}
      scrollViewRef={scrollViewRef}
      temperature={temperature}
      temperatureHistory={items}
      uniqueId={uniqueId}
    >
      <Brightness {...props} color={slotOf(temperature)?.segmentColor} />
    </RingV2.TemperatureHistory>
  );
}

type BrightnessProps = Pick<FaceProps, "color" | "brightness" | "onSlide" | "isRaised" | "scrollViewRef">;

export function Brightness({ color = NO_COLOR, brightness = 1, isRaised = true, ...props }: BrightnessProps) {
  const { cm, iconSizes } = useTheme();
  const [level, drag] = useDraggedValue(brightness);
  const backgroundColor = color === NO_COLOR ? cm.neutral.neutral1 : color;
  return (
    <SingleSliderCenterUiV2
      backgroundColor={backgroundColor}
      borderColor={isColorBright(backgroundColor) ? cm.neutral.neutral2 : cm.scrim.onsurface}
      bottomContent={formatPercent(Math.round(level))}
      centerContent={
        <Icon
          color={getColorContrast(backgroundColor)}
          name="devicesStatusBrightness"
          size={iconSizes.sizes[8]}
        />
      }
      onValueChange={(value, phase) => {
        drag(value, phase !== "stop");
        if (phase === "stop") props.onSlide(value, phase);
      }}
      pressable={isRaised}
      scrollViewRef={props.scrollViewRef}
      topContent={translate("deepTiles.light.brightness")}
      value={level}
    />
  );
}
