import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { type TranslateValues, translate } from "@/core/i18n";
import { IconCenter } from "./IconCenter";
import { ModeRing } from "./ModeRing";

type MistMode = "continuous" | "interval";

export interface CoreControlDiffuserToggleProps {
  /** Whether the diffuser is on. */
  active?: boolean;
  topTx?: TranslationKey;
  topTxOptions?: TranslateValues;
  mistMode?: MistMode;
  mistActive?: boolean;
  onMistModeChange?: (mode: MistMode) => void;
  onMistActive?: (isWanted: boolean) => void;
  /** Of the middle while the diffuser is off. */
  onPress: () => void;
}

const MODES = [
  { value: "continuous", label: "Continuous", icon: "devicesControlsContinuous" },
  { value: "interval", label: "Interval", icon: "devicesControlsInterval" },
] as const;

/** Turns a diffuser on, then its mist on and off. No page shows it. */
export function CoreControlDiffuserToggle(props: CoreControlDiffuserToggleProps) {
  const { active = false, mistActive = false, mistMode = "continuous", onMistActive, onPress } = props;
  const { cm } = useTheme();
  const mist = mistActive
    ? ({
        icon: "devicesStatusMistlevelMistMedium",
        action: "deepTiles.diffuserToggle.deactivateMist",
      } as const)
    : ({
        icon: "devicesStatusMistlevelMistDisabled",
        action: "deepTiles.diffuserToggle.activateMist",
      } as const);
  const topTx =
    props.topTx ?? (active ? "deepTiles.diffuserToggle.mist" : "deepTiles.diffuserToggle.diffuser");
  return (
    <ModeRing<MistMode>
      active={active}
      highlight={{ segmentColor: cm.accent.accent11, textColor: cm.scrim.inverse }}
      mode={mistActive ? mistMode : undefined}
      modes={MODES}
      onChoose={(mode) => {
        props.onMistModeChange?.(mode);
        if (!mistActive) onMistActive?.(true);
      }}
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
