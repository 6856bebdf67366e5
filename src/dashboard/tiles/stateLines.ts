import type { TranslationKey } from "@/content/i18n";
import type { Device } from "@/devices";
import { BatteryStatus } from "@/devices/enums";

/*
 * What tiles say about their device below its name: the key of a text, or nothing where the tile has something of its
 * own to say, such as a level.
 */

type Status = Pick<Device, "online" | "updating">;

/** Why a device can't be used right now, as the texts of every tile call it. */
export const outageOf = ({ updating, online }: Status) =>
  updating ? "updating" : online ? undefined : "offline";

export function getSirenLine(device: Status & Pick<Device, "isAsleep">, isSounding: boolean): TranslationKey {
  const state = outageOf(device) ?? (device.isAsleep ? "activating" : isSounding ? "on" : "off");
  return `tiles.siren.${state}`;
}

export const getGarageLine = (device: Status, isMoving: boolean): TranslationKey =>
  `tiles.garage.${outageOf(device) ?? (isMoving ? "activating" : "activate")}`;

export function getGarageDoorLine(device: Status, isOpen: boolean, isMoving: boolean): TranslationKey {
  const state = isMoving ? (isOpen ? "closing" : "opening") : isOpen ? "opened" : "closed";
  return `tiles.garageDoor.${outageOf(device) ?? state}`;
}

/** "On" is the chime, not the silence. */
export function getDoNotDisturbLine(
  device: Status & Pick<Device, "isAsleep">,
  isSilent: boolean,
): TranslationKey {
  const state = device.isAsleep ? "activating" : isSilent ? "off" : "on";
  return `tiles.dnd.${outageOf(device) ?? state}`;
}

/** `hasAlertTime` when the sensor told when it fired. */
export function getSensorLine(
  device: Status & Pick<Device, "batteryStatus">,
  kind: "door_window" | "water_flood",
  isAlarmed: boolean,
  hasAlertTime: boolean,
): TranslationKey {
  const outage = outageOf(device);
  if (outage === "offline" && device.batteryStatus === BatteryStatus.EMPTY)
    return `tiles.sensor.${kind}.replaceBattery`;
  const alarm = hasAlertTime ? "alertTime" : "opened";
  return `tiles.sensor.${kind}.${outage ?? (isAlarmed ? alarm : "closed")}`;
}

/** Nothing while the tile shows the humidity that is wanted, or the time that is left. */
export function getHumidifierLine(
  device: Status,
  { isOn, hasLevel, hasTimer }: { isOn: boolean; hasLevel: boolean; hasTimer: boolean },
): TranslationKey | undefined {
  const outage = outageOf(device);
  if (outage) return `tiles.humidifier.${outage}`;
  if (isOn ? hasLevel : hasTimer) return undefined;
  return isOn ? "tiles.humidifier.on" : "tiles.humidifier.off";
}

const FEEDING_LINES = {
  Done: "tiles.petFeeder.done",
  Feeding: "tiles.petFeeder.feeding",
  Standby: "tiles.petFeeder.standby",
} as const;

export function getPetFeederLine(
  device: Status & Pick<Device, "petFeeder">,
  hasNextMeal: boolean,
): TranslationKey | undefined {
  const outage = outageOf(device);
  if (outage) return `tiles.petFeeder.${outage}`;
  if (hasNextMeal) return "tiles.petFeeder.nextFeedingTime";
  const { feedingState } = device.petFeeder;
  return feedingState && FEEDING_LINES[feedingState];
}

export const getSmartScaleLine = (device: Status): TranslationKey =>
  `tiles.smartScale.${outageOf(device) ?? "online"}`;

export function getRecorderLine(device: Status, channels: readonly Status[]): TranslationKey {
  const isSomeOffline = channels.some((channel) => !channel.online);
  const state = channels.length === 0 ? "online" : isSomeOffline ? "camsOffline" : "allOn";
  return `tiles.dvr.${outageOf(device) ?? state}`;
}
