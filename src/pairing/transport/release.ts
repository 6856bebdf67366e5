import { VornixLogger } from "@/core/logger";
import { PairingProviderManager } from "./providerManager";
import { VornixPairing } from "./VornixPairing";

const log = new VornixLogger({ name: "PairingRelease" });

/** Lets go of the device that was being paired, and brings the phone back into its own network. */
export function releaseTransports(): void {
  VornixPairing.getInstance()
    .disconnectNetwork()
    .catch((error: unknown) => log.error("Failed to leave the device's network:", error));
  PairingProviderManager.disconnect();
}
