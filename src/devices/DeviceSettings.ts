import { runInAction } from "mobx";
import { AppState } from "react-native";
import { Deferred } from "@/common/deferred";
import { isSessionEnded } from "@/common/session";
import { getTempIndexFromLocalStorage, saveTempIndexToLocalStorage } from "@/core/colors";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { NO_TEMPERATURE_SLOT, UPDATE_DEBOUNCE_DELAY_MS } from "./constants";
import { DeviceFeatures } from "./DeviceFeatures";
import { DeviceType } from "./enums";
import type { DeviceRecord, DeviceTimer, Outlet } from "./models/deviceRecord";
import SettingHistoryManager from "./SettingHistoryManager";
import { type SettingChange, SettingLedger } from "./settingLedger";
import { isSettingId } from "./settingPath";

const UPDATE_FAILED = "Error while updating the setting";

const OUTLET_TYPES: readonly string[] = [DeviceType.PLUG, DeviceType.POWER_STRIP];

/** The id of a device's own timer, and the beginning of its outlets' timer ids. */
const TIMER_ID = "timer";

type SettingValue = string | number | boolean;

/** A debounced change that rests before it is sent. */
interface WaitingChange {
  readonly deferred: Deferred;
  readonly change: SettingChange;
  readonly timeOut: ReturnType<typeof setTimeout>;
  send(): void;
}

/** Changing what a device does: settings and countdowns show at once and go back when the cloud refuses them. */
export class DeviceSettings extends DeviceFeatures {
  readonly settingHistoryManager = new SettingHistoryManager();
  private readonly ledger = new SettingLedger(
    (settingId) => this.readSetting(settingId),
    (settingId, value) => this.showSetting(settingId, value),
  );
  private readonly waiting = new Map<string, WaitingChange>();

