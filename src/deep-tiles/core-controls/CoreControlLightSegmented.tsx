/*
 * Shows a strip's colours as a preview above a colour, temperature or scene face, or as single
 * segments to edit, with the picker buttons below; a strip that is off gets a plain toggle. The
 * face and the open history are local state that the buttons change. Picks go to the caller's
 * `onChange` as events. The wheel for several colours works on its own copy of the list, which
 * runs ahead of the props during a drag and is replaced when the props bring other colours.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { replaceAt } from "@/common/replaceAt";
import {
  addColorHistoryItemByDeviceId,
  ColorStrip,
  getColorHistoryItemsByDeviceId,
  getTemperatureHistoryItemsByDeviceId,
  LedStripPatternSelect,
  LedStripSegmentEdit,
  type RingChangeEvent,
  RingV2,
} from "@/components";
import { getLedStripSegments } from "@/components/led-strip/patterns";
import type { SelectorEvent, SelectorItem } from "@/components/rings/second-generation/MultipleColorPickerV2";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { ControlButtons } from "./ControlButtons";
import { CoreControlSceneV2 } from "./CoreControlScene";
import { CoreControlToggleV2 } from "./CoreControlToggleV2";
import {
  ANY_LIGHT,
  Brightness,
  ColorControl,
  ColorTemperatureControl,
  ColorTemperatureHistoryControl,
  type FaceProps,
  LightColorHistoryControl,
  useStored,
} from "./lightFaces";
import { countHistoryTap, countPickerTap, getPickerButtons, type LightPicker } from "./pickerButtons";

/** The colours of the whole strip, where a ring has only one. */
interface StripColorsEvent {
  /**
   * Carries the complete list, not just the colour that changed, and is sent only for finished
   * changes.
   */
  mode: "color";
  value: string[];
  eventType: "onDragEnd";
}

/**
 * `onChange` is left out of the inherited props so that it can be declared again with a wider
 * event and an answer to wait for.
 */
export interface CoreControlLightSegmentedProps extends Omit<FaceProps, "onChange"> {
  /** Whether the strip is on. */
  active?: boolean;
  /** What shows first. */
  variant?: LightPicker | "scene";
  /** How the colours are laid out, and how they move. */
  mode?: string;
  effect?: string;
  colors?: readonly string[];
  /** Only a pick that is answered with true enters the history. */
  onChange: (event: RingChangeEvent | StripColorsEvent) => Promise<boolean>;
  /** How many colours there may be. */
  numSegments?: number;
  scene?: string;
  sceneColors?: readonly string[];
  /** Of the middle of a scene's ring. */
  onPress?: () => void;
  /**
   * Read on the first render only; afterwards the history button decides.
   */
  historyModeEnabled?: boolean;
  onPressPattern?: () => void;
  /** Uncovers the strip's edit button. */
  editMode?: boolean;
  onPressLedStripEditButton?: () => void;
  /** Shows the segments one by one; `color` is that of the selected ones. */
  segmentsEdit?: boolean;
  segments?: readonly string[];
  selectedSegments?: readonly number[];
  setSelectedSegments?: (change: (selected: number[]) => number[]) => void;
  supportsTemperature?: boolean;
  supportsScene?: boolean;
}

/**
 * One shared array, so that a missing list is the same object on each render.
 */
const NONE: readonly string[] = [];

const styles = StyleSheet.create({ column: { width: "100%", alignItems: "center" }, row: { width: "100%" } });

