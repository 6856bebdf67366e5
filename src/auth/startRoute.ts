import { when } from "mobx";
import { Deferred, isCancelledError } from "@/common/deferred";
import { LocalStorage } from "@/common/localStorage";
import { askUntilAnswered } from "@/core/keepAsking";
import { VornixLogger } from "@/core/logger";
import type { StartStores } from "@/core/rootStore";
import { isRefusal } from "@/core/sdk/refusal";
import { lastUserMark } from "./stores/lastUser";
import { keepInTab, readRefreshToken, removeRefreshToken } from "./stores/refreshToken";
import { SignInMethod } from "./stores/types";

const logger = new VornixLogger({ name: "Splash" });

/** How long the start waits for the cloud module to accept the app; then the sign-in finds out what is wrong. */
const CLOUD_READY_TIMEOUT = 5_000;

type Stores = Pick<StartStores, "authenticationStore" | "configStore">;

export type StartRoute = "home" | "signIn" | "login";

/** A token presented earlier would go to the environment that the app is about to leave. */
async function cloudIsReady({ configStore }: Stores): Promise<void> {
  const isReady = () => !configStore.isChangingEnvironment && configStore.configToken !== undefined;
  await when(isReady, { timeout: CLOUD_READY_TIMEOUT }).catch(() =>
    logger.warn("The cloud is not ready yet, trying to sign in anyway"),
  );
}

async function signInRoute(): Promise<StartRoute> {
  try {
    if (await LocalStorage.get("hasLaunched")) return "signIn";
    await LocalStorage.set("hasLaunched", 1);
  } catch (error) {
    logger.error("Failed to remember the first start:", error);
  }
  return "login";
}

/** A phone's protected storage can outlive the app: what it holds before the first start is somebody else's. */
async function forgetEarlierInstallation(): Promise<void> {
  try {
    if (await LocalStorage.get("hasLaunched")) return;
    await removeRefreshToken();
    await lastUserMark.set();
  } catch (error) {
    logger.error("Failed to forget the user of an earlier installation:", error);
  }
}

/** Only the cloud can send its user away: while it says nothing it is asked again, until he signs out himself. */
async function signInByToken({ authenticationStore, configStore }: Stores, token: string): Promise<void> {
  const outcome = new Deferred();
  const endQuestion = askUntilAnswered(async () => {
    try {
      await authenticationStore.authenticateByToken(configStore.brand, token);
      outcome.resolve();
    } catch (error) {
      if (!isRefusal(error) && !isCancelledError(error)) throw error;
      outcome.reject(error);
    }
  });
  const endWatch = when(() => authenticationStore.attemptingLogout, outcome.cancel);
  try {
    await outcome.promise;
  } finally {
    endQuestion();
    endWatch();
  }
}

/** Signs the last user in again if he wants that; tells where the app begins. */
export async function checkAuthPref(
  stores: Stores,
  setLoading: (loading: boolean) => void,
): Promise<StartRoute> {
  const { authenticationStore } = stores;
  await forgetEarlierInstallation();
  const [method, isSocialSignInUser, refreshToken] = await Promise.all([
    authenticationStore.getSignInMethod(),
    authenticationStore.getIsSocialSignInUser(),
    readRefreshToken(),
  ]);
  if (isSocialSignInUser) {
    logger.debug("Local storage indicates User is social sign in user before auth attempted");
  }
  if (method !== SignInMethod.AUTO) return signInRoute();

  if (!refreshToken) {
    logger.info("Failed to re-authenticate as there is no refresh token, will navigate to the login screen");
    return signInRoute();
  }

  logger.info("Attempting to sign in automatically...");
  authenticationStore.prepareLogin();
  setLoading(true);
  try {
    await cloudIsReady(stores);
    await signInByToken(stores, refreshToken);
    logger.info("Automatic sign in succeeded");
    if (authenticationStore.profile) void keepInTab(authenticationStore.profile, isSocialSignInUser);
    return "home";
  } catch (error) {
    logger.error("Error occurred while attempting to authenticate by token: ", error);
    return "signIn";
  } finally {
    setLoading(false);
  }
}
