import type { DeviceModelDocument } from "@/devices/models/deviceModelDocument";
import type { BulkPairingSession } from "./bulkSession";
import type { PairingMethod, PairingSessionType } from "./vocabulary";

/** What is being paired and how, from the choice in the catalogue until the user leaves pairing. */
export interface PairingSession {
  readonly method?: PairingMethod;
  /** Given up already, in the order in which they were tried. */
  readonly attemptedMethods?: readonly PairingMethod[];
  readonly type?: PairingSessionType;
  /** The device types that the chosen category covers. */
  readonly deviceTypes?: readonly string[];
  readonly pendingCategory?: string;
  readonly pendingModel?: DeviceModelDocument;
  readonly rememberWifi?: boolean;
  /** 1 for the first attempt. */
  readonly pairAttempt?: number;
  readonly provider?: string;
  /** The id that the device reports, where one is paired anew that the account has. */
  readonly deviceId?: string;
  /** In milliseconds since 1970. */
  readonly startedAt?: number;
}

/** The network that new devices join. */
export interface WifiInfo {
  readonly ssid?: string;
  readonly password?: string;
}

/** A product that answers nearby, with the id and the name under which Bluetooth knows this device of it. */
export interface FoundDeviceModel extends DeviceModelDocument {
  readonly id: string;
  readonly name: string;
}

export type PairingMetadata = Partial<DeviceModelDocument["pairing_metadata"]>;

/** What tells a device that has just been paired from one that was at home before. */
export interface PairedDevice {
  readonly id: string;
  readonly data: { readonly lastPairedAt?: string };
}

export interface PairingStore {
  readonly pairingSession?: PairingSession;
  readonly wifiInfo?: WifiInfo;
  readonly bulkSession: BulkPairingSession;
  /** Devices that were found nearby, for after the user has entered the Wi-Fi password. */
  readonly pendingDeviceModels: readonly FoundDeviceModel[];

  readonly shouldDisplayAssignLocation: boolean;
  /** Throws when the account has no primary location. */
  readonly defaultAssignLocationId: string;
  /** The address of a picture of what is being paired. */
  getSessionIcon(): string | undefined;
  getSessionDeviceType(): string | undefined;
  /** The model codes that the new device can have. */
  getSessionModels(): readonly string[];
  /** How the names of the new device's hotspot can begin. */
  getSessionPrefixes(): readonly string[];
  getPairingMetadata(): PairingMetadata;
  /** False for a device whose pairing the user has been told of already. */
  isNewlyPaired(device: PairedDevice): boolean;

  /** Takes the place of the session before; nothing ends it. */
  setPairingSession(session?: PairingSession): void;
  increasePairingAttempt(): void;
  setWifiCredentials(wifi: WifiInfo): void;
  /** The network that the user asked to remember. */
  getWifiCredentials(): Promise<WifiInfo | undefined>;
  /** Remembers the session's network, or forgets the one from before, as the user wishes. Never rejects. */
  maybePersistWifiCredentials(): Promise<void>;
  setPendingDeviceModels(models: readonly FoundDeviceModel[]): void;
  notePaired(device: PairedDevice): void;
  /** Ends the session and brings the phone back into its own network. */
  exitPairing(): void;
  clearStore(): void;
}
