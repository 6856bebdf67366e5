import { deepEqual, equal } from "node:assert/strict";
import type { demoCameras } from "@/demo-cloud/video";
import type { User } from "../user";
import type { Journey } from "./types";

const UNTIL_PICTURE_IS_BACK = 10_000;

/** Notes what the camera's maker is told. Clips take a second. */
function listen({ phone }: User): string[] {
  const told: string[] = [];
  const cameras = phone.app?.read("demoCameras") as typeof demoCameras;
  const { module } = cameras;
  const { stopAllVideoSessions } = module;
  module.startRecording = (_id, done) => done(null);
  module.stopRecording = async (_id, done) => {
    await phone.rest(1000);
    told.push("clip");
    phone.app?.run(() => done(null));
  };
  module.stopAllVideoSessions = () => {
    told.push("end");
    stopAllVideoSessions();
  };
  module.setSendAudio = (on) => void told.push(on ? "open microphone" : "close microphone");
  return told;
}

export async function openCamera(user: User): Promise<void> {
  await user.pressText("Driveway");
  await user.press("Maybe later");
  await user.sees("LIVE");
}

export const takePhoto: Journey = async (user) => {
  const { phone } = user;
  await user.signIn();
  await openCamera(user);
  await user.press("Capture");
  await user.sees("Screenshot saved to activity");
  equal(phone.gallery.length, 1);
};

/** Whoever turns to something else finds what he has recorded until then, and is heard no longer. */
export const leaveCamera: Journey = async (user) => {
  const { phone } = user;
  await user.signIn();
  await openCamera(user);
  const told = listen(user);
  await user.press("Talk");
  await user.press("Record");
  phone.leave();
  await user.wait(30_000);
  deepEqual(told.splice(0), ["open microphone", "close microphone", "clip", "end"]);
  phone.comeBack();
  await user.wait(UNTIL_PICTURE_IS_BACK);
  await user.sees("LIVE");
  equal(told.includes("open microphone"), false);
};

/** Who didn't want to be heard at first changes his mind. Android asks again, and its question hides the picture. */
export const allowMicrophone: Journey = async (user) => {
  const { phone } = user;
  const permission = phone.isIos ? "ios.permission.MICROPHONE" : "android.permission.RECORD_AUDIO";
  phone.refuses.add(permission);
  await user.signIn();
  await openCamera(user);
  phone.refuses.clear();
  const told = listen(user);
  await user.press("Talk");
  if (phone.isIos) return void (await user.sees("Microphone permission"));
  await user.wait(UNTIL_PICTURE_IS_BACK);
  equal(told.at(-1), "open microphone");
};
