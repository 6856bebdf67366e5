import { cast, types } from "mobx-state-tree";
import { isCancelledError } from "@/common/deferred";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import type { AddressRecord, LocationRecord } from "@/core/sdk/operations";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { getAuthenticationStore, getLocationStore } from "@/core/siblingStores";
import { lenient, text } from "./lenient";
import type { HomeLocation, LocationData, LocationDevice, LocationDeviceFields } from "./types";

const logger = new VornixLogger({ name: "LocationStoreModel" });

const trimmed = (value: string | undefined) => value?.trim() ?? "";

export const LocationAddressModel = types
  .model("LocationAddress", {
    address_line_1: text,
    address_line_2: text,
    city: text,
    state: text,
    country: text,
    postal_code: text,
  })
  .views((self) => ({
    get displayAddress(): string | undefined {
      const city = trimmed(self.city) && `${trimmed(self.city)} • `;
      const state = trimmed(self.state) && `${trimmed(self.state)} `;
      const lines = [
        trimmed(self.address_line_1),
        trimmed(self.address_line_2),
        `${city}${state}${trimmed(self.postal_code)}`,
      ];
      return lines.filter(Boolean).join("\n") || undefined;
    },
  }));

const LocationModel = types
  .model("Location", {
    accountId: types.string,
    locationId: types.string,
    isPristine: types.boolean,
    name: text,
    address: lenient(LocationAddressModel),
    devices: types.optional(types.array(types.string), []),
  })
  .views((self) => ({
    get displayName(): string {
      return trimmed(self.name) || translate("locationManagement.defaultLocationName");
    },
    get displayAddress(): string | undefined {
      return self.address?.displayAddress;
    },
    get isPrimary(): boolean {
      return self.locationId === getLocationStore(self).primaryLocationId;
    },
  }));

const LocationState = types
  .model("LocationStore", {
    isFetchingLocations: types.boolean,
    isUpdatingLocation: types.boolean,
    _locations: types.array(LocationModel),
    devices: types.map(types.frozen<LocationDeviceFields>()),
  })
  .views((self) => ({
    get accountId(): string | undefined {
      return getAuthenticationStore(self).profile?.vornixUser.account_id;
    },
    get primaryLocationId(): string | undefined {
      return getAuthenticationStore(self).profile?.vornixUser.account.primary_location_id;
    },
    getLocationById(locationId: string): HomeLocation | undefined {
      return self._locations.find((location) => location.locationId === locationId);
    },
    getDeviceInfoById(deviceId: string): LocationDevice | undefined {
      const device = self.devices.get(deviceId);
      return (
        device && {
          ...device,
          displayName: trimmed(device.name) || translate("devices.noname"),
          locationId: self._locations.find(({ devices }) => devices.includes(deviceId))?.locationId,
        }
      );
    },
  }))
  .views((self) => ({
    get primaryLocation(): HomeLocation | undefined {
      return self.primaryLocationId ? self.getLocationById(self.primaryLocationId) : undefined;
    },
    /** The primary location first, the others by name. */
    get locations(): readonly HomeLocation[] {
      const primary = self._locations.filter(({ isPrimary }) => isPrimary).slice(0, 1);
      const others = self._locations.filter(({ isPrimary }) => !isPrimary);
      return [...primary, ...others.sort((a, b) => a.displayName.localeCompare(b.displayName))];
    },
  }))
  .actions((self) => ({
    setFetching(fetching: boolean): void {
      self.isFetchingLocations = fetching;
    },
    setUpdating(updating: boolean): void {
      self.isUpdatingLocation = updating;
    },
    setLocations(locations: readonly LocationRecord[]): void {
      const usable = locations.filter((location) => LocationModel.is(location));
      const odd = locations.length - usable.length;
      if (odd > 0) logger.error(`Left out ${odd} locations that lack required fields`);
      self._locations = cast(usable);
    },
    addLocation(location: LocationRecord): void {
      // A list that came meanwhile may have it already.
      const isListed = self._locations.some(({ locationId }) => locationId === location.locationId);
      if (!isListed) self._locations.push(location);
    },
    changeLocation(locationId: string, { name, address }: LocationData): void {
      const location = self._locations.find((candidate) => candidate.locationId === locationId);
      if (!location) return;
      location.name = name;
      location.address = cast(address);
    },
    removeLocation(locationId: string): void {
      const location = self._locations.find((candidate) => candidate.locationId === locationId);
      if (location) self._locations.remove(location);
    },
    moveDevice(locationId: string, deviceId: string): void {
      for (const location of self._locations) {
        location.devices.remove(deviceId);
        if (location.locationId === locationId) location.devices.push(deviceId);
      }
    },
    updateDeviceInfo(deviceId: string, device: LocationDeviceFields): void {
      self.devices.set(deviceId, device);
    },
    /** Another account's homes and devices are nobody else's business. */
    forgetAccount(): void {
      self._locations.clear();
      self.devices.clear();
    },
  }));

export const LocationStoreModel = LocationState.actions((self) => {
  let latestListing = 0;

  const accountIdOr = (message: string): string => {
    if (!self.accountId) throw new Error(message);
    return self.accountId;
  };

  const loadedLocation = (locationId: string): HomeLocation => {
    const location = self.getLocationById(locationId);
    if (!location) throw new Error("Location not loaded locally!");
    return location;
  };

  async function updating<Result>(change: () => Promise<Result>): Promise<Result> {
    self.setUpdating(true);
    try {
      return await change();
    } finally {
      self.setUpdating(false);
    }
  }

  async function listLocations(): Promise<readonly HomeLocation[]> {
    latestListing += 1;
    const listing = latestListing;
    self.setFetching(true);
    try {
      const accountId = accountIdOr("No current accountId defined");
      logger.debug("Listing locations for account", accountId);
      const { locations } = await VornixSdk.listLocationsByAccount(accountId);
      self.setLocations(locations);
      return self.locations;
    } finally {
      if (listing === latestListing) self.setFetching(false);
    }
  }

  return {
    listLocations,

    createLocation: (name: string, address?: AddressRecord): Promise<HomeLocation | undefined> =>
      updating(async () => {
        const accountId = accountIdOr("No current accountId defined");
        const location = await VornixSdk.createLocation({ accountId, name, address });
        self.addLocation(location);
        return self.getLocationById(location.locationId);
      }),

    async updateLocation(locationId: string, data: LocationData): Promise<HomeLocation> {
      loadedLocation(locationId);
      await updating(() => VornixSdk.updateLocation(locationId, data));
      self.changeLocation(locationId, data);
      try {
        await listLocations();
      } catch (error) {
        // The cloud has the change, and so has the record here.
        if (isCancelledError(error)) throw error;
        logger.warn("Failed to list the locations after a change:", error);
      }
      return loadedLocation(locationId);
    },

    deleteLocation: (locationId: string): Promise<void> =>
      updating(async () => {
        loadedLocation(locationId);
        await VornixSdk.deleteLocation(locationId);
        self.removeLocation(locationId);
      }),

    updateDeviceLocation: (locationId: string, deviceId: string): Promise<void> =>
      updating(async () => {
        await VornixSdk.updateDeviceLocation(locationId, { deviceId });
        self.moveDevice(locationId, deviceId);
      }),

    updatePrimaryLocation: (locationId: string): Promise<void> =>
      updating(async () => {
        const accountId = accountIdOr("Invariant violation: accountId must be defined");
        await VornixSdk.updateAccountPrimaryLocation(accountId, { locationId });
        getAuthenticationStore(self)._setPrimaryLocation(locationId);
      }),
  };
});
