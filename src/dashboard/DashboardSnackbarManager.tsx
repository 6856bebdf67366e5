/*
 * Gathers what several sources have to say and draws one snackbar for each source, visible while
 * that source has a message. Hooks deliver the hint, the payment warning and the battery warnings;
 * the removals are read from the stores, and one title may be handed in by the route. Battery
 * warnings form a queue that moves on when the shown one is dismissed. The hint steps aside for
 * other notices and returns after them.
 */
import { when } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { LocalStorage } from "@/common/localStorage";
import { useLatest } from "@/common/useLatest";
import { useOnChange } from "@/common/useOnChange";
import { Snackbar, SnackbarDuration, useHasNotices } from "@/components";
import type { SnackbarProps } from "@/components/snackbar/snackbarProps";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { logger } from "@/core/logger";
import { useStores } from "@/core/rootStore";
import { type Device, DeviceType } from "@/devices";
import type { DevicesStore, GroupsStore } from "@/devices/stores/types";
import { usePastDueWarning } from "./usePastDueWarning";

/**
 * Longer than a short message by 700 ms, so one that shows on arrival can end before the first
 * warning.
 */
const FIRST_WARNING_MS = SnackbarDuration.SHORT + 700;
/** So that it is seen that another warning comes. */
const WARNING_GAP_MS = 500;

/**
 * An offline device is left out, whatever its last known battery state.
 */
const needsCharging = (device: Device) => device.online && device.isBatteryLow;

function batteryWarning({ deviceType, name }: Device): SnackbarProps {
  const texts = deviceType === DeviceType.DOORBELL ? "tiles.doorbell" : "tiles.sensor";
  const txOptions = { deviceName: name };
  return {
    titleTx: `${texts}.batteryLowTitle`,
    titleTxOptions: txOptions,
    subtitleTx: `${texts}.batteryLowSubTitle`,
    subtitleTxOptions: txOptions,
    closeButton: true,
  };
}

interface Warnings {
  left: readonly SnackbarProps[];
  /** Milliseconds until the first of them shows. */
  delay: number;
}

/** After each sign-in, warns once of every battery that is low, one after the other, while the user sees the dashboard. */
function useBatteryWarnings(isInSight: boolean): SnackbarProps | undefined {
  const { dashboardStore, devicesStore } = useStores();
  const { loaded, batteryLowNotified } = dashboardStore;
  // Waits for the tiles and for at least one fetched device list. Being a plain yes or no, it
  // doesn't change with later fetches, so they don't start the effect below again.
  const isDue = loaded && devicesStore.deviceListFetches > 0 && !batteryLowNotified;
  const [warnings, setWarnings] = useState<Warnings>();
  const [isShown, setShown] = useState(false);

  // Waits, if need be for long, until some battery is low, and then takes the list once: a battery
  // that gets low afterwards isn't added to it. As the clean-up, the function that "when" returns
  // ends the waiting.
  useEffect(() => {
    if (!isDue) return undefined;
    return when(
      () => devicesStore.devices.some(needsCharging),
      () =>
        setWarnings({
          left: devicesStore.devices.filter(needsCharging).map(batteryWarning),
          delay: FIRST_WARNING_MS,
        }),
    );
  }, [isDue, devicesStore]);

  // Leaving the dashboard stops the wait, and coming back starts it from the beginning: after 300
  // of 500 ms the full 500 are due again.
  useEffect(() => {
    if (!warnings || !isInSight) return undefined;
    const timer = setTimeout(() => setShown(true), warnings.delay);
    return () => clearTimeout(timer);
  }, [isInSight, warnings]);

  // With Back door and Front door in the list, the first call leaves Front door and a wait of 500
  // ms. The second leaves nothing and marks the account as notified. If the dashboard goes away
  // before that, the mark is missing and the warnings are due again.
  const goOn = useLatest(() => {
    const left = warnings?.left.slice(1) ?? [];
    setShown(false);
    setWarnings(left.length > 0 ? { left, delay: WARNING_GAP_MS } : undefined);
    if (left.length === 0) dashboardStore.setBatteryLowNotified(true);
  });
  return isShown ? { ...warnings?.left[0], onDismiss: goOn, onCloseButtonClick: goOn } : undefined;
}

const HINT: SnackbarProps = {
  titleTx: "dashboard.rearrangeDashboardSnackbar.title",
  subtitleTx: "dashboard.rearrangeDashboardSnackbar.subtitle",
  duration: 999_999,
  closeButton: true,
};
const HINT_SEEN_KEY = "hasSeenRearrangeDashboardSnackbar";

