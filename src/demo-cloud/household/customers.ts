/*
 * Builds the customer records that the demo cloud starts with. newCustomer fills in a bare
 * account, settle gives it homes and devices, and demoHousehold then turns the groups, scenes and
 * rules of homes.ts, which refer to devices by name, into records that refer to them by id. That
 * order is needed, since the names are looked up among the devices that settle has stored.
 */
import type { AddressRecord } from "@/core/sdk/operations";
import demoAccount from "../demoAccount.json";
import { fixedId, newId } from "../ids";
import { hashPassword } from "../password";
import type { CustomerState, DeviceRecord } from "../state";
import { groups, homes, PLAN, rules, scenes } from "./homes";

/** The accounts that exist from the start. */
export const DEMO_ACCOUNT = demoAccount;
/**
 * Has a verified email but still the single pristine home from newCustomer, without devices.
 */
export const EMPTY_ACCOUNT = { email: "new@halvo.test", password: "demo-home-1" };
/** Asks for a code at each sign-in; `demoCloud.readCode` shows it. */
export const TWO_STEP_ACCOUNT = { email: "careful@halvo.test", password: "demo-home-1" };

/**
 * What settle needs to know of a home; it works out the location ids itself.
 */
interface Home {
  name: string;
  address?: AddressRecord;
  devices: DeviceRecord[];
}

/** An account with one home, as registration leaves it. */
export function newCustomer(
  {
    password,
    ...facts
  }: Pick<CustomerState, "email" | "firstName" | "lastName"> & Partial<CustomerState> & { password?: string },
  accountId = newId(),
): CustomerState {
  // settle keeps this id for the first home, so primaryLocationId stays valid when the homes are
  // replaced.
  const locationId = `${accountId}-home`;
  // The facts are spread last and so replace any default above them. The password was taken out of
  // them beforehand, so only its hash enters the record; without a password the hash is an empty
  // string.
  return {
    accountId,
    userId: `${accountId}-user`,
    passwordHash: password ? hashPassword(password) : "",
    emailVerified: false,
    phoneNumber: "",
    phoneNumberVerified: false,
    twoStep: { email: false, phone: "" },
    primaryLocationId: locationId,
    status: "active",
    since: Date.now(),
    sendHelp: { enabled: false },
    snooze: { snooze: false, expiration: "" },
    wrongPasswords: 0,
    lockedUntil: 0,
    locations: [{ accountId, locationId, isPristine: true, name: "", devices: [] }],
    devices: [],
    groups: [],
    scenes: [],
    rules: [],
    happenings: [],
    ...facts,
  };
}

/** Moves a customer into these homes; the first becomes the primary one. */
export function settle(customer: CustomerState, newHomes: readonly Home[]): CustomerState {
  // Changes the customer it was given and returns the same object. Homes and devices from before
  // are replaced, not added to.
  const { accountId } = customer;
  // Locations hold device ids only, while the records themselves go into customer.devices. For an
  // account "a" with two homes the location ids are "a-home" and "a-home2".
  customer.locations = newHomes.map(({ name, address, devices }, index) => ({
    accountId,
    locationId: index === 0 ? customer.primaryLocationId : `${accountId}-home${index + 1}`,
    isPristine: false,
    name,
    address,
    devices: devices.map(({ vornixDeviceId }) => vornixDeviceId),
  }));
  customer.devices = newHomes.flatMap(({ devices }) => devices);
  return customer;
}

/**
 * Fixed ids from names keep the household's references the same each time it is built.
 */
function demoHousehold(): CustomerState {
  const customer = settle(
    newCustomer(
      {
        ...DEMO_ACCOUNT,
        firstName: "Alex",
        lastName: "Morgan",
        emailVerified: true,
        phoneNumber: "+15550100123",
        phoneNumberVerified: true,
        planCode: PLAN,
        hadTrial: true,
      },
      fixedId("demo household"),
    ),
    homes(),
  );
  // Finds the first device with exactly this name, so names must be unique across both homes. A
  // misspelt name raises no error: it gives undefined, or an empty string in a group.
  const device = (wanted: string) => customer.devices.find(({ name }) => name === wanted);
  // Group members are listed by vornixDevice_ObjectId, whereas scenes and rules use
  // vornixDeviceId.
  customer.groups = groups.map(({ name, type, members }) => ({
    _id: fixedId(name),
    name,
    type,
    accountId: customer.accountId,
    devices: members.map((member) => device(member)?.vornixDevice_ObjectId ?? ""),
    timers: [],
  }));
  // Each state becomes one action with its setting as JSON text, for example {"light.stateOn":0}.
  // The scene_id comes from the name, so a rule can work out the same id from the scene's name
  // alone.
  customer.scenes = scenes.map(({ name, states }) => ({
    scene_id: fixedId(name),
    home_id: customer.primaryLocationId,
    name,
    enabled: true,
    actions: states.map(([wanted, settingId, value]) => ({
      device_id: device(wanted)?.vornixDeviceId,
      action_type: "setting",
      target_state: JSON.stringify({ [settingId]: value }),
    })),
  }));
  // A rule without a trigger gets an undefined device_id, and an action fills in device_id or
  // scene_id depending on which name it has. Fields not picked out here, such as timeFrames, pass
  // through unchanged.
  customer.rules = rules.map(({ name, trigger, actions, enabled = true, ...rule }, index) => ({
    ...rule,
    id: fixedId(name),
    rule_name: name,
    device_id: trigger && device(trigger)?.vornixDeviceId,
    actions: actions.map(({ device: wanted, scene, commands }) => ({
      device_id: wanted && device(wanted)?.vornixDeviceId,
      scene_id: scene && fixedId(scene),
      commands,
    })),
    settings: [],
    version: 3,
    enabled,
    // The app lists the newest first.
    created: new Date(Date.UTC(2026, 2, 20 - index)).toISOString(),
  }));
  return customer;
}

/**
 * A function, so each call builds new records that can be changed without touching an earlier set.
 */
export const demoCustomers = (): CustomerState[] => [
  demoHousehold(),
  newCustomer(
    { ...EMPTY_ACCOUNT, firstName: "Noa", lastName: "Lindqvist", emailVerified: true },
    fixedId("new household"),
  ),
  newCustomer(
    {
      ...TWO_STEP_ACCOUNT,
      firstName: "Casey",
      lastName: "Okafor",
      emailVerified: true,
      twoStep: { email: true, phone: "" },
      hadTrial: true,
    },
    fixedId("careful household"),
  ),
];
