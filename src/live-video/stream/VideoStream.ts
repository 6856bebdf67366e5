import { pause } from "@/common/pause";
import { keepBeforeLeaving } from "@/common/session";
import { VornixLogger } from "@/core/logger";
import { Permissions, PermissionsManager } from "@/core/permissions";
import type { Device } from "@/devices";
import { LiveRecord } from "@/devices/liveRecord";
import { breadcrumbsOf } from "../breadcrumbs";
import { VornixMove } from "../move/VornixMove";

const log = new VornixLogger({ name: "VideoView" });
const breadcrumb = breadcrumbsOf("VideoView");

const CONNECTION_TIMEOUT_MS = 20_000;
/** They may have to come out of their sleep first. */
const BATTERY_CONNECTION_TIMEOUT_MS = 90_000;
const WAKE_POLL_MS = 1000;
const WAKE_LIMIT_MS = 30_000;
const WAKE_REPORT_MS = 5000;
/** After so long in the background, who shows the stream may give it up. */
const LONG_SUSPENSION_MS = 300_000;
/** The fresh connection needs a moment before a stream can start, also between two attempts. */
const RECONNECT_PAUSE_MS = 3000;
const ATTEMPT_MS = 25_000;
const MAX_ATTEMPTS = 4;

export interface StreamCallbacks {
  onVideoReady?(): void;
  onVideoRemoved?(): void;
  /** There is no picture, and none will come by itself. */
  onConnectionTimeout?(): void;
  /** The stream has been in the background for too long, or would drain a battery there. Without it, it comes back. */
  onSuspendTimeout?(): void;
}

/** 1 shows the video over its thumbnail; 2 leaves it to the page what shows before the first picture. */
export type LoadingStateVersion = 1 | 2;

interface Look {
  /** The stream runs while its view is there. */
  isViewMounted: boolean;
  /** Coming back after the app was away. */
  isReloading: boolean;
  isThumbnailVisible: boolean;
  isVideoVisible: boolean;
}

interface StreamOptions {
  deviceId: string;
  version: LoadingStateVersion;
  /** Looked up anew each time: the household may change while the stream runs. */
  findDevice: () => Device | undefined;
  callbacks: () => StreamCallbacks;
}

/** Asks at most once; the answer changes nothing about the picture. */
async function askForMicrophone(): Promise<void> {
  const isOpen = await new Promise<boolean>((resolve) => {
    const known = () => resolve(false);
    PermissionsManager.check(Permissions.MICROPHONE, {
      onGranted: known,
      onDenied: known,
      onPreviouslyDenied: () => resolve(true),
    });
  });
  if (!isOpen) return;
  try {
    const outcome = await PermissionsManager.request(Permissions.MICROPHONE);
    const isGranted = await PermissionsManager.determineStatus(outcome);
    log.info(`Microphone permission has been ${isGranted ? "granted" : "denied"}`);
  } catch (error) {
    log.warn("Failed to request permissions: ", error);
  }
}

/**
 * The life of one stream on the screen: wakes the camera, waits for the picture, lets go while the app is away and
 * brings the picture back afterwards.
 */
export class VideoStream {
  private readonly shown: LiveRecord<Look>;
  /** Grows whenever something else begins, so that what an earlier step still waits for comes to nothing. */
  private step = 0;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private suspendedAt: number | undefined;
  /** Android puts the app into the background for as long as its question shows. */
  private isAskingForMicrophone = false;
  /** The number of the reconnect attempt that runs; 0 while the first is yet to come. */
  private attempt: number | undefined;
  /** What was recorded when the app went away has come, or won't. */
  private clip = Promise.resolve();
  private endPromise = () => {};

  constructor(private readonly options: StreamOptions) {
    this.shown = new LiveRecord<Look>({
      isViewMounted: false,
      isReloading: false,
      isThumbnailVisible: true,
      isVideoVisible: options.version === 2,
    });
  }

