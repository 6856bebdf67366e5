/*
 * Tries an absence on each side of the limit: 14 minutes leave the page open with 0 restarts, 16
 * bring the count to 1 and the dashboard back.
 */
import { equal } from "node:assert/strict";
import type { User } from "../user";
import type { Journey } from "./types";

const MINUTE = 60_000;
export const UNTIL_RESTARTED = 5_000;

export async function beAway({ phone }: User, minutes: number): Promise<void> {
  phone.leave();
  await phone.clock.pass(minutes * MINUTE);
  phone.comeBack();
  // The clock stands still by itself, so what the return sets off needs this time to happen.
  await phone.clock.pass(UNTIL_RESTARTED);
}

/** After a quarter of an hour the app starts afresh, on the dashboard. */
export const longAbsence: Journey = async (user) => {
  const { phone } = user;
  await user.signIn();
  await user.press("Account");
  await beAway(user, 14);
  await user.sees("Location management");
  equal(phone.restarts, 0);

  await beAway(user, 16);
  equal(phone.restarts, 1);
  await user.sees("Living room lamp");
};
