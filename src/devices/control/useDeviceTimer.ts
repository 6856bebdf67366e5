import { useEffect, useReducer } from "react";
import { DateTimeUtils } from "@/core/dateTime";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { getUnfinishedTimers } from "@/core/timers";
import { Device } from "../Device";
import { Group } from "../Group";
import { getGroupTimerForDevice } from "../groupTimerRegistry";
import type { DeviceTimer } from "../models/deviceRecord";
import type { GroupTimer } from "../models/groups";
import type { GroupDeviceStatus } from "./translators/GroupDeviceStatus";
import { useLatest } from "./useOnChange";

const SECOND = 1000;

const isRunning = ({ duration = 0 }: DeviceTimer | GroupTimer) => duration > 0;

function remainingMs({ duration = 0, createdAt }: DeviceTimer | GroupTimer): number {
  return Math.round(duration * SECOND - (Date.now() - (createdAt ? Date.parse(createdAt) : 0)));
}

const isUnderGroupTimer = (subject: Device | Group) =>
  subject instanceof Device && getGroupTimerForDevice(subject.id)?.hasGroupTimer === true;

/** What the countdown ends with: on, or off. */
function turnsOn(subject: Device | Group, isOn: boolean): boolean {
  const value =
    subject instanceof Group
      ? subject.timers[0]?.command?.value
      : isUnderGroupTimer(subject) && getGroupTimerForDevice(subject.id)?.currentGroupState;
  return value ? value !== "0" : !isOn;
}

/**
 * The countdown that a tile shows. When it ends, `onComplete` lets the tile show the new state before the device
 * reports it. `formatTime` words the time that is left; `status` and `groups` go with a group.
 */
export function useDeviceTimer(
  subject: Device | Group,
  isOn: boolean,
  onComplete: () => void,
  formatTime?: (remaining: string, isOn: boolean) => string,
  status?: Pick<GroupDeviceStatus, "allDevicesOffline" | "allDevicesUpdating" | "offlineAndUpdateOnly">,
  groups?: readonly Group[],
) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const timers: readonly (DeviceTimer | GroupTimer)[] = subject.timers;
  const isMultiSwitch = subject instanceof Device && subject.switches.length > 1;
  const runningCount = timers.filter(isRunning).length;
  const firstRemaining = timers[0] ? remainingMs(timers[0]) : 0;
  const isTimerActive = runningCount > 0 && (isMultiSwitch || firstRemaining > 0);
  const isBlocked =
    subject instanceof Group
      ? Boolean(status?.allDevicesOffline || status?.allDevicesUpdating || status?.offlineAndUpdateOnly)
      : !subject.online || subject.updating;

  const complete = () => {
    if (subject instanceof Group) {
      void subject.updateGroup("timers", [], true);
      onComplete();
      if (groups) subject.clearAllTimersLocal(groups);
      return;
    }
    void subject.updateSetting("timers", isMultiSwitch ? getUnfinishedTimers(subject.timers) : [], true);
    // A member leaves the rest to its group's tile.
    if (!isMultiSwitch && !isUnderGroupTimer(subject)) onComplete();
  };

  const tick = useLatest(() => {
    const isEnding = timers.some(
      (timer) => isRunning(timer) && Math.round(remainingMs(timer) / SECOND) === 1,
    );
    if (isEnding) complete();
    else redraw();
  });

  const isCounting = isTimerActive && !isBlocked;
  useEffect(() => {
    if (!isCounting) return;
    const interval = setInterval(tick, SECOND);
    return () => clearInterval(interval);
  }, [isCounting, tick]);

  const describe = (): string => {
    const remaining = DateTimeUtils.remainingTimeStatus(Date.now() + firstRemaining);
    if (formatTime) return formatTime(remaining, isOn);
    if (!isMultiSwitch) {
      return translate(turnsOn(subject, isOn) ? "time.timerOn" : "time.timerOff", { time: remaining });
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
