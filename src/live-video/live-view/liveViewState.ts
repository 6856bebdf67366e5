import type { Device } from "@/devices";

/** Why a camera has no picture; the words are those of its texts. */
export type Obstacle = "offline" | "restarting" | "updating" | "privacy_mode" | "connection_failed";

/** Sleeping is none: a camera is woken for its picture. */
export function obstacleOf(device: Device | undefined): Obstacle | undefined {
  if (!device?.online) return device?.isRestarting ? "restarting" : "offline";
  if (device.updating) return "updating";
  return device.data.privacyMode ? "privacy_mode" : undefined;
}
