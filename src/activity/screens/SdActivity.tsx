/*
 * Lists what one camera keeps on its memory card for a chosen day, and lets the user view, play or
 * delete it. The day is local state; a new one reruns the effect that has `activityStore` fetch
 * the list, and the store's `sdAttempting` and `sdActivities` then decide between the waiting
 * sign, the empty text and the rows. A row's press leads to `photoView` or `videoView` with the
 * file itself as the parameter. A deletion goes through `useUndoableDeletion`, which gets separate
 * steps for hiding, restoring and carrying out.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { BackHeader, CloudWait, Icon, Screen, Text, useUndoableDeletion } from "@/components";
import { SwipeRow, spokenActions } from "@/components/list/SwipeRow";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { DateTimeUtils } from "@/core/dateTime";
import { askUntilAnswered } from "@/core/keepAsking";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { ScrollView } from "@/platform/scroll";
import type { SdActivity as SdFile } from "../data/records";
import { ActivityTrigger } from "../data/types";
import { ROW_HEIGHT } from "./ActivityItem";
import { DatePicker } from "./DatePicker";
import { DateSectionHeader } from "./DateSectionHeader";
import { getArchiveSnackbarData } from "./useActivityDeletion";

const styles = StyleSheet.create({
  band: { paddingHorizontal: 16, paddingVertical: 8 },
  list: { flex: 1 },
  nothing: { flex: 1, alignItems: "center", justifyContent: "center", padding: 24 },
  centred: { textAlign: "center" },
  row: { minHeight: ROW_HEIGHT, flexDirection: "row", alignItems: "center", gap: 12, borderBottomWidth: 1 },
  icon: { width: ROW_HEIGHT, alignItems: "center" },
  texts: { flex: 1, paddingRight: 12, paddingVertical: 8 },
});

interface SdRowProps extends ReturnType<typeof spokenActions> {
  file: SdFile;
  deviceName: string;
  onPress: () => void;
}

/**
 * `press` gathers `onPress` and the props from `spokenActions`, and hands them on to `Touchable`
 * as they are. `triggerType` alone decides between photo and clip, and a value other than
 * `MANUAL_PICTURE` counts as a clip.
 */
function SdRow({ file: { date, triggerType }, deviceName, ...press }: SdRowProps) {
  const { cm, iconSizes } = useTheme();
  const isPhoto = triggerType === ActivityTrigger.MANUAL_PICTURE;
  return (
    <Touchable {...press} style={[styles.row, { borderColor: cm.outlinevariant }]} testID="sdActivityItem">
      <View style={styles.icon}>
        <Icon
          name={isPhoto ? "devicesControlsCaptureimageGeneric" : "devicesControlsRecordvideoOff"}
          size={iconSizes.sizes[2]}
        />
      </View>
      <View style={styles.texts}>
        <Text preset="semibold" tx={isPhoto ? "activityList.photoCaptured" : "activityList.videoCaptured"} />
        <Text numberOfLines={1} preset="subtitle" text={deviceName} />
        <Text preset="subtitle" text={DateTimeUtils.formatTime(date, true)} />
      </View>
    </Touchable>
  );
}

