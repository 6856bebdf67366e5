import { type RootStack, registerScreens, type ScreenTable } from "@/core/navigation/screenStack";
import { Login } from "./Login";
import { SignIn } from "./SignIn";
import { Splash } from "./Splash";

/**
 * The screens of sign-in, sign-up and the account. Those that the first minute doesn't need are entered as
 * `lazyScreen(async () => (await import("./SignUp")).SignUp)`.
 */
const screens: ScreenTable = {
  splash: Splash,
  login: { component: Login, options: { animation: "none" } },
  signIn: { component: SignIn, options: { animation: "none" } },
};

export const getAuthenticationScreenStack = (stack: RootStack) => registerScreens(stack, screens);
