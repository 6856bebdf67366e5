/*
 * Checks that an activity with both a picture and a clip in the cloud opens as its clip, unless
 * its type or its settings make it a picture; then the picture's place is handed out.
 */
import { clipOf, getUrlDownload } from "./recordings";
import { ActivityModel } from "./records";

const stored = { thumbnailUrl: "bucket/a.jpg", mediaUrl: "bucket/a.mp4" };

test.each([
  ["a clip", { type: "motion", ...stored }, "bucket/a.mp4"],
  ["a photo", { type: "manual_picture", ...stored }, undefined],
  [
    "a picture that the device sent",
    { type: "motion", ...stored, settings: { movement_detect_pic: "x" } },
    undefined,
  ],
])("%s opens as what it is", (_, fields, clip) => {
  const activity = ActivityModel.parse({ id: "1", ...fields });
  expect(clipOf(activity)).toBe(clip);
  expect(getUrlDownload(activity)).toBe(clip ?? stored.thumbnailUrl);
});
