import { useIsFocused } from "@react-navigation/native";
import { useEffect } from "react";
import type { Device } from "@/devices";

/** For observers. Nobody at the camera hears what is said over another page. */
export function useTalkInSight(device: Device | undefined): void {
  const isHeardUnseen = !useIsFocused() && device?.isTalking === true;
  useEffect(() => {
    if (isHeardUnseen) device?.stopTalking();
  }, [device, isHeardUnseen]);
}
