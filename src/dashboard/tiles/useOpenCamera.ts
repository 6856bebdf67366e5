/*
 * Builds what runs when a camera is opened from its tile. It stores the mute setting, starts
 * waking the camera if that is needed, and then goes either to the device's own page or to the
 * live view. A failure to mute or to wake is only logged, so the user still gets to the camera.
 */
import { useInternetConnection } from "@/common/InternetConnectionProvider";
import { LocalStorage } from "@/common/localStorage";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import type { Device } from "@/devices";
import { hasControlPage, useDeepTileNavigation } from "./useDeepTileNavigation";

const log = new VornixLogger({ name: "LiveViewTile" });

/** Opens the camera without sound, and wakes it on the way when it sleeps. */
export function useOpenCamera(camera: Device): () => Promise<void> {
  const { device_type, status } = camera.data;
  const { showSnackbarIfNotConnected } = useInternetConnection();
  const navigation = useAppNavigation();
  const { navigateToDeepTileFromTile } = useDeepTileNavigation(camera.id, device_type, status);

  return async () => {
    showSnackbarIfNotConnected();
    try {
      // Awaited, so that the write has ended or failed before the navigation begins.
      await LocalStorage.set("isMuted", true);
    } catch (error) {
      log.warn("Failed to mute the camera:", error);
    }
    // An offline camera that runs on a battery counts as asleep. Without battery support, being
    // offline alone doesn't count.
    const needsWaking = camera.isAsleep || (camera.isBatterySupported && !camera.online);
    // Not awaited, so that a slow camera doesn't hold back the page.
    if (needsWaking) camera.awakeDevice().catch((error) => log.warn("Failed to wake device:", error));
    if (hasControlPage(device_type)) navigateToDeepTileFromTile(needsWaking);
    else navigation.navigate("liveView", { vornixDeviceId: camera.id });
  };
}
