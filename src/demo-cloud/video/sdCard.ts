import { readPath } from "../devices/paths";
import type { DeviceRecord } from "../state";

const MB = 1024 * 1024;
const CLIP_MB = 24;
const PICTURE_MB = 2;
/** Minutes before now at which the camera saw something. */
const SIGHTINGS = [12, 47, 95, 140, 260, 410, 700, 1100, 1500, 2300, 3100];

/** What is on a camera's card; the names are the times of the recordings. */
export interface SdCard {
  images: string[];
  videos: string[];
}

const nameAt = (time: Date): string => {
  const parts = [time.getMonth() + 1, time.getDate(), time.getHours(), time.getMinutes(), time.getSeconds()];
  return [time.getFullYear(), ...parts.map((part) => String(part).padStart(2, "0"))].join("");
};

/** When the recording with this name was made. */
export function timeOfFile(name: string): Date {
  const [, ...parts] = /^(\d{4})(\d\d)(\d\d)(\d\d)(\d\d)(\d\d)/.exec(name) ?? [];
  const [year = 0, month = 1, day = 1, hour = 0, minute = 0, second = 0] = parts.map(Number);
  return new Date(year, month - 1, day, hour, minute, second);
}

export function newCard(): SdCard {
  const names = SIGHTINGS.map((minutes) => nameAt(new Date(Date.now() - minutes * 60_000)));
  return {
    images: names.filter((_name, index) => index % 3 === 2).map((name) => `${name}.jpg`),
    videos: names.filter((_name, index) => index % 3 !== 2).map((name) => `${name}.mp4`),
  };
}

const usedMb = ({ images, videos }: SdCard) => videos.length * CLIP_MB + images.length * PICTURE_MB;
const sizeMb = (device: DeviceRecord) => Number(readPath(device, "storage.SD.size") ?? 0);

export const isCardEmpty = (device: DeviceRecord): boolean =>
  readPath(device, "storage.SD.free") === sizeMb(device);

/** What the camera answers when it is asked for its card. */
export const describeCard = (device: DeviceRecord, card: SdCard) => ({
  used: usedMb(card) * MB,
  size: sizeMb(device) * MB,
  ...card,
});

/** What the camera's own record says of the card. */
export function recordCard(device: DeviceRecord, card: SdCard): Record<string, string | number> {
  const free = sizeMb(device) - usedMb(card);
  const gigabytes = Number((free / 1024).toFixed(2));
  return { "storage.SD.free": free, "storage.SD.sdRemainingStorage": `${gigabytes} GB` };
}
