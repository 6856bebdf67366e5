import { Deferred, inTime, isTimeoutError } from "@/common/deferred";
import { type LiveEvent, registerWSEventListener, unregisterWSEventListener } from "@/common/eventListeners";
import { inSession } from "@/common/session";
import { RING_DURATION } from "./constants";
import { DeviceActions } from "./DeviceActions";
import { PTZDirection } from "./enums";
import { LiveRecord } from "./liveRecord";
import { type CameraView, videoBridge } from "./videoBridge";

/** After this a recording stops by itself. */
export const RECORD_DURATION = 21_000;
/** How long a photo shows as being taken after it was. */
export const PHOTO_DURATION = 3000;

/** A camera view that doesn't answer stops showing its photo after this. */
const PHOTO_GUARD_MS = 20_000;
/** A camera that says nothing by then is asked anew when its user presses again. */
const STOP_TIMEOUT_MS = 10_000;
const SD_UPLOAD_TIMEOUT_MS = 45_000;

/** What goes through the open camera view, and ends with it. */
interface Stream {
  /** The phone's microphone is open. */
  isTalking: boolean;
  /** When a recording stops by itself, in milliseconds since 1970. */
  recordingEnd: number | undefined;
}

const QUIET: Stream = { isTalking: false, recordingEnd: undefined };

/** What a camera does while somebody looks through it, and what is on its card. */
export class DeviceCamera extends DeviceActions {
  private cameraViewHolder: { readonly current: CameraView | null } | null = null;
  private readonly stream = new LiveRecord<Stream>(QUIET);
  private stopping: Promise<void> | undefined;

  /** The screen with the live view hands it over while it is open, and null afterwards. */
  setCameraViewRef(holder: { readonly current: CameraView | null } | null): void {
    if (!holder) this.leaveStream();
    this.cameraViewHolder = holder;
  }

  private leaveStream(): void {
    this.stopTalking();
    this.actions.stop("recording");
    this.stream.assign(QUIET);
  }

  get cameraViewRef(): CameraView | null {
    return this.cameraViewHolder?.current ?? null;
  }

  private requireCameraView(): CameraView {
    if (!this.cameraViewRef) throw new Error("No active camera view found");
    return this.cameraViewRef;
  }

  /** The user has answered whoever rings, or doesn't want to. */
  settleRing(isAnswered: boolean): void {
    this.actions.start(isAnswered ? "answeredRing" : "ignoredRing", RING_DURATION);
  }

  get isRingAnswered(): boolean {
    return this.actions.isRunning("answeredRing");
  }

  get isRingSettled(): boolean {
    return this.isRingAnswered || this.actions.isRunning("ignoredRing");
  }

  /** Whoever rings next is somebody else, though the bell may not have stopped meanwhile. */
  override announceSetting(settingId: string, value: unknown, event?: object): boolean {
    if (settingId === "audio.chimeActive") {
      this.actions.stop("answeredRing");
      this.actions.stop("ignoredRing");
    }
    return super.announceSetting(settingId, value, event);
  }

  async takePhoto(): Promise<void> {
    const takeSnapshot = async () => {
      const view = this.requireCameraView();
      this.actions.start("photo", PHOTO_GUARD_MS);
      await view.takeSnapshot();
    };
    try {
      await this.request(takeSnapshot, "Failed to take photo: ");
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
    await this.request(async () => this.requireCameraView().startRecording(), "Failed to start recording:");
    if (!this.cameraViewRef) return;
    this.stream.assign({ recordingEnd: Date.now() + RECORD_DURATION });
    this.actions.start("recording", RECORD_DURATION, () => {
      // The failure is logged there, and the user can still stop it himself.
      this.stopRecording().catch(() => undefined);
    });
  }

  /** The recording counts as running until the camera has confirmed its end. Who asks meanwhile waits for the same answer. */
  stopRecording(): Promise<void> {
    this.stopping ??= this.endRecording().finally(() => {
      this.stopping = undefined;
    });
    return this.stopping;
  }

  private async endRecording(): Promise<void> {
    this.log("Stopping recording...");
    const stop = async () => inTime(this.requireCameraView().stopRecording(), STOP_TIMEOUT_MS);
    await this.request(stop, "Failed to stop recording:");
    this.actions.stop("recording");
    this.stream.assign({ recordingEnd: undefined });
  }

  get isRecording(): boolean {
    return this.stream.fields.recordingEnd !== undefined;
  }

  /** In milliseconds; -1 while nothing is recorded. */
  get remainingRecordDuration(): number {
    const { recordingEnd } = this.stream.fields;
    return recordingEnd === undefined ? -1 : Math.max(recordingEnd - Date.now(), 0);
  }

  async ptzControl(direction: PTZDirection): Promise<void> {
    // A view that closes stops the camera by itself.
    if (direction === PTZDirection.STOP && !this.cameraViewRef) return;
    this.log(`Sending PTZ command '${direction}'`);
    await this.request(
      async () => this.requireCameraView().ptzControl(direction),
      `Failed to send PTZ command '${direction}':`,
    );
  }

  async ptzTapMove(target: unknown): Promise<void> {
    const text = JSON.stringify(target);
    this.log(`Sending PTZ tap command '${text}'`);
    await this.request(
      async () => this.requireCameraView().ptzTapMove(target),
      `Failed to send PTZ tap command '${text}':`,
    );
  }

  async setTwoWayTalk(on: boolean): Promise<void> {
    await this.request(async () => this.requireCameraView().setTwoWayTalk(on), "Failed to set two-way talk:");
    this.stream.assign({ isTalking: on && this.cameraViewRef !== null });
  }

  /** Whether the phone's microphone is open. It never is before its user has asked for it, nor after he has left. */
  get isTalking(): boolean {
    return this.stream.fields.isTalking;
  }

  /** For whoever leaves the picture. */
  stopTalking(): void {
    if (this.isTalking) this.setTwoWayTalk(false).catch(() => undefined);
  }

  async setMute(muted: boolean): Promise<void> {
    await this.request(async () => this.requireCameraView().setMute(muted), "Failed to set mute:");
  }

  /** Whether the video takes touches. */
  setInputEnabled(enabled: boolean): void {
    videoBridge().setInputEnabled(enabled);
  }

  private requireSdCard(): void {
    if (!this.isSdCardSupported) throw new Error(`Sd card not supported for this device: ${this.id}`);
  }

  async getSdCardInfo(): Promise<unknown> {
    this.requireSdCard();
    return this.request(
      async () => videoBridge().getSdCardInfo(this.id),
      `Failed to get sd card info for deviceId '${this.id}'`,
    );
  }

  async formatSdCard(): Promise<unknown> {
    this.requireSdCard();
    return this.request(
      async () => videoBridge().formatSdCard(this.id),
      `Failed to format sd card for deviceId '${this.id}'`,
    );
  }

  async deleteSdCardFile(filename: string): Promise<unknown> {
    this.requireSdCard();
    return this.request(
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
    this.request(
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
}
