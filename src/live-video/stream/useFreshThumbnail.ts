import { useEffect } from "react";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";

/** Once nobody watches a camera any more, its tile shows what was seen last. */
export function useFreshThumbnail(device: Device | undefined): void {
  const { activityStore } = useStores();
  useEffect(() => () => void device?.captureAndRefreshThumbnail(activityStore), [activityStore, device]);
}
