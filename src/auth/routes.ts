/*
 * Lists the parameters that each route of the sign-in takes and merges them into the app's shared
 * `Routes`, so that navigation is type-checked against them. A type that includes `undefined`
 * marks a route that can be opened without parameters.
 */
import type { FlowParams } from "@/core/navigation/routes";
import type { StartRoute } from "./startRoute";

export interface AuthenticationRoutes {
  /** `decision` is where the app begins, when that is being found out already. */
  splash: { decision?: Promise<StartRoute> } | undefined;
  forceUpdate: undefined;
  login: undefined;
  signIn: { email?: string } | undefined;
  createAccount: undefined;
  signUp: undefined;
  /**
   * Has no `undefined`: the page can't be opened without both the address and the password.
   */
  verifyEmail: { email: string; password: string; isSignUp?: boolean };
  forgotPassword: { email?: string } | undefined;
  mfaSignIn: { phoneNumber?: string; email?: string };
  termsOfService: undefined;
  privacyPolicy: undefined;
  frequentlyAskedQuestions: undefined;
  onboardingDeviceSetup: FlowParams | undefined;

  // Two-step verification and contact phone
  twoStepIsVerified: (FlowParams & { initialSetup?: boolean }) | undefined;
  twoStepInitialSetupInformation: FlowParams | undefined;
  twoStepUpdatePhoneNumberInformation: FlowParams | undefined;
  twoStepConfigureMethod: FlowParams | undefined;
  twoStepVerification: (FlowParams & { phoneNumber?: string; email?: string }) | undefined;
  contactPhoneNumberUpdate: (FlowParams & { verifyPhoneNumber?: boolean }) | undefined;
  /**
   * The number is required here, unlike in `twoStepVerification`, where it may be left out.
   */
  contactPhoneNumberVerify: FlowParams & { phoneNumber: string };
}

/**
 * The imports make this file a module, so the block extends the existing `Routes` instead of
 * declaring a new module.
 */
declare module "@/core/navigation/routes" {
  interface Routes extends AuthenticationRoutes {}
}
