import { inTime } from "@/common/deferred";
import { pause } from "@/common/pause";
import { VornixLogger } from "@/core/logger";
import { WifiNameError } from "@/platform/wifiNameError";
import { validateAPConnection } from "../flow/validateAPConnection";
import { phone } from "./phone";
import { VornixPairing } from "./VornixPairing";

const log = new VornixLogger({ name: "Hotspot" });

const JOIN_CHECK_MS = 3_000;
const LEAVE_CHECK_MS = 2_000;
const PATIENCE_MS = 60_000;

/** The hotspot that is meant, and whether anybody still cares. */
interface Hotspot {
  /** How its name can begin. */
  getPrefixes: () => readonly string[];
  isDropped: () => boolean;
}

/** Undefined where the phone doesn't tell. */
async function isInHotspot({ getPrefixes }: Hotspot): Promise<boolean | undefined> {
  try {
    const name = await inTime(phone.getWifiName(), LEAVE_CHECK_MS);
    log.debug("Currently connected to: ", name);
    return validateAPConnection(name, getPrefixes());
  } catch (error) {
    return error instanceof WifiNameError && error.code === "noWifi" ? false : undefined;
  }
}

/** Rejects when the phone finds no such hotspot, or its user doesn't let it in. */
export async function joinHotspot({ getPrefixes }: Hotspot): Promise<void> {
  const prefixes = getPrefixes();
  log.debug("Attempting to connect to prefixes: ", prefixes);
  const joined = await inTime(VornixPairing.getInstance().autoJoinHotspot(prefixes), PATIENCE_MS);
  if (!joined) throw new Error("Failed to join hotspot with prefixes");
  log.debug("Successfully connected with prefix: ", joined);
}

/** Phones say that they have joined before they have. False when it takes them more than a minute. */
export async function arriveInHotspot(hotspot: Hotspot): Promise<boolean> {
  const end = Date.now() + PATIENCE_MS;
  while (!hotspot.isDropped() && Date.now() < end) {
    await pause(JOIN_CHECK_MS);
    if (await isInHotspot(hotspot)) return true;
  }
  return false;
}

export function releaseHotspot(): void {
  VornixPairing.getInstance()
    .disconnectNetwork()
    .catch((error: unknown) => log.error("Failed to leave the device's network:", error));
}

/** Resolves when the phone is out of the hotspot. After a minute it goes on without knowing. */
export async function leaveHotspot(hotspot: Hotspot): Promise<void> {
  releaseHotspot();
  const end = Date.now() + PATIENCE_MS;
  while (!hotspot.isDropped() && (await isInHotspot(hotspot)) !== false && Date.now() < end)
    await pause(LEAVE_CHECK_MS);
}
