import type { Device } from "@/devices";
import { deviceOfAction, type Scene, type SceneAction } from "./models/scene";

const SIREN = "siren.turnOn";

type Target = readonly [settingId: string, value: unknown];

/** What an action sets; nothing when its text can't be read. */
function targetsOf({ target_state }: SceneAction): Target[] {
  try {
    const targets: unknown = JSON.parse(target_state || "{}");
    return typeof targets === "object" && targets !== null ? Object.entries(targets) : [];
  } catch {
    return [];
  }
}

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
