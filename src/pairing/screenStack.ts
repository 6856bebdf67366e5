import type { ComponentType } from "react";
import { lazyScreen, type RootStack, registerScreens, type ScreenTable } from "@/core/navigation/screenStack";

type Pages = typeof import("./screens");

const page = (choose: (pages: Pages) => ComponentType) =>
  lazyScreen(async () => choose(await import("./screens")));

/** The user leaves them by their own controls. */
const held = { gestureEnabled: false };
const fading = { ...held, animation: "fade" } as const;
const modal = { presentation: "fullScreenModal" } as const;

const screens: ScreenTable = {
  addDevices: page(({ AddDevices }) => AddDevices),
  autoConnect: { component: page(({ AutoConnect }) => AutoConnect), options: held },
  bluetoothScan: { component: page(({ BluetoothScan }) => BluetoothScan), options: held },
  bluetoothConnectDevice: {
    component: page(({ BluetoothConnectToDevice }) => BluetoothConnectToDevice),
    options: held,
  },
  bulkConnectToDevices: {
    component: page(({ BulkConnectToDevices }) => BulkConnectToDevices),
    options: held,
  },
  bulkDevicesPaired: { component: page(({ BulkDevicesPaired }) => BulkDevicesPaired), options: fading },
  bulkDevicesReady: { component: page(({ BulkDevicesReady }) => BulkDevicesReady), options: held },
  bulkMotionDefaults: { component: page(({ BulkMotionDefaults }) => BulkMotionDefaults), options: held },
  bulkNameDevices: { component: page(({ BulkNameDevices }) => BulkNameDevices), options: held },
  changePairingMode: { component: page(({ ChangePairingMode }) => ChangePairingMode), options: fading },
  devicePaired: { component: page(({ DevicePaired }) => DevicePaired), options: fading },
  deviceReady: { component: page(({ DeviceReady }) => DeviceReady), options: held },
  devicesFound: { component: page(({ DevicesFound }) => DevicesFound), options: held },
  getReadyToPair: page(({ GetReadyToPair }) => GetReadyToPair),
  nameDevice: { component: page(({ NameDevice }) => NameDevice), options: held },
  noDeviceFound: { component: page(({ NoDeviceFound }) => NoDeviceFound), options: held },
  pairingInstructions: page(({ PairingInstructions }) => PairingInstructions),
  softApConnectDevice: {
    component: page(({ SoftApConnectToDevice }) => SoftApConnectToDevice),
    options: held,
  },
  qrCodeConnectDevice: {
    component: page(({ QRCodeConnectToDevice }) => QRCodeConnectToDevice),
    options: held,
  },
  qrCodeScan: page(({ QRCodeScan }) => QRCodeScan),
  unableToPair: { component: page(({ UnableToPair }) => UnableToPair), options: fading },
  verifyYourWifi: page(({ VerifyYourWifi }) => VerifyYourWifi),
  wifiCredentials: page(({ WifiCredentials }) => WifiCredentials),
  welcomeHome: { component: page(({ WelcomeHome }) => WelcomeHome), options: held },
  assignDeviceLocation: page(({ AssignDeviceLocation }) => AssignDeviceLocation),
  permissionInfo: { component: page(({ PermissionInfo }) => PermissionInfo), options: modal },
  pairingHelp: { component: page(({ PairingHelp }) => PairingHelp), options: modal },
};

export const getPairingScreenStack = (stack: RootStack) => registerScreens(stack, screens);
