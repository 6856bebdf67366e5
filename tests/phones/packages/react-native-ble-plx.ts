/*
 * Gives the app a client whose calls are promises, while found devices, state changes and
 * disconnections go out as app events. createClient has to come first: the calls that check for a
 * client reject as destroyed before it, and again after destroyClient. A scan repeats itself by
 * timer as long as its token is the current one. Connections are a set of ids, which find consults
 * for the calls that work on a connected device.
 */
import { type BluetoothDevice, SET_UP_SERVICE } from "../bluetooth";
import { NativeError, type NativePackage } from "./types";

const EVENTS = ["ScanEvent", "ReadEvent", "StateChangeEvent", "RestoreStateEvent", "DisconnectionEvent"];

const ADVERTISING_MS = 500;
const CONNECTING_MS = 400;

/** As the package numbers them. */
const failures = {
  destroyed: 1,
  notAllowed: 101,
  off: 102,
  notFound: 201,
  notConnected: 205,
  searchRefused: 600,
};

const describe = ({ id, name }: BluetoothDevice) => ({
  id,
  isConnectable: true,
  localName: name,
  manufacturerData: null,
  mtu: 23,
  name,
  overflowServiceUUIDs: null,
  rssi: -50,
  serviceData: null,
  serviceUUIDs: [SET_UP_SERVICE],
  solicitedServiceUUIDs: null,
  txPowerLevel: null,
});

export const blePlx: NativePackage = ({ bluetooth }, app) => {
  let hasClient = false;
  // The token of the running scan, undefined when there is none. Each start makes a new symbol, so
  // a timer left over from an earlier scan sees another value and ends, instead of advertising
  // alongside the new one.
  let search: symbol | undefined;
  const connected = new Set<string>();

  const explain = (reason: keyof typeof failures, deviceID: string | null = null) =>
    JSON.stringify({
      androidErrorCode: null,
      attErrorCode: null,
      deviceID,
      errorCode: failures[reason],
      iosErrorCode: null,
      reason: null,
    });
  const fail = (reason: keyof typeof failures, id?: string) =>
    new NativeError(String(failures[reason]), explain(reason, id));
  const needClient = () => {
    if (!hasClient) throw fail("destroyed");
  };
  const find = (id: string): BluetoothDevice => {
    needClient();
    if (!connected.has(id)) throw fail("notConnected", id);
    // A connected id that the radio no longer finds still gets a description, with an empty name,
    // so that it can be disconnected.
    return bluetooth.find(id) ?? { id, identity: "", name: "" };
  };

  const tellState = () => app.emit("StateChangeEvent", bluetooth.state);
  app.system.addListener("bluetooth", tellState);

  const advertise = (current: symbol) => {
    if (search !== current) return;
    for (const device of bluetooth.devices) app.emit("ScanEvent", [null, describe(device)]);
    app.later(ADVERTISING_MS, () => advertise(current));
  };

  return {
    modules: {
      BlePlx: {
        ...Object.fromEntries(EVENTS.map((event) => [event, event])),
        addListener: () => undefined,
        cancelDeviceConnection: async (id: string) => {
          // Described before the id is removed, because find throws for ids that aren't connected.
          const device = describe(find(id));
          connected.delete(id);
          app.emit("DisconnectionEvent", [null, device]);
          return device;
        },
        cancelTransaction: async () => null,
        connectToDevice: async (id: string) => {
          needClient();
          const device = bluetooth.find(id);
          if (!device) throw fail("notFound", id);
          // An unknown device fails before this wait, and a known one counts as connected only
          // after it.
          await bluetooth.rest(CONNECTING_MS);
          connected.add(id);
          return describe(device);
        },
        createClient() {
          hasClient = true;
          // Not awaited, so the call returns at once and the app learns the state from the event
          // that follows the opening.
          void bluetooth.open().then(tellState);
        },
        destroyClient: async () => {
          needClient();
          hasClient = false;
          search = undefined;
          return null;
        },
        discoverAllServicesAndCharacteristicsForDevice: async (id: string) => describe(find(id)),
        isDeviceConnected: async (id: string) => {
          needClient();
          return connected.has(id);
        },
        removeListeners: () => undefined,
        servicesForDevice: async (id: string) => [
          { deviceID: find(id).id, id: 1, isPrimary: true, uuid: SET_UP_SERVICE },
        ],
        /** A search that can't begin says so among what it finds. */
        startDeviceScan: async () => {
          needClient();
          const refusal = bluetooth.beginSearch();
          // Even a refused start resolves with null. The error comes a millisecond later as the
          // first entry of the event, the place that holds null when a device was found.
          if (refusal) app.later(1, () => app.emit("ScanEvent", [explain(refusal), null]));
          else {
            const current = Symbol("search");
            search = current;
            app.later(ADVERTISING_MS, () => advertise(current));
          }
          return null;
        },
        state: async () => {
          needClient();
          return bluetooth.state;
        },
        stopDeviceScan: async () => {
          needClient();
          search = undefined;
          return null;
        },
      },
    },
  };
};
