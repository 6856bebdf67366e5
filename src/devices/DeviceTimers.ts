import { createCloudQueue } from "@/common/queue";
import { attempt } from "@/core/attempt";
import { translate } from "@/core/i18n";
import { isGone } from "@/core/sdk/refusal";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { findMatchingTimerIndex } from "@/core/timers";
import { Agenda } from "./agenda";
import { type CountdownEnd, Countdowns } from "./countdowns";
import { DeviceSettings, normalizeSettingValueForSend } from "./DeviceSettings";
import { closeByItself, isDoorMove, isDoorOpen } from "./garageDoor";
import { getGroupTimerForDevice } from "./groupTimerRegistry";
import type { DeviceModelDocument } from "./models/deviceModelDocument";
import type { DeviceRecord, DeviceTimer } from "./models/deviceRecord";
import { TileType } from "./models/tileConfig";

/** The id of a device's own timer, and the beginning of its outlets' timer ids. */
const TIMER_ID = "timer";

/** So long the cloud, or another phone, may take to do what was promised before this phone does. */
const GRACE_MS = 4000;

/** They count by themselves, and end as they see fit. */
const KEEP_THEIR_OWN_TIME: readonly string[] = [TileType.DIFFUSER, TileType.PET_FOUNTAIN];

type SettingValue = string | number | boolean;

const isOn = (value: unknown) => Boolean(value) && value !== "0";

/** The countdowns of a device. They end as promised, whatever is on the screen. */
export class DeviceTimers extends DeviceSettings {
  private countdowns: Countdowns<DeviceTimer> | undefined;
  private promises: Agenda<string> | undefined;
  /** A countdown that is cancelled before the cloud has begun it would run. */
  private readonly inTurn = createCloudQueue();
  /** The list of timers that was last heard of from elsewhere. */
  private toldTimers: unknown;
  /** What the countdown ends with that was last started here; the cloud's record doesn't tell. */
  private started: { readonly createdAt: string; readonly end: CountdownEnd } | undefined;

  constructor(record: DeviceRecord, model?: DeviceModelDocument) {
    super(record, model);
    this.followTimers();
  }

  override update(record?: Partial<DeviceRecord>, askedAt?: number): void {
    super.update(record, askedAt);
    this.followTimers();
  }

  override updateFullModel(model: DeviceModelDocument): void {
    super.updateFullModel(model);
    this.followTimers();
  }

  override announceSetting(settingId: string, value: unknown, event?: object): boolean {
    if (settingId === "timers") this.toldTimers = value;
    return super.announceSetting(settingId, value, event);
  }

  protected override showSetting(settingId: string, value: unknown): void {
    super.showSetting(settingId, value);
    if (settingId === "timers") this.followTimers();
  }

  private followTimers(): void {
    if (this.timers.length === 0 && !this.countdowns) return;
    this.countdowns ??= new Countdowns(
      (timer) => this.foresee(timer),
      (timer, end) => {
        if (!this.online || this.updating) return;
        this.showTimers(this.timers.filter(({ id, duration }) => id !== timer.id && duration));
        this.bringAbout(end);
      },
    );
    this.countdowns.follow(this.timers);
  }

  /** Those that run, unless somebody is switching the device by hand. */
  get runningTimers(): readonly DeviceTimer[] {
    const { timers } = this;
    return this.countdowns?.select(timers) ?? [];
  }

  /** Nothing for a countdown that is left to the device or to a group. */
  getCountdownEnd(timer: DeviceTimer): CountdownEnd | undefined {
    return this.countdowns?.endOf(timer);
  }

