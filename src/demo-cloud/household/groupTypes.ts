/*
 * Describes the kinds of device group the demo cloud offers: which device types may join, which
 * tile a group shows and which settings it switches. The entries reuse the icons, colours and
 * actions of single products, so a group writes the same setting ids as its members.
 */
import type { Written } from "@/core/cloudRecords";
import type { GroupTypesDocument } from "@/core/sdk/operations";
import type { DeviceKind } from "@/devices/enums";
import type { GroupModelModel } from "@/devices/models/groups";
import { colourActions } from "./lights";
import { pictureOf } from "./pictures";
import { dimmedByBrightness, onOffIcons, switchedBy, tileColors } from "./productParts";

type GroupType = Written<typeof GroupModelModel>;

/**
 * Layout common to the group tiles; spread first so that a tile can replace any of it.
 */
const shared = { rows: 1, columns: 1, dashboard_default: true, icon_attention: "attention" };

/**
 * Local to groups and separate from the lightTile in lights.ts: it adds a colour for the mixed
 * state and has no timer or music icons.
 */
const lightTile = (icons: ReturnType<typeof onOffIcons>) => ({
  ...shared,
  ...icons,
  icon_active_function: icons.icon_active,
  icon_scene_mode: "devicesStatusScenes",
  background_color_active: tileColors.light,
  background_color_active_dark: tileColors.dimmedLight,
  background_color_mixed_state: tileColors.light,
});

const outletIcons = onOffIcons("devicesStatusPowerPoweroutlet");
const switchIcons = onOffIcons("devicesStatusSwitchesOnOff");
/**
 * Supplies only the function icons of the switch group, whose main icons stay those of a plain
 * switch.
 */
const dimmerIcons = onOffIcons("devicesStatusSwitchesDimmer");

/**
 * The picture is a product's name, as given in lights.ts. Both groups made here show a tile of
 * type light_group, whatever their own type is.
 */
const lampGroup = (type: string, deviceTypes: DeviceKind[], picture: string): GroupType => ({
  type,
  device_types: deviceTypes,
  // A getter, so pictureOf runs when the icon is read and not while this module loads. Spreading
  // the object would read it at once and fix the value.
  get icon() {
    return pictureOf(picture);
  },
  tile_config: [
    {
      type: "light_group",
      ...lightTile(onOffIcons("devicesStatusLightsLightbulb")),
      default_name: "Lights",
      display_type: "Light group",
    },
  ],
  action_config: [colourActions],
});

/**
 * A device type can fit several groups: a bulb is accepted by both light_group and bulb_group. The
 * type names are what the groups in homes.ts refer to.
 */
const groups: GroupType[] = [
  lampGroup("light_group", ["light", "bulb"], "Smart White Bulb"),
  lampGroup("bulb_group", ["bulb"], "Smart Color Bulb"),
  {
    type: "light_strip_group",
    device_types: ["light_strip"],
    get icon() {
      return pictureOf("LED Strip Light");
    },
    tile_config: [
      {
        type: "light_strip_group",
        ...lightTile(onOffIcons("devicesStatusLightsLedStrip")),
        default_name: "LED strips",
        display_type: "LED strip group",
      },
    ],
    action_config: [colourActions],
  },
  {
    type: "plug_group",
    device_types: ["plug", "outlet"],
    get icon() {
      return pictureOf("Smart Plug");
    },
    tile_config: [
      { type: "plug_group", ...shared, ...outletIcons, default_name: "Plugs", display_type: "Plug group" },
    ],
    action_config: [switchedBy("powerStateOn")],
  },
  {
    type: "power_strip_group",
    device_types: ["power_strip"],
    get icon() {
      return pictureOf("Smart Power Strip");
    },
    // Power strips have no common tile.
    tile_config: [],
    action_config: [switchedBy("powerStateOn")],
  },
  {
    type: "switch_group",
    device_types: ["switch"],
    get icon() {
      return pictureOf("Wall Switch");
    },
    tile_config: [
      {
        type: "switch_group",
        ...shared,
        ...switchIcons,
        icon_active_function: dimmerIcons.icon_active,
        icon_inactive_function: dimmerIcons.icon_inactive,
        icon_offline_function: dimmerIcons.icon_offline,
        background_color_active: tileColors.light,
        background_color_function: tileColors.light,
        default_name: "Switches",
        display_type: "Switch group",
      },
    ],
    action_config: [
      {
        ...switchedBy("powerStateOn"),
        ...dimmedByBrightness,
      },
    ],
  },
];

/**
 * The getters are passed on unread, so the pictures are still looked up at the time of use.
 */
export const groupTypesDocument: GroupTypesDocument = { groups, config: { displayTimer: true } };
