/*
 * Shows a light in one of two ways: off, as a ring whose middle can be pressed, or on, as a picker
 * with a brightness slider in the middle and buttons below. `Picker` chooses between four rings by
 * `variant` and `toggleHistory`. Picks and brightness go out through callbacks and come back as
 * props, so no selection is kept here. What is kept is the user's gesture for the tour: `Picker`
 * reports it and `TourHint` receives it.
 */
import { StyleSheet, View } from "react-native";
import { Ring } from "@/components";
import type { SliderEntry } from "@/components/rings/CenterSlider";
import type { ColorReport } from "@/components/rings/ColorPicker";
import type { PickedSegment, SegmentReport } from "@/components/rings/SegmentPicker";
import type { LevelReport } from "@/components/rings/useFill";
import { OnboardingAction } from "@/components/tour";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { squareByScreenSize } from "@/core/geometry";
import { translate } from "@/core/i18n";
import { Alert } from "@/platform/alert";
import type { ScrollViewRef } from "@/platform/scroll";
import { ControlButtons } from "./ControlButtons";
import { IconCenter } from "./IconCenter";
import { getPickerButtons, type LightPicker } from "./pickerButtons";
import { TourHint, useTourGesture } from "./TourHint";

export interface CoreControlColorTempLightProps {
  /** Whether the light is on. */
  active?: boolean;
  /**
   * Decides which ring shows, and also which of the two histories is used.
   */
  variant?: LightPicker;
  /** Shows what was picked before instead of everything that there is. */
  toggleHistory?: boolean;
  /** In percent. */
  brightness?: number;
  minBrightness?: number;
  /** "0" for none. */
  selectedColor?: string;
  /** Picked before. */
  colors: readonly PickedSegment[];
  /** The place on the ring of temperatures; -1 for none. */
  selectedTemp?: number;
  /**
   * Used only by the full ring of temperatures; `selectedTemp` is an index into it.
   */
  segmentTemperatures?: readonly PickedSegment[];
  /** Picked before. */
  temperaturesHistory: readonly PickedSegment[];
  /** Kelvin. */
  degrees?: number;
  /** Instead of the brightness in percent. */
  bottomContent?: string;
  /** The next two show while the light is off. */
  centerIconName?: IconName;
  centerText?: TranslationKey;
  scrollViewRef?: ScrollViewRef;
  /**
   * Called by the two full rings only. Picks from a history go to one of the next two callbacks
   * instead, and these don't count as a gesture for the tour.
   */
  onDragEnd?: (report: ColorReport | SegmentReport) => void;
  onHistoryTempSelected?: (report: SegmentReport) => void;
  onHistoryColorSelected?: (pick: Pick<ColorReport, "hex" | "pickerType">) => void;
  /**
   * Called when the slide ends, from whichever of the four rings is showing.
   */
  onBrightnessChanged?: (report: LevelReport) => void;
  /** Of the middle while the light is off. */
  onPress?: () => void;
  enableHistory?: boolean;
  /**
   * Also decides which tour the light gets: "colored" with it, "oneRing" without.
   */
  enableTempColor?: boolean;
  enableScenes?: boolean;
  /**
   * The tour hint gets this as its `onPress` while the history shows, and `onPressTempColor`
   * otherwise.
   */
  onPressHistory?: () => void;
  onPressTempColor?: () => void;
  testID?: string;
}

/**
 * Stands in for missing `degrees`, which only the history of temperatures compares. Without
 * `degrees`, an entry of 2700 is therefore the one marked there.
 */
const WARM_WHITE = 2700;
const RIM = 2.5;

/**
 * Worked out once, when the module loads. The box around the ring is an eighth higher: a side of
 * 320 gives 360.
 */
const side = squareByScreenSize();

const styles = StyleSheet.create({
  column: { alignItems: "center" },
  // The rings differ in size; what lies below them stays where it is.
  ring: { height: side * 1.125, justifyContent: "center" },
});

/** Picks a light's colour or the temperature of its white, and in the middle its brightness. */
export function CoreControlColorTempLight(props: CoreControlColorTempLightProps) {
  const { active = false, variant = "color", toggleHistory = false, colors, temperaturesHistory } = props;
  const { iconSizes } = useTheme();
  const [gesture, noteGesture] = useTourGesture();
  // Follows the variant, so that the history button is judged by the list it would open.
  const history = variant === "temperature" ? temperaturesHistory : colors;
  // A feature that isn't enabled passes a falsy value in place of its button's settings. The
  // history button is disabled with no entry or a single one, and works from two on.
  const buttons = getPickerButtons({
    picker: variant,
    showsHistory: toggleHistory,
    iconSize: iconSizes.sizes[3],
    history: props.enableHistory && { disabled: history.length <= 1, onPress: props.onPressHistory },
    otherPicker: props.enableTempColor && { onPress: props.onPressTempColor },
    saveScene: props.enableScenes && { onPress: () => Alert.alert("Navigation to save scenes wip") },
  });
  return (
    <View style={styles.column} testID={props.testID}>
      <TourHint
        active={active}
        feature={props.enableTempColor ? "colored" : "oneRing"}
        gesture={gesture}
        state={{
          variant,
          isHistoryActive: toggleHistory,
          onPress: toggleHistory ? props.onPressHistory : props.onPressTempColor,
        }}
      />
      {active ? (
        <>
          <View style={styles.ring}>
            <Picker {...props} onGesture={noteGesture} />
          </View>
          <ControlButtons items={buttons} />
        </>
      ) : (
        <OffRing {...props} />
      )}
    </View>
  );
}

