/*
 * Tests signing in through the demo cloud's public calls, from passwords and refresh tokens to
 * locks, registration and two-step codes. `ask` sends and reads JSON text as the app does, and
 * `cloud.readCode` stands in for the customer's inbox or phone. Time is faked, so locks and codes
 * expire by moving the clock.
 */
import { startDemoCloud, TEST_ACCOUNT } from "@tests/support/demoCloud";
import { demoCloud } from "./index";

const { email, password } = TEST_ACCOUNT;

/** Calls the cloud as the app's module does: records as JSON text. */
async function ask(name: string, ...args: unknown[]) {
  // Only objects become text; strings such as the e-mail address go as they are. An operation that
  // doesn't exist makes the parsing below throw, so a misspelt name can't pass as an empty answer.
  const texts = args.map((argument) => (typeof argument === "object" ? JSON.stringify(argument) : argument));
  return JSON.parse(String(await demoCloud[name]?.(...texts)));
}

/**
 * Compares the status code alone and leaves the wording of refusals free.
 */
const refusedWith = (statusCode: number) => ({ userInfo: expect.objectContaining({ statusCode }) });

beforeEach(() => {
  jest.useFakeTimers();
});

it("signs in with the password, and again with the refresh token", async () => {
  const cloud = startDemoCloud({ signedIn: false });
  await expect(ask("listDevices")).rejects.toMatchObject({ userInfo: { status: 401 } });

  // Sent in capitals: the address has to be found whatever its case.
  const profile = await ask("authenticateByEmail", "halvo", email.toUpperCase(), password);
  expect(profile.vornixUser.account_id).toBe(cloud.customer.accountId);
  expect(await ask("listDevices")).toEqual([]);

  await ask("logout");
  await expect(ask("listDevices")).rejects.toMatchObject({ userInfo: { status: 401 } });
  expect(await ask("authenticateByToken", "halvo", profile.lrToken)).toMatchObject({ email });
  // The session token belongs to the same account, but only the refresh token may sign in again.
  await expect(ask("authenticateByToken", "halvo", profile.token)).rejects.toMatchObject(refusedWith(401));
});

it("lets a user in again who doesn't wait for the end of his sign-out", async () => {
  const cloud = startDemoCloud({ signedIn: false });
  await ask("authenticateByEmail", "halvo", email, password);
  // Both calls start before either has ended. The sign-out came first, so it must not undo the
  // sign-in that follows it.
  await Promise.all([ask("logout"), ask("authenticateByEmail", "halvo", email, password)]);
  expect(await ask("listLocationsByAccount", cloud.customer.accountId)).toMatchObject({ locations: [{}] });
});

it("locks the account for a while after five wrong passwords", async () => {
  startDemoCloud({ signedIn: false });
  // The fifth try is still answered as a wrong password; the lock shows from the next one on, even
  // with the right password.
  for (let attempt = 0; attempt < 5; attempt++)
    await expect(ask("authenticateByEmail", "halvo", email, "wrong")).rejects.toMatchObject(refusedWith(401));
  await expect(ask("authenticateByEmail", "halvo", email, password)).rejects.toMatchObject(refusedWith(1198));
  // Exactly the length of the lock is enough, because the account counts as locked only while the
  // end lies ahead.
  jest.advanceTimersByTime(15 * 60_000);
  expect(await ask("authenticateByEmail", "halvo", email, password)).toMatchObject({ email });
});

