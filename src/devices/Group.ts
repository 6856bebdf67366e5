import { action, computed, makeObservable, observableRef } from "mobx";
import { isCancelledError } from "@/common/deferred";
import { layOver } from "@/common/layOver";
import { createCloudQueue } from "@/common/queue";
import { orGone } from "@/core/gone";
import { logger } from "@/core/logger";
import { Outbox } from "@/core/outbox";
import { newestOr } from "@/core/sdk/refusal";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { getRemainingMs } from "@/core/timers";
import { type CountdownEnd, Countdowns } from "./countdowns";
import type { Device } from "./Device";
import { getGroupTimerForDevice, setGroupTimerForDevice } from "./groupTimerRegistry";
import type { FeatureFlag } from "./models/deviceModelDocument";
import { GroupModel, type GroupRecord, type GroupTimer, type GroupTypeDocument } from "./models/groups";
import type { SettingChange } from "./settingLedger";

const TIMER_ID = "timer";

/** Lets a member's own refresh, which empties its timers, land before the group's countdown is written. */
const MIRROR_DELAY_MS = 150;

/** What a change does to each member, by object id. */
type MemberChanges = ReadonlyMap<string, SettingChange>;

const foresee = ({ command }: GroupTimer): CountdownEnd | undefined =>
  command?.name && command.value
    ? { settingId: command.name, value: command.value, turnsOn: command.value !== "0" }
    : undefined;

const isReachable = (device: Device) => device.online && !device.updating;

/** Several devices of one kind that are driven as one. */
export class Group {
  data: GroupRecord;
  fullModel: GroupTypeDocument | null;
  /** The very objects that the devices store holds. */
  devices: readonly Device[];

  private readonly outbox = new Outbox(true);
  private readonly timersInTurn = createCloudQueue();
  private readonly countdowns = new Countdowns<GroupTimer>(foresee, (_timer, end) => this.endCountdown(end));
  private mirrorTimeOut: ReturnType<typeof setTimeout> | undefined;
  private renewTimeOut: ReturnType<typeof setTimeout> | undefined;
  /** Members without a countdown, by object id, that may have to show another group's again. */
  private readonly cleared = new Set<string>();

  /** `siblings` are all groups of the household: a member may have to show another one's countdown again. */
  constructor(
    record: GroupRecord,
    devices: readonly Device[],
    groupModel?: GroupTypeDocument,
    private readonly siblings: () => readonly Group[] = () => [],
  ) {
    this.data = record;
    this.devices = devices;
    this.fullModel = groupModel ?? null;
    makeObservable(this, {
      data: observableRef,
      fullModel: observableRef,
      devices: observableRef,
      deviceIds: computed,
      onlineDevicesIds: computed,
      update: action,
      updateFullModel: action,
      updateDevicesData: action,
      updateGroupSetting: action,
      clearAllTimersLocal: action,
    });
    this.countdowns.follow(this.timers);
  }

  get id(): string {
    return this.data._id;
  }

  get type(): string {
    return this.data.type ?? "";
  }

  get accountId(): string {
    return this.data.accountId ?? "";
  }

  get name(): string {
    return this.data.name ?? "";
  }

  get timers(): readonly GroupTimer[] {
    return this.data.timers;
  }

  /** Those that run, unless somebody is switching the group by hand. */
  get runningTimers(): readonly GroupTimer[] {
    return this.countdowns.select(this.timers);
  }

  /** The members' object ids. */
  get deviceIds(): string[] {
    return this.devices.map((device) => device.vornixDeviceByObjectId).filter(Boolean);
  }

  get onlineDevicesIds(): string[] {
    return this.devices.filter(isReachable).map((device) => device.vornixDeviceByObjectId);
  }

  update(record: GroupRecord): void {
    this.data = { ...this.data, ...record };
    this.countdowns.follow(this.timers);
  }

  updateFullModel(model: GroupTypeDocument): void {
    this.fullModel = model;
  }

  updateDevicesData(devices: readonly Device[]): void {
    this.devices = devices;
  }

  supportsFeature(name: FeatureFlag): boolean {
    return this.devices.length > 0 && this.devices.every((device) => device.supportsFeature(name));
  }

  hasPresetScenesList(): boolean {
    return (
      this.devices.length > 0 &&
      this.devices.every((device) => (device.fullModel?.display_config.presetScenes.length ?? 0) > 0)
    );
  }

