/*
 * Ties the route names of `AuthenticationRoutes` to the components that show them and registers
 * them on the root stack. `Splash` is imported directly, so it is there from the start; the others
 * sit behind dynamic imports and load when they are needed. `login` and `signIn` use `lazyScreen`
 * alone, while the other lazy pages go through `pageWithTexts`, which waits for the additional
 * translations as well as the code. An entry is either a bare component or an object with options,
 * as for `forceUpdate`, which can't be swiped away. A page that uses those translations therefore
 * belongs in `pageWithTexts`.
 */
import { lazyScreen, type RootStack, registerScreens, type ScreensOf } from "@/core/navigation/screenStack";
import { pageWithTexts } from "./pageWithTexts";
import type { AuthenticationRoutes } from "./routes";
import { Splash } from "./screens/Splash";

/** The screens of sign-in and sign-up. A user who is signed in already needs none but the first. */
const screens: ScreensOf<AuthenticationRoutes> = {
  splash: Splash,
  forceUpdate: {
    component: pageWithTexts(async () => (await import("./screens/ForceUpdate")).ForceUpdate),
    options: { gestureEnabled: false },
  },
  signUp: pageWithTexts(async () => (await import("./screens/SignUp")).SignUp),
  termsOfService: pageWithTexts(async () => (await import("./screens/WebTextScreens")).TermsOfService),
  frequentlyAskedQuestions: pageWithTexts(
    async () => (await import("./screens/WebTextScreens")).FrequentlyAskedQuestions,
  ),
  privacyPolicy: pageWithTexts(async () => (await import("./screens/WebTextScreens")).PrivacyPolicy),
  verifyEmail: pageWithTexts(async () => (await import("./screens/VerifyEmail")).VerifyEmail),
  forgotPassword: pageWithTexts(async () => (await import("./screens/ForgotPassword")).ForgotPassword),
  login: {
    component: lazyScreen(async () => (await import("./screens/Login")).Login),
    options: { animation: "none" },
  },
  signIn: {
    component: lazyScreen(async () => (await import("./screens/SignIn")).SignIn),
    options: { animation: "none" },
  },
  createAccount: pageWithTexts(async () => (await import("./screens/CreateAccount")).CreateAccount),
  mfaSignIn: pageWithTexts(async () => (await import("./screens/MfaSignInPage")).MfaSignInPage),
  twoStepIsVerified: pageWithTexts(
    async () => (await import("./verification/TwoStepIsVerified")).TwoStepIsVerified,
  ),
  twoStepInitialSetupInformation: pageWithTexts(
    async () =>
      (await import("./verification/TwoStepInitialSetupInformation")).TwoStepInitialSetupInformation,
  ),
  twoStepUpdatePhoneNumberInformation: pageWithTexts(
    async () =>
      (await import("./verification/TwoStepUpdatePhoneNumberInformation"))
        .TwoStepUpdatePhoneNumberInformation,
  ),
  twoStepConfigureMethod: pageWithTexts(
    async () => (await import("./verification/TwoStepConfigureMethod")).TwoStepConfigureMethod,
  ),
  contactPhoneNumberUpdate: pageWithTexts(
    async () => (await import("./verification/ContactPhoneNumberUpdatePage")).ContactPhoneNumberUpdatePage,
  ),
  contactPhoneNumberVerify: pageWithTexts(
    async () => (await import("./verification/ContactPhoneNumberVerifyPage")).ContactPhoneNumberVerifyPage,
  ),
  twoStepVerification: pageWithTexts(
    async () => (await import("./verification/TwoStepVerification")).TwoStepVerification,
  ),
  onboardingDeviceSetup: pageWithTexts(
    async () => (await import("./screens/OnboardingDeviceSetup")).OnboardingDeviceSetup,
  ),
};

/**
 * The caller brings the stack, so these screens join its navigator instead of forming one of their
 * own. That is what lets a reset of the root name `signIn` directly.
 */
export const getAuthenticationScreenStack = (stack: RootStack) => registerScreens(stack, screens);
