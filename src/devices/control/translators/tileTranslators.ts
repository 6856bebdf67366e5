import { VornixLogger } from "@/core/logger";
import type { Device } from "../../Device";
import { WaterLeakState } from "../../enums";
import { TileType } from "../../models/tileConfig";
import { ActionTranslator } from "./ActionTranslator";

const logger = new VornixLogger({ name: "TileActions" });

/** What a tile says about the part of the device that it shows. */
export interface TileProps {
  /** 1 or 2, on tiles of garage doors. */
  readonly doorIndex?: number;
}

/** How a dashboard tile reads and drives its device. */
export class TileActionTranslator extends ActionTranslator {
  protected readonly logger = logger;

  constructor(
    device: Device,
    readonly tileProps: TileProps = {},
  ) {
    super(device);
  }

  /** Nobody knows what an offline device does; a camera's privacy mode holds all the same. */
  private get isKnown(): boolean {
    return this.device.online || this.device.isCamera || this.device.isPrivacyModeSupported;
  }

  override get active(): boolean {
    return this.isKnown && super.active;
  }

  override get activeSecondary(): boolean {
    return this.isKnown && super.activeSecondary;
  }

  protected override get levelRange() {
    return this.config.level_setting_values ?? {};
  }

  /** Whether something that takes its time, such as a garage door, is on its way to being on. */
  get working(): boolean {
    const { toggle_setting_working_id, toggle_setting_working_values } = this.config;
    const activating = toggle_setting_working_values?.activating;
    if (!toggle_setting_working_id || activating === undefined) return false;
    return this.device.getSetting(toggle_setting_working_id) === activating;
  }

  /** Starts the way to the other state. */
  async setWorking(currentlyActive: boolean): Promise<void> {
    const { toggle_setting_working_id, toggle_setting_working_values: values } = this.config;
    if (!toggle_setting_working_id || !values) {
      throw new Error("No setting_workingId or setting_working values defined");
    }
    await this.device.updateSetting(
      toggle_setting_working_id,
      currentlyActive ? values.deactivating : values.activating,
    );
  }
}

export class SirenActionTranslator extends TileActionTranslator {
  override get active(): boolean {
    return this.device.isSirenActive;
  }

  override async setActive(on: boolean): Promise<void> {
    this.logChange("active", on);
    await (on ? this.device.playSiren() : this.device.stopSiren());
  }
}

/** A door that is only told to move: it counts as on while it does. */
export class GarageActionTranslator extends TileActionTranslator {
  override get active(): boolean {
    return this.tileProps.doorIndex === 1 ? this.device.garageDoor1Active : this.device.garageDoor2Active;
  }

  override async setActive(on: boolean): Promise<void> {
    this.logChange("active", on, `, props = ${JSON.stringify(this.tileProps)}`);
    if (on) await this.device.toggleGarageDoor(this.tileProps.doorIndex ?? 0);
  }
}

/** On while the sensor reports something. */
export class SensorActionTranslator extends TileActionTranslator {
  override get active(): boolean {
    const { data, fullModel } = this.device;
    return fullModel?.tile_config[0]?.type === TileType.WATER_FLOOD
      ? data.waterLeak?.state === WaterLeakState.LEAK
      : Boolean(data.powerStateOn);
  }
}

export class RecorderActionTranslator extends TileActionTranslator {
  override get active(): boolean {
    return this.device.online;
  }
}

/** All outlets of a plug or power strip as one. */
export class TilePlugActionTranslator extends TileActionTranslator {
  override get active(): boolean {
    return this.activeSwitches > 0;
  }

  override async setActive(on: boolean): Promise<void> {
    const { switches_setting_id, toggle_setting_id } = this.config;
    const settingId = switches_setting_id ?? toggle_setting_id;
    if (settingId) await this.setAllOutlets(settingId, on ? 1 : 0);
  }
}

const TRANSLATORS: Partial<Record<string, typeof TileActionTranslator>> = {
  [TileType.SIREN]: SirenActionTranslator,
  [TileType.GARAGE]: GarageActionTranslator,
  [TileType.WATER_FLOOD]: SensorActionTranslator,
  [TileType.RECORDER]: RecorderActionTranslator,
  [TileType.PLUG]: TilePlugActionTranslator,
  [TileType.POWER_STRIP]: TilePlugActionTranslator,
};

export function getTileActionTranslator(
  tileType: string | undefined,
  device: Device,
  tileProps?: TileProps,
): TileActionTranslator {
  const Translator = TRANSLATORS[tileType ?? ""] ?? TileActionTranslator;
  return new Translator(device, tileProps);
}

/** For whoever drives a device as its first tile does. */
export function getMainTileActionTranslator(device: Device): TileActionTranslator {
  const tile = device.fullModel?.tile_config[0];
  return getTileActionTranslator(tile?.type, device, tile?.props);
}
