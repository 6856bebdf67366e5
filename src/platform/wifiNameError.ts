/** Why the phone doesn't tell the name of its network; "noWifi" when it is in none. */
export type WifiNameFailure =
  "locationServicesOff" | "locationPermissionDenied" | "locationPermissionMissing" | "noWifi";

export class WifiNameError extends Error {
  override name = "WifiNameError";

  constructor(readonly code: WifiNameFailure) {
    super(`The name of the Wi-Fi network can't be read: ${code}`);
  }
}
