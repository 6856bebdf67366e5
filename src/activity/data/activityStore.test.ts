/*
 * Drives the activity store against a demo cloud on a fake clock, so answers arrive when a test
 * moves the time on with wait. Each test begins signed in, with the first page loaded. News then
 * comes from the cloud's live channel, from local camera events or straight through the event
 * listeners, and the tests read what the store shows or count the calls of listing. A request that
 * needs the clock is started first and awaited only after or along with a wait.
 */
import { appStores } from "@tests/support/appStores";
import { startDemoCloud } from "@tests/support/demoCloud";
import { takeComplaints } from "@tests/support/jestSetup";
import { tellEventListeners } from "@/common/eventListeners";
import type { RootStore } from "@/core/rootStore";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { DEMO_ACCOUNT, EMPTY_ACCOUNT } from "@/demo-cloud";
import { noteEvent } from "@/demo-cloud/activity/journal";
import { VornixMove } from "@/live-video";
import { setSubscriptionsPluginRootStore } from "@/subscriptions";
import { setupRootStoreEventSubscriptions } from "./reactions";
import { type ActivityFilters, initialActivityFilters } from "./request";
import type { DaySection } from "./sections";

const NOW = new Date(2026, 11, 24, 15, 30);
/**
 * Midnight in local time, like the titles of the sections. Day numbers below one roll back into
 * the month before: daysAgo(29) is day 24 - 29 = -5 of December, which is 25 November.
 */
const daysAgo = (days: number) => new Date(2026, 11, 24 - days);

let cloud: ReturnType<typeof startDemoCloud>;
let stores: RootStore;
let listing: jest.SpyInstance;

const store = () => stores.activityStore;
const wait = (ms = 100) => jest.advanceTimersByTimeAsync(ms);
const dayOf = ({ title }: DaySection) => title.getDate();

async function signIn({ email, password } = DEMO_ACCOUNT): Promise<void> {
  // Kept and awaited later: awaiting it at once would stall on any timer behind it, as nothing
  // would move the clock. The last wait gives the first list time to arrive.
  const signedIn = stores.authenticationStore.authenticateByEmail("halvo", email, password);
  await wait();
  await signedIn;
  await wait();
}

beforeEach(async () => {
  jest.useFakeTimers({ now: NOW });
  cloud = startDemoCloud({ demoHome: true, signedIn: false });
  stores = appStores();
  setSubscriptionsPluginRootStore(stores);
  setupRootStoreEventSubscriptions(stores);
  // Must be in place before the sign-in, so that the sign-in's own list is the first recorded
  // call.
  listing = jest.spyOn(VornixSdk, "listActivityV2");
  await signIn();
});

afterEach(() => {
  listing.mockRestore();
  jest.useRealTimers();
});

test("the newest activities are there after the sign-in, and older ones follow to the end of the plan's history", async () => {
  expect(store().shownActivities.length).toBeGreaterThan(15);
  expect(listing.mock.calls[0]?.[5]).toBe("20");
  // wantMore only raises a flag, and the page is fetched in answer to it during the wait. The
  // limit of 200 ends the loop should hasMore never turn false.
  for (let page = 0; store().hasMore && page < 200; page += 1) {
    store().wantMore();
    await wait(10);
  }
  const days = store().sections.map(({ title }) => title.getTime());
  // Today and the 29 days before it, each with a section of its own and without a gap.
  expect(days).toEqual(Array.from({ length: 30 }, (_, index) => daysAgo(index).getTime()));
  const ids = store().shownActivities.map(({ id }) => id);
  expect(new Set(ids).size).toBe(ids.length);
});

test("the newest choice of day and filter wins, however late an older one is answered", async () => {
  // Three requests are overtaken here: the older page, day 9, and day 5 without the filter. Only
  // the last one, day 5 with the filter, may fill the list.
  cloud.delay("listActivityV2", 5000);
  store().wantMore();
  await wait();
  expect(store().loadingMore).toBe(true);

  cloud.delay("listActivityV2", 3000);
  store().setSelectedDate(daysAgo(9));
  // The old list goes before the cloud has answered, so activities of another day never stand
  // under the new choice.
  expect([store().shownActivities.length, store().attempting]).toEqual([0, true]);
  store().setSelectedDate(daysAgo(5));
  store().applyFiltersAndRefresh({
    deviceIds: [cloud.idOf("Driveway")],
    eventTypes: ["MOTION"],
    locationIds: [],
  });
  await wait();
  const shown = store().shownActivities;
  expect(new Set(shown.map(({ deviceId, type }) => [deviceId, type].join()))).toEqual(
    new Set([`${cloud.idOf("Driveway")},motion`]),
  );
  expect(store().sections.map(dayOf)[0]).toBe(daysAgo(5).getDate());
  // Longer than both delays of 5000 and 3000 ms, so the late answers have come by now and must
  // have changed nothing.
  await wait(10_000);
  expect(store().shownActivities).toEqual(shown);
});

