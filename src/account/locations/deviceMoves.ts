import { refreshLocations } from "@/auth";
import type { HomeLocation, MovedDevice } from "@/auth/stores/types";
import { isCancelledError } from "@/common/deferred";
import { NotificationStack } from "@/components";
import { type TranslateValues, translate } from "@/core/i18n";
import { isGone } from "@/core/sdk/refusal";
import { tellFailure } from "@/core/tellFailure";
import { type MoveStores, moveDevice } from "@/dashboard";

/** A device stayed where it was, and so did those after it. */
class MovesStoppedError extends Error {
  override name = "MovesStoppedError";

  constructor(
    readonly movedCount: number,
    cause: unknown,
  ) {
    super(`Moving devices stopped after ${movedCount}`, { cause });
  }
}

/** Takes each device to its location, one after the other. */
export async function moveDevices(stores: MoveStores, moves: readonly MovedDevice[]): Promise<void> {
  for (const [movedCount, move] of moves.entries()) {
    try {
      await moveDevice(stores, move);
    } catch (error) {
      throw isCancelledError(error) ? error : new MovesStoppedError(movedCount, error);
    }
  }
}

/** Where the devices are now, for whoever may want to take them back there. */
export function whereTheyAre(
  { locationStore }: Pick<MoveStores, "locationStore">,
  deviceIds: readonly string[],
): MovedDevice[] {
  return deviceIds.flatMap((deviceId) => {
    const locationId = locationStore.getDeviceInfoById(deviceId)?.locationId;
    return locationId ? [{ deviceId, locationId }] : [];
  });
}

/** Gives how many devices have moved all the same: they are no longer the next attempt's business. */
export function tellMoveFailure(stores: MoveStores, error: unknown, logged: string): number {
  const count = error instanceof MovesStoppedError ? error.movedCount : 0;
  const texts = { titleTx: "common.unexpectedErrorTitle", messageTx: "locationDeviceMoves.stopped" } as const;
  tellFailure(error, { logged, ...(count > 0 && { ...texts, values: { count } }) });
  if (!isCancelledError(error)) refreshLocations(stores);
  return count;
}

/** The message after a move, with a way back for as long as it shows. */
export function offerUndo(
  stores: MoveStores,
  origins: readonly MovedDevice[],
  { text, undoText, onUndo }: { text: string; undoText: string; onUndo?: () => void },
): void {
  const undo = async () => {
    onUndo?.();
    try {
      await moveDevices(stores, origins);
    } catch (error) {
      tellMoveFailure(stores, error, "Failed to revert device location");
    }
  };
  NotificationStack.push({
    text,
    temporary: true,
    // Nobody needs a way back from nowhere.
    action: origins.length > 0 ? { variant: "text", text: undoText, onPress: undo } : undefined,
  });
}

interface Removal {
  /** One of its devices stayed, and the location with it. */
  isKept: boolean;
  /** What became of it, for the user. He has been told already of what failed. */
  message?: string;
}

/** Takes the devices of a location to another one, then removes it. */
export async function removeLocation(
  stores: MoveStores,
  { locationId, displayName }: Pick<HomeLocation, "displayName" | "locationId">,
  { locationId: targetId, displayName: targetLocationName }: HomeLocation,
  describe: (values: TranslateValues & { numberOfDevices: number }) => string,
): Promise<Removal> {
  const { authenticationStore, locationStore } = stores;
  let numberOfDevices = 0;
  try {
    await Promise.all([authenticationStore.readProfile(), locationStore.listLocations()]);
    const location = locationStore.getLocationById(locationId);
    if (!location) {
      // Another phone has just removed it, and has seen to its devices.
      const message = translate("locationSettings.successfulRemoveLocationMessage", {
        locationName: displayName,
      });
      return { isKept: false, message };
    }
    if (location.isPrimary) {
      // Another phone has just made it that. Its devices would leave a home that stays.
      tellFailure(undefined, { messageTx: "locationSettings.cannotRemovePrimaryLocation" });
      return { isKept: true };
    }
    const moves = location.devices.map((deviceId) => ({ deviceId, locationId: targetId }));
    numberOfDevices = moves.length;
    await moveDevices(stores, moves);
  } catch (error) {
    tellMoveFailure(stores, error, "Failed to update device location");
    return { isKept: true };
  }
  try {
    await locationStore.deleteLocation(locationId);
  } catch (error) {
    if (isCancelledError(error)) return { isKept: true };
    refreshLocations(stores);
    if (!isGone(error)) {
      tellFailure(error, { logged: "Failed to remove location" });
      return { isKept: false };
    }
  }
  const message = describe({
    removingLocationName: displayName,
    targetLocationName,
    numberOfDevices,
  });
  return { isKept: false, message };
}
