import AsyncStorage from "@react-native-async-storage/async-storage";
import { compareStructural, reaction } from "mobx";
import { CancelledError, Deferred, isTimeoutError } from "@/common/deferred";
import { type LiveEvent, registerWSEventListener, unregisterWSEventListener } from "@/common/eventListeners";
import { LocalStorage } from "@/common/localStorage";
import { observeMinutes } from "@/common/minuteClock";
import { inSession, isSessionEnded } from "@/common/session";
import { DateTimeUtils } from "@/core/dateTime";
import { askUntilAnswered } from "@/core/keepAsking";
import { readTimeTaken } from "@/core/pictureTimes";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { checkPermission, MICROPHONE_PERMISSION } from "@/platform/permissions";
import { Agenda } from "./agenda";
import { restoreLight } from "./control/restoreLight";
import { DeviceTimers } from "./DeviceTimers";
import { DeviceCommands, LightWorkMode, PTZDirection, SirenDurations } from "./enums";
import { LiveRecord } from "./liveRecord";
import { type CameraView, hasVideoBridge, type MusicSync, videoBridge, type WakeReason } from "./videoBridge";

export {
  AC_POWER_SOURCE,
  BATTERY_POWER_SOURCE,
  SOLAR_POWER_SOURCE,
  USB_POWER_SOURCE,
} from "./DeviceState";
export type { SettingChange } from "./settingLedger";

/** How long a garage door counts as moving. */
export const GARAGE_OPEN_CLOSE_DURATION = 4000;
/** After this a recording stops by itself. */
export const RECORD_DURATION = 21_000;
/** How long a photo shows as being taken after it was. */
export const PHOTO_DURATION = 3000;

/** A camera view that doesn't answer stops showing its photo after this. */
const PHOTO_GUARD_MS = 20_000;
const SD_UPLOAD_TIMEOUT_MS = 45_000;

type Action = "photo" | "recording" | "siren" | "garageDoor1" | "garageDoor2";

interface OwnState {
  thumbnailUrl?: string;
  /** In the words of whoever keeps the picture. */
  thumbnailTaken?: string;
  musicSync: MusicSync | null;
  decibelsValue: number;
}

/** Where a phone remembers that a light follows its music. */
const musicKey = (deviceId: string) => `${deviceId}_music`;

/** Where a phone remembers when a siren stops that it had sound: in milliseconds since 1970, as text. */
export const sirenEndTimeKey = (deviceId: string) => `siren_${deviceId}_endTime`;

interface ThumbnailSource {
  /** The storage path of the picture of a device's newest activity. */
  latestThumbnailForDevice(deviceId: string): string | null | undefined;
}

/**
 * A device of the household as it is right now. Whatever changes it, the user, the cloud or somebody else in the
 * house, shows wherever it is read.
 */
export class Device extends DeviceTimers {
  private readonly actions = new Agenda<Action>();
  private readonly shown = new LiveRecord<OwnState>({ musicSync: null, decibelsValue: 0 });
  private endMusicWatch: (() => void) | undefined;
  private endPictureSearch: (() => void) | undefined;
  private cameraViewHolder: { readonly current: CameraView | null } | null = null;

  override dispose(): void {
    super.dispose();
    this.actions.stopAll();
    this.stopSyncToMusic();
    this.endPictureSearch?.();
  }

  /** Runs a request and logs its failure, which the caller handles. Pages that close may still ask for a device that has gone. */
  private async attempt<T>(request: () => Promise<T>, failure: string): Promise<T> {
    if (this.isGone) throw new CancelledError("The device has gone");
    try {
      return await inSession(request());
    } catch (error) {
      this.logError(failure, error);
      throw error;
    }
  }

  async sendCommand(command: DeviceCommands): Promise<unknown> {
    this.log(`Sending command '${command}'`);
    const answer = await this.attempt(
      () => VornixSdk.sendDeviceCommand(command, this.id),
      `Failed to send command '${command}'`,
    );
    this.log(`Sent command '${command}'`);
    return answer;
  }

  /** Asks the cloud; screens wake cameras over live video, with `awakeDevice`. */
  wakeDevice(): Promise<unknown> {
    return this.attempt(() => this.sendCommand(DeviceCommands.Awake), "Failed to wake device: ");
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
    return this.attempt(
      async () => videoBridge().getDeviceInfo(this.id),
      `Failed to get device info for deviceId '${this.id}'`,
    );
  }

