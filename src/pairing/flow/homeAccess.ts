import type { RootStore } from "@/core/rootStore";
import type { BluetoothPairingParams, HomeAccess } from "@/platform/pairingPhone";
import { PairingProviderManager } from "../transport/providerManager";

type Stores = Pick<RootStore, "authenticationStore" | "configStore" | "pairingStore">;

/** Whose the new device is, and how it gets into the network. */
function getOwnNetwork({ authenticationStore, pairingStore }: Stores) {
  const { ssid = "", password } = pairingStore.wifiInfo ?? {};
  return { accountId: authenticationStore.profile?.vornixUser.account_id ?? "", ssid, password };
}

/** What a new device is told in its hotspot, or by a code. */
export const getHomeAccess = (stores: Stores): HomeAccess => ({
  ...getOwnNetwork(stores),
  serverUrl: stores.configStore.providers?.[PairingProviderManager.provider]?.serverUrl ?? "",
});

/** What all new devices are told over Bluetooth. */
export const getBluetoothAccess = (
  stores: Stores,
): Pick<BluetoothPairingParams, "accountId" | "ssid" | "password" | "environment"> => ({
  ...getOwnNetwork(stores),
  environment: stores.configStore.environment,
});
