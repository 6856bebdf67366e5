import { equal } from "node:assert/strict";
import { beAway } from "./longAbsence";
import type { Journey } from "./types";

const CATALOGUE = "Which device do you want to add?";

/** A link leads somewhere when it starts the app. The system tells it again after a restart, where it means nothing. */
export const oldLink: Journey = async (user) => {
  const { phone } = user;
  await user.signIn();
  phone.launchLink = "quenmorsmart://pairing";
  phone.start();
  await user.sees(CATALOGUE);
  await user.press("Back");

  await beAway(user, 16);
  await user.sees("Living room lamp");
  equal(user.texts.includes(CATALOGUE), false, "The app follows the link that once started it");
};
