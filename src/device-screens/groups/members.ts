import { useState } from "react";
import { byText } from "@/common/byText";
import type { Device } from "@/devices";

/** Both sorted: the order in which members were chosen doesn't matter. */
export const haveSameMembers = (ids: readonly string[], others: readonly string[]): boolean =>
  [...ids].sort().join() === [...others].sort().join();

export const sortByName = (devices: readonly Device[]): Device[] =>
  [...devices].sort(byText(({ name }) => name));

interface MemberChoice {
  /** By object id, in the order in which they joined. */
  selectedIds: readonly string[];
  toggle(objectId: string): void;
  reset(): void;
}

/**
 * The members that the user wants, starting from those that there are. It keeps what he has changed rather than the
 * outcome, so that a member whom somebody else adds or removes meanwhile isn't lost or brought back.
 */
export function useMemberChoice(memberIds: readonly string[], devices: readonly Device[]): MemberChoice {
  const [wishes, setWishes] = useState<ReadonlyMap<string, boolean>>(new Map());
  const known = new Set(devices.map((device) => device.vornixDeviceByObjectId));
  const added = [...wishes].filter(([, isWanted]) => isWanted).map(([objectId]) => objectId);
  const selectedIds = [...memberIds.filter((id) => !wishes.has(id)), ...added].filter((id) => known.has(id));
  return {
    selectedIds,
    toggle(objectId) {
      const isWanted = !selectedIds.includes(objectId);
      setWishes(new Map([...wishes].filter(([id]) => id !== objectId)).set(objectId, isWanted));
    },
    reset: () => setWishes(new Map()),
  };
}
