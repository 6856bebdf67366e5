import { openPage, settle, startHome } from "@tests/support/devicePage";
import { startSession } from "@/common/session";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { ActivityModel } from "../data/records";
import { useDownloads } from "./useDownloads";

test("whoever signs in while recordings are being saved doesn't go on with it, nor hears how it went", async () => {
  const onPlan = { "subscription.planConfig": { name: "Premium", billing_cycle: 1, features: {} } };
  const home = await startHome({
    devices: [{ product: "HC-IN-1", name: "Hall", settings: onPlan }],
    customer: { planCode: "premium" },
  });
  const { authenticationStore, subscriptionsStore } = home.stores;
  void subscriptionsStore.getPlans("halvo");
  void subscriptionsStore.listSubscriptionsByAccount(authenticationStore.profile?.accountId ?? "");
  await settle();
  const page = await openPage(() => useDownloads(() => undefined));
  const deviceId = home.device("Hall").id;
  const photo = (id: string) =>
    ActivityModel.parse({ id, deviceId, type: "photo", thumbnailUrl: `recordings/${deviceId}/${id}.jpg` });

  const signing = jest.spyOn(VornixSdk, "getPresignedS3Url");
  home.cloud.delay("getPresignedS3Url", 5000);
  await page.do(({ onDownloadActivities }) => onDownloadActivities([photo("1"), photo("2")]));
  expect(signing).toHaveBeenCalledTimes(1);
  startSession();
  for (let wait = 0; wait < 20; wait += 1) await settle();
  expect(signing).toHaveBeenCalledTimes(1);
  expect(home.told()).toEqual([]);
  signing.mockRestore();
  page.close();
  home.stop();
});