  /**
   * Changes the group's own record, at once on screen and, unless `localOnly`, in the cloud. Members that somebody else
   * has added or taken out meanwhile stay so.
   */
  async updateGroup<Key extends keyof GroupRecord>(
    key: Key,
    value: GroupRecord[Key],
    localOnly = false,
  ): Promise<void> {
    const previous = this.data[key];
    const takeBack = this.replace(key, value);
    if (localOnly) return;
    try {
      const wanted = layOver(await this.readNewest(key), previous, value);
      await VornixSdk.updateDeviceGroup({ [key]: wanted }, this.accountId, this.id);
      if (this.data[key] === value) this.write(key, wanted);
      this.log(`Updated setting '${key}' to '${value}'`);
    } catch (error) {
      takeBack();
      const reverted = JSON.stringify(previous);
      this.logError(`Failed to update group setting '${key}', reverted to ${reverted}. Error:`, error);
      throw orGone(error);
    }
  }

  private async readNewest<Key extends keyof GroupRecord>(key: Key): Promise<GroupRecord[Key]> {
    const groups = await newestOr(() => VornixSdk.listDeviceGroups(), []);
    const newest = groups.find(({ _id }) => _id === this.id);
    return newest ? GroupModel.parse(newest)[key] : this.data[key];
  }

  /** Returns the way back. Something newer, such as a change made on another phone, stays. */
  private replace<Key extends keyof GroupRecord>(key: Key, value: GroupRecord[Key]): () => void {
    const previous = this.data[key];
    this.write(key, value);
    return () => {
      if (this.data[key] === value) this.write(key, previous);
    };
  }

  private write<Key extends keyof GroupRecord>(key: Key, value: GroupRecord[Key]): void {
    this.update({ ...this.data, [key]: value });
  }

  /**
   * Changes a setting of every member that can be reached, at once on screen, and resolves to the object ids of those
   * that refused; only they go back. Rejects solely with a cancellation, when a newer call or a sign-out ends this one.
   */
  updateGroupSetting(
    settingId: string,
    value: unknown,
    localOnly = false,
    debounced = false,
  ): Promise<string[]> {
    const members = this.devices.filter(isReachable);
    if (localOnly) {
      for (const member of members) member.previewSetting(settingId, value);
      return Promise.resolve([]);
    }
    const begin = (onDone: () => void) => {
      let left = members.length;
      const onAnnounced = () => {
        left -= 1;
        if (left === 0) onDone();
      };
      const changes: MemberChanges = new Map(
        members.map((member) => [
          member.vornixDeviceByObjectId,
          member.beginChange(settingId, value, onAnnounced),
        ]),
      );
      const takeBack = () => {
        for (const change of changes.values()) change.refuse();
      };
      return { send: () => this.send(settingId, value, changes), takeBack };
    };
    const lanes = members.map((member) => member.laneOf(settingId));
    const change = this.outbox.post(lanes, begin, debounced);
    if (settingId === this.fullModel?.action_config[0]?.toggle_setting_id)
      this.overruleCountdowns(change, members.length);
    return change;
  }

  /** Whoever switches a group by hand doesn't wait for its countdown, or its members', unless nothing came of it. */
  private overruleCountdowns(change: Promise<readonly string[]>, reached: number): void {
    const { runningTimers } = this;
    if (runningTimers.length === 0 && this.devices.every((member) => member.runningTimers.length === 0))
      return;
    const isDone = change.then(
      (failed) => failed.length < reached,
      () => false,
    );
    void this.countdowns.overrule(runningTimers, isDone, () =>
      this.clearAllTimersLocal(this.siblings(), true),
    );
  }

  private endCountdown(end: CountdownEnd): void {
    const members = this.devices.filter(isReachable);
    if (members.length === 0) return;
    this.clearAllTimersLocal(this.siblings());
    for (const member of members) member.bringAbout(end);
  }

  /** Rejects only when the session ended before the answer came. */
  private async send(settingId: string, value: unknown, changes: MemberChanges): Promise<string[]> {
    this.log(`Updating setting '${settingId}' to ${JSON.stringify(value)}`);
    const request = { settingId, value: JSON.stringify(value) };
    for (const change of changes.values()) change.send();
    let failed: string[];
    try {
      const answer = await VornixSdk.updateDeviceGroupSetting(request, this.accountId, this.id);
      failed = answer.failedDeviceIds ?? [];
    } catch (error) {
      for (const change of changes.values()) change.refuse();
      if (isCancelledError(error)) throw error;
      const title = `Failed to update setting '${settingId}' for all the devices in the group: ${this.id}, Error:`;
      this.logError(title, error);
      return this.onlineDevicesIds;
    }
    for (const [id, change] of changes) {
      if (failed.includes(id)) change.refuse();
      else change.confirm();
    }
    const updated = JSON.stringify(this.deviceIds.filter((id) => !failed.includes(id)));
    this.log(`Updated setting '${settingId}' for deviceIds: ${updated}`);
    if (failed.length > 0)
      this.logError(`Failed to update setting '${settingId}' for deviceIds: ${JSON.stringify(failed)}`);
    return failed;
  }

