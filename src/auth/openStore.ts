import { operatingSystem } from "@/platform/deviceInfo";
import { openURL } from "@/platform/linking";

const APPLE = "itunes.apple.com";
const GOOGLE = "play.google.com";

/** Opens the page of an app in the phone's own store, or on the web where there is none, as in a browser. */
export async function openStore(appId: string): Promise<void> {
  const [inStore, onWeb] =
    operatingSystem === "ios"
      ? [
          `itms-apps://${APPLE}/app/id${appId}`,
          `https://${APPLE}/WebObjects/MZStore.woa/wa/viewSoftware?id=${appId}`,
        ]
      : [`market://details?id=${appId}`, `https://${GOOGLE}/store/apps/details?id=${appId}`];
  await openURL(inStore).catch(() => openURL(onWeb));
}
