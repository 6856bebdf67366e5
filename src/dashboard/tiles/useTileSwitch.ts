import type { Device } from "@/devices";
import { attempt, useDeviceTimer } from "@/devices/control";

interface TileSwitch {
  device: Device;
  editing: boolean;
  isOn: boolean;
  /** Without, a countdown is left to the device. */
  hasTimer?: boolean;
  setOn: (on: boolean) => Promise<void>;
  /** The device is back in its old state. */
  onFailure: (on: boolean) => void;
}

/** Switches a device from its tile, by hand or when a countdown ends. */
export function useTileSwitch({ device, editing, isOn, hasTimer = true, setOn, onFailure }: TileSwitch) {
  const switchTo = (on: boolean, onRefusal?: () => void) => {
    void attempt(setOn(on), () => {
      onRefusal?.();
      onFailure(on);
    });
  };
  const { isTimerActive, displayTime, cancelTimer } = useDeviceTimer(device, isOn, (turnsOn) => {
    if (hasTimer && turnsOn !== isOn) switchTo(turnsOn);
  });

  return {
    /** What the countdown says; nothing while none runs. */
    timerLine: hasTimer ? displayTime : undefined,
    toggle(): void {
      if (editing || !device.online || device.updating) return;
      const { timers } = device;
      if (hasTimer && isTimerActive) cancelTimer();
      // The cloud drops a countdown when the device is switched by hand, and goes on with it otherwise.
      switchTo(!isOn, () => void device.updateSetting("timers", timers, true));
    },
  };
}
