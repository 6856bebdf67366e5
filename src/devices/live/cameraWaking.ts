import { VornixLogger } from "@/core/logger";
import { kindsThatAre } from "../kinds";
import type { DeviceLayerRoot } from "../stores/types";
import { videoBridge } from "../videoBridge";

const log = new VornixLogger({ name: "DevicesStoreSubscriptions" });

const BATTERY_WAKE_INTERVAL_MS = 12_000;
const STARTUP_WAKE_SPACING_MS = 100;

/** Wakes every camera once after sign-in, and goes on waking the battery cameras that the dashboard shows. */
export class CameraWaking {
  private keepAwakeTimer: ReturnType<typeof setInterval> | undefined;
  private startupTimers: ReturnType<typeof setTimeout>[] = [];
  private startupDone = false;

  constructor(private readonly root: DeviceLayerRoot) {}

  keepAwake(): void {
    this.rest();
    this.keepAwakeTimer = setInterval(() => this.wakeBatteryDevices(), BATTERY_WAKE_INTERVAL_MS);
  }

  rest(): void {
    clearInterval(this.keepAwakeTimer);
  }

  wakeBatteryDevices(): void {
    const { devicesStore, dashboardStore } = this.root;
    for (const device of devicesStore.devices)
      if (device.isBatterySupported && device.isACPowered) device.setDeviceActive(true);
    for (const device of devicesStore.getBatteryDeviceList()) {
      if (!dashboardStore?.keepAwakeDeviceIds.includes(device.id)) continue;
      log.debug(`***** Keep-alive wake for device ${device.name} (${device.id})`);
      // A camera that doesn't wake now is asked again with the next round.
      device.awakeDevice("keepalive").catch(() => undefined);
    }
  }

  /** One after the other: together they would choke the household's uplink. */
  wakeAllOnce(): void {
    if (this.startupDone) return;
    this.startupDone = true;
    const cameras = this.root.devicesStore.getDevicesByDeviceTypes(kindsThatAre("wokenAtStart"));
    log.info(`Shotgun wake: sending wake to ${cameras.length} camera-class device(s) at startup`);
    this.startupTimers = cameras.map(({ id }, position) =>
      setTimeout(() => wakeCamera(id), position * STARTUP_WAKE_SPACING_MS),
    );
  }

  /** For sign-out: the next household's cameras are woken anew. */
  stop(): void {
    this.rest();
    for (const timer of this.startupTimers) clearTimeout(timer);
    this.startupDone = false;
  }
}

async function wakeCamera(deviceId: string): Promise<void> {
  try {
    await videoBridge().wakeDevice(deviceId, "shotgun");
  } catch {
    // Opening the camera wakes it again, and says so when that fails.
  }
}
