import type { BottomTabNavigationProp } from "@react-navigation/bottom-tabs";
import { useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { CloudWait, Header, Screen } from "@/components";
import type { HeaderButton } from "@/components/header/headerButtons";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import type { HomeTabParams } from "@/core/navigation/routes";
import { useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { Alert } from "@/platform/alert";
import { useSendHelpStatusBadge } from "@/send-help";
import { getMinDate } from "../data/history";
import { recordingOf } from "../data/recordings";
import { countFilters } from "../data/request";
import { ActivityDayPicker } from "./ActivityDayPicker";
import { ActivityFeed } from "./ActivityFeed";
import { ActivityFilterModal } from "./ActivityFilterModal";
import { DayHeader } from "./DayHeader";
import { DownloadingOverlay } from "./DownloadingOverlay";
import { EditFooter } from "./EditFooter";
import { NoActivity } from "./NoActivity";
import { useActivityDeletion } from "./useActivityDeletion";
import { useDownloads } from "./useDownloads";
import { useFeedActions } from "./useFeedActions";
import { useSdCards } from "./useSdCards";

/** A list of activities may be edited: undefined while it isn't. */
type Selection = ReadonlySet<string> | undefined;

const toggled = (selected: Selection, id: string): Selection => {
  const next = new Set(selected);
  if (!next.delete(id)) next.add(id);
  return next;
};

type Tab = BottomTabNavigationProp<HomeTabParams, "activityRoot">;

/** Hides the tab bar while the list is edited; a press on the tab that shows already leads back to today. */
function useTab(isEditing: boolean): void {
  const { activityStore } = useStores();
  const navigation = useNavigation<Tab>();
  useEffect(() => navigation.setParams({ isEditing }), [isEditing, navigation]);
  useEffect(() => {
    const returnToToday = () => {
      if (navigation.isFocused()) activityStore.setSelectedDate(new Date());
    };
    return navigation.addListener("tabPress", returnToToday);
  }, [activityStore, navigation]);
}

/** What happened at home. */
export const Activity = observer(function Activity() {
  const { showHeader = true } = useRouteParams("activity") ?? {};
  const { activityStore, devicesStore } = useStores();
  const { activityListFetches, filters, hasMore, retentionDays, selectedDate, shownActivities } =
    activityStore;
  const [selected, setSelected] = useState<Selection>();
  const [isFilterOpen, setFilterOpen] = useState(false);
  const [isPickingDay, setPickingDay] = useState(false);
  const [refreshing, setRefreshing] = useState(false);
  const endEditing = () => setSelected(undefined);
  const { removeActivity, removeActivities, undoMessage } = useActivityDeletion();
  const { isDownloading, download } = useDownloads(endEditing);
  const actions = useFeedActions({
    remove: removeActivity,
    select: (id) => setSelected((before) => toggled(before, id)),
  });
  const openSdCards = useSdCards();
  const sendHelpBadge = useSendHelpStatusBadge();
  useTab(selected !== undefined);

  const refresh = async () => {
    setRefreshing(true);
    // The store's log has what failed; the list stays as it was.
    await activityStore.listActivitiesV2WithFilters().catch(() => undefined);
    setRefreshing(false);
  };
  const onRefresh = () => void refresh();

  const chosen = shownActivities.filter(({ id }) => selected?.has(id));
  const hasAll = chosen.length === shownActivities.length;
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
    endEditing();
    setPickingDay(true);
  };

  const isEmpty = shownActivities.length === 0;
  const leftButtons: HeaderButton[] = selected
    ? [{ iconName: "cancel", onPress: endEditing }]
    : [{ tx: "common.edit", disabled: isEmpty, onPress: () => setSelected(new Set()) }];
  if (activityStore.showSendHelpBadge) leftButtons.push(sendHelpBadge);
  const selectAll: HeaderButton = {
    tx: hasAll ? "activityList.filter.deselectAll" : "activityList.filter.selectAll",
    onPress: () => setSelected(new Set(hasAll ? [] : shownActivities.map(({ id }) => id))),
  };
  const filterButton: HeaderButton = {
    iconName: "filterStandard",
    accessibilityLabel: translate("activityList.filter.title"),
    itemCount: countFilters(filters),
    disabled: devicesStore.devices.length === 0,
    onPress: openFilter,
  };
  const sdCardButton: HeaderButton = {
    iconName: "sdcard",
    accessibilityLabel: translate("activityList.sdActivity.backup"),
    onPress: openSdCards,
  };

  return (
    <Screen
      footer={
        selected && (
          <EditFooter
            count={chosen.length}
            onDelete={chosen.length > 0 ? removeChosen : undefined}
            onDownload={chosen.some(recordingOf) ? () => download(chosen) : undefined}
          />
        )
      }
      header={
        <Header
          headerTx="activityList.headerTitle"
          leftButtons={leftButtons}
          onHeaderTextPress={selected ? undefined : onRefresh}
          rightButtons={selected ? [selectAll] : openSdCards ? [sdCardButton, filterButton] : [filterButton]}
          version={2}
        />
      }
      showHeader={showHeader}
      testID="activityList"
    >
      {!isEmpty ? (
        <ActivityFeed
          actions={actions}
          onEnd={activityStore.wantMore}
          onPickDay={pickDay}
          refresh={{ refreshing, onRefresh }}
          sections={activityStore.sections}
          selected={selected}
        />
      ) : (
        <>
          <DayHeader day={selectedDate} onPickDay={pickDay} />
          {activityListFetches === 0 || hasMore || devicesStore.deviceListFetches === 0 ? (
            <CloudWait />
          ) : (
            <NoActivity onRefresh={onRefresh} />
          )}
        </>
      )}
      <ActivityFilterModal isOpen={isFilterOpen} onClose={() => setFilterOpen(false)} />
      {isPickingDay && (
        <ActivityDayPicker
          day={selectedDate}
          earliest={getMinDate(retentionDays)}
          onCancel={() => setPickingDay(false)}
          onPick={(day) => {
            setPickingDay(false);
            activityStore.setSelectedDate(day);
          }}
        />
      )}
      {undoMessage}
      {isDownloading && <DownloadingOverlay />}
    </Screen>
  );
});
