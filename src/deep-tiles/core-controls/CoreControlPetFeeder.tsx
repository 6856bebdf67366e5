/*
 * Maps a feeder's status to a title, a second text, an icon and whether a press may feed, then
 * draws them in the middle of a progress ring. `lookOf` makes that choice from the status and from
 * whether the progress is complete; the component adds colours and drops the press handler where
 * feeding is barred. Below the ring, a button for the portion stays usable in each status. No
 * state is kept here.
 */
import { StyleSheet, View } from "react-native";
import { CenterUi, Icon, Ring } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { ControlButtons } from "./ControlButtons";

export const CoreControlPetFeederStatus = {
  FEED_NOW: "FEED_NOW",
  IN_PROGRESS: "IN_PROGRESS",
  DONE: "DONE",
  FOOD_JAM: "FOOD_JAM",
  FOOD_EMPTY: "FOOD_EMPTY",
  FOOD_LOW: "FOOD_LOW",
} as const;
/**
 * Shares its name with the object and is the union of its values. A status added to the object
 * therefore fails to compile until `lookOf` has a look for it.
 */
export type CoreControlPetFeederStatus =
  (typeof CoreControlPetFeederStatus)[keyof typeof CoreControlPetFeederStatus];

export interface CoreControlPetFeederProps {
  status?: CoreControlPetFeederStatus;
  /** Of the feeding, in percent. */
  progress?: number;
  /** One portion. */
  cups?: number;
  onPress?: () => void;
  onPressSetQuantity?: () => void;
}

interface Look {
  title: TranslationKey;
  /** Left out, the portion shows. */
  state?: TranslationKey;
  icon: IconName;
  /**
   * When false, the middle gets no press handler at all.
   */
  canFeed: boolean;
}

const styles = StyleSheet.create({ column: { alignItems: "center" } });

/**
 * `isFull` matters to IN_PROGRESS and DONE alone; the other looks are fixed.
 */
function lookOf(status: CoreControlPetFeederStatus, isFull: boolean): Look {
  // Text and icon follow the progress, not the status: IN_PROGRESS at 100 reads as done, and DONE
  // at 80 reads as in progress. The two statuses differ in whether a press may feed.
  const feeding = {
    title: "deepTiles.petFeeder.feedNow",
    state: isFull ? "deepTiles.petFeeder.done" : "deepTiles.petFeeder.inProgress",
    icon: isFull ? "devicesStatusFoodstatusFull" : "devicesStatusFoodstatusFilling",
  } as const;
  // Has no title of its own, so each status that spreads it must bring one.
  const stuck = {
    state: "deepTiles.petFeeder.checkFeeder",
    icon: "devicesStatusFoodstatusError",
    canFeed: false,
  } as const;
  const looks: Record<CoreControlPetFeederStatus, Look> = {
    FEED_NOW: { title: "deepTiles.petFeeder.feedNow", icon: "devicesStatusFoodstatusFull", canFeed: true },
    IN_PROGRESS: { ...feeding, canFeed: true },
    DONE: { ...feeding, canFeed: false },
    FOOD_LOW: { title: "deepTiles.petFeeder.foodLow", icon: "devicesStatusFoodstatusLow", canFeed: true },
    FOOD_JAM: { title: "deepTiles.petFeeder.foodJam", ...stuck },
    FOOD_EMPTY: { title: "deepTiles.petFeeder.foodEmpty", ...stuck },
  };
  return looks[status];
}

/** Feeds a pet, and says what keeps the feeder from it. No page shows it. */
export function CoreControlPetFeeder(props: CoreControlPetFeederProps) {
  const { status = CoreControlPetFeederStatus.FEED_NOW, progress, cups = "" } = props;
  const { cm, iconSizes } = useTheme();
  // Just 100 counts as complete; 99 and a missing progress do not.
  const { title, state, icon, canFeed } = lookOf(status, progress === 100);
  // Both faults mute the ring's accent, but they part after that: a jam keeps the progress and
  // turns the icon to the error colour, while an empty feeder shows a progress of 0 and keeps the
  // usual icon colours.
  const isJammed = status === CoreControlPetFeederStatus.FOOD_JAM;
  const isEmpty = status === CoreControlPetFeederStatus.FOOD_EMPTY;
  const text = { color: cm.onsurfacevariant };
  // FEED_NOW and FOOD_LOW have no second text, so for them the bottom of the middle shows the
  // portion in cups.
  return (
    <View style={styles.column}>
      <Ring
        accentColor={isJammed || isEmpty ? cm.surfacecontainer : cm.accent.accent3}
        color={cm.accent.accent2}
        loop={status === CoreControlPetFeederStatus.IN_PROGRESS}
        progress={isEmpty ? 0 : progress}
        variant="progress_indicator"
      >
        <CenterUi
          backgroundColor={cm.surface}
          borderColor={cm.outlinevariant}
          bottomContent={state ? translate(state) : translate("cupsPicker.numCups", { cups })}
          bottomContentStyle={text}
          centerContent={
            <Icon
              accent={isJammed ? cm.error.surface : cm.onsurfacevariant}
              color={isJammed ? cm.error.surface : cm.onsurface}
              name={icon}
              size={iconSizes.sizes[8]}
            />
          }
          onPress={canFeed ? props.onPress : undefined}
          testID="center_ui_button_music_sync"
          topContent={translate(title)}
          topContentStyle={text}
          variant="icon"
        />
      </Ring>
      <ControlButtons
        items={[
          {
            title: translate("deepTiles.petFeeder.setQuantity"),
            onPress: props.onPressSetQuantity,
            params: { icon: "devicesControlsFoodQuality" },
          },
        ]}
      />
    </View>
  );
}
