import { useEffect } from "react";
import { logger } from "@/core/logger";
import type { Device } from "../Device";

/** For what shows a siren: one that this phone had sound before the app was started anew sounds there too. */
export function useResumedSiren(device: Device): void {
  useEffect(() => {
    device.resumeSiren().catch((error: unknown) => logger.error("Failed to ask for the siren:", error));
  }, [device]);
}
