import { isRecord } from "../devices/paths";
import type { DeviceRecord } from "../state";

const MB = 1024 * 1024;
const CLIP_BYTES = 24 * MB;
const PICTURE_BYTES = 2 * MB;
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

export function describeCard({ storage }: DeviceRecord, card: SdCard) {
  const sizeInMb = isRecord(storage) && isRecord(storage.SD) ? Number(storage.SD.size) : 0;
  const used = card.videos.length * CLIP_BYTES + card.images.length * PICTURE_BYTES;
  return { used, size: sizeInMb * MB, ...card };
}
