import { compareShallow, reaction } from "mobx";
import { registerWSEventListener } from "@/common/eventListeners";
import { idleMoment } from "@/common/idleMoment";
import { keepAsking } from "@/core/keepAsking";
import { LoggerLevel, VornixLogger } from "@/core/logger";
import type { RootStore } from "@/core/rootStore";
import { RING_DURATION } from "@/devices/constants";
import { type LocalCameraEvent, VornixMove } from "@/live-video";
import { isLocal } from "./localActivities";
import { timeOf } from "./sections";
import { ActivityTrigger } from "./types";

const log = new VornixLogger({ name: "ActivityStoreSubscriptions", level: LoggerLevel.TRACE });

/** Live events that tell of something worth a line in the history. */
const LIVE_EVENTS: readonly unknown[] = [
  "activity_event",
  "motion",
  "motion_update",
  "motion_start",
  "motion_stop",
  "manual_picture",
  "manual_video",
  "audio",
  "chime",
];

/** Live events of which the cloud makes lines that the phone can't write itself. */
const NOTED_EVENTS: readonly unknown[] = ["device_settings_update", ...LIVE_EVENTS];

/** The cloud needs a moment to note what it has announced, and a house has much to tell. */
const NOTING_MS = 2_000;

const text = (value: unknown) => (typeof value === "string" ? value : "");

function typeOf({ type, reason }: LocalCameraEvent): string {
  if (type !== "SnapShot") return ActivityTrigger.MANUAL_VIDEO;
  return reason === "auto-snapshot" ? ActivityTrigger.AUTO_SNAPSHOT : ActivityTrigger.MANUAL_PICTURE;
}

/** Photos whose pictures the cloud doesn't have yet, by camera; it announces them in the order in which they were taken. */
class PendingThumbnails {
  private readonly ids = new Map<string, readonly string[]>();

  add(deviceId: string, id: string): void {
    this.ids.set(deviceId, [...(this.ids.get(deviceId) ?? []), id]);
  }

  takeOldest(deviceId: string): string | undefined {
    const [oldest, ...rest] = this.ids.get(deviceId) ?? [];
    this.ids.set(deviceId, rest);
    return oldest;
  }

  drop(deviceId: string, id: string): void {
    this.ids.set(
      deviceId,
      (this.ids.get(deviceId) ?? []).filter((pending) => pending !== id),
    );
  }

  clear(): void {
    this.ids.clear();
  }
}

/** Has the newest activities there before anybody asks for them, and adds what happens from then on. */
export function setupRootStoreEventSubscriptions({
  activityStore,
  authenticationStore,
  devicesStore,
  subscriptionsStore,
}: Pick<RootStore, "activityStore" | "authenticationStore" | "devicesStore" | "subscriptionsStore">): void {
  log.info("Setting up root store subscriptions");
  const pending = new PendingThumbnails();

  reaction(
    () => authenticationStore.authenticated,
    () => {
      activityStore.clearStore();
      pending.clear();
    },
  );

  const isSignedIn = () => authenticationStore.authenticated && !authenticationStore.attempting;
  const isAsked = () => activityStore.attempting || activityStore.loadingMore;
  // How far the history reaches is a matter of the plan.
  const isHistoryMissing = () =>
    isSignedIn() && subscriptionsStore.loaded && activityStore.activityListFetches === 0;
  keepAsking({
    isMissing: isHistoryMissing,
    isAsked,
    ask: async () => {
      // Whoever opens the app wants to see his home first.
      await idleMoment();
      if (isHistoryMissing() && !isAsked()) await activityStore.listActivitiesV2WithFilters();
    },
  });
  keepAsking({
    isMissing: () => isSignedIn() && activityStore.wantsMore,
    isAsked,
    ask: () => activityStore.listActivitiesV2WithFilters(true),
  });

  keepAsking({
    isMissing: () =>
      isSignedIn() && (activityStore.isBehind || (activityStore.isInSight && activityStore.isOutdated)),
    isAsked,
    ask: activityStore.catchUp,
  });

  let noting: ReturnType<typeof setTimeout> | undefined;
  const noteSoon = () => {
    if (noting) return;
    noting = setTimeout(() => {
      noting = undefined;
      activityStore.noteHappening();
    }, NOTING_MS);
  };

  const noteAnswer = async (deviceId: string) => {
    const ring = activityStore.latestOf(deviceId, [ActivityTrigger.UNANSWERED_DOORBELL]);
    if (!ring || timeOf(ring) < Date.now() - RING_DURATION) return;
    const { id } = await activityStore.getActivityById(ring.id);
    if (!isLocal({ id })) await activityStore.noteAnswer(id);
  };
  reaction(
    () => devicesStore.devices.filter(({ isRingAnswered }) => isRingAnswered),
    (answered, before) => {
      for (const device of answered)
        if (!before.includes(device))
          noteAnswer(device.id).catch((error: unknown) => log.error("Error responding to event", error));
    },
    { equals: compareShallow },
  );

  VornixMove.getInstance().setLocalCameraEventHook((event) => {
    const { deviceId } = event;
    const type = typeOf(event);
    const id = activityStore.addLocalActivity({ type, deviceId });
    if (event.type === "SnapShot") pending.add(deviceId, id);
    return {
      onFailure: () => {
        activityStore.removeLocalActivity(id);
        pending.drop(deviceId, id);
      },
    };
  });

  registerWSEventListener({
    // Closed also while the app is in the background.
    onOpen(msSinceLastClose) {
      if (msSinceLastClose >= 0) activityStore.noteSilence();
    },
    onMessage({ event_type, device_id, event_subtype, thumbnail_url }) {
      if (NOTED_EVENTS.includes(event_type)) noteSoon();
      const deviceId = text(device_id);
      const thumbnailUrl = text(thumbnail_url);
      if (!deviceId || !authenticationStore.authenticated) return;
      if (event_type === "device_thumbnail_update" && thumbnailUrl) {
        const id = pending.takeOldest(deviceId);
        if (id) activityStore.setThumbnailUrlForLocal(id, thumbnailUrl);
      } else if (LIVE_EVENTS.includes(event_type))
        activityStore.addLocalActivity({
          type: text(event_subtype) || text(event_type),
          deviceId,
          thumbnailUrl,
        });
    },
  });
}
