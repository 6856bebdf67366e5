import { LocalStorage } from "@/common/localStorage";
import { createQueue } from "@/common/queue";

// What the user picked last, kept on the phone for whoever has the same identifier: usually all lights of one kind.

export interface ColorHistoryItem {
  /** "#rrggbb" */
  color: string;
}

export interface TemperatureHistoryItem {
  /** The place in the temperature ring. */
  index: number;
  color: string;
  /** Kelvin. */
  temperature: number;
}

const LENGTH = 5;

const colorHistoryKey = (id: string) => `color_history_${id}`;
const temperatureHistoryKey = (id: string) => `temperature_history_${id}`;
const temperatureIndexKey = (id: string) => `temperature_${id}`;

/** An addition reads, changes and writes the whole list, so nothing else may come in between. */
const inTurn = createQueue();

async function read<Item>(key: string): Promise<Item[]> {
  const text = await LocalStorage.get(key);
  return typeof text === "string" && text !== "" ? JSON.parse(text) : [];
}

/** Puts the item first, unless the list has one like it. */
function add<Item>(key: string, item: Item, isAlike: (other: Item) => boolean): Promise<void> {
  return inTurn(async () => {
    const items = await read<Item>(key);
    if (items.some(isAlike)) return;
    await LocalStorage.set(key, JSON.stringify([item, ...items.slice(0, LENGTH - 1)]));
  });
}

/** Newest first. */
export const getColorHistoryItemsByDeviceId = (id: string): Promise<ColorHistoryItem[]> =>
  inTurn(() => read(colorHistoryKey(id)));

/** Newest first. */
export const getTemperatureHistoryItemsByDeviceId = (id: string): Promise<TemperatureHistoryItem[]> =>
  inTurn(() => read(temperatureHistoryKey(id)));

export const addColorHistoryItemByDeviceId = (id: string, item: ColorHistoryItem): Promise<void> =>
  add(colorHistoryKey(id), item, ({ color }) => color === item.color);

export const addTemperatureHistoryItemByDeviceId = (
  id: string,
  item: TemperatureHistoryItem,
): Promise<void> =>
  add(temperatureHistoryKey(id), item, ({ temperature }) => temperature === item.temperature);

export const removeColorHistoryItemByDeviceId = (id: string): Promise<void> =>
  inTurn(() => LocalStorage.remove(colorHistoryKey(id)));

export const removeTempHistoryItemByDeviceId = (id: string): Promise<void> =>
  inTurn(() => LocalStorage.remove(temperatureHistoryKey(id)));

/** The segment of the temperature ring that was picked last; the first one as long as none was. */
export const getTemperatureIndexByDeviceId = async (id: string): Promise<number> =>
  Number(await LocalStorage.get(temperatureIndexKey(id))) || 0;

type IndexFollower = (id: string, index: number) => void;
const indexFollowers = new Set<IndexFollower>();

/** Tells which segment is picked from now on. The returned function ends it. */
export function followTemperatureIndex(id: string, follow: (index: number) => void): () => void {
  const follower: IndexFollower = (changed, index) => changed === id && follow(index);
  indexFollowers.add(follower);
  return () => void indexFollowers.delete(follower);
}

export function setTemperatureIndexByDeviceId(id: string, index: number): Promise<void> {
  for (const follower of indexFollowers) follower(id, index);
  return LocalStorage.set(temperatureIndexKey(id), index);
}

export const removeTempIndexByDeviceId = (id: string): Promise<void> =>
  LocalStorage.remove(temperatureIndexKey(id));
