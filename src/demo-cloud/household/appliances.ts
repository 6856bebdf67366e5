/*
 * Describes the household's appliances as a list of product calls, each with a model, names, a
 * device type, tiles, features and the state in fresh. Setting ids in actions, such as
 * "measure.fanSpeed", are dotted paths that follow the nesting of fresh, so the two have to be
 * renamed together. The type of a value in fresh matters as well: acceptValue keeps a setting to
 * the type it holds, so a switch that begins as 0 turns true into 1. Level limits given here are
 * separate from those in acceptValue: the air purifier offers speeds 1 to 3, while acceptValue
 * takes 0 to 5.
 */
import type { FeatureFlag } from "@/devices/models/deviceModelDocument";
import { icons, onOffIcons, product, settingsTile, switchedBy, type Tile, tileColors } from "./productParts";

/**
 * A flag added here reaches the diffuser, the air purifier and the humidifier. The first two
 * spread it into longer lists of their own, but the humidifier passes this very array, so it must
 * not be changed in place. Products without timerSupport, such as the pet feeder and the fan,
 * write out their own lists.
 */
const applianceFeatures: FeatureFlag[] = ["onboardingSupport", "rulesSupport", "timerSupport"];

/**
 * The index goes into both the props and the name of the condition, so door 1 depends on
 * "garageDoor1Exists" and door 2 on "garageDoor2Exists". A third door needs the parameter's type
 * widened and a condition of the matching name. The tile type is "garage", unlike the
 * "garage_door" tile of the single opener, although both products share one device type.
 */
const garageTile = (doorIndex: 1 | 2): Tile => ({
  type: "garage",
  ...icons(
    "devicesStatusGarageDoorOpenerOpening",
    "devicesStatusGarageDoorOpenerIdle",
    "devicesStatusGarageDoorOpenerDisabled",
  ),
  background_color_active: tileColors.open,
  props: { doorIndex },
  condition: `garageDoor${doorIndex}Exists`,
  display_type: "Garage door",
  dashboard_default: true,
});

/**
 * Several numbers in fresh drive what applyChange plans. With timeToOpen at 12, a door told
 * "opening" is "open" after 12000 ms; without it, 10 seconds are assumed. The humidifier starts at
 * 41, the level of dry air, so once on it climbs one percent a minute and reaches its target of 50
 * after nine. The feeder's feedingState has to be present for a meal to show "Feeding" and then
 * "Done". Changing the thermostat's mode from 2 to 1 turns 69, 85 and 50 into 21, 29 and 10;
 * rounding means that going back gives 70, not 69.
 */
