import { when } from "mobx";
import type { Device } from "../Device";
import type { DeviceEvent } from "./liveEvents";

/** How long the events of a device wait for it; it may be on its way with the next list. */
const QUEUE_LIFETIME_MS = 25_000;
const MAX_EVENTS_PER_DEVICE = 50;

export interface QueuedEvent {
  readonly event: DeviceEvent;
  readonly receivedAt: number;
}

interface Queue {
  readonly events: QueuedEvent[];
  readonly stopWaiting: () => void;
  expiry: ReturnType<typeof setTimeout>;
}

/** Holds events of devices that the list doesn't know yet. */
export class EventQueue {
  private readonly queues = new Map<string, Queue>();

  /** `deliver` gets the events, oldest first, the moment that the observed `findDevice` finds their device. */
  add(
    event: DeviceEvent,
    findDevice: () => Device | undefined,
    deliver: (device: Device, events: readonly QueuedEvent[]) => void,
  ): void {
    const id = event.device_id;
    const queued: QueuedEvent = { event, receivedAt: Date.now() };
    const expiry = setTimeout(() => this.drop(id), QUEUE_LIFETIME_MS);
    const queue = this.queues.get(id);
    if (queue) {
      clearTimeout(queue.expiry);
      queue.expiry = expiry;
      if (queue.events.length === MAX_EVENTS_PER_DEVICE) queue.events.shift();
      queue.events.push(queued);
      return;
    }
    const events = [queued];
    const stopWaiting = when(
      () => findDevice() !== undefined,
      () => {
        this.drop(id);
        const device = findDevice();
        if (device) deliver(device, events);
      },
    );
    this.queues.set(id, { events, stopWaiting, expiry });
  }

  clear(): void {
    for (const id of this.queues.keys()) this.drop(id);
  }

  private drop(id: string): void {
    const queue = this.queues.get(id);
    if (!queue) return;
    queue.stopWaiting();
    clearTimeout(queue.expiry);
    this.queues.delete(id);
  }
}