  /** The slot of the colour-temperature ring follows the temperature: a refused one brings the older slot back. */
  private readonly slotLedger = new SettingLedger(
    () => this.storedSlot,
    (_id, slot) => this.storeSlot(slot),
  );
  private storedSlot = NO_TEMPERATURE_SLOT;
  /** The list of timers that was last heard of from elsewhere. */
  private toldTimers: unknown;
  private hasLeft = false;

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
    if (!isSettingId(settingId)) {
      this.logError(`Refused to change '${settingId}': not a setting`);
      return localOnly ? Promise.resolve() : Promise.reject(new Error(UPDATE_FAILED));
    }
    if (localOnly) {
      if (settingId === "timers") this.toldTimers = value;
      this.ledger.announce(settingId, value);
      return Promise.resolve();
    }
    const deferred = new Deferred();
    if (this.hasLeft) {
      deferred.cancel();
      return deferred.promise;
    }
    const change = this.beginChange(settingId, value);
    const send = () => {
      this.waiting.delete(settingId);
      this.send(settingId, value, change).then(deferred.resolve, (error) => {
        if (isSessionEnded(error)) deferred.cancel();
        else deferred.reject(new Error(UPDATE_FAILED));
      });
    };
    // A phone that has put the app away may have stopped its clock.
    if (debounced && AppState.currentState !== "background") {
      const timeOut = setTimeout(send, UPDATE_DEBOUNCE_DELAY_MS);
      this.waiting.set(settingId, { deferred, change, timeOut, send });
    } else send();
    return deferred.promise;
  }

  /** Sends what rests: a phone that puts the app away would do it when the user comes back, hours later. */
  sendWaiting(): void {
    for (const { timeOut, send } of [...this.waiting.values()]) {
      clearTimeout(timeOut);
      send();
    }
  }

  /** Shows a value while a control moves over it. The change that is sent in the end is what a refusal takes back. */
  previewSetting(settingId: string, value: unknown): void {
    if (isSettingId(settingId)) this.ledger.preview(settingId, value);
  }

  /**
   * Shows a change for whoever sends it, the device or its group, and settles by the cloud's answer. It takes the place
   * of a change that still rests.
   */
  beginChange(settingId: string, value: unknown): SettingChange {
    const change = this.ledger.begin(settingId, value);
    this.withdraw(settingId);
    return change;
  }

  /** Takes back the change of a setting that has not been sent yet. */
  private withdraw(settingId: string): void {
    const waiting = this.waiting.get(settingId);
    if (!waiting) return;
    this.waiting.delete(settingId);
    clearTimeout(waiting.timeOut);
    waiting.deferred.cancel();
    waiting.change.refuse();
  }

  private async send(settingId: string, value: unknown, change: SettingChange): Promise<void> {
    const sent =
      typeof value === "string"
        ? normalizeSettingValueForSend(value, this.ledger.accepted(settingId))
        : value;
    const valueJson = JSON.stringify(sent);
    this.log(`Updating setting '${settingId}' to ${valueJson}`);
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

  private showSetting(settingId: string, value: unknown): void {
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
  private findOutlet(settingId: string): Outlet | undefined {
    if (!settingId.includes("powerStateOn") || !OUTLET_TYPES.includes(this.deviceType)) return undefined;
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

  /** Starts the device's countdown, which ends with `value` in the setting. */
  createTimer(durationSeconds: number, value: SettingValue, settingId: string): Promise<void> {
    return this.startTimer(TIMER_ID, this.timers, durationSeconds, { name: settingId, value });
  }

  /** Starts the countdown of one outlet; `switchIndex` counts from 0, `switchNumber` from 1. */
  createMultiTimer(
    durationSeconds: number,
    value: SettingValue,
    settingId: string,
    switchIndex: number,
    switchNumber: number,
  ): Promise<void> {
    const id = switchNumber ? `${TIMER_ID}_${switchNumber}` : TIMER_ID;
    const name = switchIndex > 0 ? `${settingId}-${switchIndex}` : settingId;
    return this.startTimer(id, this.findTimers(id), durationSeconds, { name, value });
  }

  private async startTimer(
    id: string,
    replaced: readonly DeviceTimer[],
    durationSeconds: number,
    command: { name: string; value: SettingValue },
  ): Promise<void> {
    const createdAt = new Date().toISOString();
    const minutes = Math.round(durationSeconds / 60);
    const timer = { id, createdAt, duration: durationSeconds, timerDurationOriginal: minutes };
    const takeBack = this.replaceTimers(replaced, [timer]);
    const timers = [{ timerId: id, duration: minutes, createTime: createdAt, command }];
    try {
      const answer = await VornixSdk.createDeviceTimer({ timers }, this.id);
      if (!answer?.id) throw new Error("Error while creating the timer locally");
      this.log(`Created timer with '${JSON.stringify(timers)}'`);
    } catch (error) {
      takeBack();
      this.logError("Failed to update timer:", error);
      throw error;
    }
  }

  async cancelTimer(timerId = TIMER_ID): Promise<void> {
    const takeBack = this.replaceTimers(this.findTimers(timerId), []);
    try {
      const answer = await VornixSdk.cancelDeviceTimer(timerId, this.id);
      if (!answer?.id) throw new Error("Error while cancelling the timer locally");
      this.log(`Canceled timer with id ${timerId}`);
    } catch (error) {
      takeBack();
      this.logError("Failed to cancel timer:", error);
      throw error;
    }
  }

  /** Stops every countdown on this phone; the cloud hears nothing. */
  clearTimerLocal(): void {
    this.showTimers(this.timers.map((timer) => ({ ...timer, duration: 0 })));
  }

  private findTimers(timerId: string): DeviceTimer[] {
    return this.timers.filter(({ id }) => id === timerId);
  }

  /** Also over a list of devices that was asked for before. */
  private showTimers(timers: readonly DeviceTimer[]): void {
    this.ledger.announce("timers", timers);
  }

  /**
   * Swaps timers in the list and leaves the others, other outlets' among them, alone. Returns the way back, which is
   * not taken when the list was heard of since: another phone may have been faster.
   */
  private replaceTimers(old: readonly DeviceTimer[], fresh: readonly DeviceTimer[]): () => void {
    const swapped = new Set([...old, ...fresh].map(({ id }) => id));
    const show = (timers: readonly DeviceTimer[]) =>
      this.showTimers([...this.timers.filter(({ id }) => !swapped.has(id)), ...timers]);
    const { toldTimers } = this;
    show(fresh);
    return () => {
      if (this.toldTimers === toldTimers) show(old);
    };
  }

  /** For the store, when the device goes: nothing is sent to it any more, whatever closing pages still ask for. */
  dispose(): void {
    this.hasLeft = true;
    for (const settingId of [...this.waiting.keys()]) this.withdraw(settingId);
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
