/*
 * Counts the calls of `NotificationStack.clear`. Forgetting the last user with nobody signed in
 * doesn't change the value that the reaction watches, so nothing is cleared; a real sign-out turns
 * it from true to false, which clears once.
 */
import { startSignInLayer } from "@tests/support/signInLayer";
import { LocalStorage } from "@/common/localStorage";
import { NotificationStack } from "@/components";
import { clearBetweenUsers } from "./betweenUsers";

it("takes away what shows at a sign-out, and not while the phone forgets who was here before", async () => {
  const clear = jest.spyOn(NotificationStack, "clear");
  const { authenticationStore, signIn } = startSignInLayer();
  clearBetweenUsers({ authenticationStore });
  await LocalStorage.set("isSignedIn", true);
  await authenticationStore.forgetLastUser();
  expect(clear).not.toHaveBeenCalled();
  await signIn();
  await authenticationStore.logout();
  expect(clear).toHaveBeenCalledTimes(1);
  clear.mockRestore();
});
