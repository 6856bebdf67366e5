/*
 * Runs raw payloads through the mapping and compares only the fields that a case names, so the
 * changing `receivedAt` doesn't matter.
 */
import { mapNativeNotificationToVornixNotification } from "./mapNativeNotification";

it.each([
  [
    "the kind of event wins over the category",
    { category: "chime", data: { eventType: "motion" } },
    { eventType: "motion" },
  ],
  ["an unknown kind counts for nothing", { eventType: "party", category: "chime" }, { eventType: "chime" }],
  ["nothing usable", 7, { eventType: "default", source: "vornix" }],
  [
    "fields inside the data",
    { imageUrl: "", data: { imageUrl: "a.jpg", activityId: "a1" } },
    { imageUrl: "a.jpg", activityId: "a1" },
  ],
  [
    "an advertisement",
    { wzrk_pn: "true", wzrk_dl: "app://plans", nt: "Save", nm: "Now" },
    { source: "clevertap", url: "app://plans", title: "Save", body: "Now" },
  ],
])("reads %s", (_case, payload, expected) => {
  // The advertisement carries `wzrk_pn`, which counts on every platform, so its case doesn't
  // depend on which one the tests run as.
  const notification = mapNativeNotificationToVornixNotification({ identifier: "1", payload });
  expect(notification).toMatchObject({ id: "1", ...expected });
});
