import account from "../../../src/demo-cloud/demoAccount.json";
import type { Journey } from "./types";

const QUESTION = "Pending delete account request";

/** Someone whose account is to be deleted is asked at his sign-in, also when the phone has died at that question. */
export const deletionQuestion: Journey = async (user) => {
  const { phone } = user;
  const signInAgain = async () => {
    await user.type("Email", account.email);
    await user.type("Password", account.password);
    await user.press("Sign in");
  };
  await user.signIn();
  for (const name of ["Account", "About", "Privacy", "Privacy settings", "Delete account", "Delete account"])
    await user.press(new RegExp(`^${name}`));
  await signInAgain();
  await user.waitFor("question", () => phone.alerts.some(({ title }) => title === QUESTION));

  phone.alerts = [];
  phone.start();
  await user.sees("Forgot password?");
  await signInAgain();
  await user.answer(QUESTION, "Cancel request");
  await user.sees("Living room lamp");
  phone.start();
  await user.sees("Living room lamp");
};
