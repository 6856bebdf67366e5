import { isCancelledError } from "@/common/deferred";
import { fetchCode } from "@/common/fetchCode";
import { inSession } from "@/common/session";
import type { RootStore } from "@/core/rootStore";
import type { DashboardRequest } from "./accountDashboard";

/** Who is signed in, where the dashboard is, and whether the account has devices. */
export type AccountStores = Pick<RootStore, "authenticationStore" | "configStore" | "devicesStore">;

/**
 * Opens a page of the account dashboard for whoever is signed in, and nothing once he has signed out. The code is fetched
 * when it is first needed.
 */
export async function openAccountDashboard(
  { authenticationStore, configStore, devicesStore }: AccountStores,
  request: Pick<DashboardRequest, "navigation" | "params" | "source">,
): Promise<void> {
  try {
    const { navigateToAccountDashboard } = await inSession(fetchCode(() => import("./accountDashboard")));
    await navigateToAccountDashboard({
      ...request,
      lrToken: authenticationStore.profile?.lrToken,
      accountDashboardUrl: configStore.accountDashboard,
      pairedDeviceCount: devicesStore.devices.length,
    });
  } catch (error) {
    if (!isCancelledError(error)) throw error;
  }
}