  /** The opposite of what holds now, unless it is a garage door. */
  private foresee(timer: DeviceTimer): CountdownEnd | undefined {
    const [tile] = this.fullModel?.tile_config ?? [];
    const actions = this.fullModel?.action_config[0];
    const isUnderGroup = getGroupTimerForDevice(this.id)?.hasGroupTimer;
    if (!actions || isUnderGroup || KEEP_THEIR_OWN_TIME.includes(tile?.type ?? "")) return undefined;
    if (this.started && this.started.createdAt === timer.createdAt) return this.started.end;

    const closing = closeByItself(actions);
    if (closing) return closing;
    const which = this.isSpotlightSupported ? "secondary_toggle" : "toggle";
    const values = actions[`${which}_setting_values`];
    const toggleId = actions[`${which}_setting_id`];
    if (!toggleId || !values) return undefined;
    const outlet = this.switches.find(({ id }) => findMatchingTimerIndex([timer], id) === 0);
    const index = this.switches.length > 1 ? Number(outlet?.id ?? 1) - 1 : 0;
    const settingId = index > 0 ? `${toggleId}-${index}` : toggleId;
    const turnsOn = !this.holds(settingId, values.active);
    return { settingId, value: turnsOn ? values.active : values.inactive, turnsOn };
  }

  /** An outlet's state is a truth value where its setting is a number. */
  private holds(settingId: string, value: unknown): boolean {
    const held = this.ledger.accepted(settingId);
    return this.findOutlet(settingId) ? Boolean(held) === isOn(value) : held === value;
  }

  /**
   * Has a setting get the value that was promised for now. It shows at once, and is sent if neither the cloud nor another
   * phone sees to it.
   */
  bringAbout({ settingId, value, turnsOn }: CountdownEnd): void {
    const wanted =
      typeof value === "string"
        ? normalizeSettingValueForSend(value, this.ledger.accepted(settingId))
        : value;
    const actions = this.fullModel?.action_config[0] ?? {};
    const isDoor = isDoorMove(actions, settingId);
    const isDone = isDoor ? !isDoorOpen(actions, (id) => this.getSetting(id)) : this.holds(settingId, wanted);
    if (isDone) return;
    this.previewSetting(settingId, wanted);
    this.promises ??= new Agenda();
    this.promises.start(settingId, GRACE_MS, () => {
      if (!this.ledger.isPreviewing(settingId)) return;
      const toggle = translate(turnsOn ? "tiles.plug.on" : "tiles.plug.off").toUpperCase();
      void attempt(this.updateSetting(settingId, wanted), {
        messageTx: isDoor ? "tiles.garageDoor.doorCloseError" : "tiles.plug.deviceToggleError",
        values: { deviceName: this.name, toggle },
      });
    });
  }

  /** Whoever switches a device by hand doesn't wait for its countdown any more. */
  override updateSetting(
    settingId: string,
    value: unknown,
    localOnly = false,
    debounced = false,
  ): Promise<void> {
    const change = super.updateSetting(settingId, value, localOnly, debounced);
    const overruled = localOnly
      ? []
      : this.runningTimers.filter((timer) => this.getCountdownEnd(timer)?.settingId === settingId);
    if (overruled.length > 0) {
      const isDone = change.then(
        () => true,
        () => false,
      );
      void this.countdowns?.overrule(overruled, isDone, () =>
        this.showTimers(this.timers.filter((timer) => !overruled.includes(timer))),
      );
    }
    return change;
  }

  override dispose(): void {
    super.dispose();
    this.countdowns?.stop();
    this.promises?.stopAll();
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
    const end = { settingId: command.name, value: command.value, turnsOn: isOn(command.value) };
    this.started = { createdAt, end };
    const takeBack = this.replaceTimers(replaced, [timer]);
    const timers = [{ timerId: id, duration: minutes, createTime: createdAt, command }];
    try {
      const answer = await this.inTurn(() => VornixSdk.createDeviceTimer({ timers }, this.id));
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
      const answer = await this.inTurn(() => VornixSdk.cancelDeviceTimer(timerId, this.id));
      if (!answer?.id) throw new Error("Error while cancelling the timer locally");
      this.log(`Canceled timer with id ${timerId}`);
    } catch (error) {
      // It ended by itself, was cancelled elsewhere or never began.
      if (isGone(error)) return;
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
}
