/*
 * Draws one pressable middle inside one of two rings: waves that are given the loudness while
 * `active` is true, a plain ring otherwise. No state is kept here, so a press just calls
 * `onPress`, and the look changes once the parent passes another `active`.
 */
import { RingV2 } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { type TranslateValues, translate } from "@/core/i18n";
import { IconCenterV2 } from "./IconCenterV2";
import { TourHint } from "./TourHint";

export interface CoreControlMusicSyncProps {
  /** Whether the light follows the music. */
  active?: boolean;
  color?: string;
  /**
   * Goes to the waves alone, as `color` does; the plain ring takes its colour from the theme.
   */
  decibels?: number;
  topTx?: TranslationKey;
  topTxOptions?: TranslateValues;
  iconNameActive?: IconName;
  iconNameInactive?: IconName;
  onPress?: () => void;
}

/** Has a light follow what the phone hears. */
export function CoreControlMusicSync(props: CoreControlMusicSyncProps) {
  const { active = false, topTx, topTxOptions } = props;
  const { cm } = useTheme();
  // Built before the branch so that both rings hold the same middle.
  const center = (
    <IconCenterV2
      bottomText={translate(active ? "deepTiles.stopSync" : "deepTiles.startSync")}
      icon={active ? props.iconNameActive : props.iconNameInactive}
      isLit={active}
      onPress={props.onPress}
      testID="center_ui_button_music_sync"
      topText={topTx && translate(topTx, topTxOptions)}
    />
  );
  return (
    <>
      <TourHint feature="scene" />
      {active ? (
        <RingV2.Waves active color={props.color ?? cm.accent.accent13} decibels={props.decibels}>
          {center}
        </RingV2.Waves>
      ) : (
        <RingV2.Default active color={cm.surfacecontainer}>
          {center}
        </RingV2.Default>
      )}
    </>
  );
}
