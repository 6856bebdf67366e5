import { LocalStorage } from "@/common/localStorage";
import { VornixPlatform } from "@/core/platform";
import { ALLOW_APP_PERMISSIONS_OVERLAY } from "../stores/constants";

/** True once in the life of an installation. A browser has none of these permissions. */
export async function isPermissionOverlayDue(): Promise<boolean> {
  const canAllow = VornixPlatform.isIOS || VornixPlatform.isAndroid;
  if (!canAllow || (await LocalStorage.get(ALLOW_APP_PERMISSIONS_OVERLAY))) return false;
  await LocalStorage.set(ALLOW_APP_PERMISSIONS_OVERLAY, "true");
  return true;
}
