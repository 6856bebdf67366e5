/*
 * Puts a button in the middle of a ring of mist modes. While the diffuser is off, a press in the
 * middle calls `onPress`; once it is on, a press asks for the opposite of the present mist state.
 * Choosing a mode reports the mode and, if the mist is off, also asks for mist. Nothing is stored
 * here, so what is shown follows the props.
 */
import type { ButtonSegment } from "@/components/rings/SegmentButtons";
import type { TranslationKey } from "@/content/i18n";
import { type AppTheme, useTheme } from "@/content/theme";
import { type TranslateValues, translate } from "@/core/i18n";
import { IconCenter } from "./IconCenter";
import { getModeButtons, ModeRing } from "./ModeRing";

type MistMode = "continuous" | "interval";

export interface CoreControlDiffuserToggleProps {
  /** Whether the diffuser is on. */
  active?: boolean;
  topTx?: TranslationKey;
  topTxOptions?: TranslateValues;
  mistMode?: MistMode;
  mistActive?: boolean;
  onMistModeChange?: (mode: MistMode) => void;
  /**
   * Gets the state that is wanted, not the present one: true asks for mist, false for none.
   */
  onMistActive?: (isWanted: boolean) => void;
  /** Of the middle while the diffuser is off. */
  onPress: () => void;
}

/**
 * The buttons are made from this list and `chosen` is an index into it, so both depend on the same
 * order.
 */
const MODES = [
  { value: "continuous", label: "Continuous", icon: "devicesControlsContinuous" },
  { value: "interval", label: "Interval", icon: "devicesControlsInterval" },
] as const;

/** Choosing how the mist comes also starts it. */
export const getDiffuserToggleButtons = (
  theme: Pick<AppTheme, "cm">,
  onMistModeChange?: (mode: MistMode) => void,
  onMistActive?: (isWanted: boolean) => void,
): ButtonSegment[] => {
  const { accent, scrim } = theme.cm;
  const highlight = { segmentColor: accent.accent11, textColor: scrim.inverse };
  // The mode is reported before the mist is asked for, so the caller knows the new mode by the
  // time the start arrives.
  return getModeButtons(theme, MODES, highlight, (mode) => {
    onMistModeChange?.(mode);
    onMistActive?.(true);
  });
};

/** Turns a diffuser on, then its mist on and off. No page shows it. */
export function CoreControlDiffuserToggle(props: CoreControlDiffuserToggleProps) {
  const { active = false, mistActive = false, mistMode = "continuous", onMistActive, onPress } = props;
  const theme = useTheme();
  // The icon shows the present state, while the action names what a press will change it to.
  const mist = mistActive
    ? ({
        icon: "devicesStatusMistlevelMistMedium",
        action: "deepTiles.diffuserToggle.deactivateMist",
      } as const)
    : ({
        icon: "devicesStatusMistlevelMistDisabled",
        action: "deepTiles.diffuserToggle.activateMist",
      } as const);
  // A text from the caller wins whether the diffuser is on or off.
  const topTx =
    props.topTx ?? (active ? "deepTiles.diffuserToggle.mist" : "deepTiles.diffuserToggle.diffuser");
  // While mist is coming, the buttons get no `onMistActive`, so changing the mode then doesn't ask
  // for a second start. A mode is marked only during mist: "interval" gives index 1, and without
  // mist the index is -1.
  return (
    <ModeRing
      active={active}
      buttons={getDiffuserToggleButtons(theme, props.onMistModeChange, mistActive ? undefined : onMistActive)}
      chosen={mistActive ? MODES.findIndex(({ value }) => value === mistMode) : -1}
    >
      <IconCenter
        bottomText={translate(active ? mist.action : "deepTiles.diffuserToggle.turnOn")}
        icon={active ? mist.icon : "devicesStatusAppliancesDiffuserOff"}
        isLit={active}
        onPress={active ? () => onMistActive?.(!mistActive) : onPress}
        testID="center_ui_button_diffuser_toggle"
        topText={translate(topTx, props.topTxOptions)}
      />
    </ModeRing>
  );
}
