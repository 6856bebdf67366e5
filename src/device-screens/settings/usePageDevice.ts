import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { useHomeWithout } from "../useHomeWithout";

/** The device of an observing page, which leads home once the device has left the household. */
export function usePageDevice(vornixDeviceId: string): Device | undefined {
  const device = useStores().devicesStore.getDevice(vornixDeviceId);
  useHomeWithout(device);
  return device;
}
