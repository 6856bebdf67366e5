import { action, observable } from "mobx";
import { isCancelledError } from "@/common/deferred";
import { type LiveEvent, registerWSEventListener, unregisterWSEventListener } from "@/common/eventListeners";
import { cancellableRetryFn } from "@/common/retry";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { VornixLogger } from "@/core/logger";
import type { RootStore } from "@/core/rootStore";
import type { Device } from "@/devices";
import { AwaitedDevice } from "./AwaitedDevice";
import { expectArrival } from "./expectedArrival";
import { Household, PAIR_DEVICE_TIMEOUT, setTimezone } from "./Household";

const log = new VornixLogger({ name: "SharedConnectToDevice" });

/** Between two looks for a device that the cloud has announced and not listed yet. */
const NEXT_LOOK_MS = 2_000;
const FETCH_RETRIES = 2;
const FETCH_PAUSE_MS = 2_000;

const WebsocketEventType = { PAIRED: "device_paired", ONLINE: "device_online" } as const;

export const ViewMode = {
  /** The phone speaks to the device. */
  CONNECTING: "connecting",
  /** The device is on its way to the cloud. */
  PAIRING: "pairing",
} as const;
export type ViewMode = (typeof ViewMode)[keyof typeof ViewMode];

/** Why pairing failed, as analytics counts it. */
export const UnableToPairReason = {
  TIMEOUT: "timeout",
  EXECUTION_FAIL: "softap_execution_fail",
  MISSED_EVENT_FETCH: "missed_pairing_event.devices_fetch_fail",
  MISSED_EVENT_FIND: "missed_pairing_event.find_device_fail",
  PAIRED_EVENT_FETCH: "device_paired.devices_fetch_fail",
  PAIRED_EVENT_FIND: "device_paired.find_device_fail",
} as const;
export type UnableToPairReason = (typeof UnableToPairReason)[keyof typeof UnableToPairReason];

interface Owner {
  onPaired(device: Device): void;
  onFailed(reason: UnableToPairReason): void;
  /** False once the user is busy with something that the new device must not interrupt. */
  canGoOn(): boolean;
}

type Stores = Pick<RootStore, "devicesStore" | "locationStore" | "pairingStore">;

/**
 * Waits for the cloud to have a device that was told how to come home. The cloud's announcement may be missed, so the
 * list of devices is looked at as well: whenever something hints at news, and when the time is up. The wait is over with
 * the first device found. One that arrives after the failure was told is still welcome, wherever in the pairing its user
 * is by then.
 */
export class PairedDeviceWait {
  private readonly mode = observable.box<ViewMode>(ViewMode.CONNECTING);
  /** The id that the device reports, once whoever set it up knows. */
  externalDeviceId: string | undefined;
  private readonly household: Household;
  private readonly awaited: AwaitedDevice;
  /** "late" when nobody is kept waiting any more. */
  private state: "idle" | "waiting" | "late" | "over" = "idle";
  private owner: Owner | undefined;
  private forget: (() => void) | undefined;
  private pairingTimeout: ReturnType<typeof setTimeout> | undefined;
  private nextLook: ReturnType<typeof setTimeout> | undefined;
  private isTimeUp = false;
  private isLooking = false;
  private isLookDue = false;
  /** A device was found, and the user was busy. */
  private isHeldBack = false;
  private readonly listener = {
    onMessage: (event: LiveEvent) => this.hear(event),
    // What was announced while nobody could hear it.
    onOpen: () => this.maybeMissedPairedEvent(),
  };

  constructor(private readonly stores: Stores) {
    this.household = new Household(stores.devicesStore);
    this.awaited = new AwaitedDevice(stores, this.household);
  }

  get viewMode(): ViewMode {
    return this.mode.get();
  }

  /** The device knows the network. */
  get isTold(): boolean {
    return this.viewMode === ViewMode.PAIRING;
  }

  /** Listens from now on, since a device may be faster than the phone. Gives the function for when the page closes. */
  begin(owner: Owner): () => void {
    this.forget = expectArrival(this);
    this.owner = owner;
    this.state = "waiting";
    registerWSEventListener(this.listener);
    Analytics.logTimedEvent(AnalyticsEvent.PAIRING_CONNECTION_STARTED, this.facts);
    return () => {
      this.stopClock();
      if (this.state === "waiting") this.state = "late";
    };
  }

  end(): void {
    log.trace("Cleaning up");
    this.state = "over";
    this.stopClock();
    unregisterWSEventListener(this.listener);
    this.forget?.();
  }

  private stopClock(): void {
    clearTimeout(this.pairingTimeout);
    clearTimeout(this.nextLook);
  }

  private get facts() {
    const { pairingStore } = this.stores;
    return {
      category: pairingStore.getSessionDeviceType() ?? "",
      pairingMethod: pairingStore.pairingSession?.method ?? "",
    };
  }

