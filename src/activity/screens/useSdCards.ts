import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { showActionSheet } from "@/platform/actionSheet";

/** For observers: the way to the recordings on the cameras' memory cards; undefined where no camera has one. */
export function useSdCards(): (() => void) | undefined {
  const { devices } = useStores().devicesStore;
  const navigation = useAppNavigation();
  const cameras = devices.filter(({ isSdCardSupported }) => isSdCardSupported);
  if (cameras.length === 0) return undefined;

  const open = ({ id: vornixDeviceId, name: deviceName }: (typeof cameras)[number]) =>
    navigation.navigate("sdActivity", { vornixDeviceId, deviceName });
  return () => {
    Analytics.logEvent(AnalyticsEvent.SD_CARD_ACTIVITY_LIST_TAP);
    if (cameras.length === 1) return open(cameras[0]);
    showActionSheet(
      {
        options: [...cameras.map(({ name }) => name), translate("activityList.cancel")],
        cancelButtonIndex: cameras.length,
      },
      (index = cameras.length) => {
        const camera = cameras[index];
        if (!camera) return;
        Analytics.logEvent(AnalyticsEvent.SELECT_CAMERA_SD_CARD_ACTIVITY_TAP, { deviceId: camera.id });
        open(camera);
      },
    );
  };
}
