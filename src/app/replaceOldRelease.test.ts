/*
 * Runs `replaceOldRelease` in one situation per row and counts the restarts. The navigator's
 * state, the release check and the typing check are all simulated, so a row decides alone what the
 * user has open.
 */
import { startSignInLayer } from "@tests/support/signInLayer";
import { noteMissingPage } from "@/core/navigation/missingPages";
import { navigationRef } from "@/core/navigation/rootNavigation";
import { restartApp } from "@/platform/appRestart";
import { isReplaced, isTyping } from "@/platform/release";
import { replaceOldRelease } from "./replaceOldRelease";

jest.mock("@/platform/appRestart", () => ({ restartApp: jest.fn(async () => undefined) }));
jest.mock("@/platform/release", () => ({
  isReplaced: jest.fn(async () => true),
  isTyping: jest.fn(() => false),
}));

// A missing page isn't counted as open: `home` and `editName` give 2 - 1 = 1, which allows the
// restart, while a third page gives 3 - 1 = 2 and makes it wait.
it.each([
  { what: "on a tab", pages: ["home"], isRestarted: true },
  { what: "without a connection", pages: ["home"], isOld: false, isRestarted: false },
  { what: "on a page that doesn't come", pages: ["home", "editName"], isMissing: true, isRestarted: true },
  { what: "on a page that is there", pages: ["home", "editName"], isRestarted: false },
  { what: "behind a form", pages: ["home", "editName", "about"], isMissing: true, isRestarted: false },
  { what: "while he types", pages: ["signIn"], types: true, isRestarted: false },
])("starts anew for a user who needs the new release $what: $isRestarted", async (row) => {
  // A row names only what differs from an old release with its pages there and nobody typing.
  const { pages, isMissing = false, isOld = true, types = false, isRestarted } = row;
  jest.spyOn(navigationRef, "isReady").mockReturnValue(true);
  const routes = pages.map((name) => ({ key: name, name }));
  jest.spyOn(navigationRef, "getRootState").mockReturnValue({
    key: "root",
    type: "stack",
    stale: false,
    index: pages.length - 1,
    routeNames: pages,
    routes,
  });
  jest.mocked(isReplaced).mockResolvedValue(isOld);
  jest.mocked(isTyping).mockReturnValue(types);
  // The note is taken back by `end()` after the call, so that it doesn't reach into the next row.
  const end = isMissing ? noteMissingPage() : () => {};
  // The rows share this mock, and calls from an earlier one would be counted too.
  jest.mocked(restartApp).mockClear();
  await replaceOldRelease(startSignInLayer());
  end();
  expect(restartApp).toHaveBeenCalledTimes(isRestarted ? 1 : 0);
});