  /** Starts the countdown after which the members switch off when all of them are on, else on. */
  async createTimer(durationSeconds: number, allDevicesOn: boolean, settingId: string): Promise<void> {
    if (!settingId) throw new Error("No settingId found for toggle perform");
    const command = { name: settingId, value: allDevicesOn ? "0" : "1" };
    const createTime = new Date().toISOString();
    const minutes = Math.round(durationSeconds / 60);
    const request = { timers: [{ command, createTime, duration: minutes, timerId: TIMER_ID }] };
    const timer: GroupTimer = { id: TIMER_ID, createdAt: createTime, duration: durationSeconds, command };
    // A countdown that the new one was to replace goes on when the cloud refuses.
    const takeBack = this.replace("timers", [timer]);
    try {
      const answer = await this.timersInTurn(() => VornixSdk.createDeviceGroupTimer(request, this.id));
      if (!answer?.id) throw new Error("Error while creating the device group timer locally");
      this.createAllDevicesLocalTimers();
    } catch (error) {
      takeBack();
      logger.error("Failed to create device group timer:", error);
      throw error;
    }
  }

  /** `groups` are all groups of the household: a member may have to show another one's countdown again. */
  async cancelTimer(groups: readonly Group[]): Promise<void> {
    const { timers } = this.data;
    const takeBack = this.replace("timers", []);
    try {
      const name = timers[0]?.command?.name ?? TIMER_ID;
      const answer = await this.timersInTurn(() => VornixSdk.cancelDeviceGroupTimer(name, this.id));
      if (!answer?.id) throw new Error("Error while cancelling the device group timer locally");
      this.clearAllTimersLocal(groups);
    } catch (error) {
      takeBack();
      logger.error("Failed to cancelling device group timer:", error);
      throw error;
    }
  }

  /** A member keeps its countdown only when that is a group's too and ends no later than this one's. */
  isDeviceTimerShorterThanGroupTimer(device: Device): boolean {
    const [own] = device.timers;
    const [group] = this.timers;
    if (!own?.duration || !getGroupTimerForDevice(device.id)?.hasGroupTimer) return false;
    return getRemainingMs(own) <= getRemainingMs(group ?? {});
  }

  /** Makes the members show the group's countdown. */
  createAllDevicesLocalTimers(): void {
    for (const device of this.devices) {
      if (!this.isDeviceTimerShorterThanGroupTimer(device)) device.clearTimerLocal();
    }
    clearTimeout(this.mirrorTimeOut);
    this.mirrorTimeOut = setTimeout(() => this.mirrorTimer(), MIRROR_DELAY_MS);
  }

  private mirrorTimer(): void {
    const [timer] = this.timers;
    if (!timer?.duration || !timer.createdAt || !timer.command?.value) return;
    const mirrored = { id: TIMER_ID, duration: timer.duration, createdAt: timer.createdAt };
    for (const device of this.devices) {
      if (!isReachable(device) || this.isDeviceTimerShorterThanGroupTimer(device)) continue;
      setGroupTimerForDevice(device.id, true, timer.command.value, this.id);
      void device.updateSetting("timers", [mirrored], true);
    }
  }

  /** Ends the countdowns that members show for a group, or any countdown with `force`. */
  clearAllTimersLocal(groups: readonly Group[], force = false): void {
    for (const device of this.devices) {
      if (!force && !getGroupTimerForDevice(device.id)?.groupId) continue;
      device.clearTimerLocal();
      setGroupTimerForDevice(device.id);
      this.cleared.add(device.vornixDeviceByObjectId);
    }
    this.write(
      "timers",
      this.data.timers.map((timer) => ({ ...timer, duration: 0 })),
    );

    clearTimeout(this.renewTimeOut);
    this.renewTimeOut = setTimeout(() => {
      for (const group of groups) {
        const sharesMember = group.deviceIds.some((id) => this.cleared.has(id));
        if (sharesMember && group.timers[0]?.duration) group.createAllDevicesLocalTimers();
      }
      this.cleared.clear();
    }, MIRROR_DELAY_MS);
  }

  /** For the store, when the group goes. */
  dispose(): void {
    clearTimeout(this.mirrorTimeOut);
    clearTimeout(this.renewTimeOut);
    this.countdowns.stop();
    this.outbox.close();
  }

  private log(...args: unknown[]): void {
    logger.info(`Group-${this.id}:`, ...args);
  }

  private logError(...args: unknown[]): void {
    logger.error(`Group-${this.id}:`, ...args);
  }
}
