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
