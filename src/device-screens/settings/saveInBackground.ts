import { attempt } from "@/core/attempt";
import type { Failure } from "@/core/tellFailure";
import type { Device } from "@/devices";

/** Saves what a page has edited, after the page has closed: a refusal is told wherever the user is by then. */
export const saveInBackground = (device: Device, settingId: string, value: unknown, failure: Failure) =>
  attempt(device.updateSetting(settingId, value), { ...failure, buttons: [{ tx: "deviceSettings.ok" }] });
