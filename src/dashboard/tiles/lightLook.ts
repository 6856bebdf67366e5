import type { TranslationKey } from "@/content/i18n";
import type { SemanticColors } from "@/content/semantic";
import {
  darkenColor,
  getColorContrastOnBoth,
  getTemperatureIndex,
  getTemperaturesRange,
  isColorDark,
  pickTextColorBasedOnBgColorAdvanced,
} from "@/core/colors";
import { LightColorTemperatureDefaultValue } from "@/core/enums";
import { type Device, LightWorkMode, SceneMode } from "@/devices";
import type { GroupTileActionTranslator } from "./groupTranslator";
import { outageOf } from "./stateLines";
import type { DeviceTileProps, GroupTileProps } from "./tileProps";

export type LightTileType = "light" | "light_strip";

const { MIN_TEMPERATURE, MAX_TEMPERATURE } = LightColorTemperatureDefaultValue;
const temperatures = getTemperaturesRange();

/** The tint of white light. */
function getWhiteTint(kelvin: number): string | undefined {
  const known = Math.min(Math.max(kelvin, MIN_TEMPERATURE), MAX_TEMPERATURE);
  return temperatures[getTemperatureIndex(known, temperatures)]?.segmentColor;
}

interface Surface {
  background: string;
  /** Stands on the lower edge, `level` percent high. */
  fill?: string;
  level?: number;
}

/** Between these levels the edge of the fill runs through the icons at the bottom of a tile. */
const ICON_LEVELS = [5, 35] as const;

/** Colours that can be read over the background, where the texts are, and where the icons are. */
export function getReadableColors({ background, fill = background, level = 0 }: Surface, cm: SemanticColors) {
  const { neutral1, neutral9 } = cm.neutral;
  const over = (color: string) => pickTextColorBasedOnBgColorAdvanced(color, neutral1, neutral9);
  const [from, to] = ICON_LEVELS;
  const isCut = level > from && level < to;
  return {
    text: over(background),
    icon: isCut
      ? getColorContrastOnBoth([background, fill], neutral1, neutral9)
      : over(level >= to ? fill : background),
  };
}

/** Some lights report black, or 0, while they have no colour. */
const hasColor = ({ lightMode, lightColour }: Pick<Device, "lightMode" | "lightColour">) =>
  lightMode === LightWorkMode.COLOUR && !["0", "#000000", undefined].includes(lightColour);

type Light = Pick<
  Device,
  "data" | "isSpotlightSupported" | "lightColour" | "lightMode" | "lightScene" | "updating"
>;

interface LightTileState {
  device: Light;
  isOn: boolean;
  editing: boolean;
  config: DeviceTileProps<LightTileType>["config"];
}

/** How the light shows on its tile. */
export function getLightLook({ device, isOn, editing, config }: LightTileState, cm: SemanticColors) {
  const { data, lightColour = "", lightMode, lightScene } = device;
  const shines = isOn && !device.updating && !editing;
  const isColored = shines && hasColor(device);
  const isInScene = lightScene !== undefined && lightMode?.includes(LightWorkMode.SCENE);
  const scene = isInScene ? ("scene" as const) : undefined;
  const program = lightMode === LightWorkMode.MUSIC ? ("music" as const) : scene;

  const { colorTemp } = data.light;
  const tint = colorTemp === undefined ? undefined : getWhiteTint(colorTemp);
  const white = tint ?? darkenColor(cm.neutral.neutral1, -10);
  const fill = isColored ? lightColour : device.isSpotlightSupported ? cm.accent.accent13 : white;
  /** A band of colours stands for music and scenes. */
  const band = shines ? program : undefined;
  const plain =
    editing || !config.features.dimmable ? config.background_color_active : darkenColor(fill, -40);
  return {
    band,
    /** Of the part of the tile up to the brightness. */
    fill,
    background: (band ? cm.inversesurfacecontainer : plain) ?? cm.surfacecontainer,
    isDark: band !== undefined || (isColored && isColorDark(lightColour)),
  };
}

interface LightLine {
  device: Pick<Device, "isAsleep" | "online" | "updating" | "lightScene">;
  isOn: boolean;
  isDimmable: boolean;
  hasTimer: boolean;
  band?: "music" | "scene";
}

/** Nothing where the tile shows the brightness, or the time that is left. */
export function getLightLine(light: LightLine): TranslationKey | undefined {
  const { device, isOn, hasTimer, band } = light;
  const outage = outageOf(device);
  if (outage) return `tiles.light.${outage}`;
  if (device.isAsleep) return "tiles.siren.activating";
  if (band === "music" && !hasTimer) return "tiles.light.syncToMusic";
  if (band === "scene" && !hasTimer) return `tiles.light.scene.${device.lightScene ?? SceneMode.NONE}`;
  if (!isOn && !hasTimer) return "tiles.light.off";
  return isOn && !light.isDimmable ? "tiles.light.on" : undefined;
}

interface LightGroupTileState {
  status: GroupTileActionTranslator;
  editing: boolean;
  config: GroupTileProps<"light_group" | "light_strip_group">["config"];
}

/** The colour that the members share, in which their tile is drawn. */
export function getLightGroupColor({ status, editing, config }: LightGroupTileState, cm: SemanticColors) {
  const { background_color = cm.surfacecontainer, background_color_active } = config;
  const own = (color: string) => ({ color, isDark: !status.showDefaultLightColor && isColorDark(color) });

  if (!editing && status.onlineDeviceTranslators.length === 0) return own(background_color);
  if ((editing || status.showDefaultLightColor) && background_color_active)
    return own(background_color_active);
  if (!status.active || status.noColorTemperatureScene) return own(background_color);
  const { lightColour, lightTemperature } = status;
  const shared = lightColour ?? (lightTemperature === undefined ? undefined : getWhiteTint(lightTemperature));
  // Members of different colours share a grey.
  return own(shared ?? cm.neutral.neutral3);
}
