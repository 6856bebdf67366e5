import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useOnChange } from "@/common/useOnChange";
import {
  type ColorHistoryItem,
  getColorHistoryItemsByDeviceId,
  getTemperatureHistoryItemsByDeviceId,
  getTemperatureIndexByDeviceId,
  Icon,
  type RingChangeEvent,
  RingV2,
  SingleSliderCenterUiV2,
  SubControl,
  setTemperatureIndexByDeviceId,
  type TemperatureHistoryItem,
} from "@/components";
import { useDraggedValue } from "@/components/rings/useDraggedValue";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { getColorContrast, getTemperatureIndex, getTemperaturesRange } from "@/core/colors";
import { DateTimeUtils } from "@/core/dateTime";
import { squareByScreenSize } from "@/core/geometry";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import type { ScrollViewRef } from "@/platform/scroll";
import { CoreControlSceneV2, type CoreControlSceneV2Props } from "./CoreControlScene";
import { CoreControlToggleV2 } from "./CoreControlToggleV2";
import { getPickerButtons, type LightPicker } from "./pickerButtons";

interface FaceProps {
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
  scrollViewRef?: ScrollViewRef;
}

export interface CoreControlColorTemperatureLightProps
  extends FaceProps,
    Pick<CoreControlSceneV2Props, "scene" | "onPress"> {
  /** Whether the light is on. */
  active?: boolean;
  /** What shows first. */
  variant?: LightPicker | "scene";
  lightType?: string;
  /** What there are buttons for. */
  supportedFeatures: Readonly<Record<"history" | "colors" | "temperature" | "scenes", boolean>>;
  onViewChanged?: (picker: LightPicker) => void;
  onPressSaveScene?: () => void;
  sceneColors?: readonly string[];
}

const WARM_WHITE = 2700;
const NO_COLOR = "0";
const ANY_LIGHT = "light";

const styles = StyleSheet.create({
  column: { width: "100%", alignItems: "center" },
  bar: { width: squareByScreenSize() },
});

/** What is kept under `id`, read again whenever `picked` is another one. */
function useStored<Item>(read: (id: string) => Promise<Item[]>, id: string, picked: unknown) {
  const [items, setItems] = useState<readonly Item[]>([]);
  useOnChange(`${id} ${picked}`, () =>
    read(id).then(setItems, (error: unknown) => logger.error("The last picks can't be read:", error)),
  );
  return items;
}

