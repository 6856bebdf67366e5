import { phone } from "@tests/support/phone";
import { types } from "mobx-state-tree";
import { Analytics } from "@/core/analytics";
import { DeviceModelModel } from "@/devices/models/deviceModelDocument";
import { pairingStoreModel } from "./plugin";
import type { PairingStore } from "./types";

// Without an implementation the mock does nothing, so no event is sent. `void` drops the spy,
// since a Jest hook may return nothing but a promise or undefined.
beforeEach(() => void jest.spyOn(Analytics, "logEvent").mockImplementation());

interface Neighbours {
  documents?: object[];
  locations?: string[];
  primaryLocationId?: string;
}

/** The store beside as much of the others as it reads. */
function startStore({
  documents = [],
  locations = ["home"],
  primaryLocationId,
}: Neighbours = {}): PairingStore {
  // The neighbours are volatile, so they need no state-tree models. `create` gets no snapshot, so
  // the pairing store begins with its defaults.
  const { pairingStore } = types
    .model("TestRoot", pairingStoreModel)
    .volatile(() => ({
      configStore: { multiLocation: { multiLocationEnabled: true } },
      devicesStore: { deviceModelList: documents.map((document) => DeviceModelModel.parse(document)) },
      locationStore: { locations, primaryLocationId },
    }))
    .create();
  return pairingStore;
}

const camera = (methods: string[], default_method?: string) => ({
  type: "camera",
  model: ["HC-1"],
  icon: "camera.svg",
  pairing_metadata: { methods, default_method },
});

describe("what is being paired", () => {
  const documents = [
    {
      type: "bulb",
      model: ["B1", "B2"],
      icon: "bulb.svg",
      pairing_metadata: { ssid_prefixes: ["Bulb-", "Halvo-"] },
    },
    { type: "light", model: ["B2", "L1"], pairing_metadata: { ssid_prefixes: ["Halvo-"] } },
    { type: "plug", model: ["P1"], icon: "plug.svg" },
  ];

  test("a category stands for all products of its types", () => {
    const store = startStore({ documents });
    store.setPairingSession({ type: "category", pendingCategory: "bulb", deviceTypes: ["bulb", "light"] });
    // B2 is in both the bulb and the light document but is listed once, as is the prefix "Halvo-".
    // P1 is left out because "plug" isn't among the session's types.
    expect(store.getSessionModels()).toEqual(["B1", "B2", "L1"]);
    expect(store.getSessionPrefixes()).toEqual(["Bulb-", "Halvo-"]);
    expect(store.getSessionIcon()).toBe("bulb.svg");
    store.exitPairing();
    expect([store.pairingSession, store.getSessionModels()]).toEqual([undefined, []]);
  });

  test("a product stands for itself", () => {
    const store = startStore({ documents });
    store.setPairingSession({ type: "deviceModel", pendingModel: DeviceModelModel.parse(documents[2]) });
    expect([store.getSessionModels(), store.getSessionIcon(), store.getSessionDeviceType()]).toEqual([
      ["P1"],
      "plug.svg",
      "plug",
    ]);
  });

  // Reading a code is dropped and BT added. A default of QR_SCAN therefore turns into BT, while AP
  // stays, and a missing default stays missing.
  test.each([
    [["QR_SCAN", "AP"], "QR_SCAN", ["AP", "BT"], "BT"],
    [["QR_SCAN", "AP"], "AP", ["AP", "BT"], "AP"],
    [[], undefined, ["BT", "AP"], undefined],
  ])("a camera behind a window can't read a code: %j, %s", (methods, before, left, after) => {
    const store = startStore({ documents: [camera(methods, before)] });
    store.setPairingSession({ type: "category", pendingCategory: "window_camera", deviceTypes: ["camera"] });
    expect(store.getPairingMetadata()).toMatchObject({ methods: left, default_method: after });
  });
});

test("attempts are counted from one", () => {
  const store = startStore();
  store.increasePairingAttempt();
  // Without a session there is nothing to count, and none is created.
  expect(store.pairingSession).toBeUndefined();
  store.setPairingSession({ pairAttempt: 0 });
  store.increasePairingAttempt();
  // A stored 0 stands for the first attempt, so one increase gives 2 and not 1.
  expect(store.pairingSession?.pairAttempt).toBe(2);
});

test("a network is remembered in the protected storage alone, and only while the user wants it", async () => {
  const store = startStore();
  store.setWifiCredentials({ ssid: "Home", password: "secret-password" });
  store.setPairingSession({ rememberWifi: true });
  await store.maybePersistWifiCredentials();
  // Clearing empties the store's own copy, so the credentials read next can only come from the
  // protected storage.
  store.clearStore();
  expect(store.wifiInfo).toBeUndefined();
  await expect(store.getWifiCredentials()).resolves.toEqual({ ssid: "Home", password: "secret-password" });
  expect([...phone.secrets.values()].join()).toContain("secret-password");

  store.setWifiCredentials({ ssid: "Cabin", password: "other-password" });
  // This session lacks `rememberWifi`, so persisting must also remove what the first part saved,
  // not merely skip the new network.
  store.setPairingSession({});
  await store.maybePersistWifiCredentials();
  await expect(store.getWifiCredentials()).resolves.toBeUndefined();
  // Both passwords contain this word, so one check covers the old and the new.
  expect([...phone.secrets.values()].join()).not.toContain("password");
});

test("the new device is asked for its place where there is a choice", () => {
  expect(startStore().shouldDisplayAssignLocation).toBe(false);
  const store = startStore({ locations: ["home", "cabin"], primaryLocationId: "home" });
  expect([store.shouldDisplayAssignLocation, store.defaultAssignLocationId]).toEqual([true, "home"]);
  // The getter throws when no primary location is set, so it is read inside a function that
  // `expect` can call.
  expect(() => startStore().defaultAssignLocationId).toThrow("primary location");
});
