/*
 * Ties the routes of pairing and of the recorders' set-up to their components and registers them
 * together on the root's stack. No page is imported at the top: page and recorderPage give
 * lazyScreen a loader that imports a module and picks one component from it. The two modules are
 * thus imported apart, and the recorders' code isn't needed for the other pages. An entry is
 * either the bare component or an object that adds options.
 */
import type { ComponentType } from "react";
import {
  lazyScreen,
  type RootStack,
  registerScreens,
  rising,
  type ScreensOf,
} from "@/core/navigation/screenStack";
import type { InstallationRoute } from "./recorder/pages";
import type { PairingRoutes, RecorderRoutes } from "./routes";

/**
 * A type only: it leaves no import at run time, so it doesn't undo the late loading.
 */
type Pages = typeof import("./screens");

/**
 * The choice runs after the import has resolved. Its argument is typed, so a name that the module
 * doesn't export fails at compile time. Repeated imports of the same path share one module.
 */
const page = (choose: (pages: Pages) => ComponentType) =>
  lazyScreen(async () => choose(await import("./screens")));

/**
 * Again a type alone, which keeps the recorders' code out of the first load.
 */
type RecorderPages = typeof import("./recorder");

/**
 * A twin of page rather than a parameter of it, because the bundler needs the path in import() as
 * a literal.
 */
const recorderPage = (choose: (pages: RecorderPages) => ComponentType) =>
  lazyScreen(async () => choose(await import("./recorder")));
/**
 * For these pages the module exports a factory instead of components. It is called inside the
 * loader, so the name is all that has to be known before the module is there. For "deviceFound"
 * the result is a component that draws that entry of the table.
 */
const installationPage = (name: InstallationRoute) =>
  recorderPage(({ makeInstallationPage }) => makeInstallationPage(name));

/** The user leaves them by their own controls. */
const held = { gestureEnabled: false };
/**
 * Keeps the gesture off too, since it spreads held; as const keeps "fade" a literal rather than a
 * plain string.
 */
const fading = { ...held, animation: "fade" } as const;

/**
 * Keyed by route, so a new page needs its name and params in PairingRoutes as well as an entry
 * here. A bare component sets no gestureEnabled; a page that must not be swiped away needs held or
 * fading.
 */
const screens: ScreensOf<PairingRoutes> = {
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
  bluetoothEzConnectDevice: {
    component: page(({ BluetoothEzConnectToDevice }) => BluetoothEzConnectToDevice),
    options: held,
  },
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
  permissionInfo: { component: page(({ PermissionInfo }) => PermissionInfo), options: rising },
  pairingHelp: { component: page(({ PairingHelp }) => PairingHelp), options: rising },
};

/** Nothing leads to them yet: they wait for recorders that tell the app of their cameras. */
const recorderScreens: ScreensOf<RecorderRoutes> = {
  addDevicePowerOn: installationPage("addDevicePowerOn"),
  deviceFound: { component: installationPage("deviceFound"), options: held },
  installSystemStepsIntroduction: installationPage("installSystemStepsIntroduction"),
  installSystemStepsEthernetConnection: installationPage("installSystemStepsEthernetConnection"),
  installSystemStepsEthernetConnectionOffline: installationPage(
    "installSystemStepsEthernetConnectionOffline",
  ),
  addingRecorderToAccount: installationPage("addingRecorderToAccount"),
  recorderAdded: installationPage("recorderAdded"),
  unableToPairDvr: installationPage("unableToPairDvr"),
  updatingFirmware: recorderPage(({ UpdatingFirmware }) => UpdatingFirmware),
  setupCamerasInstructions: recorderPage(({ SetupCamerasInstructions }) => SetupCamerasInstructions),
  setupCameras: recorderPage(({ SetupCameras }) => SetupCameras),
  checkImageAndSignal: recorderPage(({ CheckImageAndSignal }) => CheckImageAndSignal),
  nameYourCamera: recorderPage(({ NameYourCamera }) => NameYourCamera),
  camerasFinalCheck: recorderPage(({ CamerasFinalCheck }) => CamerasFinalCheck),
  camerasInstalled: recorderPage(({ CamerasInstalled }) => CamerasInstalled),
};

/**
 * The two tables share no key. Were a name in both, the recorders' entry would silently replace
 * the other, as the later spread wins.
 */
export const getPairingScreenStack = (stack: RootStack) =>
  registerScreens(stack, { ...screens, ...recorderScreens });
