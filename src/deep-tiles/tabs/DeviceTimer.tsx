/*
 * Shows and drives the countdown of a whole device or of a single outlet, depending on whether
 * `outletId` finds a switch. That choice settles which running timer is shown, which state counts
 * as on and which arguments a new timer is created with. `TimerControl` calls back to start or
 * stop, the manager carries it out, and a successful stop is confirmed by a tooltip.
 */
import { observer } from "mobx-react-lite";
import { useMemo, useRef } from "react";
import type { ScrollView } from "react-native";
import { Tooltip, useTooltip } from "@/components";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { attempt } from "@/core/attempt";
import { translate } from "@/core/i18n";
import { findMatchingTimerIndex } from "@/core/timers";
import type { Device } from "@/devices";
import { deviceWillTurnOn, getDeepTileActionTranslator, useTimerDeviceUIManager } from "@/devices/control";
import { getGroupTimerForDevice } from "@/devices/helpers";
import { nameOfOutlet } from "./outletNames";
import { TabPage } from "./TabPage";
import { TimerControl, TimerUsage } from "./TimerControl";
import type { DeepTileTabParams } from "./tabParams";

interface DeviceTimerProps extends Pick<DeepTileTabParams, "deepTileType" | "format" | "header"> {
  device: Device;
  /** Of the one outlet that is timed; it counts from 1. */
  outletId?: string;
}

const STOPPED_MS = 2000;

/** The managers have told the user of a failure. */
const ignore = () => undefined;

/** The countdown of a device, or of one of its outlets. */
export const DeviceTimer = observer(function DeviceTimer(props: DeviceTimerProps) {
  const { device, deepTileType, format, header, outletId } = props;
  // The memo keeps one translator object between renders, until the type or the device changes.
  const translator = useMemo(
    () => ({ current: getDeepTileActionTranslator(deepTileType, device) }),
    [deepTileType, device],
  );
  const manager = useTimerDeviceUIManager(device, translator);
  const { tooltips, pushTooltip, discardTooltip } = useTooltip();
  const scrollRef = useRef<ScrollView>(null);

  const { runningTimers, switches } = device;
  // With no `outletId`, or one that no switch has, this is undefined and the page times the device
  // as a whole.
  const outlet = switches.find(({ id }) => id === outletId);
  // A whole device shows its first running timer. An empty list or an index outside it gives
  // undefined, which the code below takes as no countdown.
  const timer = runningTimers[outlet ? findMatchingTimerIndex(runningTimers, outlet.id) : 0];
  const isOn = outlet ? Boolean(outlet.state) : translator.current.active;

  const count = (event: AnalyticsEvent) => Analytics.logTimedEvent(event, { deviceType: deepTileType });

  const start = () => {
    count(AnalyticsEvent.START_TIMER_TAP);
    // Outlet ids count from 1 but the manager's index from 0, so outlet "3" of a strip of four is
    // sent as 2 and 4. A whole device is sent as -1 and 0.
    const created = outlet
      ? manager.createTimer(manager.totalSeconds, Number(outlet.id) - 1, switches.length)
      : manager.createTimer(manager.totalSeconds, -1, 0);
    void attempt(created, ignore);
  };
  const cancel = async () => {
    count(AnalyticsEvent.CANCEL_TIMER_TAP);
    // The tooltip depends on a truthy result from `attempt`, so a cancellation that didn't yield
    // one ends quietly here.
    if (await attempt(manager.cancelTimer(timer?.id), ignore))
      pushTooltip({ message: translate("timer.stopped"), autoCloseTime: STOPPED_MS });
  };

  // The control is locked while a group that the device belongs to has a timer; with no group
  // timer found, `isLocked` is undefined and the control stays free.
  return (
    <>
      <TabPage header={header} scrollRef={scrollRef}>
        <TimerControl
          format={format}
          isLocked={getGroupTimerForDevice(device.id)?.hasGroupTimer}
          manager={manager}
          onStart={start}
          onStop={() => void cancel()}
          scrollRef={scrollRef}
          timer={timer}
        />
        <TimerUsage turnsOn={deviceWillTurnOn(device, isOn, timer)}>
          {outlet
            ? translate("timer.usageMessageOutlet", { outletName: nameOfOutlet(outlet) })
            : translate("timer.usageMessage", { deviceType: device.displayableDeviceType })}
        </TimerUsage>
      </TabPage>
      <Tooltip discardTooltip={discardTooltip} position="bottom" scrollRef={scrollRef} tooltips={tooltips} />
    </>
  );
});
