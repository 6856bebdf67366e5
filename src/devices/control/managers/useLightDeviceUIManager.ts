/*
 * Gives a page what a light looks like now, together with the functions that change it. The values
 * are read from the translator on each render. A setter either previews a value, for a control
 * that still moves, or sends it through the translator with `attempt` or `carryOut`. Once a colour
 * or temperature has gone through, it is kept in the recent picks and in the memory from which
 * `restoreLight` later brings the light back. The selected temperature slot is state of this hook,
 * so a change that comes from elsewhere has to be matched to a slot here.
 */
import { useRef, useState } from "react";
import { useOnChange } from "@/common/useOnChange";
import { useTheme } from "@/content/theme";
import { attempt, carryOut } from "@/core/attempt";
import { getTemperatureIndex, getTempIndexFromLocalStorage } from "@/core/colors";
import { translate } from "@/core/i18n";
import { DEFAULT_MIN_TEMPERATURE_VALUE, NO_TEMPERATURE_SLOT } from "../../constants";
import type { Device } from "../../Device";
import { DeviceTabFeatures, LightWorkMode, type SegmentModes } from "../../enums";
import { memoryOf, restoreLight } from "../restoreLight";
import type { LightActionTranslator } from "../translators/lightTranslators";
import type { TranslatorRef } from "../useActionTranslator";
import { useRecentColors, useRecentTemperatures } from "./useRecentPicks";

/**
 * Colour, temperature, scene and effects of a light. An alert tells of a failure, except that of a colour or a
 * temperature, which is passed on for the page to tell.
 */
