import { useIsFocused } from "@react-navigation/native";
import { useEffect } from "react";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { type RootStore, useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";

/** The cloud takes no call from a camera that somebody has removed. */
export function isCameraGone({ devicesStore }: Pick<RootStore, "devicesStore">, deviceId: string): boolean {
  const { deviceListFetches, getDeviceById, unreadableDeviceIds } = devicesStore;
  return deviceListFetches > 0 && !getDeviceById(deviceId) && !unreadableDeviceIds.includes(deviceId);
}

export const tellCameraGone = (): void =>
  tellFailure(undefined, { titleTx: "sendHelp.cameraGoneTitle", messageTx: "sendHelp.cameraGoneMessage" });

/** For observers: leaves so many pages as soon as the camera from which help is to be asked for turns out to be gone. */
export function useWitness(deviceId: string | undefined, pages: number): void {
  const stores = useStores();
  const navigation = useAppNavigation();
  const isInFront = useIsFocused();
  const isDue = isInFront && deviceId !== undefined && isCameraGone(stores, deviceId);
  useEffect(() => {
    if (!isDue) return;
    // The camera's own page may lie below, and has led home by now.
    if (navigation.isFocused()) navigation.pop(pages);
    tellCameraGone();
  }, [isDue, navigation, pages]);
}
