import { equal } from "node:assert/strict";
import type { VornixSdk } from "@/core/sdk/vornixSdk";
import type { Journey } from "./types";

/** Saves a photo that a camera took. */
export const download: Journey = async (user) => {
  const { app, gallery } = user.phone;
  await user.signIn();
  // The demo home's pictures come with the app. Those of a cloud have to be fetched.
  const cloud = app?.read("VornixSdk") as typeof VornixSdk;
  cloud.getPresignedS3Url = async () => "https://recordings.test/photo.jpg";

  await user.press("Activity");
  await user.pressText("Person detected");
  await user.press("Download");
  await user.answer("Download completed successfully", "OK");
  equal(gallery.length, 1);
};
