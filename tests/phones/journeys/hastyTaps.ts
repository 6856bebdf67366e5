import { ok } from "node:assert/strict";
import type { Journey } from "./types";

const PACE_MS = 300;

/** Whoever taps on and on at one place opens an automation, and deletes none. */
export const hastyTaps: Journey = async (user) => {
  await user.signIn();
  await user.press("Rules");
  await user.press(/^Bedtime.*Every/, PACE_MS);
  for (let taps = 0; taps < 5; taps += 1) await user.press("Delete automation", PACE_MS);
  ok(!user.texts.includes("Undo"), "The automation was deleted");

  await user.wait(1_000);
  await user.press("Delete automation");
  await user.sees("Undo");
};

/** An iPhone turns each such press into a touch. */
export const pressWithoutFinger: Journey = async (user) => {
  if (user.phone.isIos) return;
  await user.signIn();
  await user.press("Rules");
  await user.press(/^Bedtime.*Every/, PACE_MS);
  await user.pressWithoutFinger("Delete automation");
  await user.sees("Undo");
};
