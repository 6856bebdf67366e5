/*
 * Checks the words a user reads when a call or a message to the support can't begin: opening a
 * link fails here, and each row pairs the contacts that are set with what the alert must then say.
 */
import { Alert, Linking } from "react-native";
import { translations } from "@/content/i18n";
import { registeri18n } from "@/core/i18n";
import { makeCall, sendEmail } from "./contact";

beforeAll(() => registeri18n(translations));
afterEach(() => jest.restoreAllMocks());

const phone = "+1 555 010 0142";
const supportEmail = "support@halvo.example";

it.each([
  ["a call", makeCall, { phone, supportEmail }, /send us an email at support@/],
  ["a call without an address to write to", makeCall, { phone }, /support is not available/],
  ["a message", sendEmail, { phone, supportEmail }, /email app/],
  ["a message without an address", sendEmail, { phone }, /call us at \+1 555/],
  ["a message without anything", sendEmail, {}, /support is not available/],
])(
  "says how else to reach the support when the phone can't begin %s",
  async (_case, contact, contacts, said) => {
    const alert = jest.spyOn(Alert, "alert").mockImplementation();
    jest.spyOn(Linking, "openURL").mockRejectedValue(new Error("No app for that"));
    // A row's contacts are spread last, so they replace the undefined ones and the rest stay
    // unset.
    await contact({ phone: undefined, supportEmail: undefined, supportChatUrl: undefined, ...contacts });
    expect(alert).toHaveBeenCalledWith("", expect.stringMatching(said), undefined);
  },
);
