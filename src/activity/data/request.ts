import dayjs from "dayjs";
import type { CloudOperations } from "@/core/sdk/operations";
import { recordedType } from "./localActivities";
import type { Activity } from "./records";
import { ActivityDetectionType, ActivityFilterGroups, ActivityTrigger, FilterEventType } from "./types";

/** What the user has chosen to see; an empty list leaves nothing out. */
export interface ActivityFilters {
  readonly deviceIds: readonly string[];
  /** Groups such as "MOTION". */
  readonly eventTypes: readonly string[];
  readonly locationIds: readonly string[];
}

export const initialActivityFilters: ActivityFilters = { deviceIds: [], eventTypes: [], locationIds: [] };

export const countFilters = ({ deviceIds, eventTypes, locationIds }: ActivityFilters): number =>
  deviceIds.length + eventTypes.length + locationIds.length;

const PAGE_SIZE = 20;

/** "20261224T083000Z" */
const timeText = (time: Date) => time.toISOString().replace(/[-:]|\.\d+/g, "");

const listText = (items: readonly string[]) => (items.length > 0 ? items.join(",") : undefined);

const isFilterEventType = (group: string): group is FilterEventType => Object.hasOwn(FilterEventType, group);

/** The activities that belong to a group, whatever device they come from. */
function typesOfGroup(group: string): readonly string[] {
  if (!isFilterEventType(group)) return [];
  return Object.values(ActivityFilterGroups).flatMap((groups) => groups[group] ?? []);
}

const DETECTIONS: readonly string[] = Object.values(ActivityDetectionType);

/** A live event names what a camera has recognised, where the cloud notes a motion. */
const recordedTypes = (type: string): readonly string[] =>
  DETECTIONS.includes(type) ? [type, ActivityTrigger.MOTION] : [recordedType(type)];

/** Whether the cloud would have listed what the phone has seen happen. */
export function isAskedFor(
  { deviceId = "", type = "" }: Activity,
  { deviceIds, eventTypes, locationIds }: ActivityFilters,
  devicesAt: (locationId: string) => readonly string[],
): boolean {
  const types = eventTypes.flatMap(typesOfGroup);
  return (
    (deviceIds.length === 0 || deviceIds.includes(deviceId)) &&
    (locationIds.length === 0 || locationIds.some((id) => devicesAt(id).includes(deviceId))) &&
    (eventTypes.length === 0 || recordedTypes(type).some((one) => types.includes(one)))
  );
}

interface Page {
  from: Date;
  to: Date;
  filters: ActivityFilters;
  cursor?: string;
}

/** The last moment of a day, or of today, where that day is yet to come. */
export const endOfDay = (day: Date): Date => dayjs(Math.min(day.getTime(), Date.now())).endOf("day").toDate();

/** What the cloud is asked for one page of the history. */
export function listArguments({
  from,
  to,
  filters: { deviceIds, eventTypes, locationIds },
  cursor,
}: Page): Parameters<CloudOperations["listActivityV2"]> {
  const wantsDetections = eventTypes.includes(FilterEventType.SMART_DETECTIONS);
  return [
    timeText(from),
    timeText(to),
    listText(deviceIds),
    listText([...new Set(eventTypes.flatMap(typesOfGroup))]),
    listText(locationIds),
    String(PAGE_SIZE),
    cursor,
    wantsDetections ? Object.values(ActivityDetectionType).join(",") : undefined,
  ];
}
