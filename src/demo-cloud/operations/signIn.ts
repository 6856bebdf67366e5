/*
 * Signs customers in by password, refresh token or social provider, and builds the profile that
 * the app gets for it. A password sign-in with two-step verification stops halfway: it sends a
 * code and answers with a factor token, and `mfaValidateLoginOTP` finishes it with both. Tokens
 * are a prefix and the account's id, and the prefix decides which calls accept them. Wrong
 * passwords are counted on the customer's record and lock the account for a time.
 */
import type { LooseFlag, MfaLoginRecord, ProfileRecord } from "@/core/sdk/operations";
import type { DemoCloud } from "../cloud";
import { redeemCode, sendCode } from "../codes";
import { newCustomer } from "../household/customers";
import { isPassword } from "../password";
import { refuse } from "../refusal";
import type { CustomerState } from "../state";
import type { Answers } from "./types";

const SESSION_MS = 60 * 60_000;
const MOST_WRONG_PASSWORDS = 5;
const LOCK_MS = 15 * 60_000;

const flag = (on: boolean): LooseFlag => (on ? 1 : 0);

/** What a sign-in answers; `lrToken` is the refresh token. */
export function profileOf(customer: CustomerState): ProfileRecord {
  // The session, refresh and live tokens differ only in their prefix and are the same on each
  // call, so a profile can be built again at any time without storing anything.
  const { accountId, userId, firstName, lastName, snooze } = customer;
  return {
    brand: "halvo",
    email: customer.email,
    fullName: `${firstName} ${lastName}`,
    firstName,
    lastName,
    phoneNumber: customer.phoneNumber,
    phoneNumberVerified: customer.phoneNumberVerified,
    lrToken: `demo-refresh:${accountId}`,
    token: `demo-session:${accountId}`,
    cognitoProfile: { IdentityId: `demo-identity-${userId}`, Token: `demo-live:${accountId}` },
    vornixUser: {
      account_id: accountId,
      user_id: userId,
      awsUserCredentials: {
        AccessKeyId: "DEMO",
        Expiration: new Date(Date.now() + SESSION_MS).toISOString(),
        SecretAccessKey: "demo",
        SessionToken: "demo",
        region: "us-east-1",
      },
      account: {
        account_id: accountId,
        owner_user_id: userId,
        primary_location_id: customer.primaryLocationId,
        sendHelp: customer.sendHelp,
        status: customer.status,
        migrationInfo: customer.migratedOn
          ? { status: "COMPLETED", date: customer.migratedOn }
          : { status: "NA" },
      },
      snooze_notifications: snooze.snooze,
      snooze_notifications_expiration: snooze.expiration,
    },
  };
}

/**
 * An unknown address and a wrong password get the same answer. The lock is looked at before the
 * password, so even the right one is refused while it lasts.
 */
function checkPassword(cloud: DemoCloud, email: string, password: string): CustomerState {
  const customer = cloud.customerByEmail(email);
  if (!customer) return refuse("E-mail address and password don't match", 401, 401);
  if (customer.lockedUntil > Date.now()) return refuse("The account is locked for a while", 1198, 403);
  if (!isPassword(password, customer.passwordHash)) {
    customer.wrongPasswords += 1;
    // The fifth wrong password still gets the 401 answer but starts the lock, so the sixth try is
    // the first to see 1198. The count starts again at 0, which leaves five new tries after the 15
    // minutes.
    if (customer.wrongPasswords >= MOST_WRONG_PASSWORDS) {
      customer.wrongPasswords = 0;
      customer.lockedUntil = Date.now() + LOCK_MS;
    }
    // Has to come before `refuse`, which throws; otherwise the new count would not be saved here.
    cloud.save();
    return refuse("E-mail address and password don't match", 401, 401);
  }
  // Only wrong passwords in a row count.
  customer.wrongPasswords = 0;
  return customer;
}

/** Codes go to the phone when the customer chose that. */
const secondFactorAddress = ({ twoStep, email }: CustomerState) => twoStep.phone || email;

/**
 * Both flags can be 1, yet the code goes to the phone then. Without a two-step phone the contact
 * number is shown, with its flag at 0.
 */
