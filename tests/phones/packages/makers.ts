import type { NativePackage } from "./types";

const nothing = () => undefined;

/** What only the makers of the cloud and of the devices have: our own builds go without, and use the demo cloud. */
export const makers: NativePackage = (phone, app) => {
  if (!phone.hasMakersModules)
    return {
      modules: {
        RNVornixMove: undefined,
        RNVornixPairing: undefined,
        VornixNotificationsModule: undefined,
        VornixSdk: undefined,
      },
    };
  // The demo cloud has the same calls. The bundle brings it along, so it isn't there before the app looks.
  const cloud = () => Object(app.read("demoCloud"));
  return {
    modules: {
      RNVornixMove: undefined,
      RNVornixPairing: {
        addListener: nothing,
        checkLocalNetworkAccess: async () => true,
        disconnect: nothing,
        disconnectNetwork: async () => undefined,
        invokeLocalNetworkAlert: nothing,
        pairByQRCodeScan: async (access: object) => JSON.stringify(access),
        removeListeners: nothing,
        setLogAdapter: nothing,
      },
      VornixNotificationsModule: undefined,
      VornixSdk: new Proxy(
        {},
        {
          get: (_, name) => Reflect.get(cloud(), name),
          getOwnPropertyDescriptor: (_, name) => ({
            configurable: true,
            enumerable: true,
            value: Reflect.get(cloud(), name),
          }),
          has: (_, name) => name in cloud(),
          ownKeys: () => Reflect.ownKeys(cloud()),
        },
      ),
    },
  };
};
