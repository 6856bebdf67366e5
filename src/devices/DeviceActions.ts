import { CancelledError } from "@/common/deferred";
import { LocalStorage } from "@/common/localStorage";
import { inSession } from "@/common/session";
import { orGone } from "@/core/gone";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { Agenda } from "./agenda";
import { DeviceTimers } from "./DeviceTimers";
import { DeviceCommands, SirenDurations } from "./enums";
import { videoBridge, type WakeReason } from "./videoBridge";

/** A device that isn't back by then has lost its way. */
const RESTART_DURATION = 180_000;
/** How long a garage door counts as moving. */
export const GARAGE_OPEN_CLOSE_DURATION = 4000;

type Action =
  | "photo"
  | "recording"
  | "restart"
  | "answeredRing"
  | "ignoredRing"
  | "siren"
  | "garageDoor1"
  | "garageDoor2";

/** Where a phone remembers when a siren stops that it had sound: in milliseconds since 1970, as text. */
export const sirenEndTimeKey = (deviceId: string) => `siren_${deviceId}_endTime`;

/** What the one begins the other ends: they have an order. */
const BEGUN_BY: Partial<Record<DeviceCommands, DeviceCommands>> = {
  [DeviceCommands.StopSiren]: DeviceCommands.PlaySiren,
  [DeviceCommands.StopRecordVideo]: DeviceCommands.RecordVideo,
};

interface SentCommand {
  readonly command: DeviceCommands;
  readonly answer: Promise<unknown>;
}

/** What a device does on command, and for how long: it wakes, sounds its siren, moves a garage door. */
export class DeviceActions extends DeviceTimers {
  protected readonly actions = new Agenda<Action>();
  /** The last command for each matter, until it is answered. */
  private readonly commands = new Map<DeviceCommands, SentCommand>();

  override dispose(): void {
    super.dispose();
    this.actions.stopAll();
  }

  /** Runs a request and logs its failure, which the caller handles. Pages that close may still ask for a device that has gone. */
  protected async request<T>(send: () => Promise<T>, failure: string): Promise<T> {
    if (this.isGone) throw new CancelledError("The device has gone");
    try {
      return await inSession(send());
    } catch (error) {
      this.logError(failure, error);
      throw orGone(error);
    }
  }

  /** Whoever presses again before he has heard of the first press means the first: a garage door would turn round. */
  sendCommand(command: DeviceCommands): Promise<unknown> {
    const matter = BEGUN_BY[command] ?? command;
    const last = this.commands.get(matter);
    if (last?.command === command) return last.answer;
    const send = () => this.deliverCommand(command);
    const answer = (last ? last.answer.then(send, send) : send()).finally(() => {
      if (this.commands.get(matter)?.answer === answer) this.commands.delete(matter);
    });
    this.commands.set(matter, { command, answer });
    return answer;
  }

  private async deliverCommand(command: DeviceCommands): Promise<unknown> {
    this.log(`Sending command '${command}'`);
    const answer = await this.request(
      () => VornixSdk.sendDeviceCommand(command, this.id),
      `Failed to send command '${command}'`,
    );
    this.log(`Sent command '${command}'`);
    return answer;
  }

  async restart(): Promise<void> {
    // It may be gone before it has answered.
    this.actions.start("restart", RESTART_DURATION);
    try {
      await this.sendCommand(DeviceCommands.Reboot);
    } catch (error) {
      this.actions.stop("restart");
      throw error;
    }
  }

  /** It is away because its user wanted it to start anew. */
  get isRestarting(): boolean {
    return !this.online && this.actions.isRunning("restart");
  }

  /** Asks the cloud; screens wake cameras over live video, with `awakeDevice`. */
  wakeDevice(): Promise<unknown> {
    return this.request(() => this.sendCommand(DeviceCommands.Awake), "Failed to wake device: ");
  }

  /** A device that doesn't wake answers with `activeState` false. */
  async awakeDevice(reason: WakeReason = "app"): Promise<{ activeState?: unknown }> {
    if (!this.isBatterySupported) {
      throw new Error(`Wake from sleep not supported for this device: ${this.id}`);
    }
    try {
      return await videoBridge().wakeDevice(this.id, reason);
    } catch {
      this.log(`Failed to wake deviceId '${this.id}'`);
      return { activeState: false };
    }
  }

  getDeviceInfo(): Promise<{ wifi?: { ip?: string } }> {
    return this.request(
      async () => videoBridge().getDeviceInfo(this.id),
      `Failed to get device info for deviceId '${this.id}'`,
    );
  }

  async playSiren(): Promise<void> {
    await this.request(() => this.sendCommand(DeviceCommands.PlaySiren), "Failed to play siren: ");
    const duration = this.sirenDurationMs;
    this.actions.start("siren", duration, () => this.rememberSirenEnd(undefined));
    this.rememberSirenEnd(Date.now() + duration);
  }

  async stopSiren(): Promise<void> {
    await this.request(() => this.sendCommand(DeviceCommands.StopSiren), "Failed to stop siren: ");
    this.actions.stop("siren");
    this.rememberSirenEnd(undefined);
  }

  private rememberSirenEnd(end: number | undefined): void {
    const key = sirenEndTimeKey(this.id);
    const stored = end === undefined ? LocalStorage.remove(key) : LocalStorage.set(key, String(end));
    stored.catch((error) => this.logError("Failed to remember when the siren stops:", error));
  }

  /** After a start of the app: a siren that this phone had sound can be silenced until it stops by itself. */
  async resumeSiren(): Promise<void> {
    if (this.isSirenActive) return;
    const left = Number(await LocalStorage.get(sirenEndTimeKey(this.id))) - Date.now();
    if (left > 0 && !this.isSirenActive)
      this.actions.start("siren", left, () => this.rememberSirenEnd(undefined));
  }

  /** When it stops by itself, in milliseconds since 1970. */
  get sirenEnd(): number | undefined {
    return this.actions.endOf("siren");
  }

  /** Without a known auto-off it is ten seconds. */
  get sirenDurationMs(): number {
    const known = Object.entries(SirenDurations).find(([label]) => label === this.sirenAutoOff);
    return typeof known?.[1] === "number" ? known[1] : SirenDurations["10 secs"];
  }

  get isSirenActive(): boolean {
    return this.actions.isRunning("siren");
  }

  async toggleGarageDoor(doorIndex: number): Promise<void> {
    if (doorIndex !== 1 && doorIndex !== 2) {
      const error = new Error(`Unsupported garage door index '${doorIndex}'`);
      this.logError(error.message);
      throw error;
    }
    const door = `garageDoor${doorIndex}` as const;
    try {
      await this.request(
        () => this.sendCommand(`GarageDoor${doorIndex}`),
        `Failed to toggle garage door ${doorIndex}: `,
      );
      this.actions.start(door, GARAGE_OPEN_CLOSE_DURATION);
    } catch (error) {
      this.actions.stop(door);
      throw error;
    }
  }

  get garageDoor1Active(): boolean {
    return this.actions.isRunning("garageDoor1");
  }

  get garageDoor2Active(): boolean {
    return this.actions.isRunning("garageDoor2");
  }
}
