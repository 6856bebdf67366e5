/*
 * Keeps the activities of the signed-in user, along with the day and filters they are listed for.
 * listPage does the listing and replaces the raw list; the views leave out what is deleted or not
 * asked for and group the rest by day. Flags such as wantsMore, isBehind and isOutdated only say
 * that a fetch is due: whoever watches them has to call listActivitiesV2WithFilters or catchUp.
 * What the phone sees happen is added at once under an id of its own and gives way to the cloud's
 * record later.
 */
import { flow, toGenerator, types } from "mobx-state-tree";
import { fetchCode } from "@/common/fetchCode";
import { observeToday } from "@/common/minuteClock";
import { inSession } from "@/common/session";
import { VornixLogger } from "@/core/logger";
import { isGone } from "@/core/sdk/refusal";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { withSendHelpBadge } from "@/core/sendHelpBadge";
import { sibling } from "@/core/siblingStores";
import { getMinDate } from "./history";
import { isLocal, isRecordOf, makeLocal, SAME_MOMENT_MS } from "./localActivities";
import { type Activity, ActivityModel, readActivities, type SdActivity } from "./records";
import { type ActivityFilters, endOfDay, initialActivityFilters, isAskedFor, listArguments } from "./request";
import { getSdActivityListByDate } from "./sdFiles";
import { type DaySection, generateSectionActivityData, parseTime, startOfDay, timeOf } from "./sections";
import type { NewActivity, SdCardCamera } from "./storeTypes";
import { ActivityTrigger, UNLISTED_TYPES } from "./types";

const getConfigStore = sibling("configStore");
const getLocationStore = sibling("locationStore");
const getSubscriptionsStore = sibling("subscriptionsStore");

const log = new VornixLogger({ name: "ActivityStore" });

/** A request for a page. Only the newest one counts. */
interface Run {
  /** A new beginning, older activities, or what has happened while the phone heard nothing. */
  page: "first" | "more" | "missed";
}

const fetchSearch = () => inSession(fetchCode(() => import("./recordSearch")));

/** Another phone may have deleted some of them: the cloud refuses all for the sake of one that is gone. */
async function deleteRecords(activityIds: string[], brand: string): Promise<void> {
  try {
    await VornixSdk.deleteActivity({ activityIds }, brand);
  } catch (error) {
    if (!isGone(error)) throw error;
    // With b gone, [a, b, c] is refused as a whole and then sent as a, b and c. A single id that
    // is gone counts as deleted, which also ends the recursion. Any other error stops the loop,
    // and those before it stay deleted.
    if (activityIds.length > 1) for (const id of activityIds) await deleteRecords([id], brand);
  }
}

/**
 * Deleted files share deletedIds with deleted activities, so a file needs a key that is unique
 * across cameras.
 */
const idOfFile = ({ deviceId, filename }: Pick<SdActivity, "deviceId" | "filename">) =>
  `${deviceId}/${filename}`;

const MOST_MISSED_PAGES = 5;

/** What lies beyond a new first page; nothing where the page doesn't reach what is known. */
function beyond(page: readonly Activity[], known: readonly Activity[]): readonly Activity[] {
  const ids = new Set(page.map(({ id }) => id));
  // Without a shared id there may be a gap between the two. This also catches an empty page, for
  // which Math.min would give Infinity.
  if (!known.some(({ id }) => ids.has(id))) return [];
  const end = Math.min(...page.map(timeOf));
  // With page times 9, 8, 7 and known times 8, 7, 5, only the 5 is returned. A known activity that
  // is newer than the page's end but not on the page is dropped, as the cloud no longer lists it.
  // The phone's own are left to listPage.
  return known.filter((activity) => !isLocal(activity) && !ids.has(activity.id) && timeOf(activity) <= end);
}

/**
 * The part that is lost with every new choice. The chosen day, the filters and the deletions are
 * not in here, so they outlive a new beginning.
 */
const unknownHistory = () => ({
  activities: [] as readonly Activity[],
  activityListFetches: 0,
  hasMore: true,
  nextCursor: undefined as string | undefined,
  wantsMore: false,
  isBehind: false,
  /** When the newest page was asked for. */
  listedAt: 0,
  hasSignedThumbnail: false,
});

/** What the store knows when a user signs in. */
const freshState = () => ({
  ...unknownHistory(),
  /** As the parts of its date, which are the same in every time zone; without one the user wants to see what is new. */
  chosenDay: undefined as readonly [year: number, month: number, day: number] | undefined,
  filters: initialActivityFilters,
  run: undefined as Run | undefined,
  happenedAt: 0,
  isInSight: false,
  /** Activities and files that the user has deleted, whether or not the cloud knows it yet. */
  deletedIds: [] as readonly string[],
  /** Those of them that the phone itself has seen happen: the cloud may list its own record of them meanwhile. */
  deletedLocals: [] as readonly Activity[],
  sdRecordings: [] as readonly SdActivity[],
  sdRun: undefined as object | undefined,
});

