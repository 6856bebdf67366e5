import { observable, runInAction } from "mobx";
import { types } from "mobx-state-tree";
import { startSession } from "@/common/session";
import { demoInternals } from "@/demo-cloud";
import type { CustomerState } from "@/demo-cloud/state";
import type { Device } from "@/devices";
import { setupRootStoreEventSubscriptions } from "@/devices/live/reactions";
import { devicesStoreModel } from "@/devices/plugin";
import type { DeviceLayerRoot } from "@/devices/stores/types";
import { startDemoCloud } from "./demoCloud";
import { findNamed } from "./findNamed";

/** The stores of other features, with what the device layer reads of them. */
function neighbours() {
  return {
    authenticationStore: observable({
      authenticated: false,
      attempting: false,
      profile: null as { vornixUser: { account_id: string } } | null,
    }),
    configStore: observable({ brand: "halvo" as const, recordingBucket: "", displayDeviceGroups: true }),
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

/**
 * The stores of devices and groups as the app runs them, signed out, on a fresh demo cloud with this household. Needs
 * fake timers, and `stop` after the test.
 */
export function startDeviceLayer(household: Parameters<typeof startDemoCloud>[0]) {
  const cloud = startDemoCloud({ ...household, signedIn: false });
  const root = RootModel.create();
  const { devicesStore, groupsStore, authenticationStore, dashboardStore } = root;
  const layerRoot: DeviceLayerRoot = root;
  const stopSubscriptions = setupRootStoreEventSubscriptions(layerRoot);

  /** Lets the cloud answer, and a group hand its countdown to its members. */
  const settle = () => jest.advanceTimersByTimeAsync(400);

  function changeSession(customer: CustomerState | undefined): void {
    demoInternals.cloud.signIn(customer);
    startSession();
    runInAction(() => {
      authenticationStore.profile = customer ? { vornixUser: { account_id: customer.accountId } } : null;
      authenticationStore.authenticated = customer !== undefined;
    });
  }

  return {
    cloud,
    devicesStore,
    groupsStore,
    dashboardStore,
    settle,

    async signIn(customer = cloud.customer): Promise<void> {
      changeSession(customer);
      await settle();
    },

    signOut: () => changeSession(undefined),

    /** Waits for what was started, and for what follows from it. */
    async finish<Result>(work: Promise<Result>): Promise<Result> {
      await settle();
      return work;
    },

    device: (name: string): Device => findNamed(devicesStore.devices, name),

    stop(): void {
      changeSession(undefined);
      stopSubscriptions();
    },
  };
}