/**
 * Takes all the props for convenience but uses only the three that matter while the light is off.
 */
function OffRing({ centerIconName, centerText, onPress }: CoreControlColorTempLightProps) {
  const { cm } = useTheme();
  return (
    <Ring active={false} color={cm.onsurfacevariant} variant="default">
      <IconCenter
        bottomText={translate("deepTiles.turnOn")}
        icon={centerIconName ?? "devicesStatusLightsLightbulbOff"}
        isLit={false}
        onPress={onPress}
        topText={translate(centerText ?? "deepTiles.lightTuner")}
      />
    </Ring>
  );
}

/**
 * The tour's callback is kept apart from the public props, so an owner of the control never has to
 * pass it.
 */
interface PickerProps extends CoreControlColorTempLightProps {
  onGesture: (gesture: OnboardingAction) => void;
}

/**
 * The order of the tests matters: the history of temperatures is asked for before plain
 * temperatures, which would otherwise catch it. What is left after both is a colour, from the
 * history or from the full picker.
 */
function Picker(props: PickerProps) {
  const { variant, toggleHistory, colors, temperaturesHistory, segmentTemperatures = [], onGesture } = props;
  // No segment has the index -1, so by default none is marked on the full ring of temperatures.
  const { selectedColor = "0", selectedTemp = -1, degrees = WARM_WHITE, scrollViewRef } = props;
  const { cm } = useTheme();
  // The base of the slider in all four rings. `??` keeps a brightness of 0 as it is and puts 100
  // only where none is given. The full rings add `bottomContent`; the histories leave it out.
  const slider: SliderEntry = {
    value: props.brightness ?? 100,
    minValue: props.minBrightness ?? 1,
    borderColor: cm.scrim.onsurface,
    topContent: translate("deepTiles.light.brightness"),
    centerContent: "devicesStatusBrightness",
    // The owner hears of the new level first, then the tour learns that the user has used the
    // slider.
    onSlideEnd: (report) => {
      props.onBrightnessChanged?.(report);
      onGesture(OnboardingAction.SLIDE);
    },
  };
  // For the full rings only; tells the tour about the ring, as `onSlideEnd` does about the slider.
  const pick = (report: ColorReport | SegmentReport) => {
    props.onDragEnd?.(report);
    onGesture(OnboardingAction.RING_SLIDE);
  };
  // Common to the three rings made of segments. The history of colours is one of them: it hands
  // its colours over as `temperatureColors`. `as const` keeps the variant a literal type instead
  // of a plain string.
  const segments = { dialBorderWidth: RIM, scrollViewRef, variant: "temp_picker" } as const;

  if (variant === "temperature" && toggleHistory) {
    // Marks by temperature and not by position, so entries with the same degrees are marked
    // together.
    return (
      <Ring
        {...segments}
        onDragEnd={props.onHistoryTempSelected}
        sliders={[slider]}
        temperatureColors={temperaturesHistory}
        values={temperaturesHistory.map((pick) => pick.degrees === degrees)}
      />
    );
  }
  if (variant === "temperature") {
    // Marks by position: with `selectedTemp` 1 and three segments, the values are false, true,
    // false.
    return (
      <Ring
        {...segments}
        onDragEnd={pick}
        sliders={[{ ...slider, bottomContent: props.bottomContent }]}
        temperatureColors={segmentTemperatures}
        values={segmentTemperatures.map((_, index) => index === selectedTemp)}
      />
    );
  }
  if (toggleHistory) {
    // Ignores case, so that "#FFAA00" and "#ffaa00" count as the same colour.
    const isSelected = ({ segmentColor }: PickedSegment) =>
      segmentColor.toLowerCase() === selectedColor.toLowerCase();
    // Passes on only the hex value and adds the picker type, so the owner gets a colour pick
    // though the ring reports a segment. The slider takes the selected colour as its background.
    return (
      <Ring
        {...segments}
        onDragEnd={({ hex }: SegmentReport) => props.onHistoryColorSelected?.({ hex, pickerType: "color" })}
        sliders={[{ ...slider, backgroundColor: selectedColor }]}
        temperatureColors={colors}
        values={colors.map(isSelected)}
      />
    );
  }
  return (
    <Ring
      color={selectedColor}
      onDragEnd={pick}
      scrollViewRef={scrollViewRef}
      sliders={[{ ...slider, bottomContent: props.bottomContent }]}
      variant="color_picker"
    />
  );
}
