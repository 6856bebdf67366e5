/*
 * Lets the user choose colours, whites, brightness and speed for a light strip, with a preview or
 * a segment editor on top, a ring in the middle and buttons below. The view and the history switch
 * are kept here, and together with `editMode` and the pattern they decide which ring appears and
 * what the preview shows. `useStripColors` holds the colours laid out over the strip: the rings
 * feed it, and the editor and the preview read from it. Choices leave through callbacks, many of
 * them at each step of a drag.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import {
  CenterUi,
  ColorStrip,
  LabelToggle,
  LedStripPatternSelect,
  LedStripSegmentEdit,
  Ring,
} from "@/components";
import type { SliderEntry } from "@/components/rings/CenterSlider";
import type { ColorReport } from "@/components/rings/ColorPicker";
import type { PickedSegment, SegmentReport } from "@/components/rings/SegmentPicker";
import { segments as WHITES } from "@/components/rings/segments";
import type { LevelReport } from "@/components/rings/useFill";
import { useTheme } from "@/content/theme";
import { getColorContrast, isValidHex } from "@/core/colors";
import { translate } from "@/core/i18n";
import { Alert } from "@/platform/alert";
import type { ScrollViewRef } from "@/platform/scroll";
import { ControlButtons } from "./ControlButtons";
import { countHistoryTap, countPickerTap, getPickerButtons, type LightPicker } from "./pickerButtons";
import { SeveralColors } from "./SeveralColors";
import { GRADIENT, PAINTED, PATTERN_LIMITS, type StripPattern, type StripSelector } from "./stripSelectors";
import { type SelectorsListener, useStripColors } from "./useStripColors";

type EditTab = "segmented" | "gradient";

export interface CoreControlSegmentedLightProps {
  /**
   * Read on the first render alone, as `temperature` is; later changes of either do not move the
   * choice made here.
   */
  initialView?: LightPicker;
  /** "0" for none. */
  color?: string;
  /** Picked before, as the temperatures. */
  colors: readonly PickedSegment[];
  temperatures: readonly PickedSegment[];
  /** The place of the chosen one. */
  temperature?: number;
  brightness?: number;
  speed?: number;
  /** Without one, the whole strip has one colour. */
  selectedStripPattern?: StripPattern;
  /** 0 for a strip that stands still, and has no speed. */
  selectedMotionPattern?: number;
  /** Paints the segments one by one. */
  editMode?: boolean;
  editModeTab?: EditTab;
  setEditModeTab?: (tab: EditTab) => void;
  /** What the wheel begins with. */
  initialColors?: readonly string[];
  disablePatternSelect?: boolean;
  enableHistory?: boolean;
  enableTempColor?: boolean;
  enableScenes?: boolean;
  scrollViewRef?: ScrollViewRef;
  /**
   * Called at each step of a drag on the wheel for one colour, and once for a pick from the
   * history.
   */
  onColorChanged?: (hex: string) => void;
  /** Of those picked before, the place; of all, the colour. */
  onTemperatureChanged?: (picked: number | string) => void;
  onBrightnessChanged?: (report: LevelReport) => void;
  onSpeedChanged?: (speed: number) => void;
  onDragStart?: (report: SegmentReport, selectors: null) => void;
  /**
   * In the rings built here, the second argument tells the cases apart: null for a white, the
   * result of `paintSelected` for painted segments, and nothing for a single colour. Picks from
   * the history call neither this nor `onDragEnd`.
   */
  onDrag?: (report: ColorReport | SegmentReport, selectors?: unknown) => void;
  onDragEnd?: (report: ColorReport | SegmentReport | StripSelector, selectors?: unknown) => void;
  onSelectorsChanged?: SelectorsListener;
  onPressPattern?: () => void;
  editCustomClick?: () => void;
}

/**
 * Stands for "no colour" within a plain string, so each use has to catch it: `strip` turns it into
 * undefined, and `disc` falls back to the surface colour for what is not valid hex.
 */
const NO_COLOR = "0";
const RIM = 2.5;

const styles = StyleSheet.create({ column: { width: "100%", alignItems: "center" }, row: { width: "100%" } });

