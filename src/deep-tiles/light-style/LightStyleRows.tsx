import { ListItem, ListItemVariants } from "@/components";
import { getTemperatureIndex, getTemperaturesRange } from "@/core/colors";
import { LightColorTemperatureDefaultValue } from "@/core/enums";
import { translate } from "@/core/i18n";
import type { Device } from "@/devices";
import { PresetSceneRow } from "./PresetSceneRow";

export type LightKind = "color" | "temperature" | "scene";

/** How a light is to shine, as a scene or a rule says it. */
export interface LightStyle {
  kind: LightKind;
  /** "#rrggbb" */
  color?: string;
  /** Kelvin. */
  temperature?: number;
  /** In percent. */
  brightness: number;
  /** One of the scenes that the light brings along. */
  sceneName?: string;
}

interface LightStyleRowsProps {
  device: Device;
  style: LightStyle;
  onChoose: (kind: LightKind) => void;
  /** Each opens a page; what has none has no row either. */
  onEditColor?: () => void;
  onSelectScene?: () => void;
  testID: string;
}

const whites = getTemperaturesRange();

function swatchOf({ kind, color, temperature }: LightStyle): string {
  const white = temperature && whites[getTemperatureIndex(temperature, whites)]?.segmentColor;
  const isWhite = kind === "temperature" || !color;
  return (isWhite && white) || color || LightColorTemperatureDefaultValue.COLOR;
}

/** The ways in which a light can shine, of which one is chosen: in a colour or a white, or in a scene of its own. */
export function LightStyleRows(props: LightStyleRowsProps) {
  const { device, style, onChoose, onEditColor, onSelectScene, testID } = props;
  const preset = device.lightPresentScenes?.find(({ value }) => value === style.sceneName);
  const toScenes = { type: "icon", iconName: "chevronRight", onPress: onSelectScene } as const;
  return (
    <>
      {onEditColor && (
        <ListItem
          colors={[swatchOf(style)]}
          labels={[translate("deviceSettings.percentBrightness", { percent: style.brightness })]}
          leftIconName="devicesStatusLightsLightbulbOn"
          onPress={() => onChoose(style.temperature ? "temperature" : "color")}
          rightItem={{ type: "icon", iconName: "edit", onPress: onEditColor }}
          selected={style.kind !== "scene"}
          testID={`${testID}_light_style_listItem`}
          titleTx="deviceSettings.selectColor"
          variant={ListItemVariants.COLOR_BAR}
          version={2}
        />
      )}
      {onSelectScene &&
        (preset ? (
          <PresetSceneRow
            leftIconName="devicesStatusScenes"
            onPress={() => onChoose("scene")}
            preset={preset}
            rightItem={toScenes}
            selected={style.kind === "scene"}
            testID={`${testID}_light_scene_listItem`}
          />
        ) : (
          <ListItem
            leftIconName="devicesStatusScenes"
            onPress={onSelectScene}
            rightItem={toScenes}
            testID={`${testID}_light_scene_listItem_empty`}
            titleTx="deviceSettings.selectAScene"
            variant={ListItemVariants.COLOR_BAR}
            version={2}
          />
        ))}
    </>
  );
}