  /** The screen with the live view hands it over while it is open, and null afterwards. */
  setCameraViewRef(holder: { readonly current: CameraView | null } | null): void {
    this.cameraViewHolder = holder;
  }

  get cameraViewRef(): CameraView | null {
    return this.cameraViewHolder?.current ?? null;
  }

  private requireCameraView(): CameraView {
    if (!this.cameraViewRef) throw new Error("No active camera view found");
    return this.cameraViewRef;
  }

  async takePhoto(): Promise<void> {
    const takeSnapshot = async () => {
      const view = this.requireCameraView();
      this.actions.start("photo", PHOTO_GUARD_MS);
      await view.takeSnapshot();
    };
    try {
      await this.attempt(takeSnapshot, "Failed to take photo: ");
      this.actions.start("photo", PHOTO_DURATION);
    } catch (error) {
      this.actions.stop("photo");
      throw error;
    }
  }

  get isTakingPhoto(): boolean {
    return this.actions.isRunning("photo");
  }

  async startRecording(): Promise<void> {
    this.log("Starting recording...");
    try {
      await this.attempt(async () => this.requireCameraView().startRecording(), "Failed to start recording:");
    } catch (error) {
      this.actions.stop("recording");
      throw error;
    }
    this.actions.start("recording", RECORD_DURATION, () => {
      // The view may have closed since; the failure is logged there.
      this.stopRecording().catch(() => undefined);
    });
  }

  async stopRecording(): Promise<void> {
    this.log("Stopping recording...");
    this.actions.stop("recording");
    await this.attempt(async () => this.requireCameraView().stopRecording(), "Failed to stop recording:");
  }

  get isRecording(): boolean {
    return this.actions.isRunning("recording");
  }

  /** In milliseconds; -1 while nothing is recorded. */
  get remainingRecordDuration(): number {
    const end = this.actions.endOf("recording");
    return end === undefined ? -1 : end - Date.now();
  }

  async ptzControl(direction: PTZDirection): Promise<void> {
    // A view that closes stops the camera by itself.
    if (direction === PTZDirection.STOP && !this.cameraViewRef) return;
    this.log(`Sending PTZ command '${direction}'`);
    await this.attempt(
      async () => this.requireCameraView().ptzControl(direction),
      `Failed to send PTZ command '${direction}':`,
    );
  }

  async ptzTapMove(target: unknown): Promise<void> {
    const text = JSON.stringify(target);
    this.log(`Sending PTZ tap command '${text}'`);
    await this.attempt(
      async () => this.requireCameraView().ptzTapMove(target),
      `Failed to send PTZ tap command '${text}':`,
    );
  }

  async setTwoWayTalk(on: boolean): Promise<void> {
    await this.attempt(async () => this.requireCameraView().setTwoWayTalk(on), "Failed to set two-way talk:");
  }

  async setMute(muted: boolean): Promise<void> {
    await this.attempt(async () => this.requireCameraView().setMute(muted), "Failed to set mute:");
  }

  /** Whether the video takes touches. */
  setInputEnabled(enabled: boolean): void {
    videoBridge().setInputEnabled(enabled);
  }

  async playSiren(): Promise<void> {
    await this.attempt(() => this.sendCommand(DeviceCommands.PlaySiren), "Failed to play siren: ");
    const duration = this.sirenDurationMs;
    this.actions.start("siren", duration, () => this.rememberSirenEnd(undefined));
    this.rememberSirenEnd(Date.now() + duration);
  }

