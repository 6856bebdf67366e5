import { deepEqual, equal } from "node:assert/strict";
import type { Journey } from "./types";

/** Someone whose password was changed finds the sign-in at the next start, and the phone knows nothing more of the home. */
export const handOver: Journey = async (user) => {
  const { phone } = user;
  await user.signIn();
  await user.press("Account");
  phone.googleUser = { user: { email: "somebody@halvo.test" } };
  phone.hasWebSessions = true;
  phone.secrets.set("pairing-wifi--wifi-creds", JSON.stringify("secret"));
  phone.leave();
  user.home.ring("Front door");
  await user.waitFor("notification", () => phone.notifications.length > 0);

  user.home.refuse("authenticateByToken", { statusCode: 401 });
  await user.wait(1_000);
  phone.start();
  await user.sees("Forgot password?");
  await user.wait(5_000);
  deepEqual(phone.notifications, []);
  equal(phone.googleUser, null);
  equal(phone.hasWebSessions, false);
  const kept = [...phone.secrets.keys(), ...phone.storage.keys()];
  deepEqual(
    kept.filter((key) => /wifi|_deviceList|isSignedIn/.test(key)),
    [],
  );
};
