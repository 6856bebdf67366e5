/*
 * Sorts a device into one of five conditions, each with a status text and, unless the device is
 * usable, a title and text that explain the obstacle. The first condition that applies is taken,
 * so a device shows a single reason at a time.
 */
import type { TranslationKey } from "@/content/i18n";
import type { Device } from "@/devices";

export interface Condition {
  statusTx: TranslationKey;
  /** Why the device can't be used just now; absent while it can. */
  obstacle?: { titleTx: TranslationKey; textTx: TranslationKey };
}

const conditions = {
  updating: {
    statusTx: "deviceSettings.updatingEllipsis",
    obstacle: {
      titleTx: "deviceStatesAndStatuses.deviceUpdating",
      textTx: "deviceStatesAndStatuses.deviceUpdatingDesc",
    },
  },
  restarting: {
    statusTx: "deviceSettings.restartingEllipsis",
    obstacle: {
      titleTx: "deviceStatesAndStatuses.deviceRestarting",
      textTx: "deviceStatesAndStatuses.deviceRestartingDesc",
    },
  },
  offline: {
    statusTx: "deviceSettings.offline",
    obstacle: {
      titleTx: "deviceStatesAndStatuses.deviceOffline",
      textTx: "deviceStatesAndStatuses.deviceOfflineDesc",
    },
  },
  asleep: {
    statusTx: "deviceSettings.activating",
    obstacle: {
      titleTx: "deviceStatesAndStatuses.deviceInactive",
      textTx: "deviceStatesAndStatuses.deviceInactiveDesc",
    },
  },
  usable: { statusTx: "deviceSettings.online" },
} satisfies Record<string, Condition>;

export function getCondition(device: Device): Condition {
  // The order decides when several hold: a device that is updating and has dropped offline reads
  // as updating, and sleep only counts for one that is online.
  if (device.updating) return conditions.updating;
  if (device.isRestarting) return conditions.restarting;
  if (!device.online) return conditions.offline;
  return device.isAsleep ? conditions.asleep : conditions.usable;
}
