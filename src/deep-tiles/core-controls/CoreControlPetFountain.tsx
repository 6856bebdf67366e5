/*
 * Draws a fountain's middle inside a ring with two pump modes, and adds buttons below once the
 * fountain is on. While it is off, a press on the middle calls `onPress`; while it is on, the
 * middle takes no press, and the user acts through the modes and the buttons instead. What is
 * shown comes from the props, so a press has no visible effect until the parent passes new ones.
 */
import { StyleSheet, View } from "react-native";
import type { SubControlItem } from "@/components/subControl/SubControl";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { type TranslateValues, translate } from "@/core/i18n";
import { ControlButtons } from "./ControlButtons";
import { IconCenter } from "./IconCenter";
import { getModeButtons, ModeRing } from "./ModeRing";

type PumpMode = "interval" | "continuous";

export interface CoreControlPetFountainProps {
  /** Whether the fountain is on. */
  active?: boolean;
  topTx?: TranslationKey;
  topTxOptions?: TranslateValues;
  iconNameActive?: IconName;
  iconNameInactive?: IconName;
  /** Of the middle while the fountain is off. */
  onPress?: () => void;
  /** Whether its UV light cleans the water. */
  cleaning?: boolean;
  /**
   * Receives the state wanted next, so `true` when the light is not cleaning now.
   */
  setCleaning?: (isWanted: boolean) => void;
  /** Minutes left. */
  cleaningTime?: number;
  /**
   * Left out, it matches no entry, and the ring is told -1 as the chosen place.
   */
  mode?: PumpMode;
  setMode?: (mode: PumpMode) => void;
  /** Further buttons. */
  resetItems?: readonly SubControlItem[];
}

/**
 * The order matters, as the ring is given the chosen mode by its place: 0 for "interval", 1 for
 * "continuous". `as const` keeps the values literal, so they fit `PumpMode` and build exact
 * translation keys.
 */
const MODES = [
  { value: "interval", icon: "devicesControlsInterval" },
  { value: "continuous", icon: "devicesControlsContinuous" },
] as const;

const styles = StyleSheet.create({ column: { alignItems: "center" } });

/** Turns a pet's fountain on, then chooses how it pumps and cleans. No page shows it. */
export function CoreControlPetFountain(props: CoreControlPetFountainProps) {
  const { active = false, cleaning = false, topTx, cleaningTime = 0 } = props;
  const theme = useTheme();
  const { cm } = theme;
  // A `cleaning` that is still true while the fountain is off must not show, so the texts and the
  // icon go by this instead.
  const isCleaning = active && cleaning;
  // Worked out in each render but shown while the fountain is on, as is `lit`. Without a
  // `cleaningTime`, 0 minutes are shown.
  const running = isCleaning
    ? translate("deepTiles.petFountain.timeRemaining", { min: cleaningTime })
    : translate("deepTiles.petFountain.running");
  const lit = isCleaning ? "devicesControlsUvLightColored" : props.iconNameActive;
  return (
    <View style={styles.column}>
      <ModeRing
        active={active}
        buttons={getModeButtons(
          theme,
          MODES.map((mode) => ({ ...mode, label: translate(`deepTiles.petFountain.${mode.value}`) })),
          { segmentColor: cm.accent.accent10, textColor: cm.accent.onaccent10 },
          props.setMode,
        )}
        chosen={MODES.findIndex(({ value }) => value === props.mode)}
      >
        <IconCenter
          borderColor={active ? cm.surface : undefined}
          bottomText={active ? running : translate("deepTiles.petFountain.turnOn")}
          icon={active ? lit : props.iconNameInactive}
          isLit={active}
          onPress={active ? undefined : props.onPress}
          testID="center_ui_button_music_sync"
          topText={
            isCleaning
              ? translate("deepTiles.petFountain.cleaning")
              : topTx && translate(topTx, props.topTxOptions)
          }
        />
      </ModeRing>
      {active && (
        <ControlButtons
          items={[
            {
              title: translate("deepTiles.petFountain.uvLight"),
              onPress: () => props.setCleaning?.(!cleaning),
              params: { icon: "devicesControlsUvLight", isToggle: true, isActive: cleaning },
            },
            ...(props.resetItems ?? []),
          ]}
        />
      )}
    </View>
  );
}
