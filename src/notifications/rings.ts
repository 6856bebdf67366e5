import { reaction } from "mobx";
import { VornixLogger } from "@/core/logger";
import { RING_DURATION } from "@/devices/constants";
import type { DevicesStore } from "@/devices/stores/types";
import { dismissNotifications } from "@/platform/pushNotifications";
import { mapNativeNotificationToVornixNotification } from "./mapNativeNotification";
import { NotificationCategoryType, type VornixNotification } from "./types";

export const isRing = ({ eventType }: VornixNotification): boolean =>
  eventType === NotificationCategoryType.CHIME;

/** An activity's id begins with the second of its creation. */
export const hasVisitorGone = (activityId: string): boolean =>
  Date.now() - Number.parseInt(activityId.slice(0, 8), 16) * 1000 > RING_DURATION;

const log = new VornixLogger({ name: "Rings" });

/** Takes away what the phone itself still shows of rings that are over, by the clock or otherwise. */
export function tidyRings(isOver: (ring: VornixNotification) => boolean = () => false): void {
  dismissNotifications((native, shownAt) => {
    const shown = mapNativeNotificationToVornixNotification(native);
    return isRing(shown) && (Date.now() - shownAt >= RING_DURATION || isOver(shown));
  }).catch((error: unknown) => log.warn("Failed to take rings away:", error));
}

/**
 * Sees to it that each doorbell has one notification at most, in the app or among the phone's own, and none when its
 * visitor was answered, is ignored or has gone.
 */
export class Rings {
  /** What ends the latest ring of a doorbell here. */
  private readonly ends = new Map<string, () => void>();

  /** `hide` takes away what the app itself shows of the ring. */
  begin(ring: VornixNotification, { getDeviceById }: DevicesStore, hide?: () => void): void {
    const { activityId, deviceId = "" } = ring;
    this.ends.get(deviceId)?.();
    const end = () => this.end(ring);
    const timer = setTimeout(end, RING_DURATION);
    const stopFollowing = reaction(
      () => getDeviceById(deviceId)?.isRingSettled,
      (isSettled) => isSettled && end(),
    );
    this.ends.set(deviceId, () => {
      clearTimeout(timer);
      stopFollowing();
      hide?.();
    });
    tidyRings((shown) => shown.deviceId === deviceId && shown.activityId !== activityId);
  }

  end({ deviceId = "" }: VornixNotification): void {
    this.ends.get(deviceId)?.();
    this.ends.delete(deviceId);
    tidyRings((shown) => shown.deviceId === deviceId);
  }

  forget(): void {
    for (const end of this.ends.values()) end();
    this.ends.clear();
  }
}
