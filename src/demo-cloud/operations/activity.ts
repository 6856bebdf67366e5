/*
 * Answers questions about a home's activity history and changes the little of it that can be
 * changed. Entries are looked up through `historyOf` for a span of time, and ids serve as more
 * than names: they carry the time of the entry and the order of the pages. Deletions are kept on
 * the customer as a list of ids, and both changing operations save the cloud afterwards.
 */
import type { ActivityRecord } from "@/core/sdk/operations";
import { historyOf } from "../activity/history";
import { timeOfId } from "../activity/past";
import type { DemoCloud } from "../cloud";
import { notFound, refuse } from "../refusal";
import type { Answers } from "./types";

const MONTH_MS = 31 * 86_400_000;

/** "20261224T083000Z" in epoch milliseconds. */
function parseTime(text = ""): number {
  // The first item is the whole match and is skipped. Without a match, `parts` stays empty.
  const [, ...parts] = /^(\d{4})(\d\d)(\d\d)T(\d\d)(\d\d)(\d\d)Z$/.exec(text) ?? [];
  if (parts.length === 0) refuse(`"${text}" is not a time`);
  const [year, month, day, hour, minute, second] = parts.map(Number);
  // Months count from 0 here: the 12 of "20261224T083000Z" is passed as 11.
  return Date.UTC(year, month - 1, day, hour, minute, second);
}

/**
 * Splitting an empty text gives one empty item; the filter drops it, and an empty list means "no
 * restriction" below.
 */
const listOf = (text = ""): string[] => text.split(",").filter(Boolean);

type Names = "listActivityV2" | "getActivity" | "deleteActivity" | "respondToEvent";

export const activityOperations = (cloud: DemoCloud): Answers<Names> => {
  function find(activityId: string): ActivityRecord | undefined {
    const time = timeOfId(activityId);
    // The id tells the time, so only that moment is searched, and the id then picks among entries
    // that share it.
    return historyOf(cloud.customer, time, time).find(({ id }) => id === activityId);
  }

  return {
    listActivityV2(start, end, deviceIds, eventTypes, locationIds, limit = "20", cursor, detectionNames) {
      const { customer } = cloud;
      const devices = listOf(deviceIds);
      const types = listOf(eventTypes);
      const detections = listOf(detectionNames);
      const places = listOf(locationIds);
      const atPlaces = customer.locations
        .filter(({ locationId }) => places.includes(locationId))
        .flatMap((location) => location.devices);

      // Devices, places and kinds must all fit, but within the kinds a type or a detection is
      // enough. Place ids that match no location find nothing, rather than everything.
      const found = historyOf(customer, parseTime(start), parseTime(end)).filter(
        ({ type = "", deviceId = "", detectionNames: seen = [] }) =>
          (devices.length === 0 || devices.includes(deviceId)) &&
          (places.length === 0 || atPlaces.includes(deviceId)) &&
          (types.length + detections.length === 0 ||
            types.includes(type) ||
            seen.some((name) => detections.includes(name))),
      );
      // The newest first, as their ids are: what happens meanwhile moves no page.
      const rest = cursor ? found.filter(({ id }) => id < cursor) : found;
      const docs = rest.slice(0, Number(limit));
      // With 45 entries and a limit of 20, the pages hold 20, 20 and 5; the last has no
      // `nextCursor`.
      const hasMore = rest.length > docs.length;
      return {
        docs,
        hasMore,
        nextCursor: hasMore ? docs.at(-1)?.id : null,
        prevCursor: cursor ?? null,
        found: found.length,
        totalCount: found.length,
      };
    },

    getActivity: (activityId) => ({ activity: find(activityId) }),

    deleteActivity({ activityIds }) {
      const { customer } = cloud;
      const known = new Set(historyOf(customer, 0, Date.now()).map(({ id }) => id));
      // One unknown id turns the whole request down, before anything is deleted.
      if (!activityIds.every((id) => known.has(id))) notFound("activity");
      const oldest = Date.now() - MONTH_MS;
      // Ids from more than 31 days ago drop out at each deletion, which keeps the list from
      // growing for ever.
      customer.deletedActivities = [...(customer.deletedActivities ?? []), ...activityIds].filter(
        (id) => timeOfId(id) > oldest,
      );
      cloud.save();
      return {};
    },

    respondToEvent({ eventType }, activityId) {
      if (!find(activityId)) notFound("activity");
      // Only entries in `happenings` can be marked as answered. For others in the history the call
      // succeeds without changing them.
      const ring = cloud.customer.happenings?.find(({ id }) => id === activityId);
      if (ring && eventType === "chime") ring.type = "chime_answered";
      cloud.save();
      return {};
    },
  };
};
