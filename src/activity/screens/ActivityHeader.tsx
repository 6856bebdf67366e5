/*
 * Draws the bar above the activities, with other buttons while the list is edited. An undefined
 * selection means that nobody is editing; a set, even an empty one, means that somebody is. The
 * bar keeps no selection of its own: a press hands a new one to onSelect, and the buttons change
 * when it comes back as a prop.
 */
import { observer } from "mobx-react-lite";
import { Header } from "@/components";
import type { HeaderButton } from "@/components/header/headerButtons";
import { translate } from "@/core/i18n";
import { useStores } from "@/core/rootStore";
import { useSendHelpStatusBadge } from "@/send-help";
import { countFilters } from "../data/request";
import type { Selection } from "./selection";
import { useSdCards } from "./useSdCards";

interface ActivityHeaderProps {
  selected: Selection;
  /** What is chosen is being saved, and stays chosen until then. */
  downloading: boolean;
  onSelect: (selected: Selection) => void;
  onFilter: () => void;
  refreshActivityList: () => void;
}

/** Leads to the filter and to the memory cards; while the list is edited, chooses all of it. */
export const ActivityHeader = observer(function ActivityHeader(props: ActivityHeaderProps) {
  const { selected, downloading, onSelect, onFilter, refreshActivityList } = props;
  const { activityStore, devicesStore } = useStores();
  const { filters, shownActivities, showSendHelpBadge } = activityStore;
  const sendHelpBadge = useSendHelpStatusBadge();
  const openSdCards = useSdCards();

  // Looks at the shown activities alone. With three shown and all three chosen it is true; when a
  // fourth is loaded it turns false, and the button offers to select all again.
  const hasAll = shownActivities.every(({ id }) => selected?.has(id));
  const leftButtons: HeaderButton[] = selected
    ? [{ iconName: "cancel", disabled: downloading, onPress: () => onSelect(undefined) }]
    : [{ tx: "common.edit", disabled: shownActivities.length === 0, onPress: () => onSelect(new Set()) }];
  // Pushed last, so that it stands after the edit or cancel button.
  if (showSendHelpBadge) leftButtons.push(sendHelpBadge);
  const selectAll: HeaderButton = {
    tx: hasAll ? "activityList.filter.deselectAll" : "activityList.filter.selectAll",
    disabled: downloading,
    // The new set replaces the old one and adds nothing to it, so ids that are no longer shown
    // drop out.
    onPress: () => onSelect(new Set(hasAll ? [] : shownActivities.map(({ id }) => id))),
  };
  const filterButton: HeaderButton = {
    iconName: "filterStandard",
    accessibilityLabel: translate("activityList.filter.title"),
    itemCount: countFilters(filters),
    disabled: devicesStore.devices.length === 0,
    onPress: onFilter,
  };
  const sdCardButton: HeaderButton = {
    iconName: "sdcard",
    accessibilityLabel: translate("activityList.sdActivity.backup"),
    onPress: openSdCards,
  };

  return (
    <Header
      headerTx="activityList.headerTitle"
      leftButtons={leftButtons}
      onHeaderTextPress={selected ? undefined : refreshActivityList}
      rightButtons={selected ? [selectAll] : openSdCards ? [sdCardButton, filterButton] : [filterButton]}
      version={2}
    />
  );
});
