import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { VornixPlatform } from "@/core/platform";
import { complainAboutTwo, getSnackbarInfo, isLocationEnabled } from "../flow/permissions";
import { phone } from "../transport/phone";
import { PermissionType } from "../vocabulary";
import type { usePairingSnackBar } from "./usePairingSnackBar";

const { BLUETOOTH, LOCATION } = PermissionType;

/**
 * Gives the check that stands before each part of a pairing: whether the phone shares its location and has Bluetooth on.
 * What is missing is told, with a way to put it right. `askForLocation` may still get the location.
 */
export function useReadiness(
  complain: ReturnType<typeof usePairingSnackBar>["complain"],
  askForLocation?: () => Promise<boolean>,
): () => Promise<boolean> {
  const navigation = useAppNavigation();
  return async () => {
    const [hasLocation, hasBluetooth] = await Promise.all([isLocationEnabled(), phone.isBluetoothOn()]);
    if (hasLocation && hasBluetooth) return true;
    if (!hasLocation && !hasBluetooth)
      complain({
        ...complainAboutTwo(BLUETOOTH, LOCATION),
        onLearnMore: () => navigation.navigate("getReadyToPair"),
        staysOpen: true,
      });
    else if (!hasBluetooth)
      complain({
        ...getSnackbarInfo([BLUETOOTH]),
        onLearnMore: () =>
          navigation.navigate("permissionInfo", {
            permissionType: BLUETOOTH,
            isGlobalPermission: !VornixPlatform.isIOS,
          }),
      });
    else if (!(await askForLocation?.()))
      complain({
        ...getSnackbarInfo([LOCATION]),
        onLearnMore: () => navigation.navigate("permissionInfo", { permissionType: LOCATION }),
      });
    return false;
  };
}