/**
 * The state is volatile, so it is in no snapshot, and its arrays are observed by reference:
 * replace them, as changing one in place would update no view.
 */
export const ActivityStoreModel = types
  .model("ActivityStore")
  .volatile(freshState)
  .extend(withSendHelpBadge)
  .views((self) => ({
    get attempting(): boolean {
      return self.run !== undefined && self.run.page !== "more";
    },
    get loadingMore(): boolean {
      return self.run?.page === "more";
    },
    get sdAttempting(): boolean {
      return self.sdRun !== undefined;
    },
    get sdActivities(): readonly SdActivity[] {
      return self.sdRecordings.filter((file) => !self.deletedIds.includes(idOfFile(file)));
    },
    get retentionDays(): number {
      return getSubscriptionsStore(self).retentionDays;
    },
    get isOutdated(): boolean {
      // Compared with the moment of asking, not of the answer: something that happens while the
      // list is on its way may be missing from it and still counts as news.
      return self.activityListFetches > 0 && self.chosenDay === undefined && self.happenedAt > self.listedAt;
    },
    get selectedDate(): Date {
      return self.chosenDay ? new Date(...self.chosenDay) : observeToday();
    },
  }))
  .views((self) => {
    // The chosen day is the latest one shown, not the only one, so earlier days pass too. The
    // comparison relies on selectedDate being a midnight.
    const isMeant = (activity: Activity) =>
      startOfDay(timeOf(activity)) <= self.selectedDate.getTime() &&
      isAskedFor(
        activity,
        self.filters,
        (locationId) => getLocationStore(self).getLocationById(locationId)?.devices ?? [],
      );
    return {
      get shownActivities(): readonly Activity[] {
        // Deleted activities stay in the raw list, so an undo needs no request. The phone's own
        // are also matched by isRecordOf, since the cloud's record of them has another id.
        const deleted = new Set(self.deletedIds);
        return self.activities.filter(
          (activity) =>
            !deleted.has(activity.id) &&
            !self.deletedLocals.some((one) => isRecordOf(activity, one)) &&
            !UNLISTED_TYPES.includes(activity.type ?? "") &&
            // The cloud has been asked for nothing else; what the phone sees happen hasn't been chosen yet.
            (!isLocal(activity) || isMeant(activity)),
        );
      },
    };
  })
  .views((self) => ({
    // While older pages remain, the days below the last activity are unknown rather than empty, so
    // no first day is given. Once the history is complete, the sections go back to where the
    // plan's history begins.
    get sections(): readonly DaySection[] {
      return generateSectionActivityData(self.shownActivities, {
        selectedDate: self.selectedDate,
        firstDay: self.hasMore ? undefined : getMinDate(self.retentionDays),
      });
    },
    // Takes the first match and so relies on the newest being on top. Filters and deletions don't
    // matter here.
    latestOf(deviceId: string, types: readonly string[]): Activity | undefined {
      return self.activities.find(
        (activity) => activity.deviceId === deviceId && types.includes(activity.type ?? ""),
      );
    },
    latestThumbnailForDevice(deviceId: string): string | undefined {
      // A start time that is missing or can't be read falls back to the activity's own time.
      const startOf = (activity: Activity) => parseTime(activity.start_time) || timeOf(activity);
      return self.activities
        .filter(
          ({ id, deviceId: itsDevice, thumbnailUrl }) =>
            itsDevice === deviceId && thumbnailUrl && !self.deletedIds.includes(id),
        )
        .reduce<Activity | undefined>(
          (newest, activity) => (newest && startOf(newest) >= startOf(activity) ? newest : activity),
          undefined,
        )?.thumbnailUrl;
    },
  }))
  .actions((self) => ({
    listPage: flow(function* listPage(page: Run["page"]) {
      // The object itself is the ticket: a later call puts its own in self.run, and an answer to
      // the older one is then dropped. Requests aren't cancelled.
      const run: Run = { page };
      const isMore = page === "more";
      const askedAt = Date.now();
      self.run = run;
      try {
        const found: Activity[] = [];
        let cursor = isMore ? self.nextCursor : undefined;
        let hasMore = true;
        // Whoever reads further down keeps his place when the new pages reach what is there.
        const isGap = () => page === "missed" && hasMore && beyond(found, self.activities).length === 0;
        // There is at least one page. Only a catch-up goes on, until it meets a known activity,
        // the cloud has no more or five pages are read.
        for (let pages = 0; pages === 0 || (isGap() && pages < MOST_MISSED_PAGES); pages += 1) {
          const answer = yield* toGenerator(
            VornixSdk.listActivityV2(
              ...listArguments({
                from: getMinDate(self.retentionDays),
                to: endOfDay(self.selectedDate),
                filters: self.filters,
                cursor,
              }),
            ),
          );
          // The user has chosen something else since.
          if (self.run !== run) return;
          found.push(...readActivities(answer.docs));
          hasMore = answer.hasMore;
          cursor = answer.nextCursor ?? undefined;
        }
        // Older pages go below everything that is there. A new first page replaces it all except
        // what the phone has seen too recently for the answer to be sure to hold it.
        const newer = isMore
          ? self.activities
          : self.activities.filter(
              (activity) =>
                isLocal(activity) &&
                // The cloud may need a moment to note it, or have done so before it answered.
                timeOf(activity) > askedAt - SAME_MOMENT_MS &&
                !found.some((record) => isRecordOf(record, activity)),
            );
        const older = page === "missed" ? beyond(found, self.activities) : [];
        // An id that is there already is skipped, so a page that overlaps the list adds nothing
        // twice.
        const newerIds = new Set(newer.map(({ id }) => id));
        // Counted before the list changes. For a first or missed page it is 0, so those ask for
        // more only when nothing at all shows.
        const shownBefore = isMore ? self.shownActivities.length : 0;
        self.activities = [...newer, ...found.filter(({ id }) => !newerIds.has(id)), ...older];
        // When older activities are kept, the old cursor still points below them. The new one
        // would fetch them a second time.
        if (older.length === 0) {
          self.hasMore = hasMore;
          self.nextCursor = cursor;
        }
        // A page of which nothing shows doesn't bring the user any further.
        self.wantsMore = self.hasMore && self.shownActivities.length === shownBefore;
        // An older page says nothing about what is new, so it must not mark the list as up to
        // date.
        if (!isMore) {
          self.isBehind = false;
          self.listedAt = askedAt;
        }
        self.activityListFetches += 1;
      } finally {
        // An overtaken run gets here too and must leave the newer one's ticket alone. After an
        // error the list is as it was and the caller gets the error.
        if (self.run === run) self.run = undefined;
      }
    }),
  }))
  .actions((self) => ({
    removeActivitiesFromList(ids: readonly string[]): void {
      // Kept whole and not just by id: a new list may drop the phone's entry, and its time and
      // type are still needed to recognise the cloud's record.
      const locals = self.activities.filter((activity) => isLocal(activity) && ids.includes(activity.id));
      self.deletedLocals = [...self.deletedLocals, ...locals];
      self.deletedIds = [...self.deletedIds, ...ids];
      if (self.shownActivities.length === 0) self.wantsMore = self.hasMore;
    },
    undoDeleteActivity(ids: readonly string[]): void {
      self.deletedLocals = self.deletedLocals.filter(({ id }) => !ids.includes(id));
      self.deletedIds = self.deletedIds.filter((id) => !ids.includes(id));
    },
    listActivitiesV2WithFilters(isMore = false): Promise<void> {
      // A request for older activities would take the ticket of a running first page, whose answer
      // would then be lost.
      if (isMore && (self.run || !self.hasMore)) return Promise.resolve();
      return self.listPage(isMore ? "more" : "first");
    },
    noteSilence(): void {
      self.isBehind = self.activityListFetches > 0 && self.chosenDay === undefined;
    },
    noteHappening(): void {
      self.happenedAt = Date.now();
    },
    /** The cloud counts a ring as missed until it is told otherwise. */
    noteAnswer: flow(function* noteAnswer(activityId: string) {
      yield VornixSdk.respondToEvent({ eventType: ActivityTrigger.UNANSWERED_DOORBELL }, activityId);
      // Set only after the cloud has taken the answer. A list fetched earlier could still show the
      // ring as missed.
      self.happenedAt = Date.now();
    }),
    setInSight(isInSight: boolean): void {
      self.isInSight = isInSight;
    },
    catchUp: (): Promise<void> => self.listPage("missed"),
  }))
  .actions((self) => {
    /** Shows nothing until the cloud has answered for what is chosen now. */
    const beginAnew = () => {
      // The new day or filters must be set before this, because listPage reads them as soon as it
      // is called. Its new ticket also outdates any running request.
      Object.assign(self, unknownHistory());
      self.listActivitiesV2WithFilters().catch((error: unknown) => {
        log.warn("Load failed, will be tried again:", error);
      });
    };

    return {
      setSelectedDate(date: Date): void {
        const day = startOfDay(date);
        // Worked out before chosenDay changes, since selectedDate is derived from it.
        const isAnother = day !== self.selectedDate.getTime();
        // Today is stored as no choice, so the list moves on with the clock at midnight instead of
        // staying on this date.
        self.chosenDay =
          day === startOfDay(Date.now()) ? undefined : [date.getFullYear(), date.getMonth(), date.getDate()];
        if (isAnother) beginAnew();
      },
      applyFiltersAndRefresh(filters: ActivityFilters): void {
        self.filters = filters;
        beginAnew();
      },
      /** The end of the list is near. */
      wantMore(): void {
        // Before the first answer there is no end to be near, and the first page is on its way or
        // will be tried again.
        self.wantsMore = self.hasMore && self.activityListFetches > 0;
      },
      noteSignedThumbnail(): void {
        self.hasSignedThumbnail = true;
      },

      deleteActivities: flow(function* deleteActivities(ids: readonly string[]) {
        // The phone's own activities are found only if removeActivitiesFromList was called with
        // them before. Their ids mean nothing to the cloud, so its records of them are looked up.
        const locals = self.deletedLocals.filter(({ id }) => ids.includes(id));
        const recorded =
          locals.length > 0
            ? yield* toGenerator(fetchSearch().then(({ findRecords }) => findRecords(locals)))
            : [];
        // Hides the records under their own ids as well, so they stay away from later lists.
        self.removeActivitiesFromList(recorded);
        // For a local id and "a", with "r" found as the record of the first, the cloud is asked to
        // delete "a" and "r".
        const activityIds = [...ids.filter((id) => !isLocal({ id })), ...recorded];
        if (activityIds.length === 0) return;
        try {
          yield deleteRecords(activityIds, getConfigStore(self).brand);
        } catch (error) {
          // Whoever asked knows only the phone's own ids and can't bring these back.
          self.undoDeleteActivity(recorded);
          throw error;
        }
      }),

      addLocalActivity(seen: NewActivity): string {
        const activity = makeLocal(seen);
        self.activities = [activity, ...self.activities];
        return activity.id;
      },
      setThumbnailUrlForLocal(id: string, thumbnailUrl: string): void {
        // The first picture stays; a later one for the same activity is ignored.
        self.activities = self.activities.map((activity) =>
          activity.id === id && !activity.thumbnailUrl ? { ...activity, thumbnailUrl } : activity,
        );
      },
      removeLocalActivity(id: string): void {
        self.activities = self.activities.filter((activity) => activity.id !== id);
      },

      getActivityById: flow(function* getActivityById(id: string) {
        const seen = isLocal({ id }) && self.activities.find((activity) => activity.id === id);
        if (seen) {
          const record = yield* toGenerator(fetchSearch().then(({ waitForRecord }) => waitForRecord(seen)));
          // Getting the same object back means that no record turned up. Otherwise a copy that a
          // list has brought meanwhile is removed first, so the record stands once, in the place
          // of the phone's entry.
          if (record !== seen)
            self.activities = self.activities
              .filter((activity) => activity.id !== record.id)
              .map((activity) => (activity.id === id ? record : activity));
          return record;
        }
        const { activity } = yield* toGenerator(VornixSdk.getActivity(id));
        if (!activity) throw new Error(`Failed to fetch activity for id: ${id}`);
        return ActivityModel.parse({ ...activity, id: activity.id ?? activity._id });
      }),

      getSdActivityList: flow(function* getSdActivityList(camera: SdCardCamera, day: Date) {
        // A ticket as in listPage: another call or clearSdActivityList replaces it, and the late
        // listing is dropped.
        const run = {};
        self.sdRun = run;
        self.sdRecordings = [];
        const listing = yield* toGenerator(camera.getSdCardInfo());
        if (self.sdRun !== run) return;
        self.sdRecordings = getSdActivityListByDate(listing, day, camera.id);
        self.sdRun = undefined;
      }),
      clearSdActivityList(): void {
        self.sdRun = undefined;
        self.sdRecordings = [];
      },
      removeSdActivityFromList(file: Pick<SdActivity, "deviceId" | "filename">): void {
        self.deletedIds = [...self.deletedIds, idOfFile(file)];
      },
      undoDeleteSdActivity(file: Pick<SdActivity, "deviceId" | "filename">): void {
        self.deletedIds = self.deletedIds.filter((id) => id !== idOfFile(file));
      },

      clearStore(): void {
        // This also clears both tickets, so an answer still on its way for the last user can't
        // fill the next one's list.
        Object.assign(self, freshState());
      },
    };
  });
