import type { Device } from "@/devices";
import type { BulkPairingSession } from "../bulkSession";

export type MotionCommand = "record" | "notify";

/** What a device can do when it notices motion; nothing where it can't notice any. */
export function motionCommandsOf({
  fullModel,
  isCamera,
}: Pick<Device, "fullModel" | "isCamera">): readonly MotionCommand[] {
  if (isCamera) return ["record", "notify"];
  return fullModel?.rules_metadata.triggers.includes("motion") ? ["notify"] : [];
}

/** Of that, what the user has chosen for all new devices. */
export const chosenCommandsOf = (
  device: Pick<Device, "fullModel" | "isCamera">,
  { defaultRecord, defaultNotify }: Pick<BulkPairingSession, "defaultRecord" | "defaultNotify">,
): readonly MotionCommand[] =>
  motionCommandsOf(device).filter((command) => (command === "record" ? defaultRecord : defaultNotify));
