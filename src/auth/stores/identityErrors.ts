import type { TranslationKey } from "@/content/i18n";
import type { RouteName } from "@/core/navigation/routes";
import { refusalOf } from "@/core/sdk/refusal";

/** What the identity service answers when it refuses. */
export const lrErrorCodes = {
  tooManyRequests: 429,
  accountLocked: 1198,
  smsLimitExceeded: 1123,
  emailLimitExceeded: 1122,
  invalidToken: 1104,
  expiredCode: 1070,
  expiredCodePhoneId: 1069,
  codeInvalid: 1067,
  phoneNumberInUse: 1058,
  emailAlreadyRegistered: 936,
  emailNotVerified: 970,
  invalidCredentials: 401,
  phoneNumberAlreadyRegistered: 1106,
  /** Raised by the app itself. */
  noInternetConnection: 600,
} as const;

interface AlertTexts {
  titleTx: TranslationKey;
  bodyTx: TranslationKey;
  /** A screen that the alert offers to open. */
  nextRoute?: RouteName;
}

const tooMany: AlertTexts = {
  titleTx: "twoStepVerification.maxRequestAlertTitle",
  bodyTx: "twoStepVerification.maxAttemptAlertMessage",
};

const expired: AlertTexts = {
  titleTx: "twoStepVerification.expiredErrorTitle",
  bodyTx: "twoStepVerification.expiredErrorMessage",
};

const unknown: AlertTexts = {
  titleTx: "twoStepVerification.unknownErrorTitle",
  bodyTx: "twoStepVerification.unknownErrorMessage",
};

const alerts = new Map<unknown, AlertTexts>([
  [
    lrErrorCodes.accountLocked,
    {
      titleTx: "twoStepVerification.unableToSignIn",
      bodyTx: "twoStepVerification.maxAttemptAlertMessage",
    },
  ],
  [lrErrorCodes.tooManyRequests, tooMany],
  [lrErrorCodes.smsLimitExceeded, tooMany],
  [lrErrorCodes.emailLimitExceeded, tooMany],
  [
    lrErrorCodes.emailNotVerified,
    {
      titleTx: "login.emailNotVerifiedErrorTitle",
      bodyTx: "login.emailNotVerifiedErrorMessage",
      nextRoute: "verifyEmail",
    },
  ],
  [
    lrErrorCodes.invalidToken,
    { titleTx: "twoStepVerification.invalidTokenTitle", bodyTx: "twoStepVerification.invalidTokenMessage" },
  ],
  [lrErrorCodes.expiredCode, expired],
  [lrErrorCodes.expiredCodePhoneId, expired],
  [
    lrErrorCodes.codeInvalid,
    { titleTx: "twoStepVerification.invalidErrorTitle", bodyTx: "twoStepVerification.invalidErrorMessage" },
  ],
  [
    lrErrorCodes.phoneNumberInUse,
    {
      titleTx: "twoStepVerification.phoneNumberInUseTitle",
      bodyTx: "twoStepVerification.phoneNumberInUseMessage",
    },
  ],
  [
    lrErrorCodes.invalidCredentials,
    { titleTx: "login.invalidCredentialsTitle", bodyTx: "login.invalidCredentialsMessage" },
  ],
  [
    lrErrorCodes.phoneNumberAlreadyRegistered,
    {
      titleTx: "twoStepVerification.phoneNumberInUseTitle",
      bodyTx: "twoStepVerification.phoneNumberAlreadyRegisteredMessage",
    },
  ],
  [
    lrErrorCodes.noInternetConnection,
    { titleTx: "login.unableToSignIn", bodyTx: "login.noInternetConnection" },
  ],
]);

/** The alert for a refusal. The body for a wrong code takes the masked address or number as `obfuscatedMethod`. */
export const mapLRErrorCodeToAlert = (code: unknown): AlertTexts => alerts.get(code) ?? unknown;

/** The code with which the cloud refused, if the error came from there. */
export const getErrorCode = (error: unknown): unknown => refusalOf(error).statusCode;

export const isLimitExceededError = (code: unknown): boolean =>
  code === lrErrorCodes.smsLimitExceeded ||
  code === lrErrorCodes.emailLimitExceeded ||
  code === lrErrorCodes.tooManyRequests;

/** The sign-in that waited for its second factor has lapsed; the user must start over. */
export const isExpiredMFASession = (code: unknown): boolean => code === lrErrorCodes.invalidToken;
