/*
 * Presses the browser's back button three times and counts the calls of `history.back` to tell
 * staying from leaving.
 */
import { addBackPressListener } from "./backButton";

const pressBack = () =>
  new Promise((resolve) => {
    // Registered after the module's own popstate listener, so the listeners have been asked by the
    // time this resolves.
    window.addEventListener("popstate", resolve, { once: true });
    window.history.back();
  });

test("the browser's back button asks the newest listener first, and leaves the page when nobody acts", async () => {
  const leave = jest.spyOn(window.history, "back");
  const asked: string[] = [];
  addBackPressListener(() => {
    asked.push("app");
    return asked.length < 3;
  });
  const endDialog = addBackPressListener(() => {
    asked.push("dialog");
    return true;
  });

  await pressBack();
  endDialog();
  await pressBack();
  expect(asked).toEqual(["dialog", "app"]);
  expect(leave).toHaveBeenCalledTimes(2);

  await pressBack();
  expect(asked).toEqual(["dialog", "app", "app"]);
  // Three calls are the presses; the fourth is `leaveApp`, since the app's listener returned false
  // at length 3.
  expect(leave).toHaveBeenCalledTimes(4);
});