it("lets a new customer in once the address is verified", async () => {
  const cloud = startDemoCloud({ signedIn: false });
  const newcomer = {
    emailid: "kim@halvo.example",
    firstname: "Kim",
    lastname: "Sato",
    password: "long-enough-1",
  };
  const signIn = () => ask("authenticateByEmail", "halvo", newcomer.emailid, newcomer.password);
  const verify = (oneTimePasscode?: string) =>
    ask("verifyEmailByOTP", { email: newcomer.emailid, oneTimePasscode }, "halvo");

  await ask("registerUser", newcomer, "halvo");
  // Until the address is verified, a second registration is refused with 970, the code that
  // signing in gets too. Once it is verified, the same request gets 936.
  await expect(ask("registerUser", newcomer, "halvo")).rejects.toMatchObject(refusedWith(970));
  await expect(signIn()).rejects.toMatchObject(refusedWith(970));
  await expect(verify("000000")).rejects.toMatchObject(refusedWith(1188));

  // One millisecond past ten minutes the right code is too old and gets 1187, where a wrong one
  // got 1188.
  jest.advanceTimersByTime(10 * 60_000 + 1);
  await expect(verify(cloud.readCode(newcomer.emailid))).rejects.toMatchObject(refusedWith(1187));
  // The expired code can't be used any more, so a new one has to be sent before the address can be
  // verified.
  await ask("resendVerifyEmail", { email: newcomer.emailid }, "halvo");
  await verify(cloud.readCode(newcomer.emailid));

  expect(await signIn()).toMatchObject({ fullName: "Kim Sato" });
  await expect(ask("registerUser", newcomer, "halvo")).rejects.toMatchObject(refusedWith(936));
});

it("asks for the second factor and sends no more than five codes an hour", async () => {
  const cloud = startDemoCloud({ signedIn: false, customer: { twoStep: { email: true, phone: "" } } });
  const { mfaLoginInfo, token } = await ask("authenticateByEmail", "halvo", email, password);
  // With two-step verification the password alone yields no session, only the factor token.
  expect(token).toBeUndefined();
  const { secondFactorAuthenticationToken } = mfaLoginInfo;
  const answer = (oneTimePasscode?: string) =>
    ask("mfaValidateLoginOTP", { secondFactorAuthenticationToken, oneTimePasscode, email, brand: "halvo" });

  await expect(answer("000000")).rejects.toMatchObject(refusedWith(1067));
  // The sign-in sent the first code and these four make five, so the next request is the one that
  // gets 1122.
  for (let resent = 0; resent < 4; resent++) await ask("mfaResendOTP", { secondFactorAuthenticationToken });
  await expect(ask("mfaResendOTP", { secondFactorAuthenticationToken })).rejects.toMatchObject(
    refusedWith(1122),
  );

  // Read after the resends, so this is the latest code.
  const code = cloud.readCode(email);
  expect(await answer(code)).toMatchObject({ email, lrToken: expect.any(String) });
  // A code works once; using it again is answered like a wrong one.
  await expect(answer(code)).rejects.toMatchObject(refusedWith(1067));
});

it("sends codes to the phone that was proved, whatever becomes of the contact number", async () => {
  const contact = { phoneNumber: "+12025550100", phoneNumberVerified: true };
  const cloud = startDemoCloud({ customer: contact });
  const phone = "+12025550123";
  // The new number only waits at this point: `twoStep.phone` stays empty until `enableMFA` brings
  // the code that was sent to it.
  await ask("mfaUpdatePhoneNumber", { phoneNumber: phone });
  expect(cloud.customer).toMatchObject({ ...contact, twoStep: { phone: "" } });
  await ask("enableMFA", { oneTimePasscode: cloud.readCode(phone), brand: "halvo" });
  // Takes away the contact number, which is a different one; the codes must still go to the number
  // that was proved.
  await ask("removePhoneNumber");

  const { mfaLoginInfo } = await ask("authenticateByEmail", "halvo", email, password);
  // The phone shown is the two-step one, and the flags say that codes go there and not to the
  // e-mail address.
  expect(mfaLoginInfo).toMatchObject({ phoneNumber: phone, phoneOTPStatus: 1, emailOTPStatus: 0 });
  const { secondFactorAuthenticationToken } = mfaLoginInfo;
  const oneTimePasscode = cloud.readCode(phone);
  expect(
    await ask("mfaValidateLoginOTP", { secondFactorAuthenticationToken, oneTimePasscode }),
  ).toMatchObject({
    email,
  });
});
