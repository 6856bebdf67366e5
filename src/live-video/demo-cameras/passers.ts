import { type ImageKey, images } from "@/content/images";
import type { View } from "@/demo-cloud/household/views";
import { SCENE, type Scene } from "@/platform/scenePicture";

type Kind = Extract<ImageKey, `passers/${string}`> extends `passers/${infer Name}` ? Name : never;

/** Width and height in the picture of a place, each as large as it is close by. */
const sizes: Record<Kind, readonly [width: number, height: number]> = {
  balloon: [50, 74],
  birds: [70, 34],
  butterfly: [24, 22],
  car: [124, 62],
  cat: [76, 44],
  sailing_boat: [66, 74],
  vacuum: [52, 20],
  walker: [44, 92],
};

interface Passer {
  who: Kind;
  /** Where it walks, floats or flies. */
  ground: number;
  size: number;
  /** In seconds: how often it comes by, and how long it takes. */
  every: number;
  takes: number;
  toLeft?: boolean;
  /** How far it goes up and down on its way. */
  sways?: number;
}

const birds: Passer = { who: "birds", ground: 44, size: 0.5, every: 41, takes: 11, sways: 5 };
const cat: Passer = { who: "cat", ground: 168, size: 0.8, every: 33, takes: 12, sways: 0.8 };

const passers: Partial<Record<View, readonly Passer[]>> = {
  living_room: [{ who: "vacuum", ground: 172, size: 0.9, every: 24, takes: 15, toLeft: true }],
  home_office: [{ ...cat, ground: 106, size: 0.55 }],
  driveway: [
    { who: "walker", ground: 128, size: 0.46, every: 27, takes: 14, sways: 0.7 },
    { ...cat, ground: 174, toLeft: true, every: 47 },
    birds,
  ],
  back_yard: [
    { who: "butterfly", ground: 140, size: 0.6, every: 19, takes: 13, sways: 14 },
    { ...cat, ground: 69, size: 0.42, every: 37 },
    { ...birds, toLeft: true },
  ],
  rooftops: [{ who: "balloon", ground: 84, size: 0.5, every: 70, takes: 50, sways: 4 }, birds],
  front_door: [
    { who: "walker", ground: 112, size: 0.52, every: 23, takes: 12, toLeft: true, sways: 0.8 },
    { who: "car", ground: 104, size: 0.34, every: 31, takes: 5 },
    birds,
  ],
  nursery: [{ who: "butterfly", ground: 72, size: 0.5, every: 29, takes: 18, sways: 12 }],
  pet_corner: [{ ...cat, ground: 172, size: 0.95, every: 21, toLeft: true }],
  lake: [{ who: "sailing_boat", ground: 106, size: 0.42, every: 60, takes: 46, sways: 0.8 }, birds],
  cabin: [{ who: "walker", ground: 138, size: 0.46, every: 34, takes: 15, sways: 0.7 }, birds],
  cabin_drive: [{ who: "car", ground: 130, size: 0.42, every: 26, takes: 7, toLeft: true }],
  wood_shed: [{ ...cat, ground: 164, every: 24 }],
};

/** Whoever is in the picture at that time. It follows from the clock: two phones see the same. */
export function passersAt(view: View, time: Date): Scene["actors"] {
  const seconds = time.getTime() / 1000;
  return (passers[view] ?? []).flatMap(({ who, ground, size, every, takes, toLeft = false, sways = 0 }) => {
    const onTheWay = (seconds % every) / takes;
    if (onTheWay > 1) return [];
    const [width, height] = sizes[who].map((side) => side * size);
    const way = (SCENE.width + width) * onTheWay;
    return {
      picture: images[`passers/${who}`],
      x: toLeft ? SCENE.width - way : way - width,
      y: ground - height + sways * Math.sin(seconds * 3),
      width,
      height,
      isMirrored: toLeft,
    };
  });
}

const kinds: Readonly<Record<string, readonly Kind[]>> = {
  person: ["walker"],
  vehicle: ["car"],
  animal: ["cat"],
};

/** The next time at which the one that is meant, or else anybody, is half way through the picture. */
export function someoneComesBy(view: View, after: Date, sees = ""): Date {
  const all = passers[view] ?? [];
  const { every, takes } = all.find(({ who }) => kinds[sees]?.includes(who)) ?? all[0] ?? {};
  if (!every || !takes) return after;
  const seconds = after.getTime() / 1000;
  const wait = (every + takes / 2 - (seconds % every)) % every;
  return new Date((seconds + wait) * 1000);
}
