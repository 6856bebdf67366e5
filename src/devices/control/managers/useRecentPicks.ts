/*
 * Keeps a short list of recent picks for each device in local storage, with a copy in React state
 * for display. The copy is filled after mounting and replaced when a pick is added. Storage
 * failures are logged and don't reach the caller.
 */
import { useCallback, useEffect, useState } from "react";
import { LocalStorage } from "@/common/localStorage";
import { type Model, number, record, required, rows, text } from "@/core/cloudRecords";
import { logger } from "@/core/logger";

const MAX_PICKS = 5;

/**
 * Built once, outside the hook: a new model on each render would change `read` and run the effect
 * again.
 */
const ColorPicks = rows(record({ segmentColor: required(text) }));
const TemperaturePicks = rows(record({ segmentColor: required(text), degrees: required(number) }));

/** The colours that were picked last on this phone, newest first. Picking one of them again changes nothing. */
function useRecentPicks<Pick extends { segmentColor: string }>(key: string, model: Model<Pick[], unknown>) {
  const [picks, setPicks] = useState<readonly Pick[]>([]);

  const read = useCallback(async () => model.parse(await LocalStorage.get(key)), [key, model]);

  useEffect(() => {
    read().then(setPicks, (error) => logger.error("Failed to read the recent colors:", error));
  }, [read]);

  const addPick = async (pick: Pick): Promise<void> => {
    try {
      // Starts from storage, since `picks` may not be loaded yet.
      const known = await read();
      if (known.some(({ segmentColor }) => segmentColor === pick.segmentColor)) return;
      // With five known picks, a sixth goes in front and the oldest drops out.
      const newest = [pick, ...known].slice(0, MAX_PICKS);
      setPicks(newest);
      await LocalStorage.set(key, newest);
    } catch (error) {
      logger.error("Failed to keep the recent colors:", error);
    }
  };
  return [picks, addPick] as const;
}

export const useRecentColors = (deviceId: string) => useRecentPicks(`${deviceId}_color_history`, ColorPicks);

export const useRecentTemperatures = (deviceId: string) =>
  useRecentPicks(`${deviceId}_temp_history`, TemperaturePicks);
