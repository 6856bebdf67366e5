/*
 * Checks what the user is told and what is logged when something fails, with a spy in place of the
 * alert and a small table of texts. Each row pairs an error and an optional description of the
 * failure with the alert calls expected.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { CancelledError } from "@/common/deferred";
import { Alert } from "@/platform/alert";
import { GoneError } from "./gone";
import { registeri18n } from "./i18n";
import { type Failure, tellFailure } from "./tellFailure";

beforeAll(() =>
  registeri18n({
    en: {
      common: {
        errorDelete: "%{name} is still there. Try again.",
        errorGone: "It has been removed.",
        okay: "Okay",
        unexpectedErrorTitle: "Error",
        unexpectedErrorMessage: "Something went wrong.",
      },
    },
  }),
);
afterEach(() => jest.restoreAllMocks());

const deletion: Failure = {
  messageTx: "common.errorDelete",
  values: { name: "Bedtime" },
  buttons: [{ tx: "common.okay" }],
  logged: "Failed to delete:",
};
/**
 * What the buttons of `deletion` turn into: the key is gone, and its translation stands as `text`.
 */
const okay = [{ text: "Okay" }];

// An empty list means no alert at all. What is gone changes the message but keeps the caller's
// button.
it.each<[string, unknown, Failure | undefined, unknown[][]]>([
  [
    "in the words of whoever asked for it",
    new Error("refused"),
    deletion,
    [["", "Bedtime is still there. Try again.", okay]],
  ],
  ["in general words", new Error("refused"), undefined, [["Error", "Something went wrong.", undefined]]],
  [
    "without advice to try again what is gone",
    new GoneError("No such rule"),
    deletion,
    [["", "It has been removed.", okay]],
  ],
  ["of nothing that was cancelled", new CancelledError("Signed out"), deletion, []],
])("tells %s", (_how, error, failure, told) => {
  const alert = jest.spyOn(Alert, "alert").mockReturnValue();
  tellFailure(error, failure);
  expect(alert.mock.calls).toEqual(told);
  // One complaint where the failure has a `logged` text and the user was told. Without a failure
  // there is nothing to log under, and a cancelled error returns before the log.
  expect(takeComplaints()).toHaveLength(failure && told.length > 0 ? 1 : 0);
});
