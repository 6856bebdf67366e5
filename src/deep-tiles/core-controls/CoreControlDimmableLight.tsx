import type { StyleProp, TextStyle } from "react-native";
import { CenterUi, Ring } from "@/components";
import type { SliderReport } from "@/components/rings/SliderRing";
import { useDraggedValue } from "@/components/rings/useDraggedValue";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import type { ScrollViewRef } from "@/platform/scroll";
import { IconCenter } from "./IconCenter";
import { MotionActivation } from "./MotionActivation";

interface LevelProps {
  /** Whether the light is on. */
  active?: boolean;
  /** In percent. */
  value?: number;
  onDragStart?: (report: SliderReport) => void;
  onDrag?: (report: SliderReport) => void;
  onDragEnd?: (report: SliderReport) => void;
  /** Of the middle while the light is off. */
  onPress?: () => void;
  scrollViewRef?: ScrollViewRef;
  testID?: string;
}

export interface CoreControlDimmableLightProps extends LevelProps {
  ringColor?: string;
  /** Of the ring beyond the level. */
  accentColor?: string;
  indicatorColor?: string;
  topContent?: string;
  topContentStyle?: StyleProp<TextStyle>;
  /** While the light is off. */
  centerContent?: IconName;
  /** Instead of the level. */
  centerContentOverride?: string;
  centerContentStyle?: StyleProp<TextStyle>;
  showSpecialCharacter?: boolean;
  /** While the light is off. */
  bottomContent?: string;
  /** For a light that a press in the middle also switches off. */
  turnOffContent?: string;
}

/** At the very end the handle would lie at the start again. */
const FULL = 99.9;

/** Dims a light. While it is off, a press in the middle switches it on. */
export function CoreControlDimmableLight(props: CoreControlDimmableLightProps) {
  const { active = true, value = 0, onPress, ringColor, accentColor, indicatorColor, ...rest } = props;
  const { cm } = useTheme();
  // Somebody else's change waits until the finger has gone.
  const [shown, drag] = useDraggedValue(value);
  const follow = (tell?: (report: SliderReport) => void) => (report: SliderReport) => {
    drag(report.percentage, report.eventType !== "onDragEnd");
    tell?.(report);
  };
  const name = props.topContent ?? translate("deepTiles.dimmableLight.brightness");
  return (
    <Ring
      accentColor={accentColor ?? cm.surfacecontainer}
      accessibilityLabel={name}
      btnRadius={20}
      color={ringColor}
      controlled={!active}
      indicatorColor={indicatorColor}
      onDrag={follow(rest.onDrag)}
      onDragEnd={follow(rest.onDragEnd)}
      onDragStart={follow(rest.onDragStart)}
      scrollViewRef={rest.scrollViewRef}
      startPosition="bottom"
      testID={rest.testID}
      value={active ? (value > 99 ? FULL : value) : 0}
      variant="slider"
    >
      {active ? (
        <CenterUi
          backgroundColor={cm.surface}
          bottomContent={rest.turnOffContent}
          bottomContentStyle={{ color: cm.onsurface }}
          centerContent={rest.centerContentOverride ?? `${Math.round(shown)}%`}
          centerContentStyle={rest.centerContentStyle}
          onPress={rest.turnOffContent ? onPress : undefined}
          showSpecialCharacter={rest.showSpecialCharacter}
          topContent={name}
          topContentStyle={[{ color: cm.onsurface }, rest.topContentStyle]}
          variant="text"
        />
      ) : (
        <IconCenter
          bottomText={rest.bottomContent ?? translate("deepTiles.dimmableLight.turnOn")}
          icon={rest.centerContent ?? "devicesStatusLightsLightbulbOff"}
          isLit={false}
          onPress={onPress}
          topText={props.topContent ?? translate("deepTiles.dimmableLight.dimmer")}
        />
      )}
    </Ring>
  );
}

export interface CoreControlFloodlightLightProps extends LevelProps {
  /** Whether motion switches the light on. */
  motionDetectionState?: boolean;
  /** How long the light then stays on. */
  duration?: string;
  onPressSetDetection?: () => void;
}

/** Dims a floodlight and leads to its motion activation. */
export function CoreControlFloodlightLight(props: CoreControlFloodlightLightProps) {
  const { active = true, value = 100, motionDetectionState, duration, onPressSetDetection, ...level } = props;
  const { cm } = useTheme();
  return (
    <>
      <CoreControlDimmableLight
        {...level}
        active={active}
        bottomContent={translate("deepTiles.turnOn")}
        centerContent="devicesStatusLightsFloodlightOff"
        ringColor={cm.accent.accent13}
        topContent={translate(
          active ? "deepTiles.camera.floodlight.brightness" : "deepTiles.camera.floodlight.label",
        )}
        turnOffContent={translate("deepTiles.turnOff")}
        value={value}
      />
      <MotionActivation
        duration={duration}
        hasMessage={Boolean(duration) && motionDetectionState !== undefined}
        isActivated={motionDetectionState}
        isLightOn={active}
        onPress={onPressSetDetection}
      />
    </>
  );
}
