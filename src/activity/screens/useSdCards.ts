/*
 * Leads to the page of a camera's memory card. Where no camera supports one the hook gives
 * undefined, so a caller can tell that there is nothing to offer. A single camera is opened
 * directly, and several are put to the user in an action sheet.
 */
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { showActionSheet } from "@/platform/actionSheet";

/** For observers: the way to the recordings on the cameras' memory cards; undefined where no camera has one. */
export function useSdCards(): (() => void) | undefined {
  const { devices } = useStores().devicesStore;
  const navigation = useAppNavigation();
  const sdCardDevices = devices.filter(({ isSdCardSupported }) => isSdCardSupported);
  if (sdCardDevices.length === 0) return undefined;

  const open = ({ id: vornixDeviceId, name: deviceName }: (typeof sdCardDevices)[number]) =>
    navigation.navigate("sdActivity", { vornixDeviceId, deviceName });
  return () => {
    Analytics.logEvent(AnalyticsEvent.SD_CARD_ACTIVITY_LIST_TAP);
    if (sdCardDevices.length === 1) return open(sdCardDevices[0]);
    showActionSheet(
      {
        title: translate("activityList.sdActivity.backup"),
        options: [...sdCardDevices.map(({ name }) => name), translate("activityList.cancel")],
        cancelButtonIndex: sdCardDevices.length,
      },
      (index = sdCardDevices.length) => {
        // Cancel comes last, so its index equals the number of cameras: with two cameras, 0 and 1
        // are cameras and 2 is cancel. A missing index defaults to the same number, and neither
        // finds a camera.
        const camera = sdCardDevices[index];
        if (!camera) return;
        Analytics.logEvent(AnalyticsEvent.SELECT_CAMERA_SD_CARD_ACTIVITY_TAP, { deviceId: camera.id });
        open(camera);
      },
    );
  };
}