test("whoever follows what is new sees the new day, whoever has chosen a day stays with it", async () => {
  const refreshTomorrow = async () => {
    jest.setSystemTime(new Date(2026, 11, 25, 8));
    await Promise.all([store().listActivitiesV2WithFilters(), wait()]);
    return store().sections.map(dayOf)[0];
  };
  // No day is chosen, so the selected date moves with the clock from the 24th to the 25th.
  expect(await refreshTomorrow()).toBe(25);
  jest.setSystemTime(NOW);
  store().setSelectedDate(daysAgo(1));
  // Yesterday is stored as a fixed day, the 23rd, and a later today doesn't shift it.
  expect(await refreshTomorrow()).toBe(23);
});

test("a failed list is no empty day: it is asked for again, for what is chosen by then", async () => {
  cloud.refuse("listActivityV2");
  store().setSelectedDate(daysAgo(3));
  await wait();
  // Still 0 and not 1, since only an answered request counts. That is how an empty day differs
  // from one that couldn't be loaded.
  expect(store().activityListFetches).toBe(0);
  await wait(1000);
  expect(store().activityListFetches).toBe(1);
  expect(store().sections.map(dayOf)[0]).toBe(daysAgo(3).getDate());

  const before = store().shownActivities.length;
  cloud.lose("listActivityV2");
  // A lost page leaves the wish for more standing and the list as it was, so the next attempt can
  // go on from the same place.
  store().wantMore();
  await wait();
  expect(store().shownActivities).toHaveLength(before);
  await wait(1000);
  expect(store().shownActivities.length).toBeGreaterThan(before);
  takeComplaints();
});

test("one odd record costs itself, and the next account sees nothing of the last one's choice", async () => {
  const docs = [null, { id: 7, type: "motion" }, { id: "a", type: null, created: "yesterday" }];
  // With hasMore false the history is complete, so the sections reach back over all 30 days: one
  // activity under today and 29 empty days.
  listing.mockResolvedValueOnce({ docs, hasMore: false });
  await Promise.all([store().listActivitiesV2WithFilters(), wait()]);
  expect(store().shownActivities).toHaveLength(1);
  expect(store().sections.map(({ data }) => data.length)).toEqual([1, ...Array(29).fill(0)]);
  expect(takeComplaints().length).toBeGreaterThan(0);
  store().applyFiltersAndRefresh({ deviceIds: ["somebody's"], eventTypes: [], locationIds: [] });
  const signedOut = stores.authenticationStore.logout();
  await wait();
  await signedOut;
  await signIn(EMPTY_ACCOUNT);
  expect(store().filters.deviceIds).toEqual([]);
  // No activities but one answered list: this account really has none, which a list that was never
  // loaded couldn't tell.
  expect([store().shownActivities.length, store().activityListFetches]).toEqual([0, 1]);
  expect(store().retentionDays).toBe(1);
});

test("what happens now shows at once; a photo gets its picture, a refused one leaves", async () => {
  const [before] = store().shownActivities;
  cloud.ring("Front door");
  expect(store().shownActivities[0]).toMatchObject({ type: "chime", deviceId: cloud.idOf("Front door") });
  // The very same object, so the ring was put on top of the list and nothing was loaded anew.
  expect(store().shownActivities[1]).toBe(before);

  const move = VornixMove.getInstance();
  const deviceId = cloud.idOf("Driveway");
  // Two photos are taken and the first one is then reported as failed. Just one may remain above
  // the ring.
  const { onFailure } = move.fireLocalCameraEvent("SnapShot", deviceId) ?? {};
  move.fireLocalCameraEvent("SnapShot", deviceId);
  onFailure?.();
  const [photo, ring] = store().shownActivities;
  expect([photo?.type, ring?.type]).toEqual(["manual_picture", "chime"]);
  expect(store().latestThumbnailForDevice(deviceId)).toMatch(/\.jpg$/);
});