  /** To be called when the device knows the network. */
  waitForPairedEvent = action((): void => {
    this.mode.set(ViewMode.PAIRING);
    this.startClock();
  });

  private startClock(): void {
    if (this.state !== "waiting") return;
    this.stopClock();
    this.isTimeUp = false;
    this.pairingTimeout = setTimeout(() => {
      log.info("TIMEOUT: Did not receive 'device_paired' event");
      this.isTimeUp = true;
      this.maybeMissedPairedEvent();
    }, PAIR_DEVICE_TIMEOUT);
  }

  private hear({ event_type, device_id, external_device_id: externalId }: LiveEvent): void {
    if (event_type === WebsocketEventType.ONLINE) {
      if (typeof device_id === "string") this.household.noteReturn(device_id);
      this.maybeMissedPairedEvent();
    }
    if (event_type !== WebsocketEventType.PAIRED || typeof externalId !== "string") return;
    // Somebody else's.
    if (this.externalDeviceId !== undefined && this.externalDeviceId !== externalId) return;
    this.awaited.announce({ externalId, id: typeof device_id === "string" ? device_id : undefined });
    this.startClock();
    this.maybeMissedPairedEvent();
  }

  /** Looks whether the device is at home, though nobody has said so. */
  readonly maybeMissedPairedEvent = (): void => {
    this.isLookDue = true;
    if (!this.isLooking) void this.lookWhileDue();
  };

  /** The user may be free now for what was found, or about to look in vain for a device that is at home. */
  goOn(): void {
    if ((!this.isHeldBack && this.state !== "late") || !this.owner?.canGoOn()) return;
    this.isHeldBack = false;
    this.maybeMissedPairedEvent();
  }

  private async lookWhileDue(): Promise<void> {
    this.isLooking = true;
    while (this.isLookDue && this.state !== "over") {
      this.isLookDue = false;
      await this.lookOnce();
    }
    this.isLooking = false;
  }

  private async lookOnce(): Promise<void> {
    const { awaited } = this;
    const isLast = this.isTimeUp || this.state === "late";
    log.info(
      `Checking if we have missed the 'device_paired' event - ${isLast ? "with" : "without"} consequence.`,
    );
    try {
      await cancellableRetryFn(() => this.household.fetchNewList(), FETCH_RETRIES, FETCH_PAUSE_MS).promise;
    } catch (error) {
      if (isCancelledError(error) || this.state === "over") return;
      const { PAIRED_EVENT_FETCH, MISSED_EVENT_FETCH } = UnableToPairReason;
      log.warn(
        awaited.isAnnounced
          ? "Failed to get device list after receiving device_paired event: "
          : "Failed to fetch devices to see if we missed the event: ",
        error,
      );
      if (awaited.isAnnounced || (isLast && this.isTimeUp))
        this.goToUnableToPair(awaited.isAnnounced ? PAIRED_EVENT_FETCH : MISSED_EVENT_FETCH);
      return;
    }
    if (this.state === "over") return;
    const device = awaited.find(this.externalDeviceId, isLast);
    if (device) this.postDevicePaired(device);
    else if (isLast && this.isTimeUp) {
      const { PAIRED_EVENT_FIND, MISSED_EVENT_FIND } = UnableToPairReason;
      this.goToUnableToPair(awaited.isAnnounced ? PAIRED_EVENT_FIND : MISSED_EVENT_FIND);
    } else if (awaited.isAnnounced && this.state === "waiting")
      this.nextLook = setTimeout(this.maybeMissedPairedEvent, NEXT_LOOK_MS);
  }

  private postDevicePaired(device: Device): void {
    const { locationStore, pairingStore } = this.stores;
    if (!this.owner?.canGoOn()) {
      this.isHeldBack = true;
      return;
    }
    this.end();
    pairingStore.notePaired(device);
    setTimezone(device);
    Analytics.logTimedEvent(AnalyticsEvent.PAIRING_SUCCESS, {
      ...this.facts,
      attempts: pairingStore.pairingSession?.pairAttempt ?? 1,
      deviceId: device.data.deviceId,
      deviceModel: device.fullModel?.product_name ?? "",
      ...(device.isCamera && { cameraProvider: device.provider }),
    });
    // Without a session nobody has said whether the network is to be remembered.
    if (pairingStore.pairingSession) void pairingStore.maybePersistWifiCredentials();
    // For the page on which the user says where the device is; without news it shows what is known.
    locationStore.listLocations().catch(() => undefined);
    this.owner.onPaired(device);
  }

  /** Tells the owner, once. */
  readonly goToUnableToPair = (reason: UnableToPairReason): void => {
    if (this.state !== "waiting") return;
    this.state = "late";
    this.stopClock();
    log.debug(`Navigating to unable to pair due to ${reason}`);
    Analytics.logTimedEvent(AnalyticsEvent.PAIRING_FAILED, {
      ...this.facts,
      deviceId: this.externalDeviceId,
      reason,
    });
    this.owner?.onFailed(reason);
  };
}
