/** Why a camera is being woken; its maker's service treats the reasons differently. */
export type WakeReason = "app" | "keepalive" | "shotgun";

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
}

let registered: VideoBridge | undefined;

export function registerVideoBridge(bridge: VideoBridge | undefined): void {
  registered = bridge;
}

/** Fails while live video has not started, like any other call that the camera can't take. */
export function videoBridge(): VideoBridge {
  if (!registered) throw new Error("Live video is not available");
  return registered;
}
