/*
 * Holds the demo household as plain data: two homes with their devices, the dashboard favourites,
 * and the groups, scenes and rules that tie the devices together. Small helpers build the changes
 * that set a device apart from a fresh one, and devicesOf turns the rows into records. Everything
 * else refers to a device by its name, and customers.ts resolves the names in groups, scenes and
 * rules to ids.
 */
import type { RuleRecord, TimeFrameRecord } from "@/core/sdk/operations";
import type { DeviceRecord, Json } from "../state";
import { type Changes, householdDevice } from "./devices";
import { onChannel } from "./recorders";

/**
 * Has the order of householdDevice's parameters, because devicesOf spreads a row straight into
 * that call.
 */
type Row = [model: string, name: string, changes?: Changes];

/**
 * Sets the mode as well as the colour, since a fresh colour lamp starts in "white" mode.
 * lit("#FFB347") gives brightness 80 and lit("#FFB347", 65) gives 65.
 */
const lit = (color: string, brightness = 80): Changes => ({
  "light.stateOn": 1,
  "light.color": color,
  "light.brightness": brightness,
  "light.mode": "colour",
});
/**
 * Doesn't touch light.mode, because the white bulbs it is used for already start in "white".
 */
const litWhite = (brightness: number, colorTemp = 3000): Changes => ({
  "light.stateOn": 1,
  "light.brightness": brightness,
  "light.colorTemp": colorTemp,
});
/** The household's plan, which tells people, animals and vehicles apart. Not every camera is on it. */
export const PLAN = "premium";
/**
 * Shared by several cameras; makeDevice copies the object, so they don't end up with one
 * planConfig between them.
 */
const onPlan: Changes = {
  "subscription.planConfig": {
    name: "Premium",
    billing_cycle: 1,
    features: { smartAlerts: true, activityViewable: "30d" },
  },
};
/** As much is left free as a card's recordings leave: a new one is empty. */
export const recordedCard: Changes = {
  "storage.SD.free": 65_336,
  "storage.SD.sdRemainingStorage": "63.8 GB",
};
/**
 * Takes effect because changes are written after makeDevice has set the status to "ATTACHED".
 */
const offline: Changes = { status: "OFFLINE" };
const updating: Changes = { status: "UPGRADING" };

/**
 * powerStateOn follows the first outlet alone, while switches has the state of each. A first
 * outlet that is on and a second that is off give powerStateOn 1 and the ids "1" and "2". Without
 * labels the result is 0 and an empty list.
 */
const outlets = (...labels: [label: string, on: boolean][]): Changes => ({
  powerStateOn: labels[0]?.[1] ? 1 : 0,
  switches: labels.map(
    ([label, state], index): Json => ({ id: String(index + 1), type: "power", label, state }),
  ),
});

/**
 * Fixes the recorder's deviceId, which would otherwise be derived from its name, so the channels
 * can refer to the same value. It serves both as the recorder's own changes and as the first
 * argument of onChannel.
 */
const cabinRecorder = { deviceId: "HALVO-RECORDER7" };
const onCabinChannel = (channel: number) => onChannel(cabinRecorder, channel, "68d1f0a3c47e52b9a6083f17");

/**
 * The name is more than a label: the device's ids are made from it, and groups, scenes, rules and
 * favourites look it up. Renaming a row therefore changes its ids and means changing those lists
 * too. In a row that combines changes the later one wins.
 */
