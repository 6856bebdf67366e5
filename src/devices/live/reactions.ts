/*
 * MobX reactions turn changes in the session, the configuration and the device stores into
 * fetches, camera wake-ups and updates of groups, locations and analytics. Signing in registers
 * the WebSocket listeners and the foreground listener; signing out empties the stores and removes
 * those listeners. A fetched device list sets off further reactions, which refresh the groups and
 * wake cameras. A MobX `reaction` doesn't run its effect for the starting value, so setup has to
 * come before sign-in for `onSignIn` to run.
 */
import { compareStructural, reaction } from "mobx";
import { AppState, type AppStateStatus } from "react-native";
import { registerWSEventListener, unregisterWSEventListener } from "@/common/eventListeners";
import { Analytics } from "@/core/analytics";
import { countGone } from "@/core/gone";
import { keepAsking } from "@/core/keepAsking";
import { LoggerLevel, VornixLogger } from "@/core/logger";
import type { DeviceLayerRoot } from "../stores/types";
import { CameraWaking } from "./cameraWaking";
import { DeviceWebSocketService, MoveDeviceWebSocketService } from "./deviceWsService";
import { watchForSilence } from "./silence";

const log = new VornixLogger({ name: "DevicesStoreSubscriptions", level: LoggerLevel.TRACE });

/**
 * Ties the device and group stores to the session, to the phone's foreground and to each other, for as long as the
 * root store lives. Returns a function that ends it all.
 */
