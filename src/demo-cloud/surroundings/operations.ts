/** What the demo controls can delay, refuse or lose on a new device's way home. What is lost gets no answer. */
export type PairingOperation =
  | "connectBluetooth"
  | "readIdentity"
  /** The device is told the network over Bluetooth. */
  | "setUpDevice"
  | "joinHotspot"
  /** The device is told the network in its hotspot. */
  | "pairBySoftAP"
  | "pairByQRCodeScan"
  /** The camera reads the code from the screen. */
  | "readCode"
  /** The device joins the network that it was told, and signs in to the account. */
  | "joinNetwork"
  /** The cloud tells everybody of the new device. */
  | "announceDevice";
