/*
 * Runs useDownloads in a simulated home with one device on a paid plan, and checks how saving two
 * photos ends: after a change of session, with both saved, and with a phone that refuses its
 * gallery. Addresses are signed one by one as the hook gets to each photo, so the number of
 * signing calls tells how far it came. The spy is therefore cleared once the page is open.
 */
import { openPage, settle, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { phone } from "@tests/support/phone";
import { Platform } from "react-native";
import { startSession } from "@/common/session";
import { Permissions } from "@/core/permissions";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { fileAt } from "@/platform/files";
import { ActivityModel } from "../data/records";
import { useDownloads } from "./useDownloads";

let home: Awaited<ReturnType<typeof startHome>>;
let page: Awaited<ReturnType<typeof openPage<ReturnType<typeof useDownloads>>>>;
const signing = jest.spyOn(VornixSdk, "getPresignedS3Url");

beforeEach(async () => {
  const onPlan = { "subscription.planConfig": { name: "Premium", billing_cycle: 1, features: {} } };
  home = await startHome({
    devices: [{ product: "HC-IN-1", name: "Hall", settings: onPlan }],
    customer: { planCode: "premium" },
  });
  const { authenticationStore, subscriptionsStore } = home.stores;
  // The hook's plan check reads the subscriptions store, so plans and subscriptions are asked for
  // and settled before the page opens.
  void subscriptionsStore.getPlans("halvo");
  void subscriptionsStore.listSubscriptionsByAccount(authenticationStore.profile?.accountId ?? "");
  await settle();
  page = await openPage(() => useDownloads(() => undefined));
  signing.mockClear();
});
afterEach(() => {
  page.close();
  home.stop();
});

const ADDRESS = "https://cloud.example.com/photo.jpg";

async function saveTwoPhotos(): Promise<void> {
  const deviceId = home.device("Hall").id;
  const photos = ["1", "2"].map((id) =>
    ActivityModel.parse({ id, deviceId, type: "photo", thumbnailUrl: `recordings/${deviceId}/${id}.jpg` }),
  );
  await page.do(({ onDownloadActivities }) => onDownloadActivities(photos));
}

/**
 * onDownloadActivities starts the saving without returning its promise, so the tests have to let
 * time pass instead of awaiting the end.
 */
async function waitLong(): Promise<void> {
  for (let wait = 0; wait < 20; wait += 1) await settle();
}

test("whoever signs in while recordings are being saved doesn't go on with it, nor hears how it went", async () => {
  // The delay keeps the first signing open while another session starts. The count staying at 1
  // shows that the second photo was never asked for.
  home.cloud.delay("getPresignedS3Url", 5000);
  await saveTwoPhotos();
  expect(signing).toHaveBeenCalledTimes(1);
  startSession();
  await waitLong();
  expect(signing).toHaveBeenCalledTimes(1);
  expect(home.told()).toEqual([]);
});

test("what is saved lies in the gallery only", async () => {
  signing.mockResolvedValueOnce(ADDRESS).mockResolvedValueOnce(ADDRESS);
  // Each call gets a new Response, because a body can be read only once.
  const answer = jest.spyOn(globalThis, "fetch").mockImplementation(async () => new Response("picture"));
  await saveTwoPhotos();
  await waitLong();
  // Two entries show that both photos reached the gallery, and false for each that the downloaded
  // file was removed afterwards.
  expect(phone.gallery.map((address) => fileAt(address).exists)).toEqual([false, false]);
  expect(home.told()).toEqual([]);
  answer.mockRestore();
});

test("a phone that refuses its gallery is asked once, and its user hears where to allow it", async () => {
  const version = jest.spyOn(Platform, "Version", "get").mockReturnValue(28);
  // One answer is enough, as the refusal at the first photo ends the loop.
  signing.mockResolvedValueOnce(ADDRESS);
  phone.answers.set(Permissions.PHOTO, "blocked");
  await saveTwoPhotos();
  await waitLong();
  expect(signing).toHaveBeenCalledTimes(1);
  expect(home.told()).toEqual([expect.stringContaining("in your phone's settings")]);
  takeComplaints();
  version.mockRestore();
});
