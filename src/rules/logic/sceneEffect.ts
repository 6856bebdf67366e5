import type { Device } from "@/devices";
import { deviceOfAction, type Scene } from "../models/scene";
import { type Target, targetsOf } from "./pendingActions";

const SIREN = "siren.turnOn";

/** Devices say true where others say 1. */
const plain = (value: unknown) => (typeof value === "boolean" ? Number(value) : value);

/**
 * Whether the household is as the scene would make it. What can't be told counts as not done, so that the scene can
 * be run.
 */
export function isInEffect({ actions }: Scene, findDevice: (id: string) => Device | undefined): boolean {
  const isDone =
    (device: Device) =>
    ([settingId, value]: Target) => {
      const current = settingId === SIREN ? device.isSirenActive : device.getSetting(settingId);
      return plain(current) === plain(value);
    };
  return (
    actions.length > 0 &&
    actions.every((action) => {
      const device = findDevice(deviceOfAction(action) ?? "");
      const targets = targetsOf(action);
      return device?.online && targets.length > 0 && targets.every(isDone(device));
    })
  );
}
