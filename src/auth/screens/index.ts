/*
 * Binds the route names of the sign-in area to their components and registers them on the stack it
 * is given. Splash is imported directly, as it is needed at the start; the others pass a loader to
 * lazyScreen, whose dynamic import fetches the module and picks the named export. An entry is
 * either a component or an object that adds navigation options: "forceUpdate" can't be swiped
 * away, and "login" and "signIn" appear without animation. Three document routes share one module
 * but pick different exports from it.
 */
import { lazyScreen, type RootStack, registerScreens, type ScreenTable } from "@/core/navigation/screenStack";
import { Splash } from "./Splash";

/** The screens of sign-in and sign-up. A user who is signed in already needs none but the first. */
const screens: ScreenTable = {
  splash: Splash,
  forceUpdate: {
    component: lazyScreen(async () => (await import("./ForceUpdate")).ForceUpdate),
    options: { gestureEnabled: false },
  },
  signUp: lazyScreen(async () => (await import("./SignUp")).SignUp),
  termsOfService: lazyScreen(async () => (await import("./WebTextScreens")).TermsOfService),
  frequentlyAskedQuestions: lazyScreen(
    async () => (await import("./WebTextScreens")).FrequentlyAskedQuestions,
  ),
  privacyPolicy: lazyScreen(async () => (await import("./WebTextScreens")).PrivacyPolicy),
  verifyEmail: lazyScreen(async () => (await import("./VerifyEmail")).VerifyEmail),
  forgotPassword: lazyScreen(async () => (await import("./ForgotPassword")).ForgotPassword),
  login: {
    component: lazyScreen(async () => (await import("./Login")).Login),
    options: { animation: "none" },
  },
  signIn: {
    component: lazyScreen(async () => (await import("./SignIn")).SignIn),
    options: { animation: "none" },
  },
  createAccount: lazyScreen(async () => (await import("./CreateAccount")).CreateAccount),
  mfaSignIn: lazyScreen(async () => (await import("./MfaSignInPage")).MfaSignInPage),
  twoStepIsVerified: lazyScreen(async () => (await import("./TwoStepIsVerified")).TwoStepIsVerified),
  twoStepInitialSetupInformation: lazyScreen(
    async () => (await import("./TwoStepInitialSetupInformation")).TwoStepInitialSetupInformation,
  ),
  twoStepUpdatePhoneNumberInformation: lazyScreen(
    async () => (await import("./TwoStepUpdatePhoneNumberInformation")).TwoStepUpdatePhoneNumberInformation,
  ),
  twoStepConfigureMethod: lazyScreen(
    async () => (await import("./TwoStepConfigureMethod")).TwoStepConfigureMethod,
  ),
  contactPhoneNumberUpdate: lazyScreen(
    async () => (await import("./ContactPhoneNumberUpdatePage")).ContactPhoneNumberUpdatePage,
  ),
  contactPhoneNumberVerify: lazyScreen(
    async () => (await import("./ContactPhoneNumberVerifyPage")).ContactPhoneNumberVerifyPage,
  ),
  twoStepVerification: lazyScreen(async () => (await import("./TwoStepVerification")).TwoStepVerification),
  onboardingDeviceSetup: lazyScreen(
    async () => (await import("./OnboardingDeviceSetup")).OnboardingDeviceSetup,
  ),
};

/**
 * The keys of the table are the names that navigation calls use, such as "login" in a root reset.
 * Renaming a key therefore means changing those calls too.
 */
export const getAuthenticationScreenStack = (stack: RootStack) => registerScreens(stack, screens);