const secondFactorOf = (customer: CustomerState): MfaLoginRecord => ({
  secondFactorAuthenticationToken: `demo-factor:${customer.accountId}`,
  email: customer.email,
  emailOTPStatus: flag(customer.twoStep.email),
  phoneNumber: customer.twoStep.phone || customer.phoneNumber,
  phoneOTPStatus: flag(customer.twoStep.phone !== ""),
});

/**
 * The prefix keeps other tokens of the same account, such as the refresh token, from passing as a
 * half-finished sign-in.
 */
function awaitingSecondFactor(cloud: DemoCloud, token: string): CustomerState {
  const customer = token.startsWith("demo-factor:") ? cloud.customerOfToken(token) : undefined;
  return customer ?? refuse("The sign-in has expired", 1104, 401);
}

type Names =
  | "authenticateByEmail"
  | "authenticateByToken"
  | "authenticateViaSocial"
  | "mfaValidateLoginOTP"
  | "mfaResendOTP"
  | "initiateTokenRequest"
  | "validateToken";

export const signInOperations = (cloud: DemoCloud): Answers<Names> => {
  const signIn = (customer: CustomerState) => {
    cloud.signIn(customer);
    return profileOf(customer);
  };

  // A session token names the same account but is turned down here for its prefix.
  const byRefreshToken = (token: string) => {
    const customer = token.startsWith("demo-refresh:") ? cloud.customerOfToken(token) : undefined;
    return customer ?? refuse("The refresh token is not valid", 401, 401);
  };

  return {
    authenticateByEmail(_brand, email, password) {
      const customer = checkPassword(cloud, email, password);
      // Comes after the password check, so only someone who knows the password learns that the
      // address is unverified.
      if (!customer.emailVerified) return refuse("The e-mail address is not verified yet", 970, 403);
      if (!customer.twoStep.email && !customer.twoStep.phone) return signIn(customer);
      sendCode(cloud, secondFactorAddress(customer), "signIn");
      cloud.save();
      return { mfaLoginInfo: secondFactorOf(customer) };
    },

    /** Whoever has the refresh token doesn't get it again. */
    authenticateByToken: (_brand, refreshToken) => ({
      ...signIn(byRefreshToken(refreshToken)),
      lrToken: undefined,
    }),

    /** Any credential will do: there is no Apple and no Google here to ask. */
    authenticateViaSocial(_brand, { socialProvider, socialCredential }) {
      if (!socialCredential?.authCode && !socialCredential?.idToken)
        return refuse("The credential is empty", 401, 401);
      // There is one demo customer per provider: the first sign-in creates it, later ones find it
      // by this address.
      const email = `demo.${socialProvider}@halvo.test`;
      const known = cloud.customerByEmail(email);
      if (known) return signIn(known);
      const customer = newCustomer({ email, firstName: "Robin", lastName: "Reyes", emailVerified: true });
      cloud.state.customers.push(customer);
      return signIn(customer);
    },

    mfaValidateLoginOTP({ secondFactorAuthenticationToken, oneTimePasscode }) {
      const customer = awaitingSecondFactor(cloud, secondFactorAuthenticationToken);
      // Throws on a wrong or expired code, so the sign-in below isn't reached. Address and purpose
      // must be those that `sendCode` was given.
      redeemCode(cloud, secondFactorAddress(customer), "signIn", oneTimePasscode);
      return signIn(customer);
    },

    mfaResendOTP({ secondFactorAuthenticationToken }) {
      const customer = awaitingSecondFactor(cloud, secondFactorAuthenticationToken);
      sendCode(cloud, secondFactorAddress(customer), "signIn");
      cloud.save();
      return {};
    },

    initiateTokenRequest(_brand, email) {
      // Only looks whether the address is known; no code is sent here.
      if (!cloud.customerByEmail(email)) refuse("Nobody has this e-mail address", 401, 401);
      return {};
    },
    // Reads the profile without signing anybody in, unlike `authenticateByToken`.
    validateToken: (_brand, token) => profileOf(byRefreshToken(token)),
  };
};
