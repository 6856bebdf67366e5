/**
 * Holds the English texts around signing in, from password reset, email verification and two-step
 * codes to onboarding, the welcome slides and the forced update. Markers such as %{n} must survive
 * rewording: with n 8, `minLength` ends in "at least 8 characters". The Part1 and Part2 texts wrap
 * a value, so the space ending the first and the period opening the second are needed.
 * `verifyEmail` takes its waiting and expiry times from %{minutes}, while `mfa.errors` spells out
 * 10 minutes, so a changed limit means editing those sentences by hand. Of the PHONE and EMAIL
 * variants, only EMAIL has a %{method} marker.
 */
export const signInPages = {
  forgotPassword: {
    forgotPassword: "Forgot password",
    forgotPasswordSubtitle:
      "Enter the email for your account and we'll send you a link to reset your password.",
    resetPassword: "Reset password",
    emailResent: "Email resent",
    emailResentSubtitle: "We sent you another email with a link to reset your password.",
    resendEmail: "Resend email",
    checkYourEmail: "Check your email",
    weSentARecoveryLink:
      "If there is an account associated with %{email}, you'll receive an email with a link to reset your password.\n\nIt may take a few minutes for the email to arrive.",
    returnToSignIn: "Return to sign in",
    resetPasswordError: "Sorry, there was an error resetting your password. Please try again later.",
    errorSendingForgotPasswordEmailTitle: "Unable to send email",
    errorSendingForgotPasswordEmailDetails:
      "Sorry, there was an error sending the email to reset your password. Please try again later.",
    errorSendingForgotPasswordOfflineDetails:
      "No internet connection. Please check your connection and try again.",
  },
  passwordReset: {
    passwordReset: "Reset password",
    passwordResetSubtitle: "Choose a new password for your account.",
    password: "New password",
    confirmPassword: "Confirm new password",
  },
  passwordValidation: {
    lowercaseChar: "Must contain a lowercase character",
    uppercaseChar: "Must contain a uppercase character",
    specialChars: "Must contain a symbol or special character",
    number: "Must contain a number",
    maxLength: "Password length must be no more than %{n} characters",
    minLength: "Password length must be at least %{n} characters",
  },
  verifyEmail: {
    checkEmail: "Check your email",
    emailCodeSent:
      "We sent a code to your email address: %{email}. Please enter the verification code here to activate your account.",
    emailLinkSent: "An email has been sent to %{email} for account verification.",
    resendEmail: "Resend email",
    returnToSignIn: "Return to sign in",
    headerTitle: "Verify your email",
    resendError: "Sorry, there was an error resending the email. Please try again later.",
    accountCreated: "Account created",
    confirmed: "Email confirmed",
    confirmedSubtitle: "Your email has been verified and your account is ready to use.",
    tooManyVerificationCodesTitle: "Too many verification codes",
    tooManyVerificationCodesDetails:
      "Please check your email (including your junk folder) or wait %{minutes} minutes before requesting another.",
    activated: "Account activated!",
    continue: "Continue",
    verificationCodeSent: "Verification code sent",
    codeSentToMethod: "Verification code sent to %{method}",
    wrongVerificationCodeTitle: "Wrong verification code",
    wrongVerificationCodeDetails:
      "Please confirm the code sent to \n%{email}. \nIf needed, you can choose to resend a verification code.",
    expiredVerificationCodeTitle: "Verification code expired",
    expiredVerificationCodeDetails:
      "Verification codes are only valid for %{minutes} minutes and also expire when you request a new one. If needed, you can choose to resend a verification code.",
    verifyError: "Sorry, there was an error verifying your email. Please try again later.",
    createAnAccount: "Create an account",
    enterCode: "Enter verification code",
    modalMessagePart1: "We sent a code to ",
    modalMessagePart2: ". Enter it on the next screen.",
    messageEmail: "%{email}",
    enterMessagePart1: "We sent a code to ",
    enterMessagePart2: ". Please enter the verification code here.",
    next: "Next",
    verifying: "Verifying...",
    unknownError: "Unable to sign in",
    loginErrorMessage: "Your account is ready, but there was an error signing you in. Please sign in again.",
    tooManyCodesLockoutAction: "Back to sign in",
    cancel: "Cancel",
  },
  mfa: {
    twoStepVerification: "Two-step verification",
    enabled: "Enabled",
    disabled: "Disabled",
    mobilePhoneNumber: "Mobile phone number",
    updatePhoneNumber: "Update phone number",
    turnOffTwoStepVerification: "Turn off two-step verification",
    turnOffTwoStepAlert: "Turn off two-step verification?",
    turnOffTwoStepAlertActionDesc:
      "Your account will be less secure. You will only need your password to sign in.",
    turnOffTwoStepAction: "Turn off",
    turnOffTwoStepCancel: "Cancel",
    learnMore: "Learn more",
    twoStepUpdated: "You're all set!",
    twoStepUpdatedBody: "We will send a code to verify it's you each time you sign in.",
    twoStepActivatedBody: "Two-step verification is now active. ",
    done: "Done",
    continue: "Continue",
    youHaveTwoStepVerificationEnabled: {
      PHONE:
        "You have two-step verification enabled. When you sign in, we will send a code to your mobile phone to verify it's you.",
      EMAIL:
        "You have two-step verification enabled. When you sign in, we will send a code to %{method} to verify it's you.",
    },
    errors: {
      wrongCode: "Wrong verification code",
      confirmCodeMessage:
        "Please confirm the code we sent you. If needed, you can choose to resend a verification code.",
      expiredCode: "Verification code expired",
      expiredCodeMessage:
        "Verification codes are only valid for 10 minutes. If needed, you can choose to resend a verification code.",
      tooManyCodes: "Too many verification codes",
      tooManyCodesMessage: "You requested too many verification codes. Please wait 10 minutes and try again.",
      unableToSignIn: "Unable to sign in",
      unableToSignInMessage: "Sorry, there was an error signing you in. Please try again later.",
      failedToOpenLink: "Sorry, there was an error opening the link. Please try again later.",
    },
  },
  applicationOnboard: {
    allowNotifications: "Stay in the know",
    allowNotificationsDesc: "Allow notifications to find out right away when something happens at home.",
    allowNotificationsPromptTitle: '"%{brand}" Would Like to Send You Notifications',
    allowNotificationsPromptSubtitle:
      "Notifications may include alerts, sounds, and icon badges. These can be configured in Settings.",
    allowNotificationsPromptConfirm: "Allow",
    allowNotificationsPromptCancel: "Don't Allow",
    allowBluetoothPromptTitle: '"%{brand}" would like to use Bluetooth',
    allowBluetoothPromptSubtitle: "Bluetooth is used to find and set up devices near you.",
    allowBluetoothPromptCancel: "Don't Allow",
    welcomeToBrand: "Welcome to %{brand}!",
    mfaSuccess: "Two-step verification is set up.",
    deviceSetupActionDesc:
      "Your account is ready. Let's set up your first device so that you can start controlling your home.",
    deviceSetupAction: "Set up your first device",
    deviceSetupActionSkip: "Add devices later",
  },
  welcomeCarousel: {
    slide1: {
      title: "Welcome to the all new %{brand} app!",
      subtitle: "Everything in your home, together in one place.",
      button: "Next",
    },
    slide2: {
      title: "Your home at a glance",
      subtitle:
        "See and control your favorite devices from the dashboard. Arrange the tiles the way you like.",
    },
    slide3: {
      title: "Full control",
      subtitle: "Open any device for its controls, timers and settings.",
    },
    slide4: {
      title: "Never miss a moment",
      subtitle: "Review what happened at home, with photos and videos from your cameras.",
    },
    slide5: {
      title: "Unlock more features",
      subtitle: "Get video history, smart detection and more with a plan.",
    },
    slide6: {
      title: "And there's more",
      subtitle: "Create automations and scenes, share your home, and get help when you need it.",
      button: "Done",
    },
  },
  frequentlyAskedQuestions: {
    header: "FAQs",
    error: "Sorry, there was an issue accessing the FAQs.",
  },
  forceUpdate: {
    updateRequired: "Update required",
    updateRequiredDesc:
      "A new version of the %{brandName} app is available and is required to continue. Please update to the latest version to use the new and improved features.",
    update: "Update",
    updateRequiredExt: "Download the %{brandName} app",
    updateRequiredDescExt:
      "Our former camera app has been retired. Download the %{brandName} app and sign in with your existing email and password.",
    updateExt: "Get %{brandName} app",
  },
};
