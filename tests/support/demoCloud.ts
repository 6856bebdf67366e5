/*
 * A fresh demo cloud with a household made for the case:
 *
 *   const cloud = startDemoCloud({ devices: [{ product: "Smart Plug", name: "Coffee maker" }] });
 *   const [plug] = await VornixSdk.listDevices();
 *   cloud.change("Coffee maker", "powerStateOn", 1); // somebody pressed its button
 *   cloud.refuse("updateSettings");                  // the next change is turned down
 *   expect(cloud.setting("Coffee maker", "powerStateOn")).toBe(1);
 *
 * The customer is signed in, answers come without delay, and live events reach the registered listeners at once. With
 * jest's fake timers the clock is in the test's hand: countdowns, garage doors and delays follow it.
 * The SDK logs every refused call as an error, which fails the test unless it calls `takeComplaints()`.
 */
import { type LiveEvent, tellEventListeners } from "@/common/eventListeners";
import type { GroupRecord } from "@/core/sdk/operations";
import { demoInternals } from "@/demo-cloud";
import { DemoControls } from "@/demo-cloud/controls";
import { readSetting } from "@/demo-cloud/devices/settings";
import { demoCustomers, newCustomer, settle } from "@/demo-cloud/household/customers";
import { newDevice } from "@/demo-cloud/household/devices";
import type { CustomerState, DeviceRecord, Json } from "@/demo-cloud/state";
import { findNamed } from "./findNamed";

interface TestDevice {
  /** Its name in the shop, or its model code: see `src/demo-cloud/household`. */
  product: string;
  name?: string;
  /** Values that differ from a device fresh out of its box, by setting id. */
  settings?: Record<string, Json>;
}

interface TestCase {
  devices?: TestDevice[];
  /** Groups with their members' names. */
  groups?: { name: string; type: string; members: string[] }[];
  /** More about the customer, such as `twoStep`. */
  customer?: Partial<CustomerState>;
  /** The demo home with its fifty devices, and the other accounts, in place of a household of one's own. */
  demoHome?: boolean;
  signedIn?: boolean;
  /** False when the test opens the live channel as the app does. */
  live?: boolean;
}

// What a household has planned for later today would keep the test run waiting for it.
afterAll(() => demoInternals.cloud.restart({ customers: [], due: [], codes: [] }));

export const TEST_ACCOUNT = { email: "test@halvo.test", password: "test-home-1" };

class TestCloud extends DemoControls {
  /** The customer's records as the cloud holds them. */
  get customer(): CustomerState {
    const [customer] = demoInternals.cloud.state.customers;
    if (!customer) throw new Error("The demo cloud has no customers");
    return customer;
  }

  device(name: string): DeviceRecord {
    return findNamed(this.customer.devices, name);
  }

  idOf(name: string): string {
    return this.device(name).vornixDeviceId;
  }

  /** What the cloud holds, not what the app shows. */
  setting(name: string, settingId: string): Json | undefined {
    return readSetting(this.device(name), settingId);
  }

  override restoreLiveChannel(): void {
    super.restoreLiveChannel();
    connect(this.customer.accountId, 1000);
  }
}

/** Everybody hears the channel without having to open it. */
function connect(accountId: string, msSinceLastClose = -1): void {
  demoInternals.cloud.live.connect(accountId, {
    onOpen: () => tellEventListeners((listener) => listener.onOpen?.(msSinceLastClose)),
    onMessage: (text) => {
      const message: LiveEvent = JSON.parse(text);
      tellEventListeners((listener) => listener.onMessage?.(message));
    },
    onError: () => tellEventListeners((listener) => listener.onError?.()),
    onClosed: () => tellEventListeners((listener) => listener.onClosed?.()),
  });
}

export function startDemoCloud({
  devices = [],
  groups = [],
  customer: facts = {},
  demoHome = false,
  signedIn = true,
  live = true,
}: TestCase = {}): TestCloud {
  const { cloud, conditions } = demoInternals;
  conditions.reset();

  const own = newCustomer({
    ...TEST_ACCOUNT,
    firstName: "Test",
    lastName: "Person",
    emailVerified: true,
    ...facts,
  });
  settle(own, [
    {
      name: "Home",
      devices: devices.map(({ product, name, settings }) => newDevice(product, name, settings)),
    },
  ]);
  cloud.restart({ customers: demoHome ? demoCustomers() : [own], due: [], codes: [] });

  const test = new TestCloud(cloud, conditions);
  test.customer.groups.push(
    ...groups.map(
      ({ name, type, members }): GroupRecord => ({
        _id: `group-${name}`,
        name,
        type,
        accountId: test.customer.accountId,
        devices: members.map((member) => test.device(member).vornixDevice_ObjectId),
        timers: [],
      }),
    ),
  );
  if (signedIn) cloud.signIn(test.customer);
  if (live) connect(test.customer.accountId);
  return test;
}
