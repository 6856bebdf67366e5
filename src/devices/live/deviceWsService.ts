import { when } from "mobx";
import type { LiveEvent, WSEventListener } from "@/common/eventListeners";
import { askUntilAnswered } from "@/core/keepAsking";
import { LoggerLevel, VornixLogger } from "@/core/logger";
import { performanceMonitor } from "@/core/performance";
import { BATTERY_SETTINGS } from "../constants";
import type { Device } from "../Device";
import { LightWorkMode, SceneMode } from "../enums";
import type { DeviceLayerRoot } from "../stores/types";
import { EventQueue, type QueuedEvent } from "./eventQueue";
import {
  type DeviceEvent,
  readDeviceEvent,
  readGroupChange,
  SETTING_BY_KEY,
  type SettingValues,
  STATUS_BY_EVENT,
  WebSocketEventType,
} from "./liveEvents";

const WS_FALLBACK_POLL_INTERVAL_MS = 30_000;

/** So long after an event that may be out of date the devices are asked for: by then its user has made his choice. */
const DOUBT_MS = 3000;

/** The effect number under which a strip plays along with music. */
const MUSIC_SCENE_MODE = 25;

/**
 * Applies the cloud's live events to the household's devices and groups, and polls the device list while the live
 * channel is down.
 */
export class DeviceWebSocketService {
  protected readonly log: VornixLogger;
  private readonly queue = new EventQueue();
  private pollTimer: ReturnType<typeof setInterval> | undefined;
  private endCatchingUp: (() => void) | undefined;
  private doubt: ReturnType<typeof setTimeout> | undefined;

  constructor(
    protected readonly store: DeviceLayerRoot,
    name = "DeviceWebSocketService",
    private readonly sessionName = "WebSocketService",
  ) {
    this.log = new VornixLogger({ name, level: LoggerLevel.TRACE });
  }

  createWebSocketHandler(): WSEventListener {
    return {
      onOpen: (msSinceLastClose) => this.onOpen(msSinceLastClose),
      onClosed: () => this.onClosed(),
      onMessage: (message) => this.onMessage(message),
    };
  }

  killDeviceFetchTimer(): void {
    clearInterval(this.pollTimer);
    this.pollTimer = undefined;
  }

  /** Ends what belongs to the session: the polling and the events that still wait for their device. */
  stop(): void {
    this.killDeviceFetchTimer();
    clearTimeout(this.doubt);
    this.endCatchingUp?.();
    this.queue.clear();
  }

  /** The settings that one item of an event changes. */
  protected changesOf(item: SettingValues): [string, unknown][] {
    return Object.entries(item).slice(0, 1);
  }

  private onOpen(msSinceLastClose: number): void {
    const reopened = this.pollTimer !== undefined || msSinceLastClose >= 0;
    if (this.pollTimer) this.log.info("WebSocket connection re-established. Clearing interval...");
    this.killDeviceFetchTimer();
    // What happened in the meantime was announced to nobody.
    if (reopened) this.fetchNewDeviceList();
  }

  private onClosed(): void {
    this.killDeviceFetchTimer();
    this.log.info("***** WebSocket connection closed. Starting countdown...");
    this.pollTimer = setInterval(() => this.fetchDeviceList(), WS_FALLBACK_POLL_INTERVAL_MS);
  }

  /** A list that is on its way may be older than what there is to learn. Nobody tells of it again, so it is asked for until it comes. */
  private fetchNewDeviceList(): void {
    this.endCatchingUp?.();
    this.endCatchingUp = askUntilAnswered(async () => {
      const { authenticationStore, devicesStore } = this.store;
      await when(() => !devicesStore.attempting);
      if (authenticationStore.authenticated) await devicesStore.fetchDeviceList();
    });
  }

  private fetchDeviceList(): void {
    const { authenticationStore, devicesStore } = this.store;
    if (!authenticationStore.authenticated || authenticationStore.attempting) return;
    this.log.debug("Fetching device list in order to keep device status updated");
    devicesStore.fetchDeviceList().catch((error) => this.log.warn("Failed to fetch the device list:", error));
  }

  protected onMessage(message: LiveEvent): void {
    this.log.debug("Received websocket message with device_id:", message.device_id);
    const event = readDeviceEvent(message);
    if (!event) {
      this.log.debug(`Unsupported event type: '${message.event_type}', or no device_id`);
      return;
    }
    // Also when it was paired with another phone of the household.
    if (event.event_type === WebSocketEventType.PAIRED) this.fetchNewDeviceList();
    const findDevice = () => this.store.devicesStore.getDeviceById(event.device_id);
    const device = findDevice();
    if (device) {
      this.apply(device, event);
    } else if (event.event_type === WebSocketEventType.UPDATE || event.event_type in STATUS_BY_EVENT) {
      this.log.debug(`Device ${event.device_id} not found, queueing message:`, event.event_type);
      this.queue.add(event, findDevice, (found, events) => this.applyQueued(found, events));
    }
  }

