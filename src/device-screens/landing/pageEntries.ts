/*
 * Lists extra settings pages as data: each entry says whether a device gets it and which route it
 * opens, so a page can filter by isShown and then ask routeOf.
 */
import type { TranslationKey } from "@/content/i18n";
import { AnalyticsEvent } from "@/core/analytics";
import { type Device, DeviceType } from "@/devices";
import type { SettingEntry } from "@/devices/models/settingsSchema";
import type { CategoryRoute } from "../settings/categoryPages";

interface PageEntry {
  key: string;
  titleTx: TranslationKey;
  isShown: (device: Device) => boolean;
  /**
   * Takes the product's settings, as the route can depend on them; only the spotlight entry makes
   * use of that.
   */
  routeOf: (settings: readonly SettingEntry[]) => CategoryRoute;
  event?: AnalyticsEvent;
}

const isFloodlight = ({ deviceType }: Device) => deviceType === DeviceType.FLOODLIGHT;

/** Settings pages that a device has for what it can do, and to which no row of its product's settings leads. */
export const pageEntries: readonly PageEntry[] = [
  {
    key: "siren",
    titleTx: "deviceLanding.siren",
    isShown: (device) => device.isSirenSupported,
    routeOf: () => "deviceSiren",
    event: AnalyticsEvent.SIREN_SETTINGS_TAP,
  },
  {
    key: "floodlight",
    titleTx: "deviceLanding.floodlight",
    isShown: isFloodlight,
    routeOf: () => "deviceFloodlight",
  },
  {
    key: "pirSensor",
    titleTx: "deviceLanding.pirSensor",
    isShown: isFloodlight,
    routeOf: () => "devicePIRSensor",
  },
  {
    key: "spotlight",
    titleTx: "deviceLanding.spotlight",
    // Floodlights are left out because they have an entry of their own above.
    isShown: (device) => device.isSpotlightSupported && !isFloodlight(device),
    // Opens the floodlight page if at least one setting is in that category, else the spotlight's
    // own.
    routeOf: (settings) =>
      settings.some(({ category }) => category === "deviceSettings.floodlight")
        ? "deviceFloodlight"
        : "deviceSpotlight",
  },
];