export function useLightDeviceUIManager(device: Device, translator: TranslatorRef<LightActionTranslator>) {
  const { cm } = useTheme();
  const light = translator.current;
  const { temperatures, lightStateOn } = light;
  const lightMode = light.lightModeActive;
  // `||` and not `??`: a minimum or a temperature of 0 counts as missing too.
  const minTemperature = light.config.temperature_setting_values?.min || DEFAULT_MIN_TEMPERATURE_VALUE;
  const temperature = light.temperature || minTemperature;

  // "0xff8800" becomes "ff8800". The accent colour of the theme stands in when the light has no
  // colour.
  const localColor = light.color?.replace(/^0x/, "") || cm.accent.accent13;
  const [selectedTemperatureIndex, setSelectedTemperatureIndex] = useState(NO_TEMPERATURE_SLOT);
  const [colorsHistory, addColor] = useRecentColors(device.id);
  const [tempColorsHistory, addTemperature] = useRecentTemperatures(device.id);

  const memory = memoryOf(device);
  const keepsHistory = device.supportsFeature(DeviceTabFeatures.HISTORY);
  const presetMotions = device.fullModel?.display_config.presetMotions ?? [];

  /** The temperature that the user has just picked, whose slot is selected already. */
  const pickedTemperature = useRef<number>(undefined);

  const setLightMode = async (mode: LightWorkMode, localOnly = false): Promise<void> => {
    // Choosing the mode that is already active reads as "off" in the alert, any other mode as
    // "on". The word serves the message alone; the request is the same.
    const toggle = translate(mode === lightMode ? "tiles.light.off" : "tiles.light.on").toUpperCase();
    await attempt(light.setMode(mode, localOnly), {
      messageTx: "tiles.light.lightModeError",
      values: { lightMode: mode, toggle },
    });
  };

  const setColor = async (color: string): Promise<void> => {
    // A colour that didn't go through leaves no trace in the history or the memory. Neither write
    // is waited for, so the caller goes on as soon as the light has taken the colour.
    if (!(await carryOut(light.setColor(color)))) return;
    if (keepsHistory && color) void addColor({ segmentColor: color });
    void memory.setPrevColorTempToLocalStorage(color, "color");
  };

  const setTemperature = async ({ degrees, index }: { degrees: number; index: number }): Promise<void> => {
    // Both are set before the request: the slot shows at once, and the change handler below can
    // tell this pick from a change made elsewhere.
    setSelectedTemperatureIndex(index);
    pickedTemperature.current = degrees;
    if (!(await carryOut(light.setTemperature(degrees, index)))) return;
    // The history needs the slot's colour as well as its degrees, so a temperature that isn't
    // among the slots is remembered but gets no history entry.
    const segment = temperatures.find((candidate) => candidate.degrees === degrees);
    if (keepsHistory && segment) void addTemperature(segment);
    void memory.setPrevColorTempToLocalStorage(degrees, "temp");
  };

  // Shared by the light and the UV lamp, which differ only in the message. The word names the
  // state that was asked for: "off" while the lamp is on.
  const toggleLamp = async (
    messageTx: "tiles.light.deviceToggleError" | "deepTiles.petFountain.deviceUVLightToggleError",
  ): Promise<void> => {
    const toggle = translate(lightStateOn ? "tiles.light.off" : "tiles.light.on").toUpperCase();
    await carryOut(light.toggleLight(), { messageTx, values: { deviceName: device.name, toggle } });
  };

  useOnChange(temperature, async (kelvin) => {
    const isOwnPick = pickedTemperature.current === kelvin;
    // Cleared on each change, so a pick accounts for one change at most. If the light comes back
    // to the same temperature later, the slot is worked out anew.
    pickedTemperature.current = undefined;
    if (isOwnPick) return;
    // A failed read gives NaN, which is no slot. A stored 3 counts only if slot 3 has exactly this
    // temperature; otherwise the index is derived from the temperature.
    const stored = Number(await getTempIndexFromLocalStorage(device.id).catch(() => undefined));
    const isStored = temperatures[stored]?.degrees === kelvin;
    setSelectedTemperatureIndex(isStored ? stored : getTemperatureIndex(kelvin, temperatures));
    await memory.setPrevColorTempToLocalStorage(kelvin, "temp");
  });

  // Outside colour mode the watched value is undefined, so a colour reported there doesn't replace
  // the remembered one. Entering colour mode counts as a change and stores the colour.
  useOnChange(lightMode === LightWorkMode.COLOUR ? localColor : undefined, (color) => {
    if (color) void memory.setPrevColorTempToLocalStorage(color, "color");
  });

  return {
    localColor,
    setLocalColor: (color: string) => light.preview("color_setting_id", color),
    setColorToActionManager: setColor,
    colorsHistory,

    temperatures,
    localTemperature: temperature,
    setLocalTemperature: (degrees: number) => light.preview("temperature_setting_id", degrees),
    setTemperatureToActionManager: setTemperature,
    tempColorsHistory,
    // Sends no slot index, and adds nothing to the history the pick came from. The slot follows
    // from `light.temperature`, read after the request, because `temperature` is still that of the
    // render.
    async setHistoryTemperatureToActionManager({ degrees }: { degrees: number }): Promise<void> {
      if (!(await carryOut(light.setTemperature(degrees)))) return;
      setSelectedTemperatureIndex(getTemperatureIndex(light.temperature || minTemperature, temperatures));
      void memory.setPrevColorTempToLocalStorage(degrees, "temp");
    },
    selectedTemperatureIndex,
    setSelectedTemperatureIndex,

    selectedScene: light.scene ?? "",
    setSelectedScene: (scene: string) => light.preview("scene_setting_id", scene),
    async setSceneModeToActionManager(scene: string): Promise<void> {
      await carryOut(light.setScene(scene), {
        messageTx: "scene.settingSceneError",
        values: { deviceName: device.name, sceneMode: scene },
      });
    },

    lightMode,
    localLightMode: lightMode,
    setLightModeToActionManager: setLightMode,
    ...memory,
    // Goes back to the remembered mode, which may be a white temperature as well as a colour.
    async handleChangeLightModeToColor(): Promise<void> {
      await carryOut(restoreLight(device));
    },

    lightState: lightStateOn,
    toggleLightActiveToActionManager: () => toggleLamp("tiles.light.deviceToggleError"),

    /** Of the UV lamp of a pet fountain. */
    runtime: light.runtime,
    setCleanDeviceToActiveToActionManager: () => toggleLamp("deepTiles.petFountain.deviceUVLightToggleError"),

    effect: light.effect,
    effectsPresetList: presetMotions,
    // A motion answers to either of its two keys; the first match in the list wins.
    getEffectData: (key: number | undefined) =>
      presetMotions.find((motion) => motion.key === key || motion.secondary_key === key),
    /** Unless `localOnly` is false, only this phone shows it. */
    async setEffectToActionManager(effect: number, localOnly = true): Promise<void> {
      await attempt(light.setEffect(effect, localOnly), {
        messageTx: "deepTiles.ledStripPatternSelect.lightEffectError",
        values: { deviceName: device.name },
      });
    },

    segmentMode: light.segmentMode,
    segmentColors: light.segments,
    userColors: light.userColors,
    // As with the effect, a caller must pass false for `localOnly` to go beyond a local change.
    async setSegmentModeToActionManager(mode: SegmentModes, localOnly = true): Promise<void> {
      await attempt(light.setSegmentMode(mode, localOnly), {
        messageTx: "deepTiles.ledStripPatternSelect.lightModeError",
        values: { deviceName: device.name },
      });
    },
  };
}
