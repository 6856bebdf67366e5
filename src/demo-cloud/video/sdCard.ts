import { readPath } from "../devices/paths";
import { refuse } from "../refusal";
import type { DeviceRecord, Json } from "../state";

const MB = 1024 * 1024;
const CLIP_MB = 24;
const PICTURE_MB = 2;
/** Minutes before now at which the camera saw something. */
const SIGHTINGS = [12, 47, 95, 140, 260, 410, 700, 1100, 1500, 2300, 3100];

/** What is on a camera's card; the names are the times of the recordings. */
interface SdCard {
  images: string[];
  videos: string[];
}

const nameAt = (time: Date): string => {
  const parts = [time.getMonth() + 1, time.getDate(), time.getHours(), time.getMinutes(), time.getSeconds()];
  return [time.getFullYear(), ...parts.map((part) => String(part).padStart(2, "0"))].join("");
};

/** When the recording with this name was made. */
function timeOfFile(name: string): Date {
  const [, ...parts] = /^(\d{4})(\d\d)(\d\d)(\d\d)(\d\d)(\d\d)/.exec(name) ?? [];
  const [year = 0, month = 1, day = 1, hour = 0, minute = 0, second = 0] = parts.map(Number);
  return new Date(year, month - 1, day, hour, minute, second);
}

function newCard(): SdCard {
  const names = SIGHTINGS.map((minutes) => nameAt(new Date(Date.now() - minutes * 60_000)));
  return {
    images: names.filter((_name, index) => index % 3 === 2).map((name) => `${name}.jpg`),
    videos: names.filter((_name, index) => index % 3 !== 2).map((name) => `${name}.mp4`),
  };
}

const usedMb = ({ images, videos }: SdCard) => videos.length * CLIP_MB + images.length * PICTURE_MB;
const sizeMb = (device: DeviceRecord) => Number(readPath(device, "storage.SD.size") ?? 0);

/** The memory cards of the demo cameras, of which each camera's own record tells too. */
export class SdCards {
  private readonly cards = new Map<string, SdCard>();

  constructor(private readonly tell: (device: DeviceRecord, settingId: string, value: Json) => void) {}

  private cardOf(device: DeviceRecord): SdCard {
    const known = this.cards.get(device.vornixDeviceId);
    if (known) return known;
    const isEmpty = readPath(device, "storage.SD.free") === sizeMb(device);
    const card = isEmpty ? { images: [], videos: [] } : newCard();
    this.cards.set(device.vornixDeviceId, card);
    return card;
  }

  private change(device: DeviceRecord, card: SdCard): void {
    this.cards.set(device.vornixDeviceId, card);
    const free = sizeMb(device) - usedMb(card);
    this.tell(device, "storage.SD.free", free);
    this.tell(device, "storage.SD.sdRemainingStorage", `${Number((free / 1024).toFixed(2))} GB`);
  }

  describe(device: DeviceRecord) {
    const card = this.cardOf(device);
    return { used: usedMb(card) * MB, size: sizeMb(device) * MB, ...card };
  }

  format(device: DeviceRecord): void {
    this.change(device, { images: [], videos: [] });
  }

  remove(device: DeviceRecord, filename: string): void {
    const { images, videos } = this.cardOf(device);
    const isKept = (name: string) => name !== filename;
    this.change(device, { images: images.filter(isKept), videos: videos.filter(isKept) });
  }

  find(device: DeviceRecord, filename: string): { time: Date; kind: "mp4" | "jpg" } {
    const { images, videos } = this.cardOf(device);
    if (![...images, ...videos].includes(filename)) refuse("The card has no such file");
    return { time: timeOfFile(filename), kind: videos.includes(filename) ? "mp4" : "jpg" };
  }
}
