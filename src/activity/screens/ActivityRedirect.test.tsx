/*
 * Checks where ActivityRedirect leads, by navigating to it in a home with two cameras and
 * comparing the routes that are left. The first table answers a notification's id directly through
 * getActivity; the second starts from a local activity and a listing that fails at first. Both
 * need start to have finished, as the page waits for devices and subscriptions. Each test ends by
 * restoring its spy and calling end.
 */
import { act } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { Elsewhere, navigation, renderScreens } from "@tests/support/screens";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { ActivityRedirect } from "./ActivityRedirect";

/**
 * Given to Hall and not to Attic, and this is the one difference between the two cameras besides
 * their names.
 */
const onPlan = { "subscription.planConfig": { name: "Premium", billing_cycle: 1, features: {} } };
const clip = { mediaUrl: "recordings/a.mp4", thumbnailUrl: "recordings/a.jpg" };

/** A camera on a plan, and one without. */
async function start() {
  const home = await startHome({
    devices: [
      { product: "HC-IN-1", name: "Hall", settings: onPlan },
      { product: "HC-IN-1", name: "Attic" },
    ],
    customer: { planCode: "premium" },
  });
  const { authenticationStore, subscriptionsStore } = home.stores;
  // Neither request is awaited here; settle gives them time to finish before the screens are
  // drawn.
  void subscriptionsStore.getPlans("halvo");
  void subscriptionsStore.listSubscriptionsByAccount(authenticationStore.profile?.accountId ?? "");
  await settle();
  const { unmount } = renderScreens({
    home: Elsewhere,
    activityRedirect: ActivityRedirect,
    videoView: Elsewhere,
    photoView: Elsewhere,
  });
  return {
    ...home,
    // Unmounts before it stops the home, so that no screen is still drawn from the stores of a
    // stopped one.
    end() {
      unmount();
      home.stop();
    },
  };
}

/**
 * Lists the routes from the bottom of the stack to its top. The redirect replaces itself, so its
 * own name must not be among them.
 */
const shown = () => navigation.getRootState()?.routes.map((route) => route.name);

test.each([
  ["a clip of motion", "Hall", { type: "motion", ...clip }, ["home", "videoView"]],
  ["a photo", "Hall", { type: "manual_picture", ...clip }, ["home", "photoView"]],
  ["a ring that somebody has answered", "Hall", { type: "chime_answered", ...clip }, ["home"]],
  ["a clip that the plan doesn't have", "Attic", { type: "motion", ...clip }, ["home"]],
  ["an event without a recording", "Hall", { type: "motion" }, ["home"]],
])("a notification about %s opens what there is to see", async (_, name, activity, routes) => {
  const home = await start();
  const asked = jest
    .spyOn(VornixSdk, "getActivity")
    .mockResolvedValue({ activity: { id: "1", deviceId: home.device(name).id, ...activity } });
  act(() => navigation.navigate("activityRedirect", { activityId: "1" }));
  await settle();
  await settle();
  expect(shown()).toEqual(routes);
  // Only the clip without a plan needs an explanation; the other cases lead on without a message.
  expect(home.told()).toHaveLength(name === "Attic" ? 1 : 0);
  asked.mockRestore();
  home.end();
});

// These cases take the page's path for what has just happened, which doesn't ask for a plan. That
// is why Attic gets its picture here, though its clip is refused in the table above.
test.each([
  ["opens its clip", "Hall", clip, ["home", "videoView"], 0],
  ["shows its picture without a plan", "Attic", clip, ["home", "photoView"], 0],
  ["says that it isn't ready", "Hall", {}, ["home"], 1],
])("what has just been recorded %s, though an answer got lost", async (_, name, files, routes, told) => {
  const home = await start();
  const deviceId = home.device(name).id;
  const type = "manual_video";
  home.stores.activityStore.addLocalActivity({ type, deviceId });
  const record = { id: "1", type, deviceId, created: new Date().toISOString(), ...files };
  // The first call fails and later ones succeed, so a case passes only if the listing is asked for
  // again.
  const listing = jest
    .spyOn(VornixSdk, "listActivityV2")
    .mockRejectedValueOnce(Object.assign(new Error("No answer"), { data: {} }))
    .mockResolvedValue({ docs: [record], hasMore: false, found: 1, totalCount: 1 });
  act(() => navigation.navigate("activityRedirect", { recordedWith: deviceId }));
  // Moves the test's clock on by 12 seconds, so that the second request gets its turn.
  await act(() => jest.advanceTimersByTimeAsync(12_000));
  await settle();
  expect(shown()).toEqual(routes);
  expect(home.told()).toHaveLength(told);
  listing.mockRestore();
  home.end();
});
