import { useEffect } from "react";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { Device, Group } from "@/devices";

/** For the observing page of a device or group: leads home once the household no longer has it. */
export function useHomeWithout(subject: Device | Group | undefined): void {
  const navigation = useAppNavigation();
  const { authenticationStore } = useStores();
  const isGone = !subject && authenticationStore.authenticated;
  useEffect(() => {
    if (isGone) navigation.navigate("home");
  }, [isGone, navigation]);
}
