import { VornixLogger } from "@/core/logger";
import { ActionTranslator, type SettingIdEntry } from "./ActionTranslator";

const logger = new VornixLogger({ name: "DeepTileActions" });

/** How a control page reads and drives its device; the kinds of device add what only they can do. */
export class DeepTileActionTranslator extends ActionTranslator {
  protected readonly logger = logger;

  /**
   * Starts a countdown that ends with the device, or one of its outlets, in the other state. `outletCount` is 0 for a
   * device with one outlet; `switchIndex` counts from 0.
   */
  async createTimer(durationSeconds: number, switchIndex: number, outletCount: number): Promise<void> {
    const { toggle_setting_id: settingId, toggle_setting_values: values } = this.config;
    if (!settingId || values?.active === undefined || values.inactive === undefined) {
      throw new Error("No toggle_setting_id defined");
    }
    if (outletCount > 0) {
      const value = this.outlet(switchIndex).state ? values.inactive : values.active;
      await this.device.createMultiTimer(durationSeconds, value, settingId, switchIndex, switchIndex + 1);
    } else {
      const value = this.device.getSetting(settingId) === values.active ? values.inactive : values.active;
      await this.device.createTimer(durationSeconds, value, settingId);
    }
  }

  /** Without an id: the countdown of the device as a whole. */
  async cancelTimer(timerId?: string): Promise<void> {
    await this.device.cancelTimer(timerId);
  }

  protected outlet(switchIndex: number) {
    const id = String(switchIndex + 1);
    const outlet = this.switches.find((candidate) => candidate.id === id);
    if (!outlet) throw new Error(`No switch ${id}`);
    return outlet;
  }

  /** For controls that move: only the value on which they come to rest is sent. `localOnly` on the way there. */
  protected async change(entry: SettingIdEntry, value: unknown, localOnly = false): Promise<void> {
    const settingId = this.settingId(entry);
    if (localOnly) this.device.previewSetting(settingId, value);
    else await this.device.updateSetting(settingId, value, false, true);
  }

  protected async changeAtOnce(entry: SettingIdEntry, value: unknown): Promise<void> {
    await this.device.updateSetting(this.settingId(entry), value);
  }

  /** Both settings or none: refuses before the first is written. */
  protected requireSettings(complaint: string, ...entries: SettingIdEntry[]): void {
    if (!entries.every((entry) => this.config[entry])) throw new Error(complaint);
  }
}

export class DeepTilePlugActionTranslator extends DeepTileActionTranslator {
  override get active(): boolean {
    return this.activeSwitches > 0;
  }

  /** 1 for on, 0 for off; an outlet that the device doesn't have is left alone. */
  async setSwitchActive(switchIndex: number, value: number): Promise<void> {
    if (switchIndex < 0 || switchIndex >= this.switchesAvailable) return;
    this.outlet(switchIndex);
    const { switches_setting_id } = this.config;
    if (switches_setting_id) await this.setOutlet(switches_setting_id, switchIndex, value);
  }

  async setAllSwitchesActive(value: number): Promise<void> {
    const { switches_setting_id } = this.config;
    if (switches_setting_id) await this.setAllOutlets(switches_setting_id, value);
  }
}
