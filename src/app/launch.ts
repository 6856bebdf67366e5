import { when } from "mobx";
import { checkAuthPref, openSignIn } from "@/auth";
import { ahead } from "@/common/ahead";
import { followMissingCode } from "@/common/fetchCode";
import { keepPromises } from "@/common/session";
import { VornixLogger } from "@/core/logger";
import { navigationRef } from "@/core/navigation/rootNavigation";
import { addLeaveListener } from "@/platform/leaving";
import { listenToOtherTabs } from "@/platform/tabUser";
import { getConfigToken } from "./configTokens";
import { configuration } from "./configurationKeeper";
import { replaceOldRelease } from "./replaceOldRelease";
import { type AppStores, setupRootStore } from "./rootStore";

// What the app does before it can draw. Nothing here may import what draws: in a browser that is still on its way.

const logger = new VornixLogger({ name: "Halvo App" });

type LoadHome = (stores: AppStores) => Promise<void>;

/** Built once for each run; a root component that is mounted again finds it here. */
let launch: Promise<AppStores> | undefined;

/** Another tab of the browser has signed the user out, perhaps while he is being signed in here. */
function followSignOut({ authenticationStore }: AppStores): void {
  if (!authenticationStore.authenticated && !authenticationStore.attempting) return;
  void authenticationStore.followLogout();
  if (navigationRef.isReady()) openSignIn();
  else {
    // His home is being drawn.
    const end = navigationRef.addListener("ready", () => {
      end();
      openSignIn();
    });
  }
}

async function buildStores(loadHome: LoadHome): Promise<AppStores> {
  logger.debug("App launched");
  logger.debug("Setting up Root Store");
  const stores = await setupRootStore();
  const { authenticationStore } = stores;
  // Whoever follows the sign-in must be there when it happens.
  authenticationStore.registerPreLoginHandler(() => loadHome(stores));
  authenticationStore.registerPreLogoutHandler(keepPromises);
  addLeaveListener(() => {
    keepPromises().catch((error: unknown) => logger.error("Failed to keep what was promised:", error));
  });
  listenToOtherTabs(() => followSignOut(stores));
  followMissingCode(() => {
    replaceOldRelease(stores).catch((error: unknown) =>
      logger.error("Failed to go on to the new release:", error),
    );
  });
  configuration.begin(stores, getConfigToken);
  return stores;
}

/** The stores of the way to the sign-in. `loadHome` gets what is behind it. */
export function launchApp(loadHome: LoadHome): Promise<AppStores> {
  launch ??= buildStores(loadHome);
  return launch;
}

/** The last user's sign-in, if he wants that, and where the app begins. */
export const lastUser = ahead((stores: AppStores) => checkAuthPref(stores, () => {}));

/** Sends the last user's sign-in while the code that draws is still on its way. */
export async function signInAhead(stores: AppStores): Promise<void> {
  const isSent = when(() => stores.authenticationStore.attempting);
  await Promise.race([lastUser.begin(stores), isSent]);
}
