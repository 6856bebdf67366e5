import { useState } from "react";
import type { MovedDevice } from "@/auth/stores/types";
import { useStores } from "@/core/rootStore";
import { moveDevices, tellMoveFailure, whereTheyAre } from "./deviceMoves";

/** The devices that the user chooses on a page, which closes once they have moved. */
export function useChosenDevices() {
  const stores = useStores();
  const [selectedDevices, setSelectedDevices] = useState<readonly string[]>([]);
  const [isBusy, setBusy] = useState(false);

  /**
   * Gives where the devices were, or nothing when one of them stayed: the user has been told, and may try again with those
   * that are left.
   */
  const moveChosenTo = async (locationId: string): Promise<MovedDevice[] | undefined> => {
    setBusy(true);
    const origins = whereTheyAre(stores, selectedDevices);
    try {
      await moveDevices(
        stores,
        selectedDevices.map((deviceId) => ({ deviceId, locationId })),
      );
      return origins;
    } catch (error) {
      const movedCount = tellMoveFailure(stores, error, "Failed to update device location");
      setSelectedDevices(selectedDevices.slice(movedCount));
      setBusy(false);
      return undefined;
    }
  };
  return { selectedDevices, setSelectedDevices, isBusy, moveChosenTo };
}
