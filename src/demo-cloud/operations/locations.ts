/*
 * Keeps the customer's locations and the devices at each, listed by vornixDeviceId. A move takes a
 * device out of every list before it enters the new one, so it isn't listed twice. One location is
 * the primary one: it can't be deleted, and it takes over the devices of any that is. Requests
 * that carry an account id are refused unless it is the current customer's.
 */
import type { DemoCloud } from "../cloud";
import { withCameras } from "../household/recorders";
import { newId } from "../ids";
import { notFound, refuse } from "../refusal";
import type { Answers } from "./types";

type Names =
  | "listLocationsByAccount"
  | "createLocation"
  | "updateLocation"
  | "deleteLocation"
  | "updateDeviceLocation"
  | "updateAccountPrimaryLocation";

export const locationOperations = (cloud: DemoCloud): Answers<Names> => {
  const location = (id: string) =>
    cloud.customer.locations.find(({ locationId }) => locationId === id) ?? notFound("location");

  function checkAccount(accountId: string): void {
    if (accountId !== cloud.customer.accountId) refuse("This account is somebody else's", undefined, 403);
  }

  return {
    listLocationsByAccount(accountId) {
      checkAccount(accountId);
      return { locations: cloud.customer.locations };
    },

    createLocation({ accountId, name, address }) {
      checkAccount(accountId);
      const created = { accountId, locationId: newId(), isPristine: false, name, address, devices: [] };
      cloud.customer.locations.push(created);
      cloud.save();
      return created;
    },

    updateLocation(locationId, { name, address }) {
      // Spreading false adds nothing, so a field that wasn't sent keeps its stored value instead
      // of becoming undefined.
      Object.assign(location(locationId), {
        ...(name !== undefined && { name }),
        ...(address !== undefined && { address }),
        isPristine: false,
      });
      cloud.save();
      return {};
    },

    deleteLocation(locationId) {
      const { customer } = cloud;
      if (locationId === customer.primaryLocationId) refuse("The primary location can't be deleted");
      const deleted = location(locationId);
      customer.locations = customer.locations.filter((other) => other !== deleted);
      // The primary location is still there, because deleting it was refused above. Without this
      // step the deleted location's devices would be listed nowhere.
      location(customer.primaryLocationId).devices.push(...deleted.devices);
      cloud.save();
      return {};
    },

    updateDeviceLocation(locationId, { deviceId }) {
      // Found first, so that an unknown location is refused before any device leaves its list.
      const target = location(locationId);
      const moved = withCameras(cloud.device(deviceId), cloud.customer.devices).map(
        ({ vornixDeviceId }) => vornixDeviceId,
      );
      for (const other of cloud.customer.locations)
        other.devices = other.devices.filter((listed) => !moved.includes(listed));
      // Comes after the loop, which also cleared the target's list: a device moved to where it
      // already was ends up there once.
      target.devices.push(...moved);
      cloud.save();
      return {};
    },

    updateAccountPrimaryLocation(accountId, { locationId }) {
      checkAccount(accountId);
      // Looking the location up keeps the primary id from naming one that doesn't exist.
      cloud.customer.primaryLocationId = location(locationId).locationId;
      cloud.save();
      return {};
    },
  };
};
