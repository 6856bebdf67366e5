import { NativeError, type NativePackage } from "../types";

const ASK_FOR_BLUETOOTH = "android.bluetooth.adapter.action.REQUEST_ENABLE";

/** Addresses and pages of the system, and the link that started the app: both systems go on telling it after a reload. */
export const links: NativePackage = (phone) => {
  const open = async (address: string) => {
    if (!address) throw new NativeError("EUNSPECIFIED", `Invalid URL: ${address}`);
    phone.opened.push(address);
    return true;
  };
  const shared = {
    canOpenURL: async () => true,
    getInitialURL: async () => phone.launchLink ?? null,
    openSettings: () => open("settings"),
    openURL: open,
  };
  const sendIntent = async (action: string) => {
    phone.opened.push(action);
    if (action === ASK_FOR_BLUETOOTH) void phone.show(() => phone.bluetooth.switch(true));
    return null;
  };
  const ignore = () => undefined;
  return {
    modules: phone.isIos
      ? { LinkingManager: { ...shared, addListener: ignore, removeListeners: ignore } }
      : { IntentAndroid: { ...shared, sendIntent } },
  };
};