export const appliances = [
  product("HG-CTRL-2", {
    name: "Garage Door Controller",
    defaultName: "Garage",
    deviceType: "garage_door",
    tiles: [garageTile(1), garageTile(2)],
    features: ["rulesSupport"],
    fresh: { custom: { garage: { door1: { name: "Left door" }, door2: { name: "Right door" } } } },
  }),
  product("HG-OPEN-1", {
    name: "Garage Door Opener",
    defaultName: "Garage door",
    deviceType: "garage_door",
    tiles: [
      {
        type: "garage_door",
        ...icons(
          "devicesStatusGarageDoorOpenerOpen",
          "devicesStatusGarageDoorOpenerIdle",
          "devicesStatusGarageDoorOpenerDisabled",
        ),
        icon_function: "devicesStatusGarageDoorOpenerOpening",
        icon_function_2: "devicesStatusGarageDoorOpenerClosing",
        background_color_active: tileColors.open,
        background_color_inactive: tileColors.quiet,
        display_type: "Garage door",
        dashboard_default: true,
      },
    ],
    actions: {
      ...switchedBy("garage.state", "open", "closed"),
      toggle_setting_working_id: "garage.opener",
      toggle_setting_working_values: { activating: "opening", deactivating: "closing" },
    },
    features: ["rulesSupport", "timerSupport"],
    fresh: { garage: { opener: "idle", state: "closed", timeToOpen: 12 } },
  }),
  product("HA-FEED-1", {
    name: "Pet Feeder",
    defaultName: "Pet feeder",
    deviceType: "pet_feeder",
    tiles: [
      {
        type: "pet_feeder",
        ...onOffIcons("devicesStatusPetAppliancesPetFeeder"),
        icon_active_function: "devicesStatusPetAppliancesPetFeederOn",
        icon_foodbowl: "devicesStatusFoodstatusFull",
        display_type: "Feeder",
        dashboard_default: true,
      },
    ],
    actions: {
      ...switchedBy("petFeeder.quickFeeding"),
      level_setting_id: "petFeeder.foodQuantity",
      level_setting_values: { min: 1, max: 48 },
      dispense_setting_id: "petFeeder.feedingState",
      dispense_time_setting_id: "petFeeder.mealTime",
      dispense_days_setting_id: "petFeeder.mealDays",
    },
    features: ["onboardingSupport", "rulesSupport"],
    fresh: {
      petFeeder: {
        quickFeeding: 0,
        foodQuantity: 4,
        feedingState: "Standby",
        mealPlan: [7, 18].map((hour) => ({
          days: ["Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"],
          meal_time_offset_ms: hour * 3_600_000,
          foodQuantity: 4,
          enabled: 1,
        })),
      },
      alerts: { foodLow: 0, foodJam: 0, foodEmpty: 0, desiccantLow: 0 },
    },
  }),
  product("HA-FOUNT-1", {
    name: "Pet Fountain",
    defaultName: "Pet fountain",
    deviceType: "pet_fountain",
    tiles: [
      {
        type: "pet_fountain",
        ...onOffIcons("devicesStatusPetAppliancesPetFountain"),
        display_type: "Fountain",
        dashboard_default: true,
      },
    ],
    actions: { ...switchedBy("powerStateOn"), mode_setting_id: "petFountain.mode" },
    features: [
      "cleanReminderSupport",
      "cleanResetSupport",
      "filterReminderSupport",
      "filterResetSupport",
      "rulesSupport",
    ],
    fresh: {
      powerStateOn: 0,
      petFountain: { mode: "normal" },
      alerts: { cleanReset: 0, filterReset: 0, waterLow: 0 },
    },
  }),
  product("HA-DIFF-1", {
    name: "Aroma Diffuser",
    defaultName: "Diffuser",
    deviceType: "diffuser",
    pairing: ["AP", "BT"],
    tiles: [
      {
        type: "diffuser",
        ...onOffIcons("devicesStatusAppliancesDiffuser"),
        display_type: "Diffuser",
        dashboard_default: true,
      },
    ],
    actions: switchedBy("powerStateOn"),
    features: [...applianceFeatures, "nightLightSupport"],
    fresh: {
      powerStateOn: 0,
      mist: { mode: "low", sprayOn: 0 },
      light: { stateOn: 0, color: "#FFB347", brightness: 40 },
    },
  }),
  product("HA-AIR-1", {
    name: "Air Purifier",
    defaultName: "Air purifier",
    deviceType: "air_purifier",
    pairing: ["AP", "BT"],
    tiles: [
      {
        type: "air_purifier",
        ...onOffIcons("devicesStatusAppliancesPurifier"),
        display_type: "Purifier",
        dashboard_default: true,
      },
    ],
    actions: {
      ...switchedBy("powerStateOn"),
      level_setting_id: "measure.fanSpeed",
      level_setting_values: { min: 1, max: 3 },
    },
    features: [...applianceFeatures, "filterReminderSupport", "resetFilterSupport"],
    fresh: {
      powerStateOn: 0,
      measure: { fanSpeed: 2 },
      alerts: { daysUntilFilterSetting: 90, filterReset: 0 },
    },
  }),
  product("HA-HUMID-1", {
    name: "Humidifier",
    defaultName: "Humidifier",
    deviceType: "humidifier",
    pairing: ["AP", "BT"],
    tiles: [
      {
        type: "humidifier",
        ...onOffIcons("devicesStatusAppliancesHumidifier"),
        icon_active_function: "devicesStatusAppliancesHumidifierOn",
        icon_timer_function: "devicesStatusTimer",
        background_color_active: tileColors.water,
        features: { targetHumiditySupport: true },
        display_type: "Humidifier",
        dashboard_default: true,
      },
    ],
    actions: {
      ...switchedBy("powerStateOn"),
      level_setting_id: "humidity.targetHumidity",
      level_setting_values: { min: 30, max: 80 },
    },
    features: applianceFeatures,
    fresh: {
      powerStateOn: 0,
      humidity: { targetHumidity: 50, currentHumidity: 41 },
      mist: { mode: "middle", sprayOn: 0 },
    },
  }),
  product("HA-THERM-1", {
    name: "Thermostat",
    defaultName: "Thermostat",
    deviceType: "thermostat",
    tiles: [settingsTile("temperature")],
    features: ["rulesSupport", "temperatureSupport"],
    fresh: {
      temperature: {
        mode: 2,
        currentTemperature: 69,
        maxSwitch: false,
        maxValue: 85,
        minSwitch: true,
        minValue: 50,
      },
    },
  }),
  product("HA-FAN-1", {
    name: "Tower Fan",
    defaultName: "Fan",
    deviceType: "appliance",
    tiles: [
      {
        type: "air_purifier",
        ...icons("devicesStatusWindspeedMedium"),
        display_type: "Fan",
        dashboard_default: true,
      },
      // For dashboards that have it from before: it is no longer offered.
      { ...settingsTile("devicesStatusWindspeedMedium"), condition: "hasStatusTile" },
    ],
    actions: switchedBy("powerStateOn"),
    features: ["rulesSupport"],
    fresh: { powerStateOn: 0, measure: { fanSpeed: 2 } },
  }),
  product("HA-FLAP-1", {
    name: "Cat Flap",
    defaultName: "Cat flap",
    deviceType: "pet",
    tiles: [settingsTile("lockUnlockUnlocked")],
    actions: switchedBy("powerStateOn"),
    features: ["historySupport"],
    fresh: { powerStateOn: 1, batteryLevel: 72, powerSource: 1 },
  }),
];
