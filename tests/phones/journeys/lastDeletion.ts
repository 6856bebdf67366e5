import { equal } from "node:assert/strict";
import type { Journey } from "./types";

const AUTOMATION = /^christmas tree$/i;

/** Whoever deletes something and puts the phone away has made up his mind, though "Undo" still showed. */
export const lastDeletion: Journey = async (user) => {
  const { phone } = user;
  const isListed = () => user.texts.some((text) => AUTOMATION.test(text));
  await user.signIn();
  await user.press("Rules");
  await user.sees(AUTOMATION);
  await user.press(/^Delete christmas tree$/i);
  await user.sees("Undo");
  equal(isListed(), false);

  phone.leave();
  await user.wait(100);
  phone.start();
  await user.press("Rules");
  await user.sees("Automations");
  await user.wait(2_000);
  equal(isListed(), false, "The automation is back");
};
