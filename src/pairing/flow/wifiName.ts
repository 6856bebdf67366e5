import type { TranslationKey } from "@/content/i18n";
import { VornixLogger } from "@/core/logger";
import { VornixPlatform } from "@/core/platform";
import { openSettings, openSystemSettings } from "@/platform/linking";
import { WifiNameError, type WifiNameFailure } from "@/platform/wifiNameError";

const log = new VornixLogger({ name: "WifiNameHelp" });

/** Routers that offer both bands put it into the name of the network. */
export const isFiveGigahertz = (ssid: string): boolean => /5g/i.test(ssid);

const warnings: Partial<Record<WifiNameFailure, TranslationKey>> = {
  locationServicesOff: "pairingPermissions.locationPermissionDisabled",
  locationPermissionDenied: "pairingPermissions.appPermissionDisabled",
  locationPermissionMissing: "pairingPermissions.appPermissionDisabled",
};

/** What the user can change so that the phone tells the name of its network; nothing if that isn't in his hands. */
export const findWifiNameWarning = (error: unknown): TranslationKey | undefined =>
  error instanceof WifiNameError ? warnings[error.code] : undefined;

/** Where he changes it. */
export function openLocationSettings(): void {
  const opened = VornixPlatform.isIOS ? openSettings() : openSystemSettings("location");
  opened.catch((error: unknown) => log.error("Error while changing permission due to:", error));
}
