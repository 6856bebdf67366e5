import type { IconName } from "@/content/icons";
import type { Written } from "@/core/cloudRecords";
import type { DeviceKind } from "@/devices/enums";
import type { TileActionsModel } from "@/devices/models/actionConfig";
import type { DeviceModelModel, FeatureFlag, PairingMethod } from "@/devices/models/deviceModelDocument";
import type { TileConfigModel } from "@/devices/models/tileConfig";
import type { JsonRecord } from "../state";
import { pictureOf } from "./pictures";
import { rulesMetadata } from "./rulesMetadata";
import { sceneEntries } from "./sceneEntries";

export type ProductDocument = Written<typeof DeviceModelModel>;
export type Tile = NonNullable<Written<typeof TileConfigModel>>[number];
export type Actions = Written<typeof TileActionsModel>;

/** What is sold: its document, and how a device of it reports when it comes out of the box. */
export interface Product {
  model: string;
  /** As the device's own record says; its document may say something broader. */
  deviceType: DeviceKind;
  document: ProductDocument;
  fresh: JsonRecord;
}

interface ProductParts {
  name: string;
  /** What a device is called until somebody names it. */
  defaultName: string;
  deviceType: DeviceKind;
  type?: DeviceKind;
  provider?: "vornix" | "kaltrex";
  tiles: Tile[];
  actions?: Actions;
  features?: readonly FeatureFlag[];
  groupable?: boolean;
  /** How it can be paired, the usual way first. */
  pairing?: readonly PairingMethod[];
  more?: Partial<ProductDocument>;
  fresh?: JsonRecord;
}

export function product(model: string, parts: ProductParts): Product {
  const { name, defaultName, deviceType, type = deviceType, provider = "vornix", actions } = parts;
  const {
    features = [],
    pairing = features.includes("videoSupport") ? ["QR_SCAN", "BT", "AP"] : ["BT", "AP"],
  } = parts;
  return {
    model,
    deviceType,
    document: {
      product_name: name,
      defaultName,
      provider_name: provider,
      brand: "halvo",
      manufacturer: "Halvo",
      type,
      get icon() {
        return pictureOf(name);
      },
      model: [model],
      features: Object.fromEntries((parts.features ?? []).map((flag) => [flag, true])),
      tile_config: parts.tiles,
      action_config: actions ? [actions] : [],
      is_groupable: parts.groupable ?? false,
      rules_metadata: rulesMetadata({
        deviceType,
        features: parts.features,
        isSwitched: actions?.toggle_setting_id !== undefined,
        outletCount: Array.isArray(parts.fresh?.switches) ? parts.fresh.switches.length : 0,
      }),
      scenes_metadata: sceneEntries(deviceType, parts.features ?? []),
      pairing_metadata: {
        methods: [...pairing],
        default_method: pairing[0],
        host: "192.168.4.1",
        port: 8266,
      },
      ...parts.more,
    },
    fresh: parts.fresh ?? {},
  };
}

/** Names of icons that come in three states. */
type IconFamily = {
  [Name in IconName]: Name extends `${infer Family}On`
    ? `${Family}Off` extends IconName
      ? `${Family}Disabled` extends IconName
        ? Family
        : never
      : never
    : never;
}[IconName];

/**
 * The grounds of the tiles, in the app's own colours: one calm ground for all that is off, closed or quiet, so that a
 * glance at the dashboard tells what is on.
 */
export const tileColors = {
  quiet: "#EDEDED",
  light: "#FFE288",
  /** Above the brightness of a dimmed light. */
  dimmedLight: "#998852",
  water: "#72D5FF",
  scene: "#AA66EE",
  /** Open, or moving. */
  open: "#EE8900",
} as const;

const common = {
  icon_firmware_update: "loading",
  icon_timer: "devicesStatusTimer",
  background_color: tileColors.quiet,
} satisfies Record<string, IconName | `#${string}`>;

export const onOffIcons = (family: IconFamily) => ({
  ...common,
  icon_active: `${family}On`,
  icon_inactive: `${family}Off`,
  icon_offline: `${family}Disabled`,
});

export const icons = (active: IconName, inactive: IconName = active, offline: IconName = inactive) => ({
  ...common,
  icon_active: active,
  icon_inactive: inactive,
  icon_offline: offline,
});

export const settingsTile = (icon: IconName): Tile => ({
  type: "settings",
  ...icons(icon),
  display_type: "Status",
  dashboard_default: true,
});

export const sirenTile: Tile = {
  type: "siren",
  ...onOffIcons("devicesStatusSiren"),
  display_type: "Siren",
};

export const dimmedByBrightness = {
  level_setting_id: "light.brightness",
  level_setting_values: { min: 1, max: 100 },
};

export const switchedBy = (
  settingId: string,
  active: number | boolean | string = 1,
  inactive: number | boolean | string = 0,
) => ({
  toggle_setting_id: settingId,
  toggle_setting_values: { active, inactive },
});
