import { useEffect, useState } from "react";
import { logger } from "@/core/logger";
import { followTemperatureIndex, getTemperatureIndexByDeviceId } from "./history";

/** The segment that was picked last under an identifier, whoever stores it; nothing until it has been read. */
export function useTemperatureIndex(id: string): number | undefined {
  const [index, setIndex] = useState<number>();
  useEffect(() => {
    let isWaiting = true;
    const stop = followTemperatureIndex(id, (next) => {
      isWaiting = false;
      setIndex(next);
    });
    getTemperatureIndexByDeviceId(id).then(
      (stored) => isWaiting && setIndex(stored),
      (error: unknown) => logger.error("The picked temperature can't be read: ", error),
    );
    return () => {
      isWaiting = false;
      stop();
    };
  }, [id]);
  return index;
}