test("what happens now shows only where the user's filter and day have room for it", async () => {
  const newest = () => store().shownActivities[0]?.type;
  // The store asks the location store which devices belong to a chosen location and takes an
  // unknown location to have none, so the locations have to be loaded first.
  await Promise.all([stores.locationStore.listLocations(), wait()]);
  const choose = async (filters: Partial<ActivityFilters>) => {
    store().applyFiltersAndRefresh({ ...initialActivityFilters, ...filters });
    await wait();
  };
  await choose({ deviceIds: [cloud.idOf("Driveway")] });
  cloud.ring("Front door");
  expect(newest()).not.toBe("chime");
  cloud.detect("Driveway", "person");
  expect(newest()).toBe("person");

  await choose({ eventTypes: ["MOTION"], locationIds: [cloud.customer.locations[0]?.locationId ?? ""] });
  // An activity has to fit both the type and the place. The vehicle at the boat dock and the ring
  // stay out, so a plain motion is still the newest; the person at the front door gets in, because
  // MOTION covers detected persons too.
  cloud.detect("Boat dock", "vehicle");
  cloud.ring("Front door");
  expect(newest()).toBe("motion");
  cloud.detect("Front door", "person");
  expect(newest()).toBe("person");

  await choose({});
  store().setSelectedDate(daysAgo(1));
  await wait();
  // The ring belongs to the 24th, which is later than the chosen 23rd, so it must not open a
  // section above it.
  cloud.ring("Front door");
  expect(store().sections.map(dayOf)[0]).toBe(23);
});

test("what happened while the phone heard nothing is added above what is there", async () => {
  // A second page is loaded first, to prove that catching up keeps what the user has scrolled to.
  store().wantMore();
  await wait();
  const before = store().shownActivities;
  cloud.dropLiveChannel();
  cloud.ring("Front door");
  // The first attempt to catch up gets no answer, so the ring can only come from the one that
  // follows within the 1100 ms.
  cloud.lose("listActivityV2");
  tellEventListeners((listener) => listener.onOpen?.(5000));
  await wait(1100);
  expect(store().shownActivities[0]).toMatchObject({ type: "chime", thumbnailUrl: expect.any(String) });
  expect(store().shownActivities.slice(1)).toEqual(before);

  // More than a page of it.
  for (let ring = 0; ring < 25; ring += 1) cloud.ring("Front door");
  tellEventListeners((listener) => listener.onOpen?.(5000));
  await wait();
  // 25 new rings and the one from before make 26. They don't fit on one page, so the store has to
  // go on to a second before it meets what it knows.
  expect(store().shownActivities.slice(26)).toEqual(before);

  // More than anybody would read: the list begins anew.
  for (let ring = 0; ring < 120; ring += 1) cloud.ring("Front door");
  tellEventListeners((listener) => listener.onOpen?.(5000));
  await wait();
  // Five pages of 20 make 100, and 120 new rings lie above what was known. The pages never reach
  // it, so the old part is dropped instead of being shown below a gap.
  expect(store().shownActivities).toHaveLength(100);
  expect(store().hasMore).toBe(true);
  takeComplaints();
});

test("what only the cloud can tell of is fetched when somebody looks at the list", async () => {
  const before = store().shownActivities;
  const asked = listing.mock.calls.length;
  cloud.change("Coffee maker", "powerStateOn", true);
  await wait(5000);
  // Nobody looks at the list, so the change costs no request yet.
  expect(listing.mock.calls.length).toBe(asked);
  store().setInSight(true);
  await wait();
  expect(store().shownActivities[0]).toMatchObject({ deviceId: cloud.idOf("Coffee maker") });
  expect(store().shownActivities.slice(1)).toEqual(before);
  cloud.change("Coffee maker", "powerStateOn", false);
  await wait(3000);
  expect(store().shownActivities.slice(2)).toEqual(before);
  await wait(60_000);
  // One request when the list came in sight and one for the second change. A minute without news
  // adds none, so the list isn't fetched at intervals.
  expect(listing.mock.calls.length).toBe(asked + 2);
});

