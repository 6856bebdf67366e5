import { equal } from "node:assert/strict";
import type { Journey } from "./types";

const MINUTE = 60_000;

/** After a quarter of an hour the app starts afresh, on the dashboard. */
export const longAbsence: Journey = async (user) => {
  const { phone } = user;
  const beAway = async (minutes: number) => {
    phone.leave();
    await user.wait(minutes * MINUTE);
    phone.comeBack();
    await user.wait(5_000);
  };
  await user.signIn();
  await user.press("Account");
  await beAway(14);
  await user.sees("Location management");
  equal(phone.restarts, 0);

  await beAway(16);
  equal(phone.restarts, 1);
  await user.sees("Living room lamp");
};
