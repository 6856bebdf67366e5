import type { Journey } from "./types";

/** Somebody is at the door while the app has ended: the notification leads to him. */
export const ring: Journey = async (user) => {
  const { phone } = user;
  await user.signIn();
  phone.leave();
  user.home.ring("Front door");
  const notification = await user.waitFor("notification", () => phone.notifications[0]);
  phone.stop();

  phone.pressNotification(notification);
  await user.sees("Front door");
  await user.sees("Talk");
};
