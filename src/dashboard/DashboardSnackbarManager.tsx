import { when } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useInternetConnection } from "@/common/InternetConnectionProvider";
import { LocalStorage } from "@/common/localStorage";
import { useLatest } from "@/common/useLatest";
import { useOnChange } from "@/common/useOnChange";
import { Snackbar, SnackbarDuration } from "@/components";
import { useDialogs } from "@/components/dialogs";
import type { SnackbarProps } from "@/components/snackbar/Snackbar";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { logger } from "@/core/logger";
import { type Device, DeviceType } from "@/devices";
import { useStores } from "./useStores";

/** Long enough for one warning to leave before the next one comes. */
const WARNING_INTERVAL_MS = SnackbarDuration.SHORT + 700;

const styles = StyleSheet.create({
  above: { position: "absolute", bottom: 0, left: 0, right: 0, zIndex: 9999, elevation: 9999 },
});

const needsCharging = (device: Device) => device.online && device.isBatteryLow;

function batteryWarning({ id, deviceType, name }: Device): SnackbarProps {
  const texts = deviceType === DeviceType.DOORBELL ? "tiles.doorbell" : "tiles.sensor";
  const txOptions = { deviceName: name };
  return {
    id,
    titleTx: `${texts}.batteryLowTitle`,
    titleTxOptions: txOptions,
    subtitleTx: `${texts}.batteryLowSubTitle`,
    subtitleTxOptions: txOptions,
    closeButton: true,
  };
}

/** After each sign-in, warns once of every battery that is low, one after the other. */
function useBatteryWarnings(mayShow: boolean, show: (warning: SnackbarProps) => void): void {
  const { dashboardStore, devicesStore } = useStores();
  const { loaded, batteryLowNotified } = dashboardStore;
  const isDue = mayShow && loaded && devicesStore.deviceListFetches > 0 && !batteryLowNotified;
  /** The warnings go on where another message broke in. */
  const [warnedIds] = useState(() => new Set<string>());

  useEffect(() => {
    if (!isDue) return;
    let timer: ReturnType<typeof setInterval> | undefined;
    const stopWaiting = when(
      () => devicesStore.devices.some(needsCharging),
      () => {
        const devices = devicesStore.devices.filter(
          (device) => needsCharging(device) && !warnedIds.has(device.id),
        );
        timer = setInterval(() => {
          const device = devices.shift();
          if (device) {
            warnedIds.add(device.id);
            show(batteryWarning(device));
          } else {
            warnedIds.clear();
            dashboardStore.setBatteryLowNotified(true);
          }
        }, WARNING_INTERVAL_MS);
      },
    );
    return () => {
      stopWaiting();
      clearInterval(timer);
    };
  }, [isDue, dashboardStore, devicesStore, show, warnedIds]);
}

const HINT: SnackbarProps = {
  id: "rearrangeHint",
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
  if (isShown && isEditing) setShown(false);
  return isShown ? { ...HINT, onDismiss: dismiss, onCloseButtonClick: dismiss } : undefined;
}

interface DashboardSnackbarManagerProps {
  hasTiles: boolean;
  isEditing?: boolean;
  snackbarTitle?: string;
}

/** What the dashboard has to say over its lower edge. */
export const DashboardSnackbarManager = observer(function DashboardSnackbarManager({
  hasTiles,
  isEditing = false,
  snackbarTitle,
}: DashboardSnackbarManagerProps) {
  const { devicesStore } = useStores();
  const [message, setMessage] = useState<SnackbarProps>();
  const hint = useRearrangeHint(hasTiles, isEditing);
  // The app's own snackbars come to the same place.
  const isOffline = useInternetConnection().connectionSnackbar.visible;
  const isPlaceFree = useDialogs().snackbarQueue.length === 0 && !isOffline && !hint;
  useBatteryWarnings(isPlaceFree, setMessage);
  useOnChange(snackbarTitle, (title) => {
    if (title) setMessage({ id: title, title });
  });

  const removal = (): SnackbarProps | undefined => {
    const { removingDeviceName: name, removeDeviceFailed } = devicesStore;
    const titleTxOptions = { name: name ?? "" };
    if (removeDeviceFailed) {
      return {
        id: "removalFailed",
        titleTx: "deviceSettings.removeDeviceFailedSnackbar",
        titleTxOptions,
        preset: "danger",
        duration: Number.POSITIVE_INFINITY,
        closeButton: true,
        onCloseButtonClick: devicesStore.clearRemoveDeviceError,
      };
    }
    return name ? { id: "removal", titleTx: "deviceSettings.removingDevice", titleTxOptions } : undefined;
  };
  const forget = useLatest(() => setMessage(undefined));
  const passing = isPlaceFree && message && { ...message, onDismiss: forget, onCloseButtonClick: forget };
  const shown = isOffline ? undefined : (removal() ?? hint ?? passing);

  return (
    <View style={styles.above}>
      {shown && (
        <Snackbar key={shown.id} visible preset="secondary" duration={SnackbarDuration.SHORT} {...shown} />
      )}
    </View>
  );
});
