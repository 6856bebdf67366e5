import type { DeviceRecord } from "../state";

/** What the cameras look at. Those on a recorder are told apart by their channel. */
const views = {
  "HC-IN-1": ["living_room"],
  "HC-PT-1": ["home_office"],
  "HC-OUT-1": ["lake"],
  "HC-FLOOD-1": ["driveway"],
  "HC-BAT-1": ["back_yard"],
  "HC-WIN-1": ["rooftops"],
  "HC-BELL-1": ["front_door"],
  "HC-BABY-1": ["nursery"],
  "HC-PET-1": ["pet_corner"],
  "HR-CH-1": ["cabin", "cabin_drive", "wood_shed", "lake"],
} as const;

export type View = (typeof views)[keyof typeof views][number];

const isWatched = (model: string): model is keyof typeof views => Object.hasOwn(views, model);

export function viewOf({ model, deviceId }: DeviceRecord): View | undefined {
  if (!isWatched(model)) return undefined;
  const channel = Number(/-(\d)$/.exec(deviceId)?.[1] ?? 1);
  return views[model][channel - 1] ?? views[model][0];
}

const HOUR_MS = 3_600_000;

/** A camera takes a picture every hour, at a minute of its own. */
export function lastPictureTime({ vornixDeviceId }: DeviceRecord): Date {
  const minute = [...vornixDeviceId].reduce((sum, character) => sum + character.charCodeAt(0) * 7, 0) % 60;
  const now = Date.now();
  return new Date(now - ((now - minute * 60_000) % HOUR_MS));
}