const mapleStreet: Row[] = [
  ["HL-BULB-C10", "Living room lamp", lit("#FFB347")],
  ["HL-BULB-C10", "Reading corner", lit("#FFB347", 65)],
  ["HL-BULB-C10", "Emma's night light", { ...lit("#8A5CFF", 20), "light.scene": "night" }],
  ["HL-BULB-W10", "Kitchen ceiling", litWhite(100, 2700)],
  ["HL-BULB-W10", "Hallway", offline],
  ["HL-STRIP-C5", "TV backlight", lit("#3DC2FF", 45)],
  ["QN-TN847-583K", "Kitchen counter strip"],
  ["HL-SOLAR-4", "Garden path lights"],
  ["HP-PLUG-1", "Coffee maker", outlets(["Outlet 1", true])],
  ["HP-PLUG-1", "Christmas tree"],
  ["HP-OUT-2", "Patio outlets", outlets(["Outlet 1", true], ["Outlet 2", false])],
  [
    "HP-STRIP-4",
    "Desk power strip",
    outlets(["Outlet 1", true], ["Outlet 2", true], ["Outlet 3", false], ["Outlet 4", false]),
  ],
  ["HS-SWITCH-1", "Porch light", { powerStateOn: 1 }],
  ["HS-DIMMER-1", "Dining room", { powerStateOn: 1, "light.brightness": 60 }],
  ["HC-IN-1", "Living room camera", { ...onPlan, ...recordedCard }],
  ["HC-PT-1", "Home office camera", { ...recordedCard, privacyMode: true }],
  ["HC-FLOOD-1", "Driveway", onPlan],
  ["HC-BAT-1", "Back yard", { ...onPlan, batteryLevel: 14, "battery.batteryStatus": "LOW" }],
  ["HC-WIN-1", "Attic window", { ...offline, batteryLevel: 0 }],
  ["HC-BELL-1", "Front door", onPlan],
  ["HC-CHIME-1", "Hallway chime"],
  ["HC-BABY-1", "Nursery"],
  ["HC-PET-1", "Biscuit's corner"],
  ["HN-DOOR-1", "Back door"],
  ["HN-DOOR-1", "Basement window", { powerStateOn: 1, batteryLevel: 46 }],
  ["HN-WATER-1", "Washing machine"],
  ["HN-WATER-1", "Water heater", { ...offline, "battery.batteryStatus": "EMPTY", batteryLevel: 0 }],
  ["HN-MOTION-1", "Stairs"],
  ["HN-SMOKE-1", "Kitchen smoke alarm"],
  ["HN-SIREN-1", "Upstairs siren"],
  ["HN-HUB-1", "Hub"],
  ["HG-CTRL-2", "Garage"],
  ["HA-FEED-1", "Biscuit's feeder"],
  ["HA-FOUNT-1", "Biscuit's fountain", { powerStateOn: 1 }],
  ["HA-DIFF-1", "Bedroom diffuser"],
  ["HA-AIR-1", "Bedroom purifier", { powerStateOn: 1 }],
  ["HA-HUMID-1", "Nursery humidifier", { powerStateOn: 1, "humidity.currentHumidity": 50 }],
  ["HA-THERM-1", "Thermostat"],
  ["HN-SCALE-1", "Bathroom scale"],
  ["HN-SCALE-K", "Kitchen scale"],
  ["HA-FAN-1", "Tower fan"],
  ["HA-FLAP-1", "Cat flap"],
];

/**
 * The four channel cameras match the recorder's channelCount of 4. The last one adds offline after
 * its channel values, so that its status is the one that counts.
 */
const lakeCabin: Row[] = [
  ["HL-BULB-W10", "Cabin lamp"],
  ["HP-PLUG-1", "Space heater", updating],
  ["HC-OUT-1", "Boat dock", onPlan],
  ["HG-OPEN-1", "Boathouse door"],
  ["HN-BRIDGE-1", "Cabin bridge"],
  ["HR-DVR-4", "Cabin recorder", cabinRecorder],
  ["HR-CH-1", "Cabin porch", onCabinChannel(1)],
  ["HR-CH-1", "Cabin drive", onCabinChannel(2)],
  ["HR-CH-1", "Wood shed", onCabinChannel(3)],
  ["HR-CH-1", "Lake shore", { ...onCabinChannel(4), ...offline }],
];

const devicesOf = (rows: Row[]): DeviceRecord[] => rows.map((row) => householdDevice(...row));

/**
 * A function, so each call makes new device records. Order matters: settle makes the first home
 * the primary one.
 */
export const homes = () => [
  {
    name: "Maple Street",
    address: {
      address_line_1: "18 Maple Street",
      city: "Albany",
      state: "NY",
      country: "US",
      postal_code: "12207",
    },
    devices: devicesOf(mapleStreet),
  },
  {
    name: "Lake Cabin",
    address: {
      address_line_1: "4 Shore Road",
      city: "Lake George",
      state: "NY",
      country: "US",
      postal_code: "12845",
    },
    devices: devicesOf(lakeCabin),
  },
];

/** What the household has on its dashboards, first things first. */
export const favourites = [
  "Driveway",
  "Living room lamp",
  "Kitchen ceiling",
  "Leaving home",
  "Good night",
  "Coffee maker",
  "Porch light",
  "Living room lights",
  "Garage",
  "Front door",
  "TV backlight",
  "Back door",
  "Washing machine",
  "Upstairs siren",
  "Biscuit's corner",
  "Nursery humidifier",
  "Biscuit's feeder",
  "Bedroom purifier",
  "Cabin lamp",
  "Boathouse door",
  "Boat dock",
];

/**
 * Members must be names from the rows above, with a device type that the group type accepts: the
 * two lamps are of type "bulb", which light_group allows.
 */
