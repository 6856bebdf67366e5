import { useEffect } from "react";
import type { Device } from "@/devices";

/** Nothing keeps the household's activities yet, whose newest picture would be a camera's thumbnail. */
const NO_ACTIVITIES = { latestThumbnailForDevice: () => undefined };

/** Once nobody watches a camera any more, its tile shows what was seen last. */
export function useFreshThumbnail(device: Device | undefined): void {
  useEffect(() => () => void device?.captureAndRefreshThumbnail(NO_ACTIVITIES), [device]);
}
