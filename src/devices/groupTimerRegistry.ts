import { observable, runInAction } from "mobx";

/** What a member device shows of its group's countdown. */
interface GroupTimerEntry {
  readonly deviceId: string;
  readonly hasGroupTimer?: boolean;
  /** The value that the group's timer will set. */
  readonly currentGroupState?: "0" | "1";
  readonly groupId?: string;
}

const entries = observable.map<string, GroupTimerEntry>([], { deep: false });

/** With the id alone: the device shows no group's countdown any more. */
export function setGroupTimerForDevice(
  deviceId: string,
  hasGroupTimer?: boolean,
  state?: string,
  groupId?: string,
): void {
  const currentGroupState = state === "0" || state === "1" ? state : undefined;
  runInAction(() => entries.set(deviceId, { deviceId, hasGroupTimer, currentGroupState, groupId }));
}

export function getGroupTimerForDevice(deviceId: string): GroupTimerEntry | null | undefined {
  return deviceId ? entries.get(deviceId) : null;
}

export function clearGroupTimers(): void {
  runInAction(() => entries.clear());
}
