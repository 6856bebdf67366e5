import type { Activity, SdActivity } from "./records";
import type { ActivityFilters } from "./request";
import type { DaySection } from "./sections";

export interface NewActivity {
  type: string;
  deviceId: string;
  thumbnailUrl?: string;
}

/** A camera whose memory card can be read. */
export interface SdCardCamera {
  readonly id: string;
  getSdCardInfo(): Promise<unknown>;
}

type CardFile = Pick<SdActivity, "deviceId" | "filename">;

export interface ActivityStore {
  /** Without what the user has deleted, though he may still take it back. */
  readonly shownActivities: readonly Activity[];
  /** The same by day, newest first. */
  readonly sections: readonly DaySection[];
  /** The day from which on the history shows, backwards. */
  readonly selectedDate: Date;
  readonly filters: ActivityFilters;
  /** How many days of its history the account may see. */
  readonly retentionDays: number;
  /** Answers since the user chose a day and filters; 0 means that nothing is known yet. */
  readonly activityListFetches: number;
  readonly attempting: boolean;
  readonly loadingMore: boolean;
  readonly hasMore: boolean;
  /** The user has come to the end of what is there. */
  readonly wantsMore: boolean;
  /** More may have happened than the phone has heard of. */
  readonly isBehind: boolean;
  /** The cloud has noted something since it was asked for its newest activities. */
  readonly isOutdated: boolean;
  /** Somebody looks at the list. */
  readonly isInSight: boolean;
  /** For those who time how long the first picture takes. */
  readonly hasSignedThumbnail: boolean;
  readonly showSendHelpBadge: boolean;
  readonly sdActivities: readonly SdActivity[];
  /** Until the card has been read: one that can't be isn't empty. */
  readonly sdAttempting: boolean;

  latestOf(deviceId: string, types: readonly string[]): Activity | undefined;
  /** The path of the newest picture of a camera. */
  latestThumbnailForDevice(deviceId: string): string | undefined;

  /** Both show what is chosen as soon as the cloud has it; the newest choice counts. */
  setSelectedDate(date: Date): void;
  applyFiltersAndRefresh(filters: ActivityFilters): void;
  /** Asks for the newest activities, or for older ones. Until the cloud answers, the list stays as it is. */
  listActivitiesV2WithFilters(isMore?: boolean): Promise<void>;
  wantMore(): void;
  /** The phone may have missed live events. */
  noteSilence(): void;
  /** Something has happened that the cloud notes. */
  noteHappening(): void;
  /** Somebody has answered a ring. */
  noteAnswer(activityId: string): Promise<void>;
  setInSight(isInSight: boolean): void;
  /** Adds what was missed. What is there stays, unless there is more between the two than a page holds. */
  catchUp(): Promise<void>;
  noteSignedThumbnail(): void;

  removeActivitiesFromList(ids: readonly string[]): void;
  undoDeleteActivity(ids: readonly string[]): void;
  deleteActivities(ids: readonly string[]): Promise<void>;

  /** Shows at once what has just happened. Returns its id for the two below. */
  addLocalActivity(activity: NewActivity): string;
  setThumbnailUrlForLocal(id: string, thumbnailUrl: string): void;
  removeLocalActivity(id: string): void;
  /** For what the phone itself has seen happen, the cloud's record, as soon as there is one. */
  getActivityById(id: string): Promise<Activity>;

  /** Reads the recordings of a day from a camera's card. Whoever asks does so again after a failure. */
  getSdActivityList(camera: SdCardCamera, day: Date): Promise<void>;
  clearSdActivityList(): void;
  removeSdActivityFromList(file: CardFile): void;
  undoDeleteSdActivity(file: CardFile): void;

  clearStore(): void;
}
