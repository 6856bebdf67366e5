import type { RootStore } from "@/core/rootStore";
import type { HomeAccess } from "@/platform/pairingPhone";
import { PairingProviderManager } from "../transport/providerManager";

/** What the new device is told: whose it is, and how it gets into the network and the cloud. */
export function getHomeAccess({
  authenticationStore,
  configStore,
  pairingStore,
}: Pick<RootStore, "authenticationStore" | "configStore" | "pairingStore">): HomeAccess {
  const { ssid = "", password } = pairingStore.wifiInfo ?? {};
  return {
    accountId: authenticationStore.profile?.vornixUser.account_id ?? "",
    serverUrl: configStore.providers?.[PairingProviderManager.provider]?.serverUrl ?? "",
    ssid,
    password,
  };
}
