import type { DeviceKind } from "@/devices/enums";

/** What a household does again and again, by the type of the device that notices it. */
export interface Habit {
  /** The activity's type; a second one follows when the first is over: a lamp that goes on goes off again. */
  types: readonly [first: string, then?: string];
  /** The setting that holds from the first to the second. */
  setting?: string;
  /** On average. */
  timesADay: number;
  /** Hours of the day between which it happens, and how many the second takes to follow. */
  between: readonly [from: number, to: number];
  lasts?: number;
  /** A camera has a picture and a clip of it. */
  isFilmed?: true;
  /** What the activity says about the device. */
  settings?: Readonly<Record<string, number | boolean>>;
}

const motion = (timesADay: number, from = 6, to = 23): Habit => ({
  types: ["motion"],
  timesADay,
  between: [from, to],
  isFilmed: true,
});
const sound = (timesADay: number, from: number, to: number): Habit => ({
  ...motion(timesADay, from, to),
  types: ["audio"],
});
const switched = (timesADay: number, from: number, to: number, lasts: number): Habit => ({
  types: ["switch_on", "switch_off"],
  setting: "powerStateOn",
  timesADay,
  between: [from, to],
  lasts,
});
const lit = (timesADay: number): Habit => ({
  types: ["light_on", "light_off"],
  setting: "light.stateOn",
  timesADay,
  between: [16, 21],
  lasts: 2.5,
});
const opened = (setting: string, timesADay: number, lasts: number): Habit => ({
  types: ["device_open", "device_close"],
  setting,
  timesADay,
  between: [7, 21],
  lasts,
});

/** Kinds of device whose days leave no trace. */
type QuietKind =
  | "appliance"
  | "bluetooth_gateway"
  | "chime"
  | "emergency_sensor"
  | "gateway"
  | "health"
  | "pet"
  | "recorder"
  | "siren"
  | "smart_health"
  | "thermostat"
  | "water_flood";

export const habits: Readonly<Record<string, readonly Habit[]>> = {
  camera: [
    motion(1.4),
    { ...motion(0.1), types: ["manual_video"] },
    { ...motion(0.1), types: ["manual_picture"] },
  ],
  doorbell: [
    motion(4, 7, 22),
    { ...motion(1.2, 9, 20), types: ["chime"] },
    { ...motion(0.8, 9, 20), types: ["chime_answered"] },
    {
      types: ["chime_dnd_off", "chime_dnd_on"],
      setting: "doNotDisturbState",
      timesADay: 0.1,
      between: [13, 14],
      lasts: 1.5,
    },
  ],
  floodlight: [
    motion(4.5, 5, 23),
    { ...lit(1), types: ["spotlight_on", "spotlight_off"], between: [18, 22], lasts: 0.2 },
  ],
  outdoor_camera: [motion(2.2, 5, 22)],
  window_camera: [motion(1)],
  babymonitor_camera: [sound(1.2, 0, 7), motion(0.7, 7, 19)],
  pet_camera: [motion(3), sound(0.7, 9, 17), { types: ["meal_plan"], timesADay: 0.5, between: [11, 15] }],
  bulb: [lit(0.9)],
  light: [lit(0.9)],
  solar_light: [lit(0.4)],
  light_strip: [{ ...lit(0.5), types: ["powerStateOn", "powerStateOff"] }],
  plug: [
    {
      ...switched(0.8, 6, 9, 0.7),
      types: ["powerStateOn", "powerStateOff"],
      settings: { powerStateOn: 1 },
    },
  ],
  outlet: [{ ...switched(0.4, 17, 20, 3), types: ["outlet_on_manual", "outlet_off_manual"] }],
  power_strip: [{ ...switched(0.7, 8, 10, 8), settings: { switch_1: true, switch_2: true } }],
  switch: [switched(1, 17, 21, 2.5)],
  garage_door: [opened("garage.state", 1.4, 0.1)],
  door_window: [opened("powerStateOn", 1.4, 0.05)],
  sensor: [{ types: ["motion"], timesADay: 2, between: [6, 23] }],
  pet_feeder: [7, 18].map((hour) => ({ types: ["meal_plan"], timesADay: 1, between: [hour, hour] })),
  pet_fountain: [switched(0.3, 7, 9, 10), { ...lit(0.2), between: [10, 12], lasts: 1 }],
  air_purifier: [switched(0.5, 8, 18, 3)],
  humidifier: [switched(0.8, 19, 21, 9)],
  diffuser: [switched(0.3, 19, 21, 1)],
} satisfies Record<Exclude<DeviceKind, QuietKind>, readonly Habit[]>;

/** Who comes by in front of a camera, most frequent first. */
export const visitors: Readonly<Record<string, readonly string[]>> = {
  driveway: ["person", "animal"],
  front_door: ["person", "person", "vehicle"],
  back_yard: ["animal"],
  cabin: ["person"],
  cabin_drive: ["vehicle"],
  wood_shed: ["animal"],
  pet_corner: ["animal"],
};
