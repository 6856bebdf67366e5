/*
 * Shows the history by day and lets the user filter it, pick a day, refresh it, and delete or
 * download what he has chosen. The activities come from the store, and since the component is an
 * observer it draws again when they change; only the selection, the open dialogs and the refresh
 * spinner are its own state. A row's action or the header starts the editing, which brings up the
 * footer, and deleting, a started download or picking a day ends it.
 */
import type { BottomTabNavigationProp } from "@react-navigation/bottom-tabs";
import { useIsFocused, useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { CloudWait, Screen } from "@/components";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import type { HomeTabParams } from "@/core/navigation/routes";
import { useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { Alert } from "@/platform/alert";
import { getMinDate } from "../data/history";
import { isMediaActivity } from "../data/recordings";
import { ActivityEditFooter } from "./ActivityEditFooter";
import { ActivityFilterModal } from "./ActivityFilterModal";
import { ActivityHeader } from "./ActivityHeader";
import { DatePicker } from "./DatePicker";
import { DateSectionHeader } from "./DateSectionHeader";
import { DownloadingOverlay } from "./DownloadingOverlay";
import { NoActivity } from "./NoActivity";
import { SwipeListView } from "./SwipeListView";
import { type Selection, toggled } from "./selection";
import { useActivityDeletion } from "./useActivityDeletion";
import { useDownloads } from "./useDownloads";
import { useFeedActions } from "./useFeedActions";

type Tab = BottomTabNavigationProp<HomeTabParams, "activityRoot">;

/** Hides the tab bar while the list is edited; a press on the tab that shows already leads back to today. */
function useTab(isEditing: boolean): void {
  const { activityStore } = useStores();
  const navigation = useNavigation<Tab>();
  useEffect(() => navigation.setParams({ isEditing }), [isEditing, navigation]);
  useEffect(() => {
    // The press is told before the tab changes. Coming from another tab, the screen isn't focused
    // yet, so the day that was chosen stays; only a press while it already shows goes back to
    // today.
    const returnToToday = () => {
      if (navigation.isFocused()) activityStore.setSelectedDate(new Date());
    };
    // `addListener` returns its own removal, which serves as the effect's clean-up; without it
    // every new run would leave one more listener behind.
    return navigation.addListener("tabPress", returnToToday);
  }, [activityStore, navigation]);
}

/** While somebody looks at the list it is kept up to date. */
function useFreshList(): void {
  const { activityStore } = useStores();
  const isFocused = useIsFocused();
  useEffect(() => {
    activityStore.setInSight(isFocused);
    // Runs when the focus changes and when the screen goes away. Without it, a screen that is
    // removed while focused would leave the store believing that somebody still looks.
    return () => activityStore.setInSight(false);
  }, [activityStore, isFocused]);
}

/** What happened at home. */
export const Activity = observer(function Activity() {
  // Both the tab and the page may be opened without parameters; the header is left out only for an
  // explicit `showHeader: false`.
  const { showHeader = true } = useRouteParams("activity") ?? {};
  const { activityStore, devicesStore } = useStores();
  const { activityListFetches, hasMore, retentionDays, selectedDate, shownActivities } = activityStore;
  // Undefined means that the list isn't being edited. A selection with nothing in it still counts
  // as editing and keeps the footer there.
  const [selected, setSelected] = useState<Selection>();
  const [isFilterOpen, setFilterOpen] = useState(false);
  const [isPickingDay, setPickingDay] = useState(false);
  const [refreshing, setRefreshing] = useState(false);
  const endEditing = () => setSelected(undefined);
  const { removeActivity, removeActivities, undoMessage } = useActivityDeletion();
  const { isDownloading, onDownloadActivities } = useDownloads(endEditing);
  const actions = useFeedActions({
    remove: removeActivity,
    // Starts from the newest selection, not from that of the last render, so that two quick
    // presses both count.
    select: (id) => setSelected((before) => toggled(before, id)),
  });
  useTab(selected !== undefined);
  useFreshList();

  const refreshActivityList = async () => {
    setRefreshing(true);
    // The store's log has what failed; the list stays as it was.
    await activityStore.listActivitiesV2WithFilters().catch(() => undefined);
    // Reached after a failure too, as the line above swallows the rejection; otherwise the spinner
    // would turn for ever.
    setRefreshing(false);
  };
  const onRefresh = () => void refreshActivityList();

  // Goes by what the list still shows. If three were chosen and one of them has since left the
  // list, the footer counts two and only those two are deleted or downloaded.
  const chosen = shownActivities.filter(({ id }) => selected?.has(id));
  const removeChosen = () =>
    Alert.alert(
      translate("activityList.delete.activities"),
      translate("activityList.delete.deleteActivitiesConfirm"),
      [
        { text: translate("activityList.cancel"), style: "cancel", onPress: endEditing },
        {
          text: translate("activityList.delete.delete"),
          style: "destructive",
          onPress: () => {
            // `chosen` belongs to the render in which the question was asked, so ending the
            // editing first doesn't empty it, and what is deleted is what was chosen at that time.
            endEditing();
            removeActivities(chosen.map(({ id }) => id));
          },
        },
      ],
    );

  const openFilter = () => {
    Analytics.logEvent(AnalyticsEvent.FILTER_ACTIVITY);
    setFilterOpen(true);
  };
  const pickDay = () => {
    // A selection doesn't outlive this press, even if the picker is then cancelled.
    endEditing();
    setPickingDay(true);
  };

  const isEmpty = shownActivities.length === 0;

  // An empty list doesn't yet mean that nothing happened. The wait stays while no answer has come
  // since the last choice, while there are older pages, or while `deviceListFetches` is 0;
  // `NoActivity` needs all three to be over. In the footer, deleting takes at least one chosen
  // activity and downloading at least one with something to see, so a selection of mere "light_on"
  // entries without pictures can only be deleted. Both are withheld during a download.
  return (
    <Screen
      footer={
        selected && (
          <ActivityEditFooter
            count={chosen.length}
            onDelete={chosen.length > 0 && !isDownloading ? removeChosen : undefined}
            onDownload={
              chosen.some(isMediaActivity) && !isDownloading ? () => onDownloadActivities(chosen) : undefined
            }
          />
        )
      }
      header={
        <ActivityHeader
          downloading={isDownloading}
          onFilter={openFilter}
          onSelect={setSelected}
          refreshActivityList={onRefresh}
          selected={selected}
        />
      }
      showHeader={showHeader}
      testID="activityList"
    >
      {!isEmpty ? (
        <SwipeListView
          actions={actions}
          handleLoadMore={activityStore.wantMore}
          onPickDay={pickDay}
          refresh={{ refreshing, onRefresh }}
          sections={activityStore.sections}
          selected={selected}
        />
      ) : (
        <>
          <DateSectionHeader day={selectedDate} onPickDay={pickDay} />
          {activityListFetches === 0 || hasMore || devicesStore.deviceListFetches === 0 ? (
            <CloudWait />
          ) : (
            <NoActivity onRefresh={onRefresh} />
          )}
        </>
      )}
      <ActivityFilterModal isOpen={isFilterOpen} onClose={() => setFilterOpen(false)} />
      {isPickingDay && (
        <DatePicker
          day={selectedDate}
          earliest={getMinDate(retentionDays)}
          onCancel={() => setPickingDay(false)}
          onPick={(day) => {
            setPickingDay(false);
            // Nothing to wait for here: the store shows the new day once the cloud has answered.
            activityStore.setSelectedDate(day);
          }}
        />
      )}
      {undoMessage}
      {isDownloading && <DownloadingOverlay />}
    </Screen>
  );
});
