/*
 * Holds the picture, texts and analytics event that go with each permission pairing needs, as
 * translation keys and not as finished texts. One record explains a permission in general; the
 * other, read by the permission sheet, starts as a copy of it and replaces just the Bluetooth
 * title and lines. Values for placeholders in the texts come from a separate function that looks
 * at the platform.
 */
import type { TranslationKey } from "@/content/i18n";
import type { ImageKey } from "@/content/images";
import { AnalyticsEvent } from "@/core/analytics";
import { VornixPlatform } from "@/core/platform";
import type { PermissionType } from "../vocabulary";

export interface PermissionContent {
  image: ImageKey;
  titleTx: TranslationKey;
  /**
   * Two for Bluetooth, three for the others. The spread in `refusedContent` shares these arrays
   * between both records, so a change in place would show in both; `readonly` rules that out.
   */
  lines: readonly TranslationKey[];
  /**
   * Logged by the permission sheet when its button is pressed, before the settings open, so it
   * tells of the intent and not of a permission given.
   */
  changeEvent: AnalyticsEvent;
}

/** Why pairing needs a permission, and how the user gives it. */
export const permissionContent: Record<PermissionType, PermissionContent> = {
  location: {
    image: "location_permissions",
    titleTx: "pairingPermissions.permissionInfo.locationTitle",
    lines: [
      "pairingPermissions.permissionInfo.locationInfo.line1",
      "pairingPermissions.permissionInfo.locationInfo.line2",
      "pairingPermissions.permissionInfo.locationInfo.line3",
    ],
    changeEvent: AnalyticsEvent.LOCATION_PERMISSION_CHANGED,
  },
  bluetooth: {
    image: "bluetooth_permissions",
    titleTx: "pairingPermissions.permissionInfo.bluetoothTitle",
    lines: [
      "pairingPermissions.permissionInfo.bluetoothInfo.line1",
      "pairingPermissions.permissionInfo.bluetoothInfo.line2",
    ],
    changeEvent: AnalyticsEvent.BLUETOOTH_PERMISSION_CHANGED,
  },
  localNetwork: {
    image: "instruct_permission_local-network",
    titleTx: "pairingPermissions.permissionInfo.localNetworkTitle",
    lines: [
      "pairingPermissions.permissionInfo.localNetworkInfo.line1",
      "pairingPermissions.permissionInfo.localNetworkInfo.line2",
      "pairingPermissions.permissionInfo.localNetworkInfo.line3",
    ],
    changeEvent: AnalyticsEvent.LOCAL_NETWORK_PERMISSION_CHANGED,
  },
};

/** What is said of a permission that was refused just now. */
export const refusedContent: Record<PermissionType, PermissionContent> = {
  ...permissionContent,
  bluetooth: {
    ...permissionContent.bluetooth,
    titleTx: "pairingPermissions.permissionInfo.appPermissions.bluetooth.overlay.title",
    lines: [
      "pairingPermissions.permissionInfo.appPermissions.bluetooth.overlay.message1",
      "pairingPermissions.permissionInfo.appPermissions.bluetooth.overlay.message2",
    ],
  },
};

/** The values in those texts. */
export const permissionTxOptions = (brandName = "") => ({
  brandName,
  osCompany: VornixPlatform.isIOS ? "Apple" : "Android",
  osType: VornixPlatform.isIOS ? "iOS" : "Android",
});
