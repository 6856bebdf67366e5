/*
 * Keeps the homes of the signed-in account and which devices are in them, and sends changes to the
 * cloud. The account and the primary home's id aren't stored here but read from the profile in the
 * authentication store, so the views follow that store. A change goes to the cloud first and
 * reaches the local records only after it succeeded. Lists and changes share one `Fetches`, which
 * is told of each successful change, so that a list asked for earlier doesn't undo it.
 */
import { cast, flow, getSnapshot, toGenerator, types } from "mobx-state-tree";
import { byText } from "@/common/byText";
import { isCancelledError } from "@/common/deferred";
import { Fetches } from "@/core/fetches";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import type { AddressRecord, LocationRecord } from "@/core/sdk/operations";
import { newestOr } from "@/core/sdk/refusal";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { sibling } from "@/core/siblingStores";
import { lenient, text } from "./lenient";
import type { HomeLocation, LocationData, LocationDevice, LocationDeviceFields } from "./types";

const getAuthenticationStore = sibling("authenticationStore");
/**
 * Its own store, looked up from the tree: a home needs it to learn the primary id, and
 * `updateLocation` to call `listLocations`, which `self` doesn't have yet where the actions are
 * being defined.
 */
const getLocationStore = sibling("locationStore");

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
      // The separator belongs to the city, so it vanishes with a blank city but stays when the
      // city stands alone: "Ely" gives "Ely • ".
      const city = trimmed(self.city) && `${trimmed(self.city)} • `;
      const state = trimmed(self.state) && `${trimmed(self.state)} `;
      const lines = [
        trimmed(self.address_line_1),
        trimmed(self.address_line_2),
        `${city}${state}${trimmed(self.postal_code)}`,
      ];
      // Blank lines drop out, and an address without any shown part becomes undefined. A country
      // alone is such an address.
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
      // While the profile names no primary home this is false for every home, since `locationId`
      // is always a string.
      return self.locationId === getLocationStore(self).primaryLocationId;
    },
  }));

/**
 * Homes hold only the ids of their devices; `devices` holds what is known about each device by id.
 * Either may know a device that the other doesn't.
 */