test("what happens while a list is on its way shows once", async () => {
  cloud.delay("listActivityV2", 3000);
  const list = store().listActivitiesV2WithFilters();
  await wait(1000);
  // The ring comes 1000 ms after the list was asked for and 2000 ms before its answer. The phone
  // has then seen it itself, and the cloud may list it as well.
  cloud.ring("Front door");
  await Promise.all([list, wait(3000)]);
  expect(
    store()
      .shownActivities.slice(0, 2)
      .map(({ type }) => type),
  ).toEqual(["chime", expect.not.stringMatching("chime")]);
});

test("what the phone has seen recorded becomes the cloud's record, once that is there", async () => {
  const move = VornixMove.getInstance();
  const deviceId = cloud.idOf("Driveway");
  move.fireLocalCameraEvent("RecordVideo", deviceId);
  await wait(18_000);
  move.fireLocalCameraEvent("StopRecordVideo", deviceId);
  const id = store().latestOf(deviceId, ["manual_video"])?.id ?? "";
  // Not awaited yet: the search has to be under way before the cloud notes its record 3000 ms
  // later.
  const found = store().getActivityById(id);
  await wait(3000);
  const [device] = cloud.customer.devices.filter(({ vornixDeviceId }) => vornixDeviceId === deviceId);
  const record = noteEvent(cloud.customer, device, { type: "manual_video" });
  await wait(1000);
  expect(await found).toMatchObject({ id: record.id, thumbnailUrl: expect.any(String) });
  // The record has taken the place of the phone's own entry, under the cloud's id.
  expect(store().shownActivities[0].id).toBe(record.id);

  move.fireLocalCameraEvent("SnapShot", deviceId);
  const [photo] = store().shownActivities;
  const missing = store().getActivityById(photo.id);
  await wait(12_000);
  // The cloud never notes this photo, so the search gives up within 12 seconds and hands back the
  // phone's own activity unchanged.
  expect(await missing).toBe(photo);
  expect(store().shownActivities[0]).toBe(photo);

  // It also knows what became of a ring meanwhile.
  cloud.ring("Front door");
  const [ring] = store().shownActivities;
  // The answer goes to the cloud under its own id for the ring, the latest happening; the phone's
  // entry still says chime until it is opened.
  const answered = VornixSdk.respondToEvent(
    { eventType: "chime" },
    cloud.customer.happenings?.at(-1)?.id ?? "",
  );
  const opened = store().getActivityById(ring.id);
  await Promise.all([answered, wait()]);
  expect(await opened).toMatchObject({ type: "chime_answered" });
});

test("a ring that is answered at the camera's own page isn't counted as missed", async () => {
  await Promise.all([stores.devicesStore.fetchDeviceList(), wait()]);
  store().setInSight(true);
  cloud.ring("Front door");
  await wait();
  stores.devicesStore.getDevice(cloud.idOf("Front door"))?.settleRing(true);
  await wait(3000);
  expect(store().shownActivities[0].type).toBe("chime_answered");
});

test("a picture belongs to the newest photo, though the one before the sign-out never got any", async () => {
  const move = VornixMove.getInstance();
  const deviceId = cloud.idOf("Driveway");
  move.fireLocalCameraEvent("SnapShot", deviceId);
  const signedOut = stores.authenticationStore.logout();
  await wait();
  await signedOut;
  await signIn();
  move.fireLocalCameraEvent("SnapShot", deviceId);
  // The event names the camera but no photo. A photo still waiting from before the sign-out would
  // take the picture if it weren't forgotten.
  const event = { event_type: "device_thumbnail_update", device_id: deviceId, thumbnail_url: "new.jpg" };
  tellEventListeners((listener) => listener.onMessage?.(event));
  expect(store().shownActivities[0]).toMatchObject({ type: "manual_picture", thumbnailUrl: "new.jpg" });
});

test("deleted activities stay away while they can still be restored, also from a new list", async () => {
  const ids = store()
    .shownActivities.slice(0, 3)
    .map(({ id }) => id);
  const shown = () => store().shownActivities.filter(({ id }) => ids.includes(id)).length;
  store().removeActivitiesFromList(ids);
  // The cloud hasn't been told of the deletion yet, so its new list still holds all three; the
  // store has to leave them out itself.
  await Promise.all([store().listActivitiesV2WithFilters(), wait()]);
  expect(shown()).toBe(0);
  store().undoDeleteActivity(ids);
  expect(shown()).toBe(3);
  const deleted = store().deleteActivities(ids);
  await wait();
  await deleted;
  expect(cloud.customer.deletedActivities).toEqual(ids);
});

