/*
 * Shows a lit light as one of three faces, colour, white temperature or scene, above a bar of
 * buttons, and a light that is off as a plain toggle. Which face is up and whether its history is
 * open are local state, read both by the faces and by the buttons that change them. The lists of
 * earlier picks decide which of these buttons can be pressed. The faces receive all props, so
 * their changes go straight to the caller.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import {
  getColorHistoryItemsByDeviceId,
  getTemperatureHistoryItemsByDeviceId,
  SubControl,
} from "@/components";
import { useTheme } from "@/content/theme";
import { squareByScreenSize } from "@/core/geometry";
import { translate } from "@/core/i18n";
import { CoreControlSceneV2, type CoreControlSceneV2Props } from "./CoreControlScene";
import { CoreControlToggleV2 } from "./CoreControlToggleV2";
import {
  ANY_LIGHT,
  ColorControl,
  ColorTemperatureControl,
  ColorTemperatureHistoryControl,
  type FaceProps,
  LightColorHistoryControl,
  useStored,
} from "./lightFaces";
import { countHistoryTap, countPickerTap, getPickerButtons, type LightPicker } from "./pickerButtons";

export interface CoreControlColorTemperatureLightProps
  extends FaceProps,
    Pick<CoreControlSceneV2Props, "scene" | "onPress"> {
  /** Whether the light is on. */
  active?: boolean;
  /** What shows first. */
  variant?: LightPicker | "scene";
  /**
   * Matters only while the light is off: "light_strip" gets the strip's icon and name, and every
   * other value gets those of a bulb.
   */
  lightType?: string;
  /** What there are buttons for. */
  supportedFeatures: Readonly<Record<"history" | "colors" | "temperature" | "scenes", boolean>>;
  /**
   * Called when the button for the other picker is pressed, with the picker that comes next.
   * Neither the first render nor the history button calls it.
   */
  onViewChanged?: (picker: LightPicker) => void;
  onPressSaveScene?: () => void;
  sceneColors?: readonly string[];
}

const styles = StyleSheet.create({
  column: { width: "100%", alignItems: "center" },
  bar: { width: squareByScreenSize() },
});

/** Picks a light's colour, the temperature of its white and its brightness, on rings of the second generation. */
export function CoreControlColorTemperatureLight(props: CoreControlColorTemperatureLightProps) {
  const { active = false, variant = "color", lightType = "light_strip", supportedFeatures } = props;
  const { color, temperature, uniqueId = ANY_LIGHT, scene } = props;
  const { cm, iconSizes, spacing } = useTheme();
  // The variant is only the starting value, so a later change of the prop doesn't move the face.
  const [face, setFace] = useState(variant);
  const [showsHistory, showHistory] = useState(false);
  // The third argument differs after a new colour and after opening or closing the history, as
  // when "#ff0000 false" becomes "#ff0000 true".
  const colors = useStored(getColorHistoryItemsByDeviceId, uniqueId, `${color} ${showsHistory}`);
  const temperatures = useStored(
    getTemperatureHistoryItemsByDeviceId,
    uniqueId,
    `${temperature} ${showsHistory}`,
  );

  // This return has to stay below the hooks, since React needs the same hooks in the same order on
  // each render. The face and the open history therefore also outlast a time when the light is
  // off.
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
  // A scene counts as temperature here and in `picker`, so the button beside it leads to the
  // colours.
  const [picks, otherPicks] = face === "color" ? [colors, temperatures] : [temperatures, colors];
  // A history needs two picks to be worth opening. With the history open, three stored colours and
  // one temperature, the button to the temperature is disabled, because it would lead to a history
  // that is too short. The scene face is exempt from both checks.
  const buttons = getPickerButtons({
    picker,
    showsHistory,
    iconSize: iconSizes.sizes[3],
    history: supportedFeatures.history && {
      disabled: face !== "scene" && picks.length < 2,
      onPress: () => {
        countHistoryTap(!showsHistory);
        showHistory(!showsHistory);
      },
    },
    otherPicker: supportedFeatures.colors &&
      supportedFeatures.temperature && {
        disabled: showsHistory && face !== "scene" && otherPicks.length < 2,
        onPress: () => {
          const next = face === "color" ? "temperature" : "color";
          countPickerTap(next);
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
        (showsHistory ? <LightColorHistoryControl {...props} items={colors} /> : <ColorControl {...props} />)}
      {face === "temperature" &&
        (showsHistory ? (
          <ColorTemperatureHistoryControl {...props} items={temperatures} />
        ) : (
          <ColorTemperatureControl {...props} />
        ))}
      <View style={[styles.bar, { paddingTop: spacing.sizes[4] }]}>
        <SubControl items={buttons} staysBelow />
      </View>
    </View>
  );
}
