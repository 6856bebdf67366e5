/*
 * Checks that a token stored before the phone locks can still be read while it is locked.
 */
import { phone } from "@tests/support/phone";
import { secureStore } from "./secureStore";

test("a push that starts the app on a locked iPhone finds out who is signed in", async () => {
  await secureStore.set("refreshToken", "abc");
  phone.isLocked = true;
  expect(await secureStore.get("refreshToken")).toBe("abc");
});