/** Lays colours out over a light strip, on rings of the second generation. No page shows it. */
export function CoreControlLightSegmented(props: CoreControlLightSegmentedProps) {
  const { active = false, variant = "temperature", colors = NONE, mode, segmentsEdit, scene } = props;
  const { uniqueId = ANY_LIGHT, temperature, supportsTemperature = true, supportsScene = true } = props;
  const { cm, iconSizes, spacing } = useTheme();
  const [face, setFace] = useState(variant);
  const [showsHistory, showHistory] = useState(props.historyModeEnabled ?? false);
  // A list becomes text joined by commas, so two colours with the history closed give
  // "#ff0000,#00ff00 false". Any change to a colour or to the history gives another text.
  const picked = `${colors} ${showsHistory}`;
  const recentColors = useStored(getColorHistoryItemsByDeviceId, uniqueId, picked);
  const recentTemperatures = useStored(
    getTemperatureHistoryItemsByDeviceId,
    uniqueId,
    `${temperature} ${showsHistory}`,
  );

  // Has to come after the hooks above, which must run on each render. The face and the history
  // thus keep their state while the strip is off.
  if (!active)
    return (
      <CoreControlToggleV2
        color={cm.primary.surface}
        iconInactive="devicesStatusLightsLedStripOff"
        topText={translate("deepTiles.ledTuner")}
      />
    );

  const isColor = face === "color";
  // On the colour face, the history needs two stored picks and a strip of at most one colour,
  // because a pick from it sends a list of one that replaces the whole strip. Three stored picks
  // with two colours on the strip still disable the button. On the scene face it is never
  // disabled.
  const isHistoryShort = isColor
    ? recentColors.length < 2 || colors.length > 1
    : face === "temperature" && recentTemperatures.length < 2;
  const buttons = getPickerButtons({
    picker: isColor ? "color" : "temperature",
    showsHistory,
    iconSize: iconSizes.sizes[3],
    history: {
      disabled: isHistoryShort,
      onPress: () => {
        countHistoryTap(!showsHistory);
        showHistory(!showsHistory);
      },
    },
    otherPicker: supportsTemperature && {
      // A press from the scene face leads to the colours, as `isColor` is false there. The history
      // stays open or closed across the change.
      onPress: () => {
        const next = isColor ? "temperature" : "color";
        countPickerTap(next);
        setFace(next);
      },
    },
    saveScene: supportsScene && { disabled: isColor && colors.length === 0 },
  });
  // Used both while editing segments and on the colour face. The caller expects a list, so the
  // single value is wrapped in one. The overrides have to follow the spread props, or the caller's
  // `onChange` and `color` would win.
  const recent = (
    <LightColorHistoryControl
      {...props}
      isRaised={false}
      color={colors[0]}
      items={recentColors}
      onChange={({ value }) =>
        props.onChange({ mode: "color", value: [String(value)], eventType: "onDragEnd" })
      }
    />
  );
  // Every mode other than "distributed", a missing one included, is previewed as thin stripes.
  const pattern = mode === "distributed" ? "noPattern" : "thinStripes";
  return (
    <View style={[styles.column, { gap: spacing.sizes[4] }]}>
      {segmentsEdit ? (
        <>
          <View style={styles.row}>
            <LedStripSegmentEdit
              segments={props.segments ?? NONE}
              selectedSegments={props.selectedSegments}
              setSelectedSegments={(change) => props.setSelectedSegments?.(change)}
            />
          </View>
          {showsHistory ? recent : <ColorControl {...props} />}
        </>
      ) : (
        <>
          <View style={styles.row}>
            <LedStripPatternSelect
              hideSelect={!isColor}
              onPress={props.onPressPattern}
              selectedEffect={props.effect}
              selectedMode={mode}
            >
              <ColorStrip
                colors={getLedStripSegments(colors, pattern).colors}
                editMode={props.editMode && isColor}
                onPress={props.onPressLedStripEditButton}
              />
            </LedStripPatternSelect>
          </View>
          {isColor && (showsHistory ? recent : <StripColors {...props} />)}
          {face === "temperature" &&
            (showsHistory ? (
              <ColorTemperatureHistoryControl {...props} isRaised={false} items={recentTemperatures} />
            ) : (
              <ColorTemperatureControl {...props} isRaised={false} waits />
            ))}
          {face === "scene" && scene !== undefined && (
            <CoreControlSceneV2 gradientColors={props.sceneColors} onPress={props.onPress} scene={scene} />
          )}
        </>
      )}
      <ControlButtons items={buttons} />
    </View>
  );
}

/** The wheel with a handle for each of the strip's colours. */
function StripColors(props: CoreControlLightSegmentedProps) {
  // `numSegments` limits how many handles the wheel may have, 15 if the caller doesn't say.
  const { colors = NONE, uniqueId = ANY_LIGHT, numSegments = 15, onChange } = props;
  const { cm } = useTheme();
  // `given` remembers the colours that last came from the props, and `shown` is what the handles
  // follow.
  const [given, setGiven] = useState(colors);
  const [shown, show] = useState(colors);
  // Compared as text, so a new array with the same colours doesn't undo a drag in progress. When
  // they do differ, setting state during the render makes React render again at once, and updating
  // `given` is what ends the repetition.
  if (`${given}` !== `${colors}`) {
    setGiven(colors);
    show(colors);
  }

  // Shows the new list before the caller has answered. Only a pick that was accepted and leaves
  // the strip with a single colour enters the history. Errors from the change and from storing the
  // pick are both caught here, which is why `follow` can start this without waiting.
  const tell = async (value: string[], isPick = false) => {
    show(value);
    try {
      const isAccepted = await onChange({ mode: "color", value, eventType: "onDragEnd" });
      if (isAccepted && isPick && value.length === 1)
        await addColorHistoryItemByDeviceId(uniqueId, { color: value[0] });
    } catch (error) {
      logger.error("The colours of a strip can't be changed:", error);
    }
  };
  // A missing item means that the handle was removed: index 0 of ["#ff0000", "#00ff00"] leaves
  // ["#00ff00"]. "create" adds a colour at the end, and "leave" replaces the one at the index and
  // counts as a pick. Any other event only moves the handle on the screen, so the caller hears
  // nothing until the drag is over.
  const follow = (index: number, item: SelectorItem | undefined, event: SelectorEvent) => {
    if (!item) void tell(shown.filter((_, place) => place !== index));
    else if (event === "create") void tell([...shown, item.color]);
    else if (event === "leave") void tell(replaceAt(shown, index, item.color), true);
    else show(replaceAt(shown, index, item.color));
  };
  // The brightness ring takes its colour from the props, not from `shown`, so it keeps its colour
  // during a drag. With no colour or with several there is no single one to show, and a neutral
  // colour stands in.
  return (
    <RingV2.MultipleColorPickerV2
      colors={shown}
      maxColors={numSegments}
      onSelectorChange={follow}
      scrollViewRef={props.scrollViewRef}
    >
      <Brightness {...props} color={colors.length === 1 ? colors[0] : cm.scrim.onsurface} isRaised={false} />
    </RingV2.MultipleColorPickerV2>
  );
}
