/*
 * Ties the colour and temperature picker to a light. Two UI managers share the same device and
 * translator: one holds colour, temperature and their history, the other power and level. Picks
 * come back as reports, which are logged to analytics and then sent to the light; colour and
 * temperature go through attempt, with an error message that names the device. Which picker shows
 * and whether the history is open are local state.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { ColorReport } from "@/components/rings/ColorPicker";
import type { SegmentReport } from "@/components/rings/SegmentPicker";
import type { LevelReport } from "@/components/rings/useFill";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { attempt } from "@/core/attempt";
import { DeepTileTypes } from "@/core/enums";
import { CoreControlColorTempLight, type LightPicker } from "@/deep-tiles/core-controls";
import { useBaseDeviceUIManager, useLightDeviceUIManager } from "@/devices/control";
import { DeviceTabFeatures, LightFeatures, LightWorkMode } from "@/devices/enums";
import { choosePicker, type LightControlProps } from "./lightControl";

/**
 * The part that ring segments and history entries have in common, so pickTemperature can serve
 * both.
 */
type TemperaturePick = Pick<SegmentReport, "hex" | "degrees">;

// The services that count these know the misspelt name.
const SINGLE = { ingleDeviceOrGroup: "single device" };
/**
 * Given as the selected segment while the light shows a colour; as an index it matches no entry of
 * a list.
 */
const NO_SLOT = -1;

/**
 * "0" is a marker rather than a colour and must stay as it is: "ff8800" becomes "#ff8800", while
 * "#ff8800" and "0" come back unchanged.
 */
export const withHash = (color: string) => (color === "0" || color.includes("#") ? color : `#${color}`);

interface ColorTempLightControlProps extends LightControlProps {
  /**
   * Read on the first render only, as the start value of useState; a later change of this prop
   * doesn't move a mounted picker.
   */
  initialVariant: LightPicker;
}

/** Colour, temperature and brightness of a light. */
export const ColorTempLightControl = observer(function ColorTempLightControl(
  props: ColorTempLightControlProps,
) {
  const { device, deepTileActionTranslator, initialVariant, scrollViewRef } = props;
  const light = useLightDeviceUIManager(device, deepTileActionTranslator);
  const power = useBaseDeviceUIManager(device, deepTileActionTranslator);
  const [wanted, setVariant] = useState(initialVariant);
  // The wish stays in state and is put through choosePicker on each render, so code below must
  // read variant for what is on screen, not wanted.
  const variant = choosePicker(device, wanted);
  const [showsHistory, showHistory] = useState(false);

  const keepsHistory = device.supportsFeature(DeviceTabFeatures.HISTORY);
  const isColored = light.lightMode === LightWorkMode.COLOUR;
  const isStrip = device.data.device_type === DeepTileTypes.LIGHT_STRIP;

  // Asks for no more than the hex value, so that a tap in the history can use it as well as the
  // ring.
  const pickColor = ({ hex }: Pick<ColorReport, "hex">) => {
    Analytics.logTimedEvent(AnalyticsEvent.LIGHT_COLOR_TAP, {
      newColor: hex,
    });
    void attempt(light.setColorToActionManager(hex), {
      messageTx: "deepTiles.light.lightColorError",
      values: { deviceName: device.name },
    });
  };
  // The caller supplies the sending step, because a ring segment sends its index along with the
  // degrees and a history entry sends the degrees alone. The check, the logging and the error
  // message are the same for both.
  const pickTemperature = ({ hex, degrees }: TemperaturePick, send: (degrees: number) => Promise<void>) => {
    // A report without degrees is neither logged nor sent. Comparing with undefined lets 0
    // through.
    if (degrees === undefined) return;
    Analytics.logTimedEvent(AnalyticsEvent.LIGHT_TEMPERATURE_TAP, {
      newHex: hex,
      newDegrees: degrees,
      ...SINGLE,
    });
    void attempt(send(degrees), {
      messageTx: "deepTiles.light.lightTemperatureError",
      values: { deviceName: device.name },
    });
  };
  const pick = (report: ColorReport | SegmentReport) => {
    if (report.pickerType === "color") pickColor(report);
    else
      pickTemperature(report, (degrees) =>
        light.setTemperatureToActionManager({ degrees, index: report.index }),
      );
  };
  const pickBrightness = ({ isStop, value }: LevelReport) => {
    // Only the end of a drag at a new level counts. With the level at 40, stopping at 40 does
    // nothing, while stopping at 55 logs and sends 55.
    if (!isStop || value === power.level) return;
    Analytics.logTimedEvent(AnalyticsEvent.LIGHT_BRIGHTNESS_TAP, {
      newLevel: value,
      ...SINGLE,
    });
    void power.setLevelToActionManager(value);
  };

  return (
    <CoreControlColorTempLight
      active={power.isActive}
      brightness={power.level}
      centerIconName={isStrip ? "devicesStatusLightsLedStripOff" : undefined}
      centerText={isStrip ? "deepTiles.ledTuner" : undefined}
      colors={keepsHistory ? light.colorsHistory : []}
      degrees={light.localTemperature}
      enableHistory={keepsHistory}
      enableScenes={device.supportsFeature(LightFeatures.CUSTOM_SCENES)}
      enableTempColor={
        device.supportsFeature(LightFeatures.COLOR_TEMP) && device.supportsFeature(LightFeatures.COLOR_MODE)
      }
      minBrightness={deepTileActionTranslator.current.config.level_setting_values?.min ?? 1}
      onBrightnessChanged={pickBrightness}
      onDragEnd={pick}
      onHistoryColorSelected={pickColor}
      onHistoryTempSelected={(report) =>
        pickTemperature(report, (degrees) => light.setHistoryTemperatureToActionManager({ degrees }))
      }
      onPress={() => {
        // A press also brings back the picker that fits the light's present mode, even if the user
        // had switched to the other one.
        setVariant(isColored ? "color" : "temperature");
        void power.toggleActiveToActionManager();
      }}
      onPressHistory={() => showHistory(!showsHistory)}
      onPressTempColor={() => {
        // Starts from the picker on screen, not from the wish, so the switch is away from what the
        // user sees even where choosePicker decided otherwise.
        setVariant(variant === "color" ? "temperature" : "color");
        showHistory(false);
      }}
      scrollViewRef={scrollViewRef}
      segmentTemperatures={light.temperatures}
      selectedColor={withHash(light.localColor)}
      selectedTemp={isColored ? NO_SLOT : light.selectedTemperatureIndex}
      temperaturesHistory={keepsHistory ? light.tempColorsHistory : []}
      testID="CoreControlColorTempLight"
      toggleHistory={showsHistory}
      variant={variant}
    />
  );
});
