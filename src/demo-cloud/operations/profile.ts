/*
 * Changes the customer's own account: password, names, phone number, two-step sign-in, snoozing
 * and deletion. Proving a phone number or turning on two-step sign-in takes two requests: one
 * sends a code for a purpose, "phoneNumber" or "twoStep", and a later one redeems it under the
 * same purpose. The account's phone number and the one for two-step sign-in are separate fields,
 * and changing one leaves the other alone. Whatever is changed has to be followed by cloud.save().
 */
import type { DemoCloud } from "../cloud";
import { redeemCode, sendCode } from "../codes";
import { hashPassword, isPassword } from "../password";
import { refuse } from "../refusal";
import { profileOf } from "./signIn";
import type { Answers } from "./types";

type Names =
  | "updatePassword"
  | "updatePersonalDetails"
  | "updatePhoneNumber"
  | "verifyPhoneNumber"
  | "removePhoneNumber"
  | "getMFASettingsByUser"
  | "mfaUpdatePhoneNumber"
  | "mfaTriggerEmailOTP"
  | "mfaResendConfigureOTP"
  | "enableMFA"
  | "disableMFA"
  | "snoozeNotifications"
  | "createAccountDeletionRequest"
  | "cancelAccountDeletionRequest";

/** A snooze without an end has one in a hundred years. */
const FOR_GOOD_MS = 100 * 365 * 86_400_000;

/**
 * A loose test that counts characters, not digits: after an optional plus, 7 to 20 digits, spaces,
 * dots, dashes or brackets. "555-0100" passes with 8.
 */
const looksLikePhoneNumber = (text: string) => /^\+?[\d\s().-]{7,20}$/.test(text);

export const profileOperations = (cloud: DemoCloud): Answers<Names> => {
  function checkFree(phoneNumber: string): void {
    if (!looksLikePhoneNumber(phoneNumber)) refuse("This is no phone number");
    // The customer's own record is left out, so sending one's present number again is no conflict.
    const taken = cloud.state.customers.some(
      (other) => other !== cloud.customer && other.phoneNumber === phoneNumber,
    );
    if (taken) refuse("Another account uses the phone number", 1058, 409);
  }

  // The save also keeps what the caller changed just before, such as newPhone in
  // mfaUpdatePhoneNumber.
  function sendAndSave(to: string, purpose: "twoStep" | "phoneNumber") {
    sendCode(cloud, to, purpose);
    cloud.save();
    return {};
  }

  return {
    updatePassword({ password, oldPassword }) {
      if (!isPassword(oldPassword, cloud.customer.passwordHash)) refuse("The old password is wrong", 967);
      // Plain texts can be compared here, because the check above has just shown that oldPassword
      // is the current one.
      if (password === oldPassword) refuse("The new password is the old one", 1015);
      cloud.customer.passwordHash = hashPassword(password);
      cloud.save();
      return {};
    },

    updatePersonalDetails({ firstname, lastname }) {
      Object.assign(cloud.customer, { firstName: firstname, lastName: lastname });
      cloud.save();
      return {};
    },

    updatePhoneNumber({ phoneNumber, withVerification }) {
      const { customer } = cloud;
      checkFree(phoneNumber);
      // Only a different number loses its verified mark. Sent again unchanged, a verified number
      // keeps it, and no code goes out below.
      if (phoneNumber !== customer.phoneNumber)
        Object.assign(customer, { phoneNumber, phoneNumberVerified: false });
      // The app sends a number again right after it was verified; nobody wants another message then.
      if (withVerification && !customer.phoneNumberVerified) sendCode(cloud, phoneNumber, "phoneNumber");
      cloud.save();
      return {};
    },

    verifyPhoneNumber({ phoneNumber, otp }) {
      // The number is written only after redeemCode has returned, so a code that it refuses
      // changes nothing.
      redeemCode(cloud, phoneNumber, "phoneNumber", otp);
      Object.assign(cloud.customer, { phoneNumber, phoneNumberVerified: true });
      cloud.save();
      return profileOf(cloud.customer);
    },

    removePhoneNumber() {
      Object.assign(cloud.customer, { phoneNumber: "", phoneNumberVerified: false });
      cloud.save();
      return {};
    },

    getMFASettingsByUser() {
      const { email, twoStep } = cloud.customer;
      return {
        userSettings: {
          email,
          phone: twoStep.phone,
          emailOTPStatus: twoStep.email,
          phoneOTPStatus: twoStep.phone !== "",
        },
        siteSettings: { emailMFAEnabled: true, smsMFAEnabled: true },
      };
    },

    mfaUpdatePhoneNumber({ phoneNumber }) {
      checkFree(phoneNumber);
      // The number waits here until enableMFA; the two-step settings in force stay as they are
      // until then.
      cloud.customer.twoStep.newPhone = phoneNumber;
      return sendAndSave(phoneNumber, "twoStep");
    },
    mfaResendConfigureOTP: ({ phoneNumber }) => sendAndSave(phoneNumber, "twoStep"),
    mfaTriggerEmailOTP: () => sendAndSave(cloud.customer.email, "twoStep"),

    enableMFA({ oneTimePasscode }) {
      const { customer } = cloud;
      const { email, twoStep } = customer;
      // The request holds only the passcode, so the newest two-step code sent to the waiting
      // number or the e-mail address tells which of them is meant. This relies on the codes being
      // kept in the order of sending. If one went to the e-mail address and then one to the phone,
      // the phone is chosen.
      const sent = cloud.state.codes.findLast(
        ({ purpose, to }) => purpose === "twoStep" && (to === twoStep.newPhone || to === email),
      );
      // If no such code was sent, the e-mail address is used and redeemCode decides.
      const to = sent?.to ?? email;
      redeemCode(cloud, to, "twoStep", oneTimePasscode);
      // Only one way is on at a time. The new object also drops newPhone, which has done its work.
      customer.twoStep = to === email ? { email: true, phone: "" } : { email: false, phone: to };
      cloud.save();
      return {};
    },

    disableMFA() {
      cloud.customer.twoStep = { email: false, phone: "" };
      cloud.save();
      return {};
    },

    snoozeNotifications({ minutes, snooze }) {
      // Negative minutes stand for a snooze without an end; 30 gives 1,800,000 ms. When snooze is
      // off, the minutes don't matter.
      const lasting = minutes < 0 ? FOR_GOOD_MS : minutes * 60_000;
      const expiration = snooze ? new Date(Date.now() + lasting).toISOString() : "";
      cloud.customer.snooze = { snooze, expiration };
      cloud.save();
      return { successful: true, data: cloud.customer.snooze };
    },

    createAccountDeletionRequest() {
      // Only marks the account and removes no data here, so cancelling just has to set the status
      // back.
      cloud.customer.status = "pending_delete";
      cloud.save();
      return {};
    },
    cancelAccountDeletionRequest() {
      cloud.customer.status = "active";
      cloud.save();
      return {};
    },
  };
};
