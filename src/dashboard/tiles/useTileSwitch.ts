import { attempt } from "@/core/attempt";
import type { Failure } from "@/core/tellFailure";
import type { Device } from "@/devices";
import { useDeviceTimer } from "@/devices/control";

interface TileSwitch {
  device: Device;
  editing: boolean;
  isOn: boolean;
  /** Without, a countdown is left to the device. */
  hasTimer?: boolean;
  setOn: (on: boolean) => Promise<void>;
  /** What the user is told when the device stays as it was. */
  failure: (on: boolean) => Failure;
}

/** Switches a device from its tile by hand, which ends a countdown unless the device refuses. */
export function useTileSwitch({ device, editing, isOn, hasTimer = true, setOn, failure }: TileSwitch) {
  const { displayTime } = useDeviceTimer(device, isOn);

  return {
    /** What the countdown says; nothing while none runs. */
    timerLine: hasTimer ? displayTime : undefined,
    toggle(): void {
      if (editing || !device.online || device.updating) return;
      void attempt(setOn(!isOn), failure(!isOn));
    },
  };
}