  get look(): Readonly<Look> {
    return this.shown.fields;
  }

  private get device(): Device | undefined {
    return this.options.findDevice();
  }

  private get runsOnBattery(): boolean {
    return Boolean(this.device?.isBatterySupported && this.device.isBatteryPowered);
  }

  /** Ends whatever was going on. The answer tells later whether something else has begun since. */
  private begin(): () => boolean {
    clearTimeout(this.timer);
    this.step += 1;
    const { step } = this;
    return () => this.step === step;
  }

  private after(ms: number, next: () => void): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(next, ms);
  }

  async open(): Promise<void> {
    const isCurrent = this.begin();
    this.endPromise = keepBeforeLeaving(() => this.keepRecording());
    this.isAskingForMicrophone = true;
    await askForMicrophone();
    this.isAskingForMicrophone = false;
    if (isCurrent()) await this.startVideo(isCurrent);
  }

  close(): void {
    this.endPromise();
    void this.keepRecording();
    this.begin();
    this.attempt = undefined;
    VornixMove.getInstance().setPendingForceReconnect(false);
  }

  /** Whoever leaves, puts the app away or is signed out finds what he has recorded until then. The device logs a failure. */
  private async keepRecording(): Promise<void> {
    const { device } = this;
    if (device?.isRecording) await device.stopRecording().catch(() => undefined);
  }

  private async startVideo(isCurrent: () => boolean): Promise<void> {
    const { device } = this;
    const { deviceId } = this.options;
    breadcrumb(
      `Starting video for device: ${deviceId}, online: ${device?.online}, on battery: ${device?.isBatteryPowered}`,
    );
    if (device?.isAsleep) {
      breadcrumb(`Device ${deviceId} not online, status: ${device.data.status}`);
      const isAwake = await this.wake(device, isCurrent);
      if (!isCurrent()) return;
      if (!isAwake) {
        this.fail();
        return;
      }
    }
    breadcrumb(`Video view showing for device: ${deviceId}`);
    this.shown.assign({ isViewMounted: true });
    const limit = this.device?.isBatterySupported ? BATTERY_CONNECTION_TIMEOUT_MS : CONNECTION_TIMEOUT_MS;
    this.after(limit, () => {
      log.warn(`Timeout connecting to live view for device: ${deviceId}`);
      breadcrumb(`Connection timeout for device: ${deviceId}`);
      this.fail();
    });
  }

  private fail(): void {
    this.begin();
    this.attempt = undefined;
    this.options.callbacks().onConnectionTimeout?.();
  }

  /** True once the camera has reported itself awake. */
  private async wake(device: Device, isCurrent: () => boolean): Promise<boolean> {
    if (device.isDeviceActive) return true;
    if (!device.isBatterySupported) return false;
    breadcrumb(`Waking battery device: ${device.id}`);
    try {
      await device.awakeDevice();
      for (let elapsed = 0; !device.isDeviceActive && elapsed < WAKE_LIMIT_MS; elapsed += WAKE_POLL_MS) {
        if (elapsed > 0 && elapsed % WAKE_REPORT_MS === 0)
          log.debug(`Waiting for device ${device.id} to wake up: ${elapsed} ms`);
        await pause(WAKE_POLL_MS);
        if (!isCurrent()) return false;
      }
    } catch (error) {
      log.error("Failed to wake the camera:", error);
      breadcrumb(`Wake error for ${device.id}: ${error}`);
      return false;
    }
    if (device.isDeviceActive) {
      breadcrumb(`Device ${device.id} online after wake`);
      return true;
    }
    log.warn(`Device ${device.id} did not come online after 30 s`);
    breadcrumb(`Device wake timeout: ${device.id}`);
    return false;
  }

  /** The first picture has come. */
  readonly onReady = (): void => {
    const { deviceId, callbacks } = this.options;
    breadcrumb(`Video ready for device: ${deviceId}`);
    if (this.attempt !== undefined)
      log.info(`Resume reconnection SUCCESSFUL for device: ${deviceId} (attempt ${this.attempt})`);
    this.begin();
    this.attempt = undefined;
    this.shown.assign({ isThumbnailVisible: false, isVideoVisible: true });
    callbacks().onVideoReady?.();
  };

  /** The video has taken the thumbnail's place. */
  readonly onFaded = (): void => this.shown.assign({ isReloading: false });

  readonly onRemoved = (): void => {
    const { deviceId, version, callbacks } = this.options;
    breadcrumb(`Video removed for device: ${deviceId}, on battery: ${this.device?.isBatteryPowered}`);
    if (version === 1) this.coverVideo();
    callbacks().onVideoRemoved?.();
  };

  private coverVideo(): void {
    this.shown.assign({ isThumbnailVisible: true, isVideoVisible: false });
  }

  private coverForReload(): void {
    this.coverVideo();
    if (this.options.version === 2) this.shown.assign({ isReloading: true });
  }

  /** The app goes to the background. */
  suspend(): void {
    const { deviceId, version, callbacks } = this.options;
    const { runsOnBattery } = this;
    breadcrumb(`App suspended, device: ${deviceId}, battery camera: ${runsOnBattery}`);
    this.suspendedAt = Date.now();
    const isCurrent = this.begin();
    this.attempt = undefined;
    VornixMove.getInstance().setPendingForceReconnect(true);
    this.device?.stopTalking();
    this.clip = this.keepRecording();
    void this.clip.then(() => isCurrent() && this.shown.assign({ isViewMounted: false }));
    if (version === 2) this.coverForReload();
    if (runsOnBattery && !this.isAskingForMicrophone) callbacks().onSuspendTimeout?.();
  }

  resume(): void {
    const { deviceId, callbacks } = this.options;
    const awayMs = this.suspendedAt === undefined ? 0 : Date.now() - this.suspendedAt;
    this.suspendedAt = undefined;
    breadcrumb(`App resumed, device: ${deviceId}, suspended for: ${Math.ceil(awayMs / 1000)}s`);
    const { onSuspendTimeout } = callbacks();
    if (awayMs >= LONG_SUSPENSION_MS && onSuspendTimeout) {
      VornixMove.getInstance().setPendingForceReconnect(false);
      onSuspendTimeout();
      return;
    }
    const isCurrent = this.begin();
    this.attempt = 0;
    this.coverForReload();
    void this.clip.then(() => {
      if (!isCurrent()) return;
      this.shown.assign({ isViewMounted: false });
      VornixMove.getInstance().forceReconnect();
      this.after(RECONNECT_PAUSE_MS, () => void this.reconnect(isCurrent));
    });
  }

  private async reconnect(isCurrent: () => boolean): Promise<void> {
    const { device } = this;
    if (device && this.runsOnBattery) {
      const isAwake = await this.wake(device, isCurrent);
      if (!isCurrent()) return;
      if (!isAwake) {
        log.warn(`Failed to wake device ${device.id} after the app came back`);
        this.fail();
        return;
      }
    }
    this.tryAgain(1);
  }

  private tryAgain(attempt: number): void {
    const { deviceId } = this.options;
    this.attempt = attempt;
    log.info(`Resume reconnect attempt ${attempt} of ${MAX_ATTEMPTS}`);
    breadcrumb(`Resume reconnect attempt ${attempt} for device: ${deviceId}`);
    this.shown.assign({ isViewMounted: true });
    this.after(ATTEMPT_MS, () => {
      if (attempt === MAX_ATTEMPTS) {
        breadcrumb(`All resume reconnect attempts failed for device: ${deviceId}`);
        this.fail();
        return;
      }
      breadcrumb(`Resume attempt ${attempt} timeout, retrying for device: ${deviceId}`);
      this.shown.assign({ isViewMounted: false });
      this.after(RECONNECT_PAUSE_MS, () => this.tryAgain(attempt + 1));
    });
  }
}