export function setupRootStoreEventSubscriptions(root: DeviceLayerRoot): () => void {
  log.info("Setting up root store subscriptions");
  const { authenticationStore, configStore, devicesStore, groupsStore, locationStore } = root;
  const cameras = new CameraWaking(root);
  // Each handler is made once and kept beside its service, because `onSignOut` has to unregister
  // the same function that `onSignIn` registered.
  const services = [new DeviceWebSocketService(root), new MoveDeviceWebSocketService(root)].map(
    (service) => ({
      service,
      listener: service.createWebSocketHandler(),
    }),
  );
  let appState: { remove(): void } | undefined;

  const maySync = () => authenticationStore.authenticated && !authenticationStore.attempting;

  // The callers don't wait for the result, so a failure is logged here instead of surfacing as an
  // unhandled rejection.
  function fetchDeviceList(): void {
    devicesStore.fetchDeviceList().catch((error) => log.warn("Failed to fetch the device list:", error));
  }

  const isWithGroups = () => authenticationStore.authenticated && configStore.displayDeviceGroups;

  // Runs after the device list was fetched again or the display of groups was switched. Its
  // reaction builds a new object on each run, so without `compareStructural` it would also fire
  // when both values are equal.
  function refreshGroups(): void {
    if (isWithGroups()) groupsStore.getGroupList(true);
  }

  function onSignIn(): void {
    void devicesStore.loadBatteryConfirmedIds();
    cameras.keepAwake();
    for (const { listener } of services) registerWSEventListener(listener);
    appState = AppState.addEventListener("change", onAppState);
  }

  function onSignOut(): void {
    devicesStore.clearStore();
    groupsStore.clearStore();
    for (const { service, listener } of services) {
      unregisterWSEventListener(listener);
      service.stop();
    }
    appState?.remove();
    cameras.stop();
  }

  // The state "inactive" matches neither branch, so a short interruption on iOS neither fetches
  // the list nor rests the cameras.
  function onAppState(state: AppStateStatus): void {
    if (state === "active" && maySync()) {
      log.debug("Fetching device list after app transitioned to foreground");
      fetchDeviceList();
      cameras.keepAwake();
    }
    if (state === "background") {
      for (const device of devicesStore.devices)
        if (device.isBatterySupported && device.isBatteryPowered) device.setDeviceActive(false);
      devicesStore.setCachedDeviceList();
      cameras.rest();
    }
  }

  function showDevicesInLocations(): void {
    for (const record of devicesStore.deviceList) {
      const { vornixDeviceId, device_type, name, deviceInfo } = record;
      if (!device_type || !vornixDeviceId) {
        log.warn("Could not update locationStore devices, invalid device model:", record);
        continue;
      }
      // The product's icon wins, and the thumbnail fills in while no model is found. The reaction
      // also watches `deviceModelList`, so the icons are set again when the models arrive after
      // the devices.
      const icon = devicesStore.getModelForDeviceData(record)?.icon ?? deviceInfo.thumbnail;
      locationStore.updateDeviceInfo(vornixDeviceId, {
        deviceId: vornixDeviceId,
        name,
        deviceType: device_type,
        icon,
      });
    }
  }

  function describeHousehold(): void {
    if (!Analytics.initialized) return;
    const { devices } = devicesStore;
    // Types are listed once and blanks dropped: two plugs and a device without a type give a count
    // of 3 and a single type.
    Analytics.updateProfile({
      DeviceCount: devices.length,
      DeviceTypes: [...new Set(devices.map((device) => device.deviceType).filter(Boolean))],
      DeviceIds: devices.map((device) => device.data.deviceId || device.id),
    });
  }

  const stops = [
    // All at once: the answers come side by side, and the stores join them.
    keepAsking({
      isMissing: () => authenticationStore.authenticated && devicesStore.deviceListFetches === 0,
      isAsked: () => devicesStore.attempting,
      ask: devicesStore.fetchDeviceList,
    }),
    keepAsking({
      isMissing: () => authenticationStore.authenticated && !devicesStore.hasLoadedModels,
      isAsked: () => devicesStore.attemptingModels,
      ask: devicesStore.fetchDeviceModels,
    }),
    keepAsking({
      isMissing: () => isWithGroups() && groupsStore.groupListFetches === 0,
      isAsked: () => groupsStore.attempting,
      ask: groupsStore.fetchGroupList,
    }),
    keepAsking({
      isMissing: () => isWithGroups() && !groupsStore.hasLoadedModels,
      isAsked: () => groupsStore.attemptingModels,
      ask: groupsStore.fetchGroupModels,
    }),
    reaction(maySync, (may) => {
      // `maySync` turns true only when signed in with no attempt running, so a sign-in that is
      // still being attempted fetches nothing here until it ends.
      if (may) fetchDeviceList();
    }),
    reaction(countGone, () => {
      if (maySync()) fetchDeviceList();
    }),
    reaction(
      () => authenticationStore.authenticated,
      (authenticated) => (authenticated ? onSignIn() : onSignOut()),
    ),
    reaction(
      () => ({ fetches: devicesStore.deviceListFetches, shown: configStore.displayDeviceGroups }),
      refreshGroups,
      { equals: compareStructural },
    ),
    reaction(
      () => root.dashboardStore?.loaded,
      (loaded) => {
        if (loaded) cameras.wakeBatteryDevices();
      },
    ),
    reaction(
      () => devicesStore.deviceListFetches,
      (fetches) => {
        if (fetches > 0) cameras.wakeAllOnce();
      },
    ),
    reaction(
      () => configStore.recordingBucket,
      (bucket) => {
        if (bucket) devicesStore.updateDeviceThumbnails();
      },
    ),
    reaction(
      () => devicesStore.devices.map((device) => device.id),
      () => {
        // Ids are compared by value and in order, so a rename or a new state doesn't lead here,
        // while a device added, removed or moved does.
        describeHousehold();
        groupsStore.auditGroups();
        groupsStore.showWaitingGroups();
      },
      { equals: compareStructural },
    ),
    reaction(() => [devicesStore.deviceList, devicesStore.deviceModelList], showDevicesInLocations),
    watchForSilence(root),
  ];

  return () => {
    // The reactions end first, so emptying the stores doesn't set them off. That also silences the
    // sign-out reaction, which is why `onSignOut` is called by hand if someone is still signed in.
    for (const stop of stops) stop();
    if (authenticationStore.authenticated) onSignOut();
  };
}
