/*
 * Opens accounts and confirms their e-mail addresses. Registering stores the customer at once and
 * sends a code; the address counts as verified only when verifyEmailByOTP has redeemed one. These
 * requests find the customer by address and don't use cloud.customer.
 */
import type { DemoCloud } from "../cloud";
import { redeemCode, sendCode } from "../codes";
import { newCustomer } from "../household/customers";
import { refuse } from "../refusal";
import type { Answers } from "./types";

type Names = "registerUser" | "verifyEmailByOTP" | "resendVerifyEmail" | "forgotPassword";

const looksLikeEmail = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text);

export const registrationOperations = (cloud: DemoCloud): Answers<Names> => {
  // Refusing throws, so after "?? unknown()" there is surely a customer.
  const unknown = () => refuse("Nobody has this e-mail address", 401, 404);

  return {
    registerUser({ emailid, firstname, lastname, password, phoneId }) {
      const email = emailid.trim();
      if (!looksLikeEmail(email)) refuse("This is no e-mail address");
      const known = cloud.customerByEmail(email);
      // The code tells the two cases apart: 936 if the address is verified, 970 if it still waits
      // for that.
      if (known) refuse("The e-mail address is already registered", known.emailVerified ? 936 : 970, 409);
      if (phoneId && cloud.state.customers.some(({ phoneNumber }) => phoneNumber === phoneId))
        refuse("The phone number is already registered", 1106, 409);
      cloud.state.customers.push(
        newCustomer({
          email,
          password,
          firstName: firstname,
          lastName: lastname,
          phoneNumber: phoneId ?? "",
        }),
      );
      sendCode(cloud, email, "registration");
      cloud.save();
      return {};
    },

    verifyEmailByOTP({ email, oneTimePasscode }) {
      const customer = cloud.customerByEmail(email) ?? unknown();
      // Redeems under the stored address, the one that resendVerifyEmail sends to, and not under
      // the spelling in the request.
      redeemCode(cloud, customer.email, "registration", oneTimePasscode);
      customer.emailVerified = true;
      cloud.save();
      return {};
    },

    resendVerifyEmail({ email }) {
      const customer = cloud.customerByEmail(email) ?? unknown();
      sendCode(cloud, customer.email, "registration");
      cloud.save();
      return {};
    },

    // Says the same whether or not somebody has the address.
    forgotPassword: () => ({}),
  };
};
