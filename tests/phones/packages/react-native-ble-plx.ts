import type { NativePackage } from "./types";

const IOS_PERMISSION = "ios.permission.BLUETOOTH";
const EVENTS = ["ScanEvent", "ReadEvent", "StateChangeEvent", "RestoreStateEvent", "DisconnectionEvent"];

/** An iPhone asks its user by itself, as soon as an app makes its first client. */
export const blePlx: NativePackage = (phone, app) => {
  const state = () => {
    const isRefused = phone.isIos && phone.permissions.get(IOS_PERMISSION) === "refused";
    if (isRefused) return "Unauthorized";
    if (phone.isIos && phone.mayAsk(IOS_PERMISSION)) return "Unknown";
    return phone.isBluetoothOn ? "PoweredOn" : "PoweredOff";
  };
  const tell = () => app.emit("StateChangeEvent", state());
  app.system.addListener("bluetooth", tell);
  return {
    modules: {
      BlePlx: {
        ...Object.fromEntries(EVENTS.map((event) => [event, event])),
        addListener: () => undefined,
        createClient() {
          if (phone.isIos) void phone.ask([IOS_PERMISSION]).then(tell);
        },
        removeListeners: () => undefined,
        state: async () => state(),
      },
    },
  };
};
