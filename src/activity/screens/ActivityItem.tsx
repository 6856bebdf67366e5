/*
 * Draws one activity as a row with its picture or icon, its title and badges, its source and its
 * time, and ties presses and swipes to the functions in RowActions. Whether there is a recording
 * decides most of it: only then can the row be opened or shared, while removing is offered either
 * way. While the list is edited, the row is held fixed and a press selects it instead.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { observeToday } from "@/common/minuteClock";
import { Icon, Image, Text } from "@/components";
import { type OpenRow, SwipeRow, spokenActions } from "@/components/list/SwipeRow";
import { PressArea } from "@/components/pressable/PressArea";
import { useTheme } from "@/content/theme";
import { DateTimeUtils } from "@/core/dateTime";
import { useStores } from "@/core/rootStore";
import { isLocal } from "../data/localActivities";
import { type ActivityLook, describeActivity } from "../data/look";
import { isMediaActivity } from "../data/recordings";
import type { Activity } from "../data/records";
import { timeOf } from "../data/sections";
import { useSignedPicture } from "./useSignedPicture";

/** As large as the pictures, as long as the user has usual letters. */
export const ROW_HEIGHT = 92;

/** What can be done with an activity; the functions stay the same from one drawing to the next. */
export interface RowActions {
  /**
   * The poster is what useSignedPicture gave for the thumbnail, so it can be undefined when the
   * user presses.
   */
  open: (activity: Activity, poster?: string) => void;
  share: (activity: Activity) => void;
  remove: (activity: Activity) => void;
  select: (activity: Activity) => void;
}

interface ActivityItemProps {
  activity: Activity;
  actions: RowActions;
  openRow: OpenRow;
  height: number;
  isEditing: boolean;
  /**
   * Shows only while isEditing is true; otherwise the row has no tick.
   */
  isSelected: boolean;
}

/**
 * The box of the picture keeps its size while the row takes its height from the props. In a row
 * 138 high the picture stays 92 by 92 in the middle, and the column of the tick stretches over the
 * whole height.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", borderBottomWidth: 1 },
  box: { width: ROW_HEIGHT, height: ROW_HEIGHT, alignItems: "center", justifyContent: "center" },
  fill: { width: "100%", height: "100%" },
  tick: { width: 56, alignItems: "center", justifyContent: "center", alignSelf: "stretch" },
  texts: { flex: 1, paddingHorizontal: 12 },
  titleLine: { flexDirection: "row", alignItems: "center" },
  title: { flexShrink: 1 },
  badge: { width: 24, height: 24, marginLeft: 4 },
});

/**
 * The icon takes the picture's place as long as there is no address, so a row looks complete
 * before its thumbnail is signed and also if it has none.
 */
function Picture({ address, icon }: { address?: string; icon: ActivityLook["icon"] }) {
  const { iconSizes } = useTheme();
  return (
    <View style={styles.box}>
      {address ? (
        <Image resizeMethod="resize" resizeMode="cover" source={{ uri: address }} style={styles.fill} />
      ) : (
        <Icon name={icon} size={iconSizes.sizes[2]} />
      )}
    </View>
  );
}

/**
 * A badge's name finds its image in the theme and is also its React key, so a look must not name
 * the same badge twice. The dot after the time appears only if there is a place to follow it.
 */
function ActivityItemContent({ look, time }: { look: ActivityLook; time: string }) {
  const { images } = useTheme();
  return (
    <View style={styles.texts}>
      <View style={styles.titleLine}>
        <Text numberOfLines={2} preset="semibold" style={styles.title} text={look.title} />
        {look.badges.map((badge) => (
          <Image key={badge} source={images[badge]} style={styles.badge} />
        ))}
      </View>
      <Text numberOfLines={1} preset="subtitle" text={look.source} />
      <Text numberOfLines={1} preset="subtitle" text={look.place ? `${time} · ${look.place}` : time} />
    </View>
  );
}

/** One thing that happened at home. */
export const ActivityItem = observer(function ActivityItem(props: ActivityItemProps) {
  const { activity, actions, openRow, height, isEditing, isSelected } = props;
  const { cm, iconSizes } = useTheme();
  const device = useStores().devicesStore.getDevice(activity.deviceId ?? "");
  const poster = useSignedPicture(activity.thumbnailUrl);
  const look = describeActivity(activity, device);
  // What the phone itself has seen a camera notice or record gets its recording when it is opened.
  const hasRecording = isMediaActivity(activity) || (isLocal(activity) && device?.isCamera === true);
  // In another time zone it has another one.
  observeToday();
  const time = DateTimeUtils.formatTime(new Date(timeOf(activity)), !hasRecording);

  // Every activity can be removed, but only one with a recording can be shared. The opens prop
  // below has to name the same sides as this list. spokenActions gets the list, too, so an entry
  // added here reaches both.
  const swipes = [
    { side: "right", onSwipeableOpen: () => actions.remove(activity) } as const,
    ...(hasRecording ? [{ side: "left", onSwipeableOpen: () => actions.share(activity) } as const] : []),
  ];
  // Stays undefined without a recording, which leaves the row without a press and without the role
  // of a button.
  const open = hasRecording ? () => actions.open(activity, poster) : undefined;
  // Editing goes first, so that rows without a recording can be chosen as well.
  const press = isEditing ? () => actions.select(activity) : open;
  // Spreading false adds no props, so while the list is edited the row has no spoken actions and
  // presents itself as a checkbox that follows isSelected.
  return (
    <SwipeRow
      actions={swipes}
      isFixed={isEditing}
      isLight
      name={`${look.title}, ${time}`}
      openRow={openRow}
      opens={hasRecording ? "both" : "right"}
    >
      <PressArea
        {...(!isEditing && spokenActions(swipes))}
        accessibilityRole={isEditing ? "checkbox" : hasRecording ? "button" : undefined}
        accessibilityState={isEditing ? { checked: isSelected } : undefined}
        activeOpacity={0.85}
        onPress={press}
        style={[styles.row, { height, borderColor: cm.outlinevariant }]}
        testID="activityItem"
      >
        {isEditing && (
          <View style={[styles.tick, { backgroundColor: cm.surfacedim }]}>
            <Icon
              accent={cm.primary.surface.slice(0, -2)}
              color={isSelected ? cm.primary.onsurface : cm.onsurface}
              name={isSelected ? "checkboxSelected" : "checkboxUnselected"}
              size={iconSizes.sizes[2]}
            />
          </View>
        )}
        <Picture address={poster} icon={look.icon} />
        <ActivityItemContent look={look} time={time} />
      </PressArea>
    </SwipeRow>
  );
});
