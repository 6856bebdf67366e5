/*
 * Reads the two-step settings through the SDK and merges them into `mfaData`. Most changes go
 * through one helper that awaits the SDK call and then reads the settings again, so the state
 * follows the cloud's answer rather than a local guess.
 */
import { flow, getSnapshot, toGenerator } from "mobx-state-tree";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import type { AuthenticationState } from "./authenticationState";
import { readSwitch } from "./lenient";
import { logger } from "./logger";

/** The second factor of the account's sign-ins, as its settings show and change it. */
export const twoStepSettings = (self: AuthenticationState) => {
  function* readSettings() {
    try {
      const answer = yield* toGenerator(VornixSdk.getMFASettingsByUser());
      const { userSettings, siteSettings } = answer;
      if (!userSettings || !siteSettings) throw new Error("The answer lacks the settings");
      // The snapshot is spread first, so fields that the answer does not cover, such as
      // `secondFactorAuthenticationToken`, are carried over. A missing phone or email also leaves
      // the known one.
      const known = getSnapshot(self.mfaData);
      self.setMfaData({
        ...known,
        phoneNumber: userSettings.phone || known.phoneNumber,
        email: userSettings.email || known.email,
        emailOTPStatus: readSwitch(userSettings.emailOTPStatus),
        phoneOTPStatus: readSwitch(userSettings.phoneOTPStatus),
        brandSettings: {
          emailMFAEnabled: Boolean(siteSettings.emailMFAEnabled),
          smsMFAEnabled: Boolean(siteSettings.smsMFAEnabled),
        },
      });
      return answer;
    } catch (error) {
      logger.error("Something went wrong while retrieving MFA settings for brand and user: ", error);
      return undefined;
    }
  }

  // A failed change throws at the first `yield*`, so nothing is read again and the caller gets the
  // error. A failed read is only logged, and the change's answer is still returned.
  function* thenRefresh(change: Promise<unknown>) {
    const answer = yield* toGenerator(change);
    yield* readSettings();
    return answer;
  }

  return {
    getMFASettingsByUser: flow(readSettings),
    enableMFA: flow((brand: string, oneTimePasscode: string) =>
      thenRefresh(VornixSdk.enableMFA({ oneTimePasscode, brand })),
    ),
    disableMFA: flow(() => thenRefresh(VornixSdk.disableMFA())),
    mfaUpdatePhoneNumber: flow((phoneNumber: string) =>
      thenRefresh(VornixSdk.mfaUpdatePhoneNumber({ phoneNumber })),
    ),
    mfaTriggerEmailOTP: flow(() => thenRefresh(VornixSdk.mfaTriggerEmailOTP())),
    // Not a flow: it hands back the SDK's promise and leaves `mfaData` alone.
    mfaResendConfigureOTP: (phoneNumber: string): Promise<unknown> =>
      VornixSdk.mfaResendConfigureOTP({ phoneNumber }),
  };
};
