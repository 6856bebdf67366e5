import { attempt } from "@/core/attempt";
import type { Failure } from "@/core/tellFailure";
import type { Device } from "@/devices";
import { onSettingsUpdateError } from "@/devices/helpers";

/** Resolves to whether the device has taken the value. A refusal is told, wherever the user is by then. */
export const changeSetting = (device: Device, settingId: string, value: unknown, failure?: Failure) =>
  attempt(
    device.updateSetting(settingId, value),
    failure
      ? { ...failure, buttons: [{ tx: "deviceSettings.ok" }] }
      : (error) => onSettingsUpdateError(device.name, error),
  );
