import type { Journey } from "./types";

export const signIn: Journey = async (user) => {
  await user.signIn();
  await user.press("Account");
  await user.sees("Location management");

  // Whoever has signed in stays so when the app ends.
  user.phone.start();
  await user.sees("Living room lamp");
};
