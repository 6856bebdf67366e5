import { runInAction } from "mobx";
import { isCancelledError } from "@/common/deferred";
import { getTempIndexFromLocalStorage, saveTempIndexToLocalStorage } from "@/core/colors";
import { orGone } from "@/core/gone";
import { type Lane, Outbox } from "@/core/outbox";
import { isGone } from "@/core/sdk/refusal";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { isSettingId, modeThatFollows } from "@/core/settingPath";
import { NO_TEMPERATURE_SLOT } from "./constants";
import { DeviceFeatures } from "./DeviceFeatures";
import { kindsThatAre } from "./kinds";
import type { DeviceRecord, Outlet } from "./models/deviceRecord";
import SettingHistoryManager from "./SettingHistoryManager";
import { type SettingChange, SettingLedger } from "./settingLedger";

const UPDATE_FAILED = "Error while updating the setting";

const TYPES_WITH_OUTLET_SETTINGS = kindsThatAre("outletSettings");

/** Colour, temperature, scene and music are one state of a lamp: whoever chooses one has done with the others. */
const LOOK: readonly string[] = ["light.color", "light.colorTemp", "light.scene", "light.mode"];

/** Changing what a device does: settings show at once and go back when the cloud refuses them. */
export class DeviceSettings extends DeviceFeatures {
  readonly settingHistoryManager = new SettingHistoryManager();
  protected readonly ledger = new SettingLedger(
    (settingId) => this.readSetting(settingId),
    (settingId, value) => this.showSetting(settingId, value),
  );
  private readonly outbox = new Outbox();
  protected isGone = false;
  private readonly lanes = new Map<string, Lane>();

  /** The slot of the colour-temperature ring follows the temperature: a refused one brings the older slot back. */
  private readonly slotLedger = new SettingLedger(
    () => this.storedSlot,
    (_id, slot) => this.storeSlot(slot),
  );
  private storedSlot = NO_TEMPERATURE_SLOT;

  /** Merges a record that the cloud was asked for at `askedAt`; what was announced since is newer and stays. */
  override update(record?: Partial<DeviceRecord>, askedAt?: number): void {
    super.update(record);
    this.ledger.recordReplaced(askedAt);
  }

  /**
   * Changes a setting, at once on screen and, unless `localOnly`, in the cloud; `debounced` for controls that move:
   * only the value on which they come to rest is sent.
   *
   * Rejects when the cloud refused the change, with an error to show, and when a newer change replaced it before it
   * was sent, with a cancellation to keep silent about (`Deferred.isCancelledError`).
   */
  updateSetting(settingId: string, value: unknown, localOnly = false, debounced = false): Promise<void> {
    if (localOnly) {
      this.announceSetting(settingId, value);
      return Promise.resolve();
    }
    if (!this.isSetting(settingId)) return Promise.reject(new Error(UPDATE_FAILED));
    return this.post([[settingId, value]], debounced);
  }

  /** Settings that say only together what the user wants: all of them are sent, one after the other, or none. */
  updateTogether(changes: readonly [settingId: string, value: unknown][]): Promise<void> {
    return this.post(changes);
  }

  private post(changes: readonly [settingId: string, value: unknown][], rests?: boolean): Promise<void> {
    const lanes = new Set(changes.map(([settingId]) => this.laneOf(settingId)));
    const begin = (onDone: () => void) => {
      const begun = changes.map(([settingId, value], index) => ({
        settingId,
        value,
        change: this.beginChange(settingId, value, index === changes.length - 1 ? onDone : undefined),
      }));
      const takeBack = () => {
        for (const { change } of begun) change.refuse();
      };
      const send = async () => {
        try {
          for (const { settingId, value, change } of begun) await this.send(settingId, value, change);
        } catch (error) {
          takeBack();
          if (isCancelledError(error) || isGone(error)) throw orGone(error, UPDATE_FAILED);
          throw new Error(UPDATE_FAILED);
        }
      };
      return { send, takeBack };
    };
    return this.outbox.post([...lanes], begin, rests);
  }

  /** In which the changes of a setting, the device's own and those of its groups, go to the cloud. */
  laneOf(settingId: string): Lane {
    const name = LOOK.includes(settingId) ? "look" : settingId;
    const lane: Lane = this.lanes.get(name) ?? new Set();
    this.lanes.set(name, lane);
    return lane;
  }

  /**
   * A value that holds already, of which the cloud told in `event`. Two listeners may hear the same one. False when only
   * a fresh record can tell whether it still holds.
   */
  announceSetting(settingId: string, value: unknown, event?: object): boolean {
    return !this.isSetting(settingId) || this.ledger.announce(settingId, value, event);
  }

  /** What the device goes by until the cloud has taken a choice that already shows. */
  getAcceptedSetting(settingId: string): unknown {
    return this.ledger.accepted(settingId);
  }

