import type { AddressRecord } from "@/core/sdk/operations";

export interface LocationAddress extends Readonly<AddressRecord> {
  readonly displayAddress: string | undefined;
}

export interface HomeLocation {
  readonly accountId: string;
  readonly locationId: string;
  readonly isPristine: boolean;
  readonly name?: string;
  readonly address?: LocationAddress;
  readonly devices: readonly string[];

  readonly displayName: string;
  readonly displayAddress: string | undefined;
  readonly isPrimary: boolean;
}

export interface LocationDeviceFields {
  deviceId: string;
  name?: string;
  deviceType: string;
  icon?: string;
}

export interface LocationDevice extends Readonly<LocationDeviceFields> {
  readonly displayName: string;
  readonly locationId: string | undefined;
}

/** What the user has changed of a home, and nothing else: the rest may be newer in the cloud than here. */
export interface LocationData {
  name?: string;
  address?: AddressRecord;
}

export interface LocationStore {
  readonly isFetchingLocations: boolean;
  readonly isUpdatingLocation: boolean;
  /** As the cloud lists them; `locations` is the list to show. */
  readonly _locations: readonly HomeLocation[];
  /** The newest home that was made on this phone. */
  readonly createdLocationId: string | undefined;

  readonly accountId: string | undefined;
  readonly primaryLocationId: string | undefined;
  readonly primaryLocation: HomeLocation | undefined;
  readonly locations: readonly HomeLocation[];
  getLocationById(locationId: string): HomeLocation | undefined;
  getHomeOfDevice(deviceId: string): HomeLocation | undefined;
  getDeviceInfoById(deviceId: string): LocationDevice | undefined;

  listLocations(): Promise<readonly HomeLocation[]>;
  createLocation(name: string, address?: AddressRecord): Promise<HomeLocation | undefined>;
  updateLocation(locationId: string, data: LocationData): Promise<HomeLocation>;
  deleteLocation(locationId: string): Promise<void>;
  updateDeviceLocation(locationId: string, deviceId: string): Promise<void>;
  updatePrimaryLocation(locationId: string): Promise<void>;
  updateDeviceInfo(deviceId: string, device: LocationDeviceFields): void;
  forgetAccount(): void;
}
