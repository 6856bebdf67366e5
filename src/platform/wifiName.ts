import NetInfo from "@react-native-community/netinfo";
import { Platform } from "react-native";
import { checkPermission } from "./permissions";
import { WifiNameError } from "./wifiNameError";

/** Where somebody is can be told from the networks around him, so both systems want to know that he agrees. */
const LOCATION =
  Platform.OS === "ios" ? "ios.permission.LOCATION_WHEN_IN_USE" : "android.permission.ACCESS_FINE_LOCATION";

export async function getWifiName(): Promise<string> {
  const state = await NetInfo.fetch("wifi");
  const name = state.type === "wifi" ? state.details.ssid : null;
  if (name) return name;
  const permission = await checkPermission(LOCATION);
  if (permission === "denied") throw new WifiNameError("locationPermissionMissing");
  if (permission === "blocked" || permission === "unavailable")
    throw new WifiNameError("locationPermissionDenied");
  throw new WifiNameError(state.type === "wifi" && state.isConnected ? "locationServicesOff" : "noWifi");
}
