import { pause } from "@/common/pause";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { type Device, DeviceProvider, LINKING_URI_BY_BRAND, LightWorkMode } from "@/devices";
import type { MusicSync } from "@/devices/videoBridge";
import { startBackgroundTask } from "@/platform/backgroundTask";
import type { MoveSocketCommandManager } from "../command/MoveSocketCommandManager";
import { VornixMove } from "../move/VornixMove";
import { getRootStore } from "../stores";
import { levelOf } from "./levels";
import { SAMPLING_PERIOD, startMicrophoneRecording } from "./microphoneSampler";

const log = new VornixLogger({ name: "SyncToMusicManager" });

const BACKGROUND_STEP_MS = 3000;
/** The effect with which a light follows the levels that it is sent. */
const MUSIC_SCENE_MODE = 25;

interface SyncToMusicOptions {
  /** May return other levels to use. */
  // biome-ignore lint/suspicious/noConfusingVoidType: who only looks on returns nothing
  postProcessAudioChunk?(levels: number[]): number[] | void;
}

const linkOf = (brand = ""): string | undefined =>
  Object.entries(LINKING_URI_BY_BRAND).find(([known]) => known === brand)?.[1];

/** Has one light follow the sound around the phone, once; then another one is made. */
export class SyncToMusicManager implements MusicSync {
  private queue: number[] = [];
  private stopped = false;
  private commandManager: MoveSocketCommandManager | undefined;
  private queueTimeout: ReturnType<typeof setTimeout> | undefined;
  private stopMicrophone: (() => void) | undefined;
  private backgroundTask: ReturnType<typeof startBackgroundTask> | undefined;
  /** Resolves once the light can be spoken to. */
  readonly ready: Promise<void>;

  constructor(
    private readonly device: Device,
    private readonly options: SyncToMusicOptions = {},
  ) {
    if (device.provider !== DeviceProvider.KALTREX) throw new Error("This device can't follow music");
    this.ready = this.openChannel();
    // Whoever starts it hears of the failure.
    this.ready.catch(() => undefined);
  }

  private async openChannel(): Promise<void> {
    this.commandManager = await VornixMove.getInstance().openCommandSocket(this.device.id);
  }

  setMusicMode(on: boolean): Promise<void> {
    return this.device.updateSetting("light.sceneMode", on ? MUSIC_SCENE_MODE : 0, false, false);
  }

  async sendDbValue(level: number): Promise<void> {
    await this.commandManager?.send("musicSyncAmpData", level, { awaitAck: false });
  }

  /** Resolves once the microphone runs, or when it was stopped on the way there. */
  async start(): Promise<void> {
    log.info("Starting sync to music");
    this.backgroundTask = this.startBackgroundTask();
    await this.backgroundTask;
    await this.ready;
    if (this.stopped) return;
    if (this.device.lightMode !== LightWorkMode.MUSIC) await this.setMusicMode(true);
    if (this.stopped) return;
    const stopMicrophone = await startMicrophoneRecording({ samplingPeriod: SAMPLING_PERIOD }, (loudness) =>
      this.onChunk(loudness.map(levelOf)),
    );
    if (this.stopped) stopMicrophone();
    else this.stopMicrophone = stopMicrophone;
  }

  private onChunk(levels: number[]): void {
    this.queue = this.options.postProcessAudioChunk?.(levels) ?? levels;
    clearTimeout(this.queueTimeout);
    if (!this.stopped) void this.takeStep();
  }

  /** One level for the eye, the next for the light. */
  private async takeStep(): Promise<void> {
    const { queue } = this;
    const shown = queue.shift();
    if (shown === undefined || this.stopped) return;
    const startedAt = Date.now();
    this.device.setDecibelsValue(shown);
    const sent = queue.shift();
    try {
      if (sent !== undefined) await this.sendDbValue(sent);
    } catch (error) {
      queue.length = 0;
      log.debug("Failed to send audio data to the device:", error instanceof Error ? error.message : error);
    }
    // A newer chunk has steps of its own.
    if (this.stopped || this.queue !== queue) return;
    const rest = Math.max(SAMPLING_PERIOD - (Date.now() - startedAt), 0);
    this.queueTimeout = setTimeout(() => void this.takeStep(), rest);
  }

  /** Never fails. The light stays in its music mode. */
  async stop(): Promise<void> {
    log.info("Stopping sync to music");
    this.stopped = true;
    clearTimeout(this.queueTimeout);
    try {
      this.stopMicrophone?.();
      const stopBackgroundTask = await this.backgroundTask;
      await stopBackgroundTask?.();
    } catch (error) {
      log.info("Error stopping sync to music:", error);
    } finally {
      VornixMove.getInstance().closeCommandSocket(this.device.id);
    }
  }

  private startBackgroundTask() {
    const { brandName = "" } = getRootStore().configStore;
    const options = {
      taskName: translate("deepTiles.musicSync.backgroundTaskName", { brandName }),
      title: "Sync to Music on",
      description: "The app is listening for sound to sync with your device",
      color: "#ff00ff",
      linkingUri: linkOf(this.device.fullModel?.brand),
      purpose: "listening",
    } as const;
    return startBackgroundTask(options, async () => {
      while (!this.stopped) {
        log.debug("Running sync to music background task...");
        await pause(BACKGROUND_STEP_MS);
      }
    });
  }
}
