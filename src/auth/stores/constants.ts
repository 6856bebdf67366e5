/** How long the code in a verification e-mail stays valid. */
export const EMAIL_VERIFICATION_TOKEN_VALIDITY_MINUTES = 10;
/** How long nobody can ask for another verification e-mail after too many. */
export const EMAIL_VERIFICATION_REQUEST_DISABLED_MINUTES = 10;

export const SHOULD_SHOW_WELCOME_CAROUSEL = "shouldShowWelcomeCarousel";
export const ALLOW_APP_PERMISSIONS_OVERLAY = "allowAppPermissionsOverlay";

export const AccountDeletionStatus = { PENDING_DELETION: "pending_delete" } as const;

export const otpCodeLength = 6;
export const codeType = "numeric";