test("what another phone has deleted doesn't keep the rest", async () => {
  const ids = store()
    .shownActivities.slice(0, 3)
    .map(({ id }) => id);
  cloud.customer.deletedActivities = [ids[1]];
  store().removeActivitiesFromList(ids);
  await Promise.all([store().deleteActivities(ids), wait()]);
  // Compared as sets, because the one that was gone already comes first in the cloud's list and
  // the others follow it.
  expect(new Set(cloud.customer.deletedActivities)).toEqual(new Set(ids));
  takeComplaints();
});

test("what has only just shown up can be deleted like everything else", async () => {
  cloud.detect("Front door", "person");
  cloud.ring("Front door");
  const [ring] = store().shownActivities;
  store().removeActivitiesFromList([ring.id]);
  await Promise.all([store().deleteActivities([ring.id]), wait()]);
  await Promise.all([store().listActivitiesV2WithFilters(), wait()]);
  // The person was seen at the same camera just before the ring and must not be taken for its
  // record. The cloud's record has the type motion with the name beside it, while the phone's own
  // has the type person.
  expect(store().shownActivities[0]).toMatchObject({ type: "motion", detectionNames: ["person"] });
});

test("what the phone has seen can be deleted after a busy hour", async () => {
  cloud.ring("Front door");
  const [ring] = store().shownActivities;
  // 25 detections over 50 minutes push the ring's record off the cloud's first page of 20, so the
  // search has to look further than that.
  for (let visitors = 0; visitors < 25; visitors += 1) {
    await wait(120_000);
    cloud.detect("Front door");
  }
  store().removeActivitiesFromList([ring.id]);
  await Promise.all([store().deleteActivities([ring.id]), wait()]);
  expect(cloud.customer.deletedActivities).toHaveLength(1);
});

test("a motion that is deleted while it goes on stays away", async () => {
  const device_id = cloud.idOf("Driveway");
  cloud.dropLiveChannel();
  cloud.detect("Driveway");
  // Only the start is told, so the phone's entry is a motion still going on, while the cloud has
  // its own record of it from detect.
  const event = { event_type: "motion", event_subtype: "motion_start", device_id };
  tellEventListeners((listener) => listener.onMessage?.(event));
  const [motion] = store().shownActivities;
  store().removeActivitiesFromList([motion.id]);
  await Promise.all([store().deleteActivities([motion.id]), wait()]);
  expect(cloud.customer.deletedActivities).toHaveLength(1);
});

test("what has only just shown up and was deleted doesn't come with a new list while it can still be restored", async () => {
  cloud.ring("Front door");
  const [ring] = store().shownActivities;
  store().removeActivitiesFromList([ring.id]);
  await Promise.all([store().listActivitiesV2WithFilters(), wait()]);
  // The new list brings the cloud's record under an id the user never deleted. It has to be
  // recognised as the ring's.
  expect(store().shownActivities[0]?.type).not.toBe("chime");
  store().undoDeleteActivity([ring.id]);
  expect(store().shownActivities[0]?.type).toBe("chime");
  const [record] = store().shownActivities;
  store().removeActivitiesFromList([record.id]);
  await Promise.all([store().deleteActivities([record.id]), wait()]);
  expect(cloud.customer.deletedActivities).toEqual([record.id]);
});

test("what has only just shown up comes back, also in a new list, when the cloud refuses to delete it", async () => {
  cloud.ring("Front door");
  const [ring] = store().shownActivities;
  store().removeActivitiesFromList([ring.id]);
  cloud.refuse("deleteActivity");
  // The expectation is attached before the clock moves, so the rejection finds a handler when it
  // comes.
  const refusal = expect(store().deleteActivities([ring.id])).rejects.toThrow();
  await wait();
  await refusal;
  // Only the phone's id is known here. The store itself must have given back the cloud's id that
  // it found for the deletion.
  store().undoDeleteActivity([ring.id]);
  await Promise.all([store().listActivitiesV2WithFilters(), wait()]);
  expect(store().shownActivities[0]).toMatchObject({ type: "chime", deviceId: ring.deviceId });
  takeComplaints();
});