export const groups = [
  { name: "Living room lights", type: "light_group", members: ["Living room lamp", "Reading corner"] },
  { name: "Downstairs plugs", type: "plug_group", members: ["Coffee maker", "Christmas tree"] },
  { name: "Evening switches", type: "switch_group", members: ["Porch light", "Dining room"] },
];

/**
 * The setting id is a dotted path as in Changes, and the value must have the type that the device
 * uses for it.
 */
interface Scene {
  name: string;
  states: [device: string, settingId: string, value: Json][];
}

/**
 * Which setting turns a device off depends on its kind: lamps use light.stateOn, plugs and
 * switches powerStateOn. For a camera, privacyMode false means that it is on. A state changes just
 * the setting it names, so "Movie night" sets the lamp's brightness to 15 without a state that
 * turns it on.
 */
export const scenes: Scene[] = [
  {
    name: "Movie night",
    states: [
      ["Kitchen ceiling", "light.stateOn", 0],
      ["Reading corner", "light.stateOn", 0],
      ["Living room lamp", "light.brightness", 15],
      ["TV backlight", "light.stateOn", 1],
    ],
  },
  {
    name: "Good night",
    states: [
      ["Living room lamp", "light.stateOn", 0],
      ["Kitchen ceiling", "light.stateOn", 0],
      ["TV backlight", "light.stateOn", 0],
      ["Porch light", "powerStateOn", 0],
      ["Emma's night light", "light.stateOn", 1],
    ],
  },
  {
    name: "Leaving home",
    states: [
      ["Coffee maker", "powerStateOn", 0],
      ["Living room lamp", "light.stateOn", 0],
      ["Living room camera", "privacyMode", false],
    ],
  },
];

interface Rule extends Pick<RuleRecord, "event_type" | "smart_detection_types"> {
  name: string;
  /** The device that sets it off; without one the rule runs by the clock. */
  trigger?: string;
  /**
   * Offsets are milliseconds from the start of the day.
   */
  timeFrames: TimeFrameRecord[];
  /**
   * An action names either a device or a scene; customers.ts turns the name into the matching id.
   */
  actions: { device?: string; scene?: string; commands: string[] }[];
  /**
   * Counts as true when left out, so only a rule that is switched off has to say so.
   */
  enabled?: boolean;
}

const HOUR = 3_600_000;
/**
 * The last millisecond of the day, 86,399,999, so a frame that runs to the end doesn't reach into
 * the next day.
 */
const DAY_END = 24 * HOUR - 1;
const everyDay = ["Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"];
const always: TimeFrameRecord = { days: everyDay, start_offset_ms: 0, end_offset_ms: DAY_END };
/**
 * Start and end are equal, which makes it a moment and not a span: at(17) gives 61,200,000 for
 * both.
 */
const at = (hour: number, days = everyDay): TimeFrameRecord => ({
  days,
  start_offset_ms: hour * HOUR,
  end_offset_ms: hour * HOUR,
});

/**
 * A span across midnight needs two frames, as offsets stay within one day: the back door light has
 * 18:00 to the day's end and 0:00 to 7:00. The order of the rules matters too, because
 * customers.ts gives each one a creation day before that of the rule ahead of it.
 */
export const rules: Rule[] = [
  {
    name: "Porch and garden",
    trigger: "Porch light",
    event_type: "power_on",
    timeFrames: [always],
    actions: [{ device: "Garden path lights", commands: ["power_on"] }],
  },
  {
    name: "Back door light",
    trigger: "Back door",
    event_type: "motion",
    timeFrames: [
      { days: everyDay, start_offset_ms: 18 * HOUR, end_offset_ms: DAY_END },
      { days: everyDay, start_offset_ms: 0, end_offset_ms: 7 * HOUR },
    ],
    actions: [{ device: "Kitchen ceiling", commands: ["power_on"] }],
  },
  {
    name: "Driveway visitor",
    trigger: "Driveway",
    event_type: "motion",
    smart_detection_types: ["person"],
    timeFrames: [always],
    actions: [{ device: "Driveway", commands: ["light_on", "record", "notify"] }],
  },
  {
    name: "Bedtime",
    event_type: "schedule",
    timeFrames: [at(23, ["Sun", "Mon", "Tue", "Wed", "Thu"])],
    actions: [{ scene: "Good night", commands: ["scene"] }],
  },
  {
    name: "Christmas tree",
    event_type: "schedule",
    timeFrames: [at(17)],
    actions: [{ device: "Christmas tree", commands: ["power_on"] }],
    enabled: false,
  },
];