/** The recordings of a day on a camera's memory card. */
export const SdActivity = observer(function SdActivity() {
  const { vornixDeviceId, deviceName } = useRouteParams("sdActivity");
  const navigation = useAppNavigation();
  const { cm } = useTheme();
  const { activityStore, devicesStore } = useStores();
  const camera = devicesStore.getDevice(vornixDeviceId);
  // State keeps the same `Date` object between renders. The effect below compares `day` by
  // identity, so a `Date` made anew in each render would start a new request each time.
  const [day, setDay] = useState(() => new Date());
  const [isPickingDay, setPickingDay] = useState(false);
  const { remove, undoMessage } = useUndoableDeletion();
  // Shared by all rows: `SwipeRow` receives this ref, and the list calls what it holds when a drag
  // begins. The call is optional because the ref starts out undefined.
  const openRow = useRef<() => void>(undefined);
  const { sdActivities, sdAttempting } = activityStore;

  // What `askUntilAnswered` returns serves as the effect's cleanup, so React calls it before
  // another day is asked for and when the page goes. Without a camera there is no request.
  useEffect(() => {
    if (!camera) return;
    return askUntilAnswered(() => activityStore.getSdActivityList(camera, day));
  }, [activityStore, camera, day]);
  // Kept apart from the effect above: its cleanup runs when the page goes, and not at each change
  // of `day`.
  useEffect(() => () => activityStore.clearSdActivityList(), [activityStore]);

  const open = (file: SdFile) => {
    const isPhoto = file.triggerType === ActivityTrigger.MANUAL_PICTURE;
    const event = isPhoto ? AnalyticsEvent.VIEW_CAPTURED_PHOTO : AnalyticsEvent.WATCH_RECORDED_VIDEO;
    Analytics.logEvent(event, { externalDeviceId: vornixDeviceId, storage: "SD card" });
    navigation.navigate(isPhoto ? "photoView" : "videoView", { file });
  };
  // `hide` and `restore` go to the store, while `carryOut` is what reaches the camera, by the
  // file's name. `getArchiveSnackbarData` is spread first, so the three steps given here win over
  // keys of the same name.
  const deleteFile = (file: SdFile) =>
    remove({
      ...getArchiveSnackbarData(),
      hide: () => activityStore.removeSdActivityFromList(file),
      restore: () => activityStore.undoDeleteSdActivity(file),
      carryOut: async () => camera?.deleteSdCardFile(file.filename),
    });

  return (
    <Screen header={<BackHeader headerTx="activityList.sdActivity.backup" />} testID="sdActivityList">
      <DateSectionHeader day={day} onPickDay={() => setPickingDay(true)} />
      <View style={[styles.band, { backgroundColor: cm.surfacecontainer }]}>
        <Text
          preset="subtitle"
          style={styles.centred}
          testID="sdActivity_disclaimer_text"
          tx="activityList.sdActivity.disclaimer"
        />
      </View>
      {sdAttempting ? (
        <CloudWait />
      ) : sdActivities.length === 0 ? (
        <View style={styles.nothing}>
          <Text
            style={styles.centred}
            testID="sdActivity_noActivity_text"
            tx="activityList.sdActivity.noActivityForDate"
          />
        </View>
      ) : (
        <FlatList
          data={sdActivities}
          keyExtractor={({ filename }) => filename}
          onScrollBeginDrag={() => openRow.current?.()}
          renderScrollComponent={(scroll) => <ScrollView {...scroll} />}
          renderItem={({ item }) => {
            // One object feeds both the swipe and `spokenActions`, which keeps the two ways to
            // delete the same. `as const` keeps `side` as the literal "right" instead of a plain
            // string.
            const deletion = {
              side: "right",
              onSwipeableOpen: () => deleteFile(item),
              testID: "sdActivityItem_swipeItem_button",
            } as const;
            return (
              <SwipeRow
                actions={[deletion]}
                name={DateTimeUtils.formatTime(item.date, true)}
                openRow={openRow}
                opens="right"
              >
                <SdRow
                  {...spokenActions([deletion])}
                  deviceName={deviceName}
                  file={item}
                  onPress={() => open(item)}
                />
              </SwipeRow>
            );
          }}
          style={styles.list}
        />
      )}
      {isPickingDay && (
        <DatePicker
          day={day}
          onCancel={() => setPickingDay(false)}
          onPick={(picked) => {
            Analytics.logEvent(AnalyticsEvent.CHANGE_DATE_SD_CARD_ACTIVITY_TAP);
            setPickingDay(false);
            setDay(picked);
          }}
        />
      )}
      {undoMessage}
    </Screen>
  );
});