export const LocationStoreModel = types
  .model("LocationStore", {
    isFetchingLocations: types.boolean,
    isUpdatingLocation: types.boolean,
    _locations: types.array(LocationModel),
    devices: types.map(types.frozen<LocationDeviceFields>()),
  })
  .volatile((): { createdLocationId: string | undefined } => ({ createdLocationId: undefined }))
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
    /** Devices that no home lists can only be in the one that there is. */
    getHomeOfDevice(deviceId: string): HomeLocation | undefined {
      const home = self._locations.find(({ devices }) => devices.includes(deviceId));
      return home ?? (self._locations.length === 1 ? self._locations[0] : undefined);
    },
    // Unlike `getHomeOfDevice`, this doesn't fall back on a single home: `locationId` is undefined
    // until a home lists the device.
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
      // At most one home takes the first place, even if two records carry the primary id.
      const primary = self._locations.filter(({ isPrimary }) => isPrimary).slice(0, 1);
      // `filter` makes a new array, so the sort below doesn't reorder the stored homes.
      const others = self._locations.filter(({ isPrimary }) => !isPrimary);
      return [...primary, ...others.sort(byText(({ displayName }) => displayName))];
    },
  }))
  .actions((self) => {
    let latestListing = 0;
    const listings = new Fetches(logger);

    const accountIdOr = (message: string): string => {
      if (!self.accountId) throw new Error(message);
      return self.accountId;
    };

    const find = (locationId: string) =>
      self._locations.find((location) => location.locationId === locationId);

    // Finds the record anew at each call. A list that arrives during a wait can replace or drop
    // records, so none found before a `yield*` may be used after it.
    function loadedLocation(locationId: string) {
      const location = find(locationId);
      if (!location) throw new Error("Location not loaded locally!");
      return location;
    }

    function setLocations(locations: readonly LocationRecord[]): void {
      // One unusable record mustn't cost the user the whole list. A null name or address passes,
      // because those fields are lenient; a missing `accountId`, `locationId` or `isPristine`
      // doesn't.
      const usable = locations.filter((location) => LocationModel.is(location));
      const odd = locations.length - usable.length;
      if (odd > 0) logger.error(`Left out ${odd} locations that lack required fields`);
      self._locations = cast(usable);
    }

    function* list() {
      latestListing += 1;
      const listing = latestListing;
      self.isFetchingLocations = true;
      try {
        // Read inside the `try`, so that a missing account also ends the fetching state.
        const accountId = accountIdOr("No current accountId defined");
        logger.debug("Listing locations for account", accountId);
        const { locations } = yield* toGenerator(
          listings.ask(() => VornixSdk.listLocationsByAccount(accountId)),
        );
        setLocations(locations);
        // The sorted view, not the cloud's own order.
        return self.locations;
      } finally {
        // Only the newest listing may clear the flag. If listing 1 ends while listing 2 still
        // runs, `latestListing` is 2 and the flag stays on.
        if (listing === latestListing) self.isFetchingLocations = false;
      }
    }

    // Wraps each change to the cloud: the flag is on while it runs and goes off on failure too,
    // and the error passes on to the caller, whose local update is then skipped.
    function* updating<Answer>(change: () => Promise<Answer>) {
      self.isUpdatingLocation = true;
      try {
        const answer = yield* toGenerator(change());
        // Reached only after success; a refused change leaves the running lists valid.
        listings.noteChange();
        return answer;
      } finally {
        self.isUpdatingLocation = false;
      }
    }

    return {
      listLocations: flow(list),

      createLocation: flow(function* (name: string, address?: AddressRecord) {
        const accountId = accountIdOr("No current accountId defined");
        const location = yield* updating(() => VornixSdk.createLocation({ accountId, name, address }));
        // A list that came meanwhile may have it already.
        if (!find(location.locationId)) self._locations.push(location);
        self.createdLocationId = location.locationId;
        return self.getLocationById(location.locationId);
      }),

      updateLocation: flow(function* (locationId: string, change: LocationData) {
        // Fails before anything is sent if the home is unknown here.
        loadedLocation(locationId);
        // The cloud stores what it is sent as a whole, and another phone may have changed the rest.
        yield* toGenerator(newestOr(getLocationStore(self).listLocations, self.locations));
        const { name, address } = getSnapshot(loadedLocation(locationId));
        // The fresh record fills in what the caller left out. With `{ name: "Villa" }` the address
        // comes from the record; with `{ address: { city: "Ely" } }` the name does, and the old
        // street is gone, as the address counts as one value.
        const changed = { name, address, ...change };
        yield* updating(() => VornixSdk.updateLocation(locationId, changed));
        Object.assign(loadedLocation(locationId), changed);
        try {
          yield* list();
        } catch (error) {
          // The cloud has the change, and so has the record here.
          if (isCancelledError(error)) throw error;
          logger.warn("Failed to list the locations after a change:", error);
        }
        return loadedLocation(locationId);
      }),

      deleteLocation: flow(function* (locationId: string) {
        loadedLocation(locationId);
        yield* updating(() => VornixSdk.deleteLocation(locationId));
        // Looked up again because a list may have removed it during the wait.
        const location = find(locationId);
        if (location) self._locations.remove(location);
      }),

      updateDeviceLocation: flow(function* (locationId: string, deviceId: string) {
        yield* updating(() => VornixSdk.updateDeviceLocation(locationId, { deviceId }));
        for (const location of self._locations) {
          // Removed everywhere before it is added, so the device ends up in one home and isn't
          // listed twice if it was there already.
          location.devices.remove(deviceId);
          if (location.locationId === locationId) location.devices.push(deviceId);
        }
      }),

      updatePrimaryLocation: flow(function* (locationId: string) {
        const accountId = accountIdOr("Invariant violation: accountId must be defined");
        yield* updating(() => VornixSdk.updateAccountPrimaryLocation(accountId, { locationId }));
        // The id lives in the profile; setting it there is what reorders `locations` and moves
        // `isPrimary`.
        getAuthenticationStore(self)._setPrimaryLocation(locationId);
      }),

      updateDeviceInfo(deviceId: string, device: LocationDeviceFields): void {
        // Replaces the whole entry, so fields missing from `device` are lost.
        self.devices.set(deviceId, device);
      },

      /** Another account's homes and devices are nobody else's business. */
      forgetAccount(): void {
        self._locations.clear();
        self.createdLocationId = undefined;
        self.devices.clear();
      },
    };
  });