/** Tells once on each phone, as soon as there is something to arrange, how that is done: until the user does it. */
function useRearrangeHint(hasTiles: boolean, isEditing: boolean): SnackbarProps | undefined {
  const [isShown, setShown] = useState(false);
  useOnChange(hasTiles, async () => {
    if (!hasTiles) return;
    try {
      // A failed reading ends in the catch below, and the hint isn't shown. It is shown before the
      // mark is written, so a failed writing only means that it may come again.
      if (await LocalStorage.get(HINT_SEEN_KEY)) return;
      setShown(true);
      await LocalStorage.set(HINT_SEEN_KEY, "true");
    } catch (error) {
      logger.error("Failed to show how to rearrange the dashboard:", error);
    }
  });
  const dismiss = useLatest(() => {
    Analytics.logEvent(AnalyticsEvent.DISMISS_REARRANGE_ALERT);
    setShown(false);
  });
  // Arranging the tiles ends the hint for good, not just while editing lasts.
  if (isShown && isEditing) setShown(false);
  const hasNotices = useHasNotices();
  // Other notices only cover it: isShown stays true, and the hint is back when they are gone.
  return isShown && !hasNotices ? { ...HINT, onDismiss: dismiss, onCloseButtonClick: dismiss } : undefined;
}

interface DashboardSnackbarManagerProps {
  hasTiles: boolean;
  isEditing?: boolean;
  isInSight?: boolean;
  snackbarTitle?: string;
}

const describeFailedRemoval = (name: string, onCloseButtonClick: () => void): SnackbarProps => ({
  titleTx: "deviceSettings.removeDeviceFailedSnackbar",
  titleTxOptions: { name },
  preset: "danger",
  duration: Number.POSITIVE_INFINITY,
  closeButton: true,
  onCloseButtonClick,
});

/**
 * A failure goes before the progress message, since the name may still be set when the removal has
 * failed. Without a name the failure is told all the same, with an empty one.
 */
function describeRemoval(store: DevicesStore): SnackbarProps | undefined {
  const name = store.removingDeviceName;
  if (store.removeDeviceFailed) return describeFailedRemoval(name ?? "", store.clearRemoveDeviceError);
  return name ? { titleTx: "deviceSettings.removingDevice", titleTxOptions: { name } } : undefined;
}

/** Shows at once, and not after the warnings that may be waiting: the user was told that the group is gone. */
const describeGroupRemoval = ({ failedRemoval, clearFailedRemoval }: GroupsStore) =>
  failedRemoval === null
    ? undefined
    : {
        ...describeFailedRemoval(failedRemoval, clearFailedRemoval),
        duration: SnackbarDuration.LONG,
        onDismiss: clearFailedRemoval,
      };

/** What the dashboard has to say over its lower edge. */
export const DashboardSnackbarManager = observer(function DashboardSnackbarManager({
  hasTiles,
  isEditing = false,
  isInSight = true,
  snackbarTitle,
}: DashboardSnackbarManagerProps) {
  const { devicesStore, groupsStore } = useStores();
  const [overruled, setOverruled] = useState<string>();
  // A failed group removal sets aside the title handed over at that time, and it stays hidden
  // after the failure is cleared; a different title shows again. The comparison keeps this from
  // setting the state at every drawing.
  if (groupsStore.failedRemoval !== null && overruled !== snackbarTitle) setOverruled(snackbarTitle);
  // The hooks stand in the object itself and so run at each drawing, whichever messages there are.
  const messages = {
    hint: useRearrangeHint(hasTiles, isEditing),
    pastDue: usePastDueWarning(),
    batteryWarning: useBatteryWarnings(isInSight),
    handedOver: snackbarTitle && snackbarTitle !== overruled ? { title: snackbarTitle } : undefined,
    removal: describeRemoval(devicesStore),
    groupRemoval: describeGroupRemoval(groupsStore),
  };
  // Each source keeps its own snackbar under a fixed key, mounted even without a message. The
  // message is spread last, so its own preset or duration wins over the defaults.
  return Object.entries(messages).map(([key, message]) => (
    <Snackbar
      key={key}
      visible={message !== undefined}
      preset="secondary"
      duration={SnackbarDuration.SHORT}
      {...message}
    />
  ));
});