  private applyQueued(device: Device, events: readonly QueuedEvent[]): void {
    const { deviceListAskedAt } = this.store.devicesStore;
    for (const { event, receivedAt } of events) {
      // The list that brought the device holds everything that was announced before it was asked for.
      if (receivedAt < deviceListAskedAt) this.noteActivity(device, event);
      else this.apply(device, event);
    }
  }

  private apply(device: Device, event: DeviceEvent): void {
    if (event.event_type === WebSocketEventType.GROUP_CHANGE) {
      const { device_group_id = "", new_value } = event;
      this.store.groupsStore.changeGroup(device_group_id, readGroupChange(new_value));
      return;
    }
    this.noteActivity(device, event);
    const status = STATUS_BY_EVENT[event.event_type];
    if (status) this.updateDeviceSettings(device, "status", status, event);
    if (event.event_type === WebSocketEventType.UPDATE) this.applySettings(device, event);
  }

  /** Battery devices sleep; whatever they say shows that they are awake, unless it is that they fall asleep. */
  private noteActivity(device: Device, { event_type, new_value }: DeviceEvent): void {
    const { ONLINE, DEVICE_AWAKE, UPDATE, OFFLINE } = WebSocketEventType;
    if (event_type === ONLINE || event_type === DEVICE_AWAKE) device.setDeviceActive(true);
    const saysItself = new_value.some((item) => "deviceActive" in item);
    if (event_type === UPDATE && device.isBatterySupported && !saysItself) device.setDeviceActive(true);
    if (event_type === OFFLINE && device.isBatteryPowered) device.setDeviceActive(false);
  }

  private applySettings(device: Device, event: DeviceEvent): void {
    const session = performanceMonitor.startSession(`${this.sessionName}.handleUpdate`, {
      deviceId: event.device_id,
      messageType: event.event_type,
    });
    const changes = event.new_value.flatMap((item) => this.changesOf(item));
    const scene = changes.find(([key]) => key === "light.scene")?.[1];
    // A light that plays a scene is in scene mode. Leaving a scene is announced as the scene "none".
    if (scene && scene !== SceneMode.NONE && !changes.some(([key]) => key === "light.mode"))
      changes.push(["light.mode", LightWorkMode.SCENE]);
    for (const [key, value] of changes) {
      if (key === "light.stateOn" && device.isLightType) device.announceSetting("powerStateOn", value, event);
      const staysWithMusic =
        value === LightWorkMode.SCENE &&
        device.lightMode === LightWorkMode.MUSIC &&
        device.data.light.sceneMode === MUSIC_SCENE_MODE;
      if (!staysWithMusic) this.updateDeviceSettings(device, key, value, event);
    }
    performanceMonitor.endSession(session, { success: true });
  }

  private updateDeviceSettings(device: Device, key: string, value: unknown, event: DeviceEvent): void {
    const settingId = SETTING_BY_KEY[key] ?? key;
    if (BATTERY_SETTINGS.some((known) => known === settingId)) {
      device.confirmBatterySupported();
      this.store.devicesStore.confirmBatteryDevice(device.id);
      this.store.dashboardStore?.addKeepAwakeDeviceId(device.id);
    }
    if (device.announceSetting(settingId, value, event)) return;
    clearTimeout(this.doubt);
    this.doubt = setTimeout(() => this.fetchNewDeviceList(), DOUBT_MS);
  }
}

/** Hears the video module's channel as well, whose events can change several settings at a time. */
export class MoveDeviceWebSocketService extends DeviceWebSocketService {
  constructor(store: DeviceLayerRoot) {
    super(store, "MoveDeviceWebSocketService", "MoveWSService");
  }

  protected override changesOf(item: SettingValues): [string, unknown][] {
    return Object.entries(item);
  }

  protected override onMessage(message: LiveEvent): void {
    if (message.event_type === "activity_event") this.handleActivityEvent(message);
    else super.onMessage(message);
  }

  private handleActivityEvent({ device_id, event_type, event_subtype }: LiveEvent): void {
    this.log.info("Activity event received — device_id:", device_id, event_type, event_subtype);
  }
}
