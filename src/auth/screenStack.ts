import { lazyScreen, type RootStack, registerScreens, type ScreensOf } from "@/core/navigation/screenStack";
import type { AuthenticationRoutes } from "./routes";
import { Splash } from "./screens/Splash";

/** The screens of sign-in and sign-up. A user who is signed in already needs none but the first. */
const screens: ScreensOf<AuthenticationRoutes> = {
  splash: Splash,
  forceUpdate: {
    component: lazyScreen(async () => (await import("./screens/ForceUpdate")).ForceUpdate),
    options: { gestureEnabled: false },
  },
  signUp: lazyScreen(async () => (await import("./screens/SignUp")).SignUp),
  termsOfService: lazyScreen(async () => (await import("./screens/WebTextScreens")).TermsOfService),
  frequentlyAskedQuestions: lazyScreen(
    async () => (await import("./screens/WebTextScreens")).FrequentlyAskedQuestions,
  ),
  privacyPolicy: lazyScreen(async () => (await import("./screens/WebTextScreens")).PrivacyPolicy),
  verifyEmail: lazyScreen(async () => (await import("./screens/VerifyEmail")).VerifyEmail),
  forgotPassword: lazyScreen(async () => (await import("./screens/ForgotPassword")).ForgotPassword),
  login: {
    component: lazyScreen(async () => (await import("./screens/Login")).Login),
    options: { animation: "none" },
  },
  signIn: {
    component: lazyScreen(async () => (await import("./screens/SignIn")).SignIn),
    options: { animation: "none" },
  },
  createAccount: lazyScreen(async () => (await import("./screens/CreateAccount")).CreateAccount),
  mfaSignIn: lazyScreen(async () => (await import("./screens/MfaSignInPage")).MfaSignInPage),
  twoStepIsVerified: lazyScreen(
    async () => (await import("./verification/TwoStepIsVerified")).TwoStepIsVerified,
  ),
  twoStepInitialSetupInformation: lazyScreen(
    async () =>
      (await import("./verification/TwoStepInitialSetupInformation")).TwoStepInitialSetupInformation,
  ),
  twoStepUpdatePhoneNumberInformation: lazyScreen(
    async () =>
      (await import("./verification/TwoStepUpdatePhoneNumberInformation"))
        .TwoStepUpdatePhoneNumberInformation,
  ),
  twoStepConfigureMethod: lazyScreen(
    async () => (await import("./verification/TwoStepConfigureMethod")).TwoStepConfigureMethod,
  ),
  contactPhoneNumberUpdate: lazyScreen(
    async () => (await import("./verification/ContactPhoneNumberUpdatePage")).ContactPhoneNumberUpdatePage,
  ),
  contactPhoneNumberVerify: lazyScreen(
    async () => (await import("./verification/ContactPhoneNumberVerifyPage")).ContactPhoneNumberVerifyPage,
  ),
  twoStepVerification: lazyScreen(
    async () => (await import("./verification/TwoStepVerification")).TwoStepVerification,
  ),
  onboardingDeviceSetup: lazyScreen(
    async () => (await import("./screens/OnboardingDeviceSetup")).OnboardingDeviceSetup,
  ),
};

export const getAuthenticationScreenStack = (stack: RootStack) => registerScreens(stack, screens);
