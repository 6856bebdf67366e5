import { equal } from "node:assert/strict";
import type { Notification } from "../phone";
import type { User } from "../user";
import { UNTIL_RESTARTED } from "./longAbsence";
import type { Journey } from "./types";

/** Somebody is at the door while the app isn't in front. */
function hearRing(user: User): Promise<Notification> {
  user.home.ring("Front door");
  return user.waitFor("notification", () => user.phone.notifications.at(-1));
}

/** The app has ended meanwhile. The notification starts it, and leads to the door. */
export const ring: Journey = async (user) => {
  const { phone } = user;
  await user.signIn();
  phone.leave();
  const notification = await hearRing(user);
  phone.stop();
  phone.pressNotification(notification);
  await user.sees("Front door");
  await user.press("Answer");
};

const UNTIL_GONE = 10 * 60_000;

/** Nobody waits at the door any more: the notification leads to what it saw, and whoever opens the app finds none. */
export const missedRing: Journey = async (user) => {
  const { phone } = user;
  await user.signIn();
  for (const hasEnded of [false, true]) {
    phone.leave();
    const notification = await hearRing(user);
    if (hasEnded) phone.stop();
    await phone.clock.pass(UNTIL_GONE);
    phone.pressNotification(notification);
    await user.sees("Use as Thumbnail");
    await user.press("Back");
  }
  phone.leave();
  await hearRing(user);
  phone.stop();
  await phone.clock.pass(UNTIL_GONE);
  phone.start();
  await user.waitFor("empty tray", () => phone.notifications.length === 0);
};

/** The phone had no signal while somebody was at the door. Whoever is in the app isn't sent there any more. */
export const lateRing: Journey = async (user) => {
  const { phone } = user;
  const hearLate = async () => {
    phone.loseSignal();
    user.home.ring("Front door");
    await user.wait(UNTIL_GONE);
    phone.findSignal();
    await user.wait(1000);
  };
  await user.signIn();
  await hearLate();
  equal(user.texts.includes("Someone is at the door"), false);
  phone.leave();
  await hearLate();
  phone.pressNotification(phone.notifications[0]);
  await user.sees("Use as Thumbnail");
};

/** Whoever comes back after a long time by a notification stays at the door, where the app would start afresh. */
export const ringAfterAbsence: Journey = async (user) => {
  const { phone } = user;
  await user.signIn();
  phone.leave();
  await user.wait(16 * 60_000);
  phone.pressNotification(await hearRing(user));
  await user.press("Answer");
  await user.wait(UNTIL_RESTARTED);
  equal(phone.restarts, 0);
  await user.sees("Front door");
};
