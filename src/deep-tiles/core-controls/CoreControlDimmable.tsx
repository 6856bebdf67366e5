import { StyleSheet, View } from "react-native";
import { RingV2, TextCenterUiV2 } from "@/components";
import { useDraggedValue } from "@/components/rings/useDraggedValue";
import { OnboardingAction } from "@/components/tour";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import type { ScrollViewRef } from "@/platform/scroll";
import { CoreControlToggleV2 } from "./CoreControlToggleV2";
import { MotionActivation } from "./MotionActivation";
import { TourHint, useTourGesture } from "./TourHint";

export interface CoreControlDimmableProps {
  /** Whether the light is on. */
  active?: boolean;
  /** In percent. */
  brightness?: number;
  /** The lowest level that shows. */
  minValue?: number;
  /** Without it, the light only goes on and off. */
  supportsBrightness?: boolean;
  /** Each level on the way, and the last one with "onDragEnd". */
  onChange: (value: number, event?: "onDragEnd") => void;
  onPress?: () => void;
  /** A press in the middle also switches the light off. */
  pressable?: boolean;
  ringColor?: string;
  /** Of the ring beyond the level. */
  accentColor?: string;
  indicatorColor?: string;
  topContentActive?: string;
  topContentInactive?: string;
  iconActive?: IconName;
  iconInactive?: IconName;
  /** `floodlight`: nothing is said of the motion activation while the light is on. */
  supportedFeatures?: { detection?: boolean; floodlight?: boolean };
  onSetDetection?: () => void;
  /** Whether motion switches the light on. */
  motionDetectionState?: boolean;
  /** How long the light then stays on. */
  duration?: string;
  scrollViewRef?: ScrollViewRef;
  testID?: string;
}

const styles = StyleSheet.create({ column: { alignItems: "center" } });

/** Dims a light on a ring of the second generation, and leads to its motion activation. */
export function CoreControlDimmable(props: CoreControlDimmableProps) {
  const { active = false, supportsBrightness = true, pressable = false, supportedFeatures = {} } = props;
  const { cm } = useTheme();
  const [gesture, noteGesture] = useTourGesture();
  const press = () => {
    noteGesture(OnboardingAction.TAP);
    props.onPress?.();
  };
  return (
    <View style={styles.column} testID={props.testID}>
      <TourHint active={active} feature="dimmable" gesture={gesture} />
      {active && supportsBrightness ? (
        <Brightness {...props} onPress={pressable ? press : undefined} />
      ) : (
        <CoreControlToggleV2
          active={active}
          color={props.ringColor ?? cm.accent.accent13}
          iconActive={props.iconActive}
          iconInactive={props.iconInactive}
          onPress={active && !pressable ? undefined : press}
          topText={props.topContentInactive ?? translate("deepTiles.dimmableLight.dimmer")}
        />
      )}
      <MotionActivation
        duration={props.duration}
        hasMessage={Boolean(props.duration) && !(active && supportedFeatures.floodlight)}
        isActivated={props.motionDetectionState}
        isLightOn={active}
        onPress={supportedFeatures.detection ? props.onSetDetection : undefined}
      />
    </View>
  );
}

/** Follows the finger by itself, so that nothing around it is drawn again. */
function Brightness(props: CoreControlDimmableProps) {
  const { brightness = 1, minValue = 1, onChange, onPress } = props;
  const { cm } = useTheme();
  const [shown, drag] = useDraggedValue(Math.max(brightness, minValue));
  return (
    <RingV2.SliderV2
      backdropColor={props.accentColor ?? cm.surfacecontainer}
      color={props.ringColor ?? cm.accent.accent13}
      indicatorColor={props.indicatorColor ?? cm.accent.onaccent13}
      onValueChange={(value, event) => {
        drag(event ? Math.max(value, minValue) : value, event === undefined);
        onChange(value, event);
      }}
      scrollViewRef={props.scrollViewRef}
      value={shown}
    >
      <TextCenterUiV2
        borderColor={onPress ? undefined : cm.surface}
        bottomContent={onPress && translate("deepTiles.turnOff")}
        centerContent={shown.toFixed(0)}
        centerContentUnit="%"
        onPress={onPress}
        pressable={onPress !== undefined}
        topContent={props.topContentActive ?? translate("deepTiles.light.brightness")}
      />
    </RingV2.SliderV2>
  );
}
