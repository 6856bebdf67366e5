import { observable, runInAction } from "mobx";
import { types } from "mobx-state-tree";
import { startSession } from "@/common/session";
import { keepLiveChannel } from "@/common/websocketManager";
import { demoControls, demoInternals } from "@/demo-cloud";
import { newCustomer } from "@/demo-cloud/household/customers";
import { type Changes, newDevice } from "@/demo-cloud/household/devices";
import { LIVE_ADDRESS } from "@/demo-cloud/liveChannel";
import type { CustomerState } from "@/demo-cloud/state";
import type { Device } from "@/devices";
import { setupRootStoreEventSubscriptions } from "@/devices/live/subscriptions";
import { devicesStoreModel } from "@/devices/plugin";
import type { DeviceLayerRoot } from "@/devices/stores/types";

type DeviceRow = [model: string, name: string, changes?: Changes];

/** The stores of other features, with what the device layer reads of them. */
function neighbours() {
  return {
    authenticationStore: observable({
      authenticated: false,
      attempting: false,
      profile: null as { vornixUser: { account_id: string } } | null,
    }),
    configStore: observable({
      brand: "halvo" as const,
      recordingBucket: "",
      displayDeviceGroups: true,
    }),
    locationStore: { updateDeviceInfo: jest.fn() },
    dashboardStore: observable({
      loaded: false,
      keepAwakeDeviceIds: [] as string[],
      addKeepAwakeDeviceId(id: string) {
        if (!this.keepAwakeDeviceIds.includes(id)) this.keepAwakeDeviceIds.push(id);
      },
    }),
  };
}

const RootModel = types.model("TestRoot", devicesStoreModel).volatile(neighbours);

/** An account of the demo cloud with these devices, and one group of those that `group` names. */
export function household(
  rows: readonly DeviceRow[],
  group?: { type: string; members: string[] },
): CustomerState {
  const customer = newCustomer({ email: "home@halvo.example", firstName: "Ada", lastName: "Home" });
  customer.devices = rows.map((row) => newDevice(...row));
  if (group) {
    const members = customer.devices.filter(({ name }) => group.members.includes(name));
    customer.groups.push({
      _id: `${customer.accountId}-group`,
      name: "Together",
      type: group.type,
      accountId: customer.accountId,
      devices: members.map(({ vornixDevice_ObjectId }) => vornixDevice_ObjectId),
      timers: [],
    });
  }
  return customer;
}

/** The device layer as the app runs it, on a fresh demo cloud with these accounts. Needs fake timers. */
export function startDeviceLayer(...customers: CustomerState[]) {
  const { cloud, conditions } = demoInternals;
  cloud.restart({ customers, due: [], codes: [] });
  conditions.latencyMs = 10;
  conditions.mishaps.clear();

  const root = RootModel.create();
  const { devicesStore, groupsStore, authenticationStore } = root;
  const typedRoot: DeviceLayerRoot = root;
  const stopSubscriptions = setupRootStoreEventSubscriptions(typedRoot);
  let endChannel: (() => void) | undefined;

  const settle = () => jest.advanceTimersByTimeAsync(100);

  function signOut(): void {
    endChannel?.();
    startSession();
    runInAction(() => {
      authenticationStore.authenticated = false;
      authenticationStore.profile = null;
    });
    cloud.signIn(undefined);
  }

  return {
    devicesStore,
    groupsStore,
    dashboardStore: root.dashboardStore,
    locationStore: root.locationStore,
    controls: demoControls,
    settle,

    /** Signs in and waits for the household, unless it is to be caught on its way. */
    async signIn(customer = customers[0], wait = true): Promise<void> {
      cloud.signIn(customer);
      startSession();
      runInAction(() => {
        authenticationStore.profile = { vornixUser: { account_id: customer.accountId } };
        authenticationStore.authenticated = true;
      });
      endChannel = keepLiveChannel({
        url: LIVE_ADDRESS,
        brand: "halvo",
        token: `demo-session:${customer.accountId}`,
      });
      if (wait) await settle();
    },

    signOut,

    device(name: string): Device {
      const device = devicesStore.devices.find((candidate) => candidate.name === name);
      if (!device) throw new Error(`No device "${name}" in the household`);
      return device;
    },

    stop(): void {
      signOut();
      stopSubscriptions();
    },
  };
}
