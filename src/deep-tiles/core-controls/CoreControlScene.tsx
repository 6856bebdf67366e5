/*
 * Draws a light's ring in two forms: lit, with the name of the scene written below, or off, with
 * an icon and a text the caller may choose. Neither component keeps state, and the first passes
 * the same `onPress` to both of its forms, so the caller tells from its own state whether a press
 * leaves the scene or turns the light on. The second-generation component has the lit form alone,
 * and shares the column style and the wording of the name.
 */
import { StyleSheet, View } from "react-native";
import { Icon, IconCenterUiV2, Ring, RingV2, Text } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { IconCenter } from "./IconCenter";
import { TourHint } from "./TourHint";

export interface CoreControlSceneProps {
  /** Whether the light is on. */
  isActive: boolean;
  scene?: string;
  /**
   * Reaches the ring while the light is on; the ring of a light that is off gets one muted colour.
   */
  gradientColors?: readonly string[];
  onPress?: () => void;
  /** The next two show while it is off. */
  centerIconName?: IconName;
  centerText?: TranslationKey;
  /**
   * Turned round on its way to `sceneLine`: true picks the plain wording, while false or nothing
   * picks the quoted one.
   */
  hideInvertedCommas?: boolean;
  /**
   * Set on the lit ring, so it cannot be found while the light is off.
   */
  testID?: string;
}

const styles = StyleSheet.create({ column: { width: "100%", alignItems: "center" } });

/**
 * The second-generation component passes the name alone and thus relies on the default for its
 * quotation marks.
 */
const sceneLine = (scene = "", isQuoted = true) =>
  translate(isQuoted ? "deepTiles.light.quotedScene" : "deepTiles.light.namedScene", { scene });

/** A light that shows a scene, and the way out of it. */
export function CoreControlScene(props: CoreControlSceneProps) {
  const { isActive, scene, gradientColors, onPress, testID } = props;
  const { cm, spacing } = useTheme();
  // The hint stands outside the branch, so it stays mounted when the light goes on or off and
  // learns of that through `active`.
  return (
    <View style={styles.column}>
      <TourHint active={isActive} feature="scene" />
      {isActive ? (
        <>
          <Ring active gradientColors={gradientColors} testID={testID} variant="default">
            <IconCenter
              bottomText={translate("deepTiles.light.deactivate")}
              icon="devicesStatusScenes"
              isLit
              onPress={onPress}
              topText={translate("deepTiles.light.scene")}
            />
          </Ring>
          <Text
            preset="bodySmall"
            style={{ marginTop: spacing.sizes[7] }}
            text={sceneLine(scene, !props.hideInvertedCommas)}
          />
        </>
      ) : (
        <Ring active={false} color={cm.onsurfacevariant} variant="default">
          <IconCenter
            bottomText={translate("deepTiles.turnOn")}
            icon={props.centerIconName ?? "devicesStatusLightsLightbulbOff"}
            isLit={false}
            onPress={onPress}
            topText={translate(props.centerText ?? "deepTiles.lightTuner")}
          />
        </Ring>
      )}
    </View>
  );
}

/**
 * Leaves out `isActive`, so the caller must render this for a lit light and something else for one
 * that is off. `Pick` keeps the shared types in step with the first component.
 */
export type CoreControlSceneV2Props = Pick<CoreControlSceneProps, "scene" | "gradientColors" | "onPress">;

/** The same on a ring of the second generation, for a light that is on. */
export function CoreControlSceneV2({ scene, gradientColors, onPress }: CoreControlSceneV2Props) {
  const { cm, iconSizes, spacing } = useTheme();
  return (
    <View style={styles.column}>
      <RingV2.Default active color={cm.primary.surface} gradientColors={gradientColors}>
        <IconCenterUiV2
          backgroundColor={cm.surface}
          bottomContent={translate("deepTiles.light.deactivate")}
          centerContent={<Icon color={cm.onsurface} name="devicesStatusScenes" size={iconSizes.sizes[8]} />}
          onPress={onPress}
          topContent={translate("deepTiles.light.scene")}
        />
      </RingV2.Default>
      <Text preset="bodySmall" style={{ marginTop: spacing.sizes[3] }} text={sceneLine(scene)} version={2} />
    </View>
  );
}
