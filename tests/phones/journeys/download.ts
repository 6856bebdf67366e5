import { deepEqual, equal, match } from "node:assert/strict";
import type { VornixSdk } from "@/core/sdk/vornixSdk";
import type { User } from "../user";
import type { Journey } from "./types";

/** Opens the photo of somebody who came by while the user was away, and presses "Download". */
async function downloadPhoto(user: User): Promise<void> {
  const { phone } = user;
  await user.signIn();
  phone.leave();
  user.home.detect("Driveway", "person");
  await user.wait(60_000);
  phone.comeBack();

  await user.press("Activity");
  await user.pressText("Person detected");
  await user.press("Download");
}

/** Whoever downloads a photo finds it in his gallery, and nothing more. */
async function findPhoto(user: User, original: RegExp): Promise<void> {
  const { phone } = user;
  await downloadPhoto(user);
  await user.answer("Download completed successfully", "OK");
  equal(phone.gallery.length, 1);
  match(phone.gallery[0], original);
  // Nobody could delete a copy of the app's own.
  deepEqual(
    [...phone.files.keys()].filter((path) => path.includes("_Driveway_")),
    [],
  );
}

/** The demo home's pictures come with the app. */
export const download: Journey = (user) => findPhoto(user, /driveway/);

/** Those of a cloud have to be fetched. */
export const downloadFromCloud: Journey = async (user) => {
  const cloud = user.phone.app?.read("VornixSdk") as typeof VornixSdk;
  cloud.getPresignedS3Url = async () => "https://recordings.test/photo.jpg";
  await findPhoto(user, /recordings/);
};

/** An iPhone asks for its photos once. From then on only the settings help. */
export const refusedDownload: Journey = async (user) => {
  const { phone } = user;
  if (!phone.isIos) return;
  phone.refuses.add("ios.permission.PHOTO_LIBRARY_ADD_ONLY");
  await downloadPhoto(user);
  await user.answer(/in your phone's settings/, "Open settings");
  deepEqual(phone.opened, ["settings"]);
};
