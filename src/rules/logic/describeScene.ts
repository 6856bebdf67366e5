/*
 * Boils a scene down to a device count, names and icons by pairing each action with its device and
 * icon and deriving every field from those pairs, so an action whose device can't be found counts
 * nowhere.
 */
import type { IconName } from "@/content/icons";
import { translate } from "@/core/i18n";
import type { RootStore } from "@/core/rootStore";
import { ParsePendingScene } from "../models/pendingScene";
import type { Scene } from "../models/scene";
import { getIconForDeviceType } from "./sceneActions";

interface SceneSummary {
  /** Of those that the household still has. */
  deviceCount: number;
  /** "3 devices". */
  count: string;
  names: readonly string[];
  /** What the scene does to them. */
  icons: readonly IconName[];
}

export function summariseScene(
  scene: Scene,
  { getDeviceById }: Pick<RootStore["devicesStore"], "getDeviceById">,
): SceneSummary {
  const parts = ParsePendingScene.toPendingScene(scene).actions.flatMap((action) => {
    const device = getDeviceById(action.device_id ?? "");
    return device ? { device, icon: getIconForDeviceType(device.data.device_type ?? "", action) } : [];
  });
  // Devices are counted by id but names by text: two lamps both called Hall give a count of 2 and
  // one name.
  const deviceCount = new Set(parts.map(({ device }) => device.id)).size;
  return {
    deviceCount,
    count: translate(deviceCount > 1 ? "rulesList.devicesCount" : "rulesList.deviceCount", { deviceCount }),
    names: [...new Set(parts.map(({ device }) => device.name).filter(Boolean))],
    icons: parts.flatMap(({ icon }) => icon ?? []),
  };
}