/** Lays colours out over a light strip, or paints its segments one by one. No page shows it. */
export function CoreControlSegmentedLight(props: CoreControlSegmentedLightProps) {
  const { color = NO_COLOR, colors, temperatures, editMode = false, selectedStripPattern: pattern } = props;
  const { brightness = 100, scrollViewRef } = props;
  const { cm, iconSizes, spacing } = useTheme();
  const [view, setView] = useState<LightPicker>(props.initialView ?? "color");
  // One switch serves both views, so going from colours to whites with the history open shows the
  // history of the whites.
  const [showsHistory, showHistory] = useState(false);
  // With -1 no segment is marked, and `segments[-1]` is undefined, which the optional chaining
  // below turns into "no colour".
  const [white, pickWhite] = useState(props.temperature ?? -1);
  const laidOut = useStripColors({
    color,
    pattern,
    isPainting: editMode,
    onChange: props.onSelectorsChanged,
  });

  const isColor = view === "color";
  const surface = cm.surfacecontainer;

  // Reports the brightness when the slide ends, unlike `light` below, which also reports on the
  // way.
  const slider: SliderEntry = {
    value: brightness,
    borderColor: cm.neutral.neutral2,
    topContent: translate("deepTiles.ledStripPatternSelect.brightness"),
    centerContent: "devicesStatusBrightness",
    onSlideEnd: props.onBrightnessChanged,
  };
  const light = {
    topContent: slider.topContent,
    centerContent: "devicesStatusBrightness",
    initialValue: brightness,
    onSlide: props.onBrightnessChanged,
    onSlideEnd: props.onBrightnessChanged,
  } as const;
  // Takes the bare number out of the report, so a report with the value 40 becomes
  // `onSpeedChanged(40)`. The brightness callbacks get the whole report.
  const tellSpeed = ({ value }: LevelReport) => props.onSpeedChanged?.(value);
  const speed = {
    topContent: translate("deepTiles.ledStripPatternSelect.speed"),
    centerContent: "devicesStatusSpeed",
    initialValue: props.speed,
    onSlide: tellSpeed,
    onSlideEnd: tellSpeed,
  } as const;

  /** The middle takes six digits; the theme's colours have eight. */
  const disc = (wanted: string) => {
    // A theme colour such as "#1A2B3CFF" has nine characters, of which the first seven, "#1A2B3C",
    // are kept. The text colour is worked out from the result, so it contrasts with what is really
    // drawn.
    const backgroundColor = isValidHex(wanted) ? wanted : surface.slice(0, 7);
    return { backgroundColor, textColor: getColorContrast(backgroundColor), scrollViewRef };
  };

  // Serves three lists: all the whites, the earlier whites and the earlier colours. The drag
  // callbacks are passed on for the full list of whites alone; a pick from either history is told
  // through `onPick` and nothing else.
  const segmentRing = (
    segments: readonly PickedSegment[],
    chosen: number,
    background: string | undefined,
    onPick: (pick: SegmentReport) => void,
  ) => (
    <Ring
      dialBorderWidth={RIM}
      onDrag={isColor || showsHistory ? undefined : (step) => props.onDrag?.(step, null)}
      onDragEnd={(pick) => {
        // The pick goes first, so `onTemperatureChanged` has run by the time `onDragEnd` does.
        onPick(pick);
        if (!isColor && !showsHistory) props.onDragEnd?.(pick, null);
      }}
      onDragStart={isColor || showsHistory ? undefined : (start) => props.onDragStart?.(start, null)}
      scrollViewRef={scrollViewRef}
      sliders={[{ ...slider, backgroundColor: background }]}
      temperatureColors={segments}
      values={segments.map((_, index) => index === chosen)}
      variant="temp_picker"
    />
  );

  const oneColor = (shown: string, follow: (step: ColorReport, isEnd: boolean) => void) => (
    <Ring
      color={shown}
      onDrag={(step) => follow(step, false)}
      onDragEnd={(step) => follow(step, true)}
      scrollViewRef={scrollViewRef}
      variant="color_picker"
    >
      <CenterUi {...disc(shown)} slides={[light]} variant="slider" />
    </Ring>
  );

  // The spread has to come first: the `colors` among the props are the earlier picks, and the
  // wheel's own colours must replace them. The speed slider is dropped for a motion pattern of
  // exactly 0, so a missing one keeps it.
  const severalColors = (limit: number) => (
    <SeveralColors
      {...props}
      colors={props.initialColors ?? laidOut.onWheel}
      keep={laidOut.keepWheel}
      limit={limit}
    >
      {props.selectedMotionPattern === 0 ? (
        <CenterUi {...disc(surface)} borderColor={cm.neutral.neutral2} slides={[light]} variant="slider" />
      ) : (
        <CenterUi
          {...disc(surface)}
          borderColor={cm.neutral.neutral2}
          slides={[light, speed]}
          variant="split-slider"
        />
      )}
    </SeveralColors>
  );

  // Called as a plain function during the render, as `strip` is. Used as a component it would be a
  // new type on each render, and React would mount the ring afresh in the middle of a drag. The
  // order of the tests sets the precedence: whites, then painting, then the history, then a
  // pattern, and one colour for the rest. Painting thus wins over an open history.
  const ring = () => {
    if (!isColor) {
      const segments = showsHistory ? temperatures : WHITES;
      return segmentRing(segments, white, segments[white]?.segmentColor, ({ index, hex }) => {
        pickWhite(index);
        props.onTemperatureChanged?.(showsHistory ? index : hex);
      });
    }
    // `paintSelected` is an argument of the optional call, so it runs for a step whose callback
    // was passed. The ring shows the surface colour while there is no selected colour.
    if (editMode)
      return oneColor(laidOut.selectedColor ?? surface, (step, isEnd) =>
        (isEnd ? props.onDragEnd : props.onDrag)?.(step, laidOut.paintSelected(step.hex)),
      );
    if (showsHistory) {
      // Compares the strings exactly, so "#ff0000" does not match "#FF0000". With no match the
      // place is -1 and nothing is marked; of two equal colours the first is marked.
      const chosen = colors.findIndex(({ segmentColor }) => segmentColor === color);
      return segmentRing(colors, chosen, color, ({ hex }) => props.onColorChanged?.(hex));
    }
    if (pattern) return severalColors(PATTERN_LIMITS[pattern]);
    // The colour is reported at each step, but the laid-out colours take it over at the end alone,
    // and before `onDragEnd` is called.
    return oneColor(color, (step, isEnd) => {
      props.onColorChanged?.(step.hex);
      if (isEnd) laidOut.replaceFirst(step.hex);
      (isEnd ? props.onDragEnd : props.onDrag)?.(step);
    });
  };

  // Gives a single entry for whites, for the history and for a strip without a pattern, as one
  // colour then fills the strip. The laid-out colours show in the remaining case, a pattern in the
  // colour view.
  const strip = (): (string | undefined)[] => {
    if (!isColor) return [(showsHistory ? temperatures : WHITES)[white]?.segmentColor];
    if (showsHistory || !pattern) return [color === NO_COLOR ? undefined : color];
    return laidOut.onStrip;
  };
  // Keeps the painted and gradient forms of the preview away from the single colour that `strip`
  // returns in the other cases.
  const isPatterned = isColor && !showsHistory;

  const buttons = getPickerButtons({
    picker: view,
    showsHistory,
    iconSize: iconSizes.sizes[3],
    history: props.enableHistory && {
      disabled: (isColor ? colors : temperatures).length === 0,
      // Counts the state that is about to be shown, so opening the history passes true.
      onPress: () => {
        countHistoryTap(!showsHistory);
        showHistory(!showsHistory);
      },
    },
    otherPicker: props.enableTempColor && {
      onPress: () => {
        const next = isColor ? "temperature" : "color";
        countPickerTap(next);
        setView(next);
      },
    },
    saveScene: props.enableScenes &&
      !editMode && { onPress: () => Alert.alert("Navigation to save scenes wip") },
  });

  // Painting swaps the preview for the segment editor and its two tabs, where any `editModeTab`
  // but "gradient" selects the left one. The pattern choice can be hidden in the colour view but
  // not among the whites.
  return (
    <View style={[styles.column, { backgroundColor: cm.surface, gap: spacing.sizes[5] }]}>
      <View style={styles.row}>
        {editMode ? (
          <>
            <LedStripSegmentEdit
              segments={laidOut.segments}
              selectedSegments={laidOut.selected}
              setSelectedSegments={laidOut.select}
            />
            <LabelToggle
              activeSide={props.editModeTab === "gradient" ? "right" : "left"}
              leftLabel={translate("deepTiles.ledStripPatternSelect.segmented")}
              onSelectionChanged={({ selected: side }) =>
                props.setEditModeTab?.(side === "left" ? "segmented" : "gradient")
              }
              rightLabel={translate("deepTiles.ledStripPatternSelect.effects.gradient")}
            />
          </>
        ) : (
          <LedStripPatternSelect
            hideSelect={isColor && props.disablePatternSelect}
            onPress={props.onPressPattern}
          >
            <ColorStrip
              colors={strip()}
              editMode={isPatterned && pattern === PAINTED}
              onPress={props.editCustomClick}
              variant={isPatterned && pattern === GRADIENT ? "gradient" : "segments"}
            />
          </LedStripPatternSelect>
        )}
      </View>
      {ring()}
      <ControlButtons items={buttons} />
    </View>
  );
}
