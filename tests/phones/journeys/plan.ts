import type { Journey } from "./types";

/** On the page that stands for the account dashboard: phones have it with them, and it can't tell the cloud by itself. */
export const pausePlan: Journey = async (user) => {
  await user.signIn();
  await user.press("Account");
  await user.press(/^My Plan/);
  await user.press(/^View details/);
  await user.follow("Pause for a month");
  await user.sees(/^Paused until/);
};
