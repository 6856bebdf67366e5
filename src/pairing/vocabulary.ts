import type { PairingMethod as Method } from "@/devices/models/deviceModelDocument";

/** How a device learns which Wi-Fi network to join. */
export const PairingMethod = {
  /** Through a hotspot of its own. */
  AP: "AP",
  /** A camera reads a code from the phone's screen. */
  QR_SCAN: "QR_SCAN",
  /** Over Bluetooth. */
  BT: "BT",
  /** Products may name it, but there is no way to pair by it. */
  EZ_CONNECT: "EZ_CONNECT",
} as const satisfies Record<Method, Method>;
export type PairingMethod = Method;

/** What the user has picked: all devices of a kind, or one product. */
export const PairingSessionType = { CATEGORY: "category", DEVICE_MODEL: "deviceModel" } as const;
export type PairingSessionType = (typeof PairingSessionType)[keyof typeof PairingSessionType];

/** What the phone has to allow before anything can be paired. */
export const PermissionType = {
  LOCATION: "location",
  BLUETOOTH: "bluetooth",
  LOCAL_NETWORK: "localNetwork",
} as const;
export type PermissionType = (typeof PermissionType)[keyof typeof PermissionType];

/** Who runs the cloud that a new device signs in to. */
export const PairingProvider = { KALTREX: "kaltrex" } as const;
export type PairingProvider = (typeof PairingProvider)[keyof typeof PairingProvider];
export const DEFAULT_PROVIDER = PairingProvider.KALTREX;

/** Local storage: the user has been told once what pairing needs. */
export const PAIRING_FIRST_PASS_KEY = "FIRST_PAIR";
/** Local storage: the user has been told once which Wi-Fi networks will do. */
export const PAIRING_FIRST_WIFI_KEY = "FIRST_WIFI_KEY";
