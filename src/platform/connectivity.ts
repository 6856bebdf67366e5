import NetInfo, { type NetInfoState } from "@react-native-community/netinfo";

// Before anybody listens, since it would end his listening: iOS tells the network's name only on request.
NetInfo.configure({ shouldFetchWiFiSSID: true });

export interface Connectivity {
  type: "wifi" | "cellular" | "ethernet" | "bluetooth" | "wimax" | "vpn" | "other" | "none" | "unknown";
  /** Undefined until it is known. */
  isInternetReachable: boolean | undefined;
}

const read = ({ type, isConnected, isInternetReachable }: NetInfoState): Connectivity => ({
  type,
  // A phone in a network may take a while to find out whether that leads anywhere; until then it counts as connected.
  isInternetReachable: isInternetReachable ?? isConnected ?? undefined,
});

export async function getConnectivity(): Promise<Connectivity> {
  return read(await NetInfo.fetch());
}

/** Tells the state now and whenever it changes; gives the function that ends it. */
export function addConnectivityListener(listener: (state: Connectivity) => void): () => void {
  return NetInfo.addEventListener((state) => listener(read(state)));
}
