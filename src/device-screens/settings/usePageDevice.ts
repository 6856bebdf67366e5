import { useEffect } from "react";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { type Device, useStores } from "@/devices";

/** The device of an observing page, which leads home once the device has left the household. */
export function usePageDevice(vornixDeviceId: string): Device | undefined {
  const navigation = useAppNavigation();
  const { authenticationStore, devicesStore } = useStores();
  const device = devicesStore.getDevice(vornixDeviceId);
  const isGone = !device && authenticationStore.authenticated;
  useEffect(() => {
    if (isGone) navigation.navigate("home");
  }, [isGone, navigation]);
  return device;
}
