/*
 * Holds a user's second-factor data with the brand's settings and derives which method counts.
 * `mfaMethod` chooses from the brand's settings, and the checks for the user and the brand build
 * on that choice. `isMfaNeeded` stands apart from the model: it looks at a sign-in answer and
 * narrows its type, so that the caller can go on with the second factor.
 */
import { types } from "mobx-state-tree";
import type { MfaLoginRecord, SecondFactorAnswer } from "@/core/sdk/operations";
import { sibling } from "@/core/siblingStores";
import { flag, lenient, looseFlag, text } from "./lenient";
import { type MfaFields, MfaMethod, SignInMethod } from "./types";

const getConfigStore = sibling("configStore");

const MfaSettingsModel = types.model("MfaSettingsModel", { emailMFAEnabled: flag, smsMFAEnabled: flag });

export const MfaDataModel = types
  .model("MfaDataModel", {
    email: text,
    emailOTPStatus: looseFlag,
    phoneNumber: text,
    phoneOTPStatus: looseFlag,
    secondFactorAuthenticationToken: text,
    tokenExpiration: text,
    brandSettings: lenient(MfaSettingsModel),
  })
  .views((self) => ({
    /** E-mail wins when the brand offers both. */
    get mfaMethod(): MfaMethod | undefined {
      if (self.brandSettings?.emailMFAEnabled) return MfaMethod.EMAIL;
      if (self.brandSettings?.smsMFAEnabled) return MfaMethod.PHONE;
      return undefined;
    },
  }))
  .views((self) => ({
    get isMfaEnabledForUser(): boolean {
      // Only the chosen method counts. If the brand offers both and the user has set up just his
      // phone, the method is e-mail and the result is false.
      if (self.mfaMethod === MfaMethod.EMAIL) return Boolean(self.email && self.emailOTPStatus);
      if (self.mfaMethod === MfaMethod.PHONE) return Boolean(self.phoneNumber && self.phoneOTPStatus);
      return false;
    },

    get isBrandMFAEnabled(): boolean {
      // The app's configuration must show the feature and the brand must offer a method; until the
      // configuration is there, this is false.
      return Boolean(getConfigStore(self).auth?.displayMfa) && self.mfaMethod !== undefined;
    },
  }));

export const UserPreferencesModel = types.model("UserPreferences", {
  authMethod: types.optional(
    types.enumeration<SignInMethod>(Object.values(SignInMethod)),
    SignInMethod.MANUAL,
  ),
  isSocialSignInUser: types.maybe(types.boolean),
});

/** Whether a sign-in waits for its second factor; even an empty token says so. */
export function isMfaNeeded<Answer extends { readonly mfaLoginInfo?: MfaLoginRecord | MfaFields | null }>(
  answer: Answer | undefined,
): answer is Answer & SecondFactorAnswer {
  // A test for truth would take "" for no token; null and a missing field still give false.
  return typeof answer?.mfaLoginInfo?.secondFactorAuthenticationToken === "string";
}