  async stopSiren(): Promise<void> {
    await this.attempt(() => this.sendCommand(DeviceCommands.StopSiren), "Failed to stop siren: ");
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
      await this.attempt(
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

  private requireSdCard(): void {
    if (!this.isSdCardSupported) throw new Error(`Sd card not supported for this device: ${this.id}`);
  }

  async getSdCardInfo(): Promise<unknown> {
    this.requireSdCard();
    return this.attempt(
      async () => videoBridge().getSdCardInfo(this.id),
      `Failed to get sd card info for deviceId '${this.id}'`,
    );
  }

  async formatSdCard(): Promise<unknown> {
    this.requireSdCard();
    return this.attempt(
      async () => videoBridge().formatSdCard(this.id),
      `Failed to format sd card for deviceId '${this.id}'`,
    );
  }

  async deleteSdCardFile(filename: string): Promise<unknown> {
    this.requireSdCard();
    return this.attempt(
      async () => videoBridge().deleteSdCardFile(this.id, filename),
      `Failed to delete filename for deviceId '${this.id}', filename: ${filename}`,
    );
  }

  /** Has the camera upload a file of its card; resolves to the cloud's announcement, with the file's `signedUrl`. */
  async uploadSdCardFile(filename: string): Promise<LiveEvent> {
    this.requireSdCard();
    const announced = new Deferred<LiveEvent>(SD_UPLOAD_TIMEOUT_MS);
    const listener = {
      onMessage: (message: LiveEvent) => {
        const isUpload = message.type === "sdcard_upload" && message.deviceId === this.id;
        if (isUpload && message.originalFilename === filename) announced.resolve(message);
      },
    };
    registerWSEventListener(listener);
    this.log(`Requesting Move file upload of: ${filename}`);
    // Its answer says nothing about the upload; only the announcement does.
    this.attempt(
      async () => videoBridge().uploadSdCardFile(this.id, filename),
      `The camera did not confirm the upload of: ${filename}`,
    ).catch(() => undefined);
    try {
      const message = await inSession(announced.promise);
      this.log(`Received sd file upload of: ${filename}`);
      return message;
    } catch (error) {
      if (!isTimeoutError(error)) throw error;
      const failure = new Error(`Timeout fetching upload of filename: ${filename}`);
      this.logError(failure.message);
      throw failure;
    } finally {
      announced.cancel();
      unregisterWSEventListener(listener);
    }
  }

  get thumbnailUrl(): string | undefined {
    return this.shown.fields.thumbnailUrl;
  }

  get thumbnailAgeStr(): string | undefined {
    const { thumbnailTaken } = this.shown.fields;
    if (thumbnailTaken === undefined) return undefined;
    observeMinutes();
    return DateTimeUtils.getRelativeTimeString(thumbnailTaken);
  }

  setThumbnailUrl(url: string | null | undefined): void {
    if (url) this.shown.assign({ thumbnailUrl: url });
  }

  /** Where the storage path of a picture is kept that the user chose for the device. */
  static thumbnailOverrideKey(deviceId: string): string {
    return `thumbnail_override_${deviceId}`;
  }

  /** Never fails: without a new picture the old one stays, and a first one is asked for until it is there. */
  async updateThumbnailUrl(fallbackPath?: string): Promise<void> {
    if (this.isGone) return;
    this.endPictureSearch?.();
    const fetchPicture = () => this.fetchThumbnailUrl(this.data.deviceInfo.thumbnail || fallbackPath);
    try {
      await fetchPicture();
    } catch (error) {
      this.logError("Failed to update thumbnail url: ", error);
      if (this.thumbnailUrl || isSessionEnded(error)) return;
      this.endPictureSearch?.();
      this.endPictureSearch = askUntilAnswered(fetchPicture);
    }
  }

  private async fetchThumbnailUrl(path: string | undefined): Promise<void> {
    const url = path && (await VornixSdk.getPresignedS3Url(path));
    if (url) this.showThumbnail(url);
    else this.log(`Warn: No thumbnail found for device '${this.id}'`);
  }

  /** The age of the picture before it would be wrong for this one. */
  private showThumbnail(url: string): void {
    this.setThumbnailUrl(url);
    void this.getThumbnailAgeStr();
  }

  /** The camera may have taken a picture since its newest activity. */
  private async isOlderThumbnail(url: string): Promise<boolean> {
    const { thumbnailTaken } = this.shown.fields;
    const taken = thumbnailTaken && (await readTimeTaken(url).catch(() => undefined));
    return Boolean(taken) && Date.parse(taken ?? "") < Date.parse(thumbnailTaken ?? "");
  }

  /** Refreshes `thumbnailAgeStr`; never fails. */
  async getThumbnailAgeStr(): Promise<void> {
    const url = this.thumbnailUrl;
    if (!url) return;
    try {
      const taken = (await readTimeTaken(url)) ?? "";
      if (url === this.thumbnailUrl) this.shown.assign({ thumbnailTaken: taken });
    } catch (error) {
      this.logError("Failed to get thumbnail age string", error);
    }
  }

  /** Shows a picture of the user's choice from now on. */
  async setCustomThumbnail(path: string): Promise<void> {
    await AsyncStorage.setItem(Device.thumbnailOverrideKey(this.id), path);
    this.write("deviceInfo.thumbnail", path);
    await this.updateThumbnailUrl();
  }

  /** Every refresh of the record brings the cloud's own picture back. */
  async restoreCustomThumbnailIfNeeded(): Promise<void> {
    try {
      const path = await AsyncStorage.getItem(Device.thumbnailOverrideKey(this.id));
      if (path) this.write("deviceInfo.thumbnail", path);
    } catch (error) {
      this.logError("Failed to restore custom thumbnail override: ", error);
    }
  }

  /** Gives a camera a fresh picture when its live view closes, unless the user chose one. */
  async captureAndRefreshThumbnail(activityStore: ThumbnailSource): Promise<void> {
    try {
      if (await AsyncStorage.getItem(Device.thumbnailOverrideKey(this.id))) return;
    } catch (error) {
      this.logError("Failed to read thumbnail override key:", error);
    }
    try {
      const path = activityStore.latestThumbnailForDevice(this.id);
      const url = path && (await VornixSdk.getPresignedS3Url(path));
      if (url) {
        if (!(await this.isOlderThumbnail(url))) this.showThumbnail(url);
        return;
      }
    } catch (error) {
      if (isSessionEnded(error)) return;
      this.logError("Failed to sign activity thumbnail; falling through:", error);
    }
    if (!hasVideoBridge()) return;
    this.attempt(
      async () => videoBridge().takeSnapshot(this.id, "auto-snapshot"),
      "Auto-snapshot failed:",
    ).catch(() => undefined);
  }

  get isSyncToMusicActive(): boolean {
    return this.shown.fields.musicSync !== null;
  }

  /** Throws at once when the light follows music already, or can't. */
  startSyncToMusic(): Promise<void> {
    if (this.isSyncToMusicActive) throw new Error("Sync to music is already active");
    const musicSync = videoBridge().createMusicSync(this);
    this.shown.assign({ musicSync });
    this.endMusicWatch = this.watchMusic();
    // The user may have stopped it, and begun anew, before it was through.
    const isCurrent = () => this.shown.fields.musicSync === musicSync;
    return musicSync.start().then(
      async () => {
        if (isCurrent()) await LocalStorage.set(musicKey(this.id), true);
      },
      (error) => {
        if (isCurrent()) this.stopSyncToMusic();
        throw error;
      },
    );
  }

  /**
   * The music ends when the light goes off, which then looks as before, or gets another mode. It starts while the light
   * is still in its old one.
   */
  private watchMusic(): () => void {
    let hasArrived = false;
    return reaction(
      () => ({ isOn: Boolean(this.data.light.stateOn), isInMode: this.lightMode === LightWorkMode.MUSIC }),
      ({ isOn, isInMode }, before) => {
        const goesOff = before?.isOn === true && !isOn;
        if (goesOff || (hasArrived && !isInMode)) this.stopSyncToMusic();
        if (goesOff)
          restoreLight(this).catch((error) => this.logError("Failed to restore the light:", error));
        hasArrived ||= isInMode;
      },
      { equals: compareStructural, fireImmediately: true },
    );
  }

  /** The light stays in its music mode. */
  stopSyncToMusic(): void {
    const { musicSync } = this.shown.fields;
    if (!musicSync) return;
    this.shown.assign({ musicSync: null });
    this.endMusicWatch?.();
    musicSync.stop();
    LocalStorage.remove(musicKey(this.id)).catch((error) =>
      this.logError("Failed to forget the music:", error),
    );
  }

  /**
   * After a start of the app: goes on with the music that this phone was playing to the light, if the phone may still
   * listen. Not `isWanted` when the light does something else by now; what another phone starts later is not ours.
   */
  async resumeSyncToMusic(isWanted: boolean): Promise<void> {
    const key = musicKey(this.id);
    if (this.isSyncToMusicActive || !(await LocalStorage.get(key))) return;
    if (!isWanted) await LocalStorage.remove(key);
    else if ((await checkPermission(MICROPHONE_PERMISSION)) === "granted") await this.startSyncToMusic();
  }

  /** How loud the music is that the light follows. */
  get decibelsValue(): number {
    return this.shown.fields.decibelsValue;
  }

  setDecibelsValue(value: number): void {
    this.shown.assign({ decibelsValue: value });
  }
}

export default Device;
