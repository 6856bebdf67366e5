import { useEffect, useReducer, useState } from "react";
import { useLatest } from "@/common/useLatest";
import { DateTimeUtils } from "@/core/dateTime";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { getRemainingMs, getUnfinishedTimers } from "@/core/timers";
import { Device } from "../Device";
import { Group } from "../Group";
import { getGroupTimerForDevice } from "../groupTimerRegistry";
import type { DeviceTimer } from "../models/deviceRecord";
import type { GroupTimer } from "../models/groups";
import type { GroupDeviceStatus } from "./translators/GroupDeviceStatus";

const SECOND = 1000;

const isRunning = ({ duration = 0 }: DeviceTimer | GroupTimer) => duration > 0;

const isUnderGroupTimer = (subject: Device | Group) =>
  subject instanceof Device && getGroupTimerForDevice(subject.id)?.hasGroupTimer === true;

/** What a group's countdown ends with; nothing for one that a device runs by itself. */
function commandOf(subject: Device | Group): string | undefined {
  if (subject instanceof Group) return subject.timers[0]?.command?.value;
  return isUnderGroupTimer(subject) ? getGroupTimerForDevice(subject.id)?.currentGroupState : undefined;
}

/**
 * Whether the countdown ends with "on". A device's own ends with the opposite of what held when it was first seen:
 * what holds at its end may be the work of another phone, or of the cloud, that carried it out already.
 */
function useTurnsOn(subject: Device | Group, isOn: boolean, isCounting: boolean): boolean {
  const [timer] = subject.timers;
  const countdown = isCounting ? `${timer?.id} ${timer?.createdAt}` : undefined;
  const [seen, see] = useState({ countdown, isOn });
  if (seen.countdown !== countdown) see({ countdown, isOn });
  const command = commandOf(subject);
  return command ? command !== "0" : !(countdown && seen.countdown === countdown ? seen.isOn : isOn);
}

/**
 * The countdown that a tile shows. When it ends, `onComplete` sees to it that the device is on or off, as told.
 * `formatTime` words the time that is left; `status` and `groups` go with a group.
 */
export function useDeviceTimer(
  subject: Device | Group,
  isOn: boolean,
  onComplete: (turnsOn: boolean) => void,
  formatTime?: (remaining: string, isOn: boolean) => string,
  status?: Pick<GroupDeviceStatus, "allDevicesOffline" | "allDevicesUpdating" | "offlineAndUpdateOnly">,
  groups?: readonly Group[],
) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const timers: readonly (DeviceTimer | GroupTimer)[] = subject.timers;
  const isMultiSwitch = subject instanceof Device && subject.switches.length > 1;
  const runningCount = timers.filter(isRunning).length;
  const firstRemaining = timers[0] ? getRemainingMs(timers[0]) : 0;
  const isTimerActive = runningCount > 0 && (isMultiSwitch || firstRemaining > 0);
  const isBlocked =
    subject instanceof Group
      ? Boolean(status?.allDevicesOffline || status?.allDevicesUpdating || status?.offlineAndUpdateOnly)
      : !subject.online || subject.updating;

  const isCounting = isTimerActive && !isBlocked;
  const turnsOn = useTurnsOn(subject, isOn, isCounting);

  const complete = () => {
    if (subject instanceof Group) {
      void subject.updateGroup("timers", [], true);
      onComplete(turnsOn);
      if (groups) subject.clearAllTimersLocal(groups);
      return;
    }
    void subject.updateSetting("timers", isMultiSwitch ? getUnfinishedTimers(subject.timers) : [], true);
    // A member leaves the rest to its group's tile.
    if (!isMultiSwitch && !isUnderGroupTimer(subject)) onComplete(turnsOn);
  };

  const tick = useLatest(() => {
    const isEnding = timers.some(
      (timer) => isRunning(timer) && Math.round(getRemainingMs(timer) / SECOND) === 1,
    );
    if (isEnding) complete();
    else redraw();
  });

  useEffect(() => {
    if (!isCounting) return;
    const interval = setInterval(tick, SECOND);
    return () => clearInterval(interval);
  }, [isCounting, tick]);

  const describe = (): string => {
    const remaining = DateTimeUtils.remainingTimeStatus(Date.now() + firstRemaining);
    if (formatTime) return formatTime(remaining, isOn);
    if (!isMultiSwitch) {
      return translate(turnsOn ? "time.timerOn" : "time.timerOff", { time: remaining });
    }
    return runningCount > 1
      ? translate("time.multiTimer.multipleTimerOn", { n: runningCount })
      : translate("time.multiTimer.singleTimerOn");
  };

  return {
    isTimerActive,
    displayTime: isTimerActive ? describe() : undefined,
    /** On this phone only; the caller tells the cloud. */
    cancelTimer(): void {
      if (isUnderGroupTimer(subject)) return;
      new VornixLogger({ name: `useDeviceTimer-${subject.id.slice(0, 8)}` }).debug("Timer is cancelled.");
      if (subject instanceof Device) subject.clearTimerLocal();
      else if (groups) subject.clearAllTimersLocal(groups);
    },
  };
}