/** Picks a light's colour, the temperature of its white and its brightness, on rings of the second generation. */
export function CoreControlColorTemperatureLight(props: CoreControlColorTemperatureLightProps) {
  const { active = false, variant = "color", lightType = "light_strip", supportedFeatures } = props;
  const { color, temperature, uniqueId = ANY_LIGHT, scene } = props;
  const { cm, iconSizes, spacing } = useTheme();
  const [face, setFace] = useState(variant);
  const [showsHistory, showHistory] = useState(false);
  const colors = useStored(getColorHistoryItemsByDeviceId, uniqueId, `${color} ${showsHistory}`);
  const temperatures = useStored(
    getTemperatureHistoryItemsByDeviceId,
    uniqueId,
    `${temperature} ${showsHistory}`,
  );

  if (!active) {
    const isStrip = lightType === "light_strip";
    return (
      <CoreControlToggleV2
        color={cm.primary.surface}
        iconInactive={isStrip ? "devicesStatusLightsLedStripOff" : "devicesStatusLightsLightbulbOff"}
        topText={translate(isStrip ? "deepTiles.ledTuner" : "deepTiles.lightTuner")}
      />
    );
  }

  const picker: LightPicker = face === "color" ? "color" : "temperature";
  const [picks, otherPicks] = face === "color" ? [colors, temperatures] : [temperatures, colors];
  const count = (event: AnalyticsEvent, newState: string | boolean) =>
    Analytics.logEvent(event, { newState, timestamp: DateTimeUtils.timestamp });
  const buttons = getPickerButtons({
    picker,
    showsHistory,
    iconSize: iconSizes.sizes[3],
    history: supportedFeatures.history && {
      disabled: face !== "scene" && picks.length < 2,
      onPress: () => {
        count(AnalyticsEvent.HISTORY_TAP, !showsHistory);
        showHistory(!showsHistory);
      },
    },
    otherPicker: supportedFeatures.colors &&
      supportedFeatures.temperature && {
        disabled: showsHistory && face !== "scene" && otherPicks.length < 2,
        onPress: () => {
          const next = face === "color" ? "temperature" : "color";
          count(
            AnalyticsEvent.LIGHT_COLORS_TEMPERATURE__TOGGLE_TAP,
            next === "color" ? "Colors" : "Temperature",
          );
          setFace(next);
          props.onViewChanged?.(next);
        },
      },
    saveScene: supportedFeatures.scenes && { onPress: props.onPressSaveScene },
  });

  return (
    <View style={styles.column}>
      {face === "scene" && scene !== undefined && (
        <CoreControlSceneV2 gradientColors={props.sceneColors} onPress={props.onPress} scene={scene} />
      )}
      {face === "color" &&
        (showsHistory ? <RecentColors {...props} items={colors} /> : <ColorControl {...props} />)}
      {face === "temperature" &&
        (showsHistory ? <RecentTemperatures {...props} items={temperatures} /> : <Temperature {...props} />)}
      <View style={[styles.bar, { paddingTop: spacing.sizes[4] }]}>
        <SubControl items={buttons} />
      </View>
    </View>
  );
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

function RecentColors({ items, ...props }: FaceProps & { items: readonly ColorHistoryItem[] }) {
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

function Temperature({ temperature = WARM_WHITE, uniqueId = ANY_LIGHT, onChange, ...props }: FaceProps) {
  const [shown, drag] = useDraggedValue(temperature);
  useOnChange(`${uniqueId} ${temperature}`, () => chooseSlot(uniqueId, temperature).catch(complain));
  const slot = slotOf(shown);

  const pick = (event: RingChangeEvent) => {
    drag(Number(event.value), event.eventType === "onDrag");
    // Also for a pick that its owner doesn't accept: the mark is where the finger was.
    setTemperatureIndexByDeviceId(uniqueId, event.segment?.index ?? 0).catch(complain);
    return onChange(event);
  };
  return (
    <RingV2.TemperaturePickerV2
      onChange={pick}
      scrollViewRef={props.scrollViewRef}
      temperature={slot?.degrees}
      uniqueId={uniqueId}
    >
      <Brightness {...props} color={slot?.segmentColor} />
    </RingV2.TemperaturePickerV2>
  );
}

function RecentTemperatures({ items, ...props }: FaceProps & { items: readonly TemperatureHistoryItem[] }) {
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

type BrightnessProps = Pick<FaceProps, "color" | "brightness" | "onSlide" | "scrollViewRef">;

function Brightness({ color = NO_COLOR, brightness = 1, onSlide, scrollViewRef }: BrightnessProps) {
  const { cm, iconSizes } = useTheme();
  const [level, drag] = useDraggedValue(brightness);
  const backgroundColor = color === NO_COLOR ? cm.neutral.neutral1 : color;
  return (
    <SingleSliderCenterUiV2
      backgroundColor={backgroundColor}
      borderColor={cm.scrim.onsurface}
      bottomContent={`${Math.round(level)}%`}
      centerContent={
        <Icon
          color={getColorContrast(backgroundColor)}
          name="devicesStatusBrightness"
          size={iconSizes.sizes[8]}
        />
      }
      onValueChange={(value, phase) => {
        drag(value, phase !== "stop");
        if (phase === "stop") onSlide(value, phase);
      }}
      pressable
      scrollViewRef={scrollViewRef}
      topContent={translate("deepTiles.light.brightness")}
      value={level}
    />
  );
}
