/*
 * Picks the message that fills an empty history. The first reason that holds wins: no devices,
 * then filters that are set, then simply nothing on that day. Only the last can offer a refresh,
 * and only while the chosen day is today.
 */
import { observer } from "mobx-react-lite";
import { observeToday } from "@/common/minuteClock";
import { ScrolledEmptyState } from "@/components";
import type { EmptyStateContent } from "@/components/emptyState/EmptyState";
import { useStores } from "@/core/rootStore";
import { countFilters } from "../data/request";

const NO_DEVICES: EmptyStateContent = {
  assetSource: "activity_empty_state__no_devices",
  titleTx: "activityList.noDevices.title",
  subtitleTx: "activityList.noDevices.subtitle",
  tabIndicator: { indicatedTab: 5, assetSrc: "lottie/lottie-bouncing-arrow" },
};
const NOTHING_MATCHES: EmptyStateContent = {
  assetSource: "activity_empty_state__no_filtered_activity",
  subtitleTx: "activityList.noFilteredActivity.subtitle",
  hintTx: "activityList.noFilteredActivity.hint",
};
const NOTHING: EmptyStateContent = {
  assetSource: "activity_empty_state__no_activity",
  subtitleTx: "activityList.noActivity.subtitle",
};

/** In place of a history in which nothing has happened. */
export const NoActivity = observer(function NoActivity({ onRefresh }: { onRefresh: () => void }) {
  const { activityStore, devicesStore } = useStores();
  const { filters, selectedDate } = activityStore;
  // Compares exact moments and not calendar days: the same day at another hour than the one
  // observeToday returns would not count as today.
  const isViewingToday = selectedDate.getTime() === observeToday().getTime();
  const stateOf = (): EmptyStateContent => {
    if (devicesStore.devices.length === 0) return NO_DEVICES;
    if (countFilters(filters) > 0) return NOTHING_MATCHES;
    if (!isViewingToday) return NOTHING;
    // Makes a copy, so that the shared NOTHING stays without a button for other days.
    return { ...NOTHING, action: onRefresh, actionTx: "activityList.refresh" };
  };
  return <ScrolledEmptyState state={stateOf()} />;
});