  private isSetting(settingId: string): boolean {
    const isKnown = isSettingId(settingId);
    if (!isKnown) this.logError(`Refused to change '${settingId}': not a setting`);
    return isKnown;
  }

  /** Shows a value while a control moves over it. The change that is sent in the end is what a refusal takes back. */
  previewSetting(settingId: string, value: unknown): void {
    if (isSettingId(settingId)) this.ledger.preview(settingId, value);
  }

  /** For a control that is let go without a choice. */
  endPreview(settingId: string): void {
    this.ledger.endPreview(settingId);
  }

  /** Shows a change, with what follows from it, for whoever sends it: the device or its group. */
  beginChange(settingId: string, value: unknown, onAnnounced?: () => void): SettingChange {
    const mode = modeThatFollows(settingId, value);
    const change = this.ledger.begin(settingId, value, onAnnounced);
    if (!mode) return change;
    const modeChange = this.ledger.begin("light.mode", mode);
    const both = (step: keyof SettingChange) => () => {
      change[step]();
      modeChange[step]();
    };
    return { send: both("send"), confirm: both("confirm"), refuse: both("refuse") };
  }

  private async send(settingId: string, value: unknown, change: SettingChange): Promise<void> {
    const sent =
      typeof value === "string"
        ? normalizeSettingValueForSend(value, this.ledger.accepted(settingId))
        : value;
    const valueJson = JSON.stringify(sent);
    this.log(`Updating setting '${settingId}' to ${valueJson}`);
    change.send();
    try {
      await VornixSdk.updateSettings({ valueJson }, settingId, this.id);
    } catch (error) {
      change.refuse();
      const reverted = JSON.stringify(this.readSetting(settingId));
      this.logError(`Failed to update setting '${settingId}', reverted to ${reverted}. Error:`, error);
      throw error;
    }
    change.confirm();
    this.log(`Updated setting '${settingId}'`);
    this.settingHistoryManager.add({ settingId, value, time: Date.now() });
  }

  private readSetting(settingId: string): unknown {
    const value = this.getSetting(settingId);
    const outlet = this.findOutlet(settingId);
    // The cloud lists the state of each outlet, but only the first one's setting.
    return outlet && Boolean(outlet.state) !== Boolean(value) ? outlet.state : value;
  }

  protected showSetting(settingId: string, value: unknown): void {
    const switched = this.findOutlet(settingId);
    runInAction(() => {
      this.write(settingId, value);
      if (!switched) return;
      const state = Boolean(value);
      this.write(
        "switches",
        this.switches.map((outlet) => (outlet === switched ? { ...outlet, state } : outlet)),
      );
    });
  }

  /** The outlet that a power setting drives: "powerStateOn" the first, "powerStateOn-1" the second, and so on. */
  protected findOutlet(settingId: string): Outlet | undefined {
    if (!settingId.includes("powerStateOn") || !TYPES_WITH_OUTLET_SETTINGS.includes(this.deviceType))
      return undefined;
    const { switches } = this;
    if (switches.length === 1) return switches[0];
    const [, index = "0"] = settingId.split("-");
    return switches.find(({ id }) => id === String(Number(index) + 1));
  }

  togglePrivacyMode(): Promise<void> {
    return this.updateSetting("privacyMode", !this.privacyMode);
  }

  /** Sets a colour temperature and remembers the slot of the ring on which it was picked. */
  async updateTemperatureSetting(settingId: string, value: number, temperatureIndex: number): Promise<void> {
    const update = this.updateSetting(settingId, value, false, true);
    const slot = this.beginSlotChange(temperatureIndex);
    try {
      await update;
    } catch (error) {
      (await slot).refuse();
      throw error;
    }
    (await slot).confirm();
  }

  /** The same for a value whose slot is stored already. */
  updateStoredSetting(settingId: string, value: unknown): Promise<void> {
    return this.updateSetting(settingId, value, false, true);
  }

  private async beginSlotChange(temperatureIndex: number): Promise<SettingChange> {
    const stored = await getTempIndexFromLocalStorage(this.id).catch(() => undefined);
    this.storedSlot = Number(stored) || NO_TEMPERATURE_SLOT;
    return this.slotLedger.begin("tempIndex", temperatureIndex);
  }

  private storeSlot(slot: unknown): void {
    saveTempIndexToLocalStorage(this.id, Number(slot)).catch((error) =>
      this.logError("Failed to remember the colour temperature:", error),
    );
  }

  /** For the store, when the device goes. */
  dispose(): void {
    this.isGone = true;
    this.outbox.close();
  }
}

/** Some settings hold numbers where the controls write texts: "TRUE" is sent as 1, " 42 " as 42. */
export function normalizeSettingValueForSend(text: string, oldValue: unknown): string | number {
  if (typeof oldValue !== "number") return text;
  const word = text.trim().toLowerCase();
  if (word === "true") return 1;
  if (word === "false") return 0;
  const number = Number(word);
  return word === "" || Number.isNaN(number) ? text : number;
}
