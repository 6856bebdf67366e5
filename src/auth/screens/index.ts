import { lazyScreen, type RootStack, registerScreens, type ScreenTable } from "@/core/navigation/screenStack";
import { Login } from "./Login";
import { SignIn } from "./SignIn";
import { Splash } from "./Splash";

/** The screens of sign-in and sign-up. Those that the first minute doesn't need are fetched when they are opened. */
const screens: ScreenTable = {
  splash: Splash,
  signUp: lazyScreen(async () => (await import("./SignUp")).SignUp),
  termsOfService: lazyScreen(async () => (await import("./WebTextScreens")).TermsOfService),
  frequentlyAskedQuestions: lazyScreen(
    async () => (await import("./WebTextScreens")).FrequentlyAskedQuestions,
  ),
  privacyPolicy: lazyScreen(async () => (await import("./WebTextScreens")).PrivacyPolicy),
  verifyEmail: lazyScreen(async () => (await import("./VerifyEmail")).VerifyEmail),
  forgotPassword: lazyScreen(async () => (await import("./ForgotPassword")).ForgotPassword),
  login: { component: Login, options: { animation: "none" } },
  signIn: { component: SignIn, options: { animation: "none" } },
  createAccount: lazyScreen(async () => (await import("./CreateAccount")).CreateAccount),
  mfaSignIn: lazyScreen(async () => (await import("./MfaSignInPage")).MfaSignInPage),
  onboardingDeviceSetup: lazyScreen(
    async () => (await import("./OnboardingDeviceSetup")).OnboardingDeviceSetup,
  ),
};

export const getAuthenticationScreenStack = (stack: RootStack) => registerScreens(stack, screens);
