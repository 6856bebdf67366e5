import { releaseHotspot } from "./hotspot";
import { PairingProviderManager } from "./providerManager";

/** Lets go of the device that was being paired, and brings the phone back into its own network. */
export function releaseTransports(): void {
  releaseHotspot();
  PairingProviderManager.disconnect();
}
