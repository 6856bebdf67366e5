import { equal } from "node:assert/strict";
import type { VornixSdk } from "@/core/sdk/vornixSdk";
import type { Journey } from "./types";

/** Saves the photo of somebody who came by while the user was away. */
export const download: Journey = async (user) => {
  const { phone } = user;
  await user.signIn();
  // The demo home's pictures come with the app. Those of a cloud have to be fetched.
  const cloud = phone.app?.read("VornixSdk") as typeof VornixSdk;
  cloud.getPresignedS3Url = async () => "https://recordings.test/photo.jpg";
  phone.leave();
  user.home.detect("Driveway", "person");
  await user.wait(60_000);
  phone.comeBack();

  await user.press("Activity");
  await user.pressText("Person detected");
  await user.press("Download");
  await user.answer("Download completed successfully", "OK");
  equal(phone.gallery.length, 1);
};
