import type { Device } from "./Device";
import type { PTZDirection } from "./enums";

/** Why a camera is being woken; its maker's service treats the reasons differently. */
export type WakeReason = "app" | "keepalive" | "shotgun";

/** Drives the live camera view that is open; fails when the camera can't do it. */
export interface CameraView {
  takeSnapshot(): Promise<unknown>;
  startRecording(): Promise<unknown>;
  stopRecording(): Promise<unknown>;
  ptzControl(direction: PTZDirection): Promise<unknown>;
  /** Moves a step towards the place that was tapped. */
  ptzTapMove(target: unknown): Promise<unknown>;
  setTwoWayTalk(on: boolean): Promise<unknown>;
  setMute(muted: boolean): Promise<unknown>;
}

/** Makes a light follow the sounds that the phone hears. */
export interface MusicSync {
  start(): Promise<unknown>;
  stop(): unknown;
}

/** What the device layer asks of live video, which lies above it and registers itself when it starts. */
export interface VideoBridge {
  wakeDevice(deviceId: string, reason?: WakeReason): Promise<{ activeState?: unknown }>;
  getDeviceInfo(deviceId: string): Promise<{ wifi?: { ip?: string } }>;
  getSdCardInfo(deviceId: string): Promise<unknown>;
  formatSdCard(deviceId: string): Promise<unknown>;
  deleteSdCardFile(deviceId: string, filename: string): Promise<unknown>;
  uploadSdCardFile(deviceId: string, filename: string): Promise<unknown>;
  takeSnapshot(deviceId: string, reason?: string): Promise<unknown>;
  setInputEnabled(enabled: boolean): void;
  /** Throws for a light that can't follow music. */
  createMusicSync(device: Device): MusicSync;
}

let registered: VideoBridge | undefined;

export function registerVideoBridge(bridge: VideoBridge | undefined): void {
  registered = bridge;
}

/** False in a build without live video, and so without what listens for music. */
export const hasVideoBridge = (): boolean => registered !== undefined;

/** Fails while live video has not started, like any other call that the camera can't take. */
export function videoBridge(): VideoBridge {
  if (!registered) throw new Error("Live video is not available");
  return registered;
}
