import { openCamera } from "./camera";
import type { Journey } from "./types";

/**
 * The phone dies while its user calls for help, and has no connection at first when it starts again. The next call is heard,
 * though nobody can tell at first.
 */
export const callForHelp: Journey = async (user) => {
  const { phone } = user;
  await user.signIn();
  await user.home.otherPhone("enableSendHelpOnAccount", { enabled: true });
  phone.leave();
  phone.comeBack();
  await openCamera(user);
  await user.press("Send Help");
  await user.press("Medical");
  user.home.lose("createAlarmRequest", 60_000);
  await user.press("Request help");
  await user.sees("Requesting help...");
  for (let time = 0; time < 4; time += 1) user.home.lose("authenticateByToken");
  await user.wait(1_000);

  phone.start();
  await user.sees("Request not confirmed");
  await user.sees("Unable to request help");
  await user.sees("Medical • Driveway");
  await user.waitFor("end of the doubt", () => !user.texts.includes("Request not confirmed"));

  await user.press("Create new help request");
  await user.press("Police");
  user.home.loseAnswer("createAlarmRequest");
  for (let time = 0; time < 3; time += 1) user.home.lose("getSendHelpStatus");
  await user.press("Request help");
  await user.sees("Unable to request help");
  await user.sees("Help requested");
  await user.waitFor("end of the alert", () => !user.texts.includes("Unable to request help"));
};
