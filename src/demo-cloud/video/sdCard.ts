/*
 * Keeps the recordings on the demo cameras' memory cards. A card that was never changed is worked
 * out from the clock at each look; the first format or removal stores its list with the customer,
 * and from then on that list counts. Each change also writes the free space into the device's own
 * settings, so that both tell the same. Sizes are in MB inside and in bytes in what describe
 * returns.
 */
import type { DemoCloud } from "../cloud";
import { readPath } from "../devices/paths";
import { applyChange } from "../devices/settings";
import { refuse } from "../refusal";
import type { DeviceRecord, MemoryCard } from "../state";

const MB = 1024 * 1024;
const CLIP_MB = 24;
const PICTURE_MB = 2;
/** Minutes of each day at which a camera records something. */
const MOMENTS = [432, 519, 753, 985, 1090, 1241];
/** A card has room for the newest. */
const RECORDINGS = 2 * MOMENTS.length;

/**
 * Local time with each part padded, so the recording of 7:12 has a name that ends in 071200 before
 * its extension. timeOfFile reads the same order back.
 */
const nameAt = (time: Date): string => {
  const parts = [time.getMonth() + 1, time.getDate(), time.getHours(), time.getMinutes(), time.getSeconds()];
  return [time.getFullYear(), ...parts.map((part) => String(part).padStart(2, "0"))].join("");
};

/** When the recording with this name was made. */
function timeOfFile(name: string): Date {
  // A name of another form leaves no parts, and the defaults below still give a valid date.
  const [, ...parts] = /^(\d{4})(\d\d)(\d\d)(\d\d)(\d\d)(\d\d)/.exec(name) ?? [];
  const [year = 0, month = 1, day = 1, hour = 0, minute = 0, second = 0] = parts.map(Number);
  return new Date(year, month - 1, day, hour, minute, second);
}

/** The newest recordings of a camera by which people and animals go. */
function newestRecordings(): MemoryCard {
  const names = [0, 1, 2]
    .flatMap((daysAgo) =>
      MOMENTS.map((minutes, index) => {
        const time = new Date();
        time.setDate(time.getDate() - daysAgo);
        // Minutes beyond 59 roll over into hours: 432 becomes 7:12.
        time.setHours(0, minutes, 0, 0);
        return { time, name: `${nameAt(time)}.${index % 3 === 2 ? "jpg" : "mp4"}` };
      }),
    )
    .filter(({ time }) => time.getTime() <= Date.now())
    .sort((one, other) => other.time.getTime() - one.time.getTime())
    .slice(0, RECORDINGS)
    .map(({ name }) => name);
  // Three days offer up to 18 moments, of which the newest 12 past ones stay. They hold each
  // moment twice, which makes 8 videos and 4 pictures, or 8 * 24 + 4 * 2 = 200 MB.
  const areOf = (kind: string) => names.filter((name) => name.endsWith(kind));
  return { images: areOf("jpg"), videos: areOf("mp4") };
}

const usedMb = ({ images, videos }: MemoryCard) => videos.length * CLIP_MB + images.length * PICTURE_MB;
const sizeMb = (device: DeviceRecord) => Number(readPath(device, "storage.SD.size") ?? 0);

/** The memory cards of the demo cameras, of which each camera's own record tells too. */
export class SdCards {
  constructor(private readonly cloud: DemoCloud) {}

  private cardOf(device: DeviceRecord): MemoryCard {
    const known = this.cloud.customer.memoryCards?.[device.vornixDeviceId];
    if (known) return known;
    // The device's record decides for a card without a stored list: as much free as its size means
    // empty.
    const isEmpty = readPath(device, "storage.SD.free") === sizeMb(device);
    return isEmpty ? { images: [], videos: [] } : newestRecordings();
  }

  private change(device: DeviceRecord, card: MemoryCard): void {
    const { cloud } = this;
    const { customer } = cloud;
    customer.memoryCards = { ...customer.memoryCards, [device.vornixDeviceId]: card };
    const free = sizeMb(device) - usedMb(card);
    applyChange(cloud, customer, device, "storage.SD.free", free);
    // With 200 MB used of 30720, 30520 / 1024 gives "29.8 GB"; Number drops the trailing zero of
    // 29.80.
    const remaining = `${Number((free / 1024).toFixed(2))} GB`;
    applyChange(cloud, customer, device, "storage.SD.sdRemainingStorage", remaining);
  }

  describe(device: DeviceRecord) {
    const card = this.cardOf(device);
    return { used: usedMb(card) * MB, size: sizeMb(device) * MB, ...card };
  }

  format(device: DeviceRecord): void {
    this.change(device, { images: [], videos: [] });
  }

  /**
   * A name that isn't there removes nothing, but the list is stored all the same.
   */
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
