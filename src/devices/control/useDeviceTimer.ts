/*
 * Tells a tile whether its device or group has a countdown running and words it anew at every
 * drawing. While the subject can be reached, a redraw each second keeps that text current. The
 * default wording needs to know whether the end is an on or an off, which the two exported
 * functions work out; for a device, the shared group timer entries are asked before its own timer.
 */
import { useEffect, useReducer } from "react";
import { DateTimeUtils } from "@/core/dateTime";
import { translate } from "@/core/i18n";
import { getRemainingMs } from "@/core/timers";
import { Device } from "../Device";
import type { Group } from "../Group";
import { getGroupTimerForDevice } from "../groupTimerRegistry";
import type { DeviceTimer } from "../models/deviceRecord";
import type { GroupDeviceStatus } from "./translators/GroupDeviceStatus";

const SECOND = 1000;

/** What the countdown of a device, or one that would start now, leads to; in a group, what the group's leads to. */
export function deviceWillTurnOn(device: Device, isOn: boolean, timer: DeviceTimer | undefined): boolean {
  const underGroup = getGroupTimerForDevice(device.id);
  // The state "0" is a non-empty string and passes this check, so a group's off counts too; only a
  // missing state leads on to the device's own timer.
  if (underGroup?.hasGroupTimer && underGroup.currentGroupState) return underGroup.currentGroupState !== "0";
  // A known end that turns off stays false, as ?? passes over null and undefined only. Without a
  // known end, a device that is on is expected to go off.
  return (timer && device.getCountdownEnd(timer)?.turnsOn) ?? !isOn;
}

export function groupWillTurnOn(group: Group, isOn: boolean): boolean {
  const command = group.runningTimers[0]?.command?.value;
  return command ? command !== "0" : !isOn;
}

/**
 * The countdown that a tile shows; the device or group itself carries it out. `formatTime` words the time that is left;
 * `status` goes with a group.
 */
export function useDeviceTimer(
  subject: Device | Group,
  isOn: boolean,
  formatTime?: (remaining: string, isOn: boolean) => string,
  status?: Pick<GroupDeviceStatus, "allDevicesOffline" | "allDevicesUpdating" | "offlineAndUpdateOnly">,
) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const { runningTimers } = subject;
  const [first] = runningTimers;
  const isTimerActive = first !== undefined;
  // Being blocked only stops the ticking: the timer still counts as active and its text is still
  // returned.
  const isBlocked =
    subject instanceof Device
      ? !subject.online || subject.updating
      : Boolean(status?.allDevicesOffline || status?.allDevicesUpdating || status?.offlineAndUpdateOnly);
  const isCounting = isTimerActive && !isBlocked;

  // Depends on the boolean alone, so one countdown following another keeps the same interval; it
  // is cleared when counting stops or the component goes.
  useEffect(() => {
    if (!isCounting) return;
    const interval = setInterval(redraw, SECOND);
    return () => clearInterval(interval);
  }, [isCounting]);

  const describe = (): string => {
    // Several switches may have countdowns of their own, so without a caller's wording the text
    // gives no single remaining time.
    if (subject instanceof Device && subject.switches.length > 1 && !formatTime) {
      return runningTimers.length > 1
        ? translate("time.multiTimer.multipleTimerOn", { n: runningTimers.length })
        : translate("time.multiTimer.singleTimerOn");
    }
    const remaining = DateTimeUtils.remainingTimeStatus(Date.now() + getRemainingMs(first ?? {}));
    if (formatTime) return formatTime(remaining, isOn);
    const turnsOn =
      subject instanceof Device
        ? deviceWillTurnOn(subject, isOn, subject.runningTimers[0])
        : groupWillTurnOn(subject, isOn);
    return translate(turnsOn ? "time.timerOn" : "time.timerOff", { time: remaining });
  };

  return { isTimerActive, displayTime: isTimerActive ? describe() : undefined };
}
