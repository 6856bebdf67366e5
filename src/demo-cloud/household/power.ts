/*
 * Describes the plugs, power strip and wall switches of the demo home as products. Shared actions
 * and tiles go into product(), which derives the rules and scene entries from the device type, the
 * features and the fresh state. The list of outlets in the fresh state therefore does more than
 * set initial values: its length decides which power commands rules get.
 */
import {
  type Actions,
  dimmedByBrightness,
  onOffIcons,
  product,
  switchedBy,
  type Tile,
  tileColors,
} from "./productParts";

/**
 * The toggle writes 1 or 0 to powerStateOn, the defaults of switchedBy, which is why the fresh
 * states below start with the number 0 and not with false.
 */
const outletActions: Actions = {
  ...switchedBy("powerStateOn"),
  switches_setting_id: "powerStateOn",
  toggle_timers_setting_id: "timers",
};

const plugTile: Tile = {
  type: "plug",
  ...onOffIcons("devicesStatusPowerPoweroutlet"),
  display_type: "Outlet",
  dashboard_default: true,
};

/**
 * The ids count from 1, as the rule commands do: two outlets have the ids "1" and "2", and rules
 * offer power_on_1 and power_on_2. Each call makes new objects, so products share no outlet.
 */
const outlets = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    id: String(index + 1),
    type: "power",
    label: `Outlet ${index + 1}`,
    state: false,
  }));

/**
 * The flag picks the icons and is also told to the tile as a feature. The brightness control
 * itself comes from the product's actions, so a dimmable tile needs dimmedByBrightness there too.
 */
const switchTile = (dimmable: boolean): Tile => ({
  type: "switch",
  ...onOffIcons(dimmable ? "devicesStatusSwitchesDimmer" : "devicesStatusSwitchesOnOff"),
  background_color_active: tileColors.light,
  background_color_active_dark: tileColors.dimmedLight,
  features: { dimmable },
  display_type: "Switch",
  dashboard_default: true,
});

/**
 * With one outlet a product gets a single power command pair for rules, with more a pair for each
 * outlet. Scenes go by deviceType: the single plug and the switches can be set in them, while
 * "outlet" and "power_strip" get no entries, even though the outdoor plug's document says "plug".
 */
export const power = [
  product("HP-PLUG-1", {
    name: "Smart Plug",
    defaultName: "Smart plug",
    deviceType: "plug",
    tiles: [plugTile],
    actions: outletActions,
    features: ["onboardingSupport", "plugSupport", "rulesSupport", "timerSupport"],
    groupable: true,
    fresh: { powerStateOn: 0, switches: outlets(1) },
  }),
  product("HP-OUT-2", {
    name: "Outdoor Plug",
    defaultName: "Outdoor plug",
    deviceType: "outlet",
    type: "plug",
    tiles: [plugTile],
    actions: outletActions,
    features: ["plugSupport", "rulesSupport", "timerSupport", "timersSupport"],
    groupable: true,
    fresh: { powerStateOn: 0, switches: outlets(2) },
  }),
  product("HP-STRIP-4", {
    name: "Smart Power Strip",
    defaultName: "Power strip",
    deviceType: "power_strip",
    tiles: [
      {
        type: "power_strip",
        ...onOffIcons("devicesStatusPowerPowerstrip"),
        display_type: "Power strip",
        dashboard_default: true,
      },
    ],
    actions: outletActions,
    features: ["plugSupport", "rulesSupport", "timerSupport", "timersSupport"],
    fresh: { powerStateOn: 0, switches: outlets(4) },
  }),
  product("HS-SWITCH-1", {
    name: "Wall Switch",
    defaultName: "Wall switch",
    deviceType: "switch",
    tiles: [switchTile(false)],
    actions: switchedBy("powerStateOn"),
    features: ["onboardingSupport", "rulesSupport", "switchSupport", "timerSupport"],
    groupable: true,
    fresh: { powerStateOn: 0 },
  }),
  product("HS-DIMMER-1", {
    name: "Dimmer Switch",
    defaultName: "Dimmer",
    deviceType: "switch",
    tiles: [switchTile(true)],
    actions: {
      ...switchedBy("powerStateOn"),
      ...dimmedByBrightness,
    },
    features: ["brightnessSupport", "dimmableSupport", "rulesSupport", "switchSupport", "timerSupport"],
    groupable: true,
    fresh: { powerStateOn: 0, light: { brightness: 60 } },
  }),
];
