import type { FlowParams } from "@/core/navigation/routes";
import type { FoundDeviceModel } from "./types";
import type { PermissionType } from "./vocabulary";

/** What the pages of a recorder's installation hand on to each other; each reads what it needs. */
export interface RecorderParams {
  deviceModels?: readonly FoundDeviceModel[];
  modelWithId?: FoundDeviceModel;
  deviceName?: string;
}

/** Which of how many cameras is being set up, from 1. */
interface CameraRunParams {
  currentIndex: number;
  totalCameras: number;
}

/** The pages between the choice of a device and its arrival. From each of them its user can go on with it at once. */
export interface RoutesToArrival {
  addDevices: (FlowParams & { isOnboarding?: boolean }) | undefined;
  getReadyToPair: undefined;
  /** The content site's instructions for a category, or for one product. */
  pairingInstructions: { category?: string; deviceModel?: string; urlPath?: string };
  verifyYourWifi: undefined;
  /** `fromDeviceList` returns to the catalogue, `nextRoute` goes on with what was found nearby. */
  wifiCredentials: { fromDeviceList?: boolean; nextRoute?: "devicesFound" } | undefined;
  bluetoothScan: undefined;
  devicesFound: { deviceModels: readonly FoundDeviceModel[] };
  noDeviceFound: undefined;
  bluetoothConnectDevice: { modelWithId: FoundDeviceModel };
  bluetoothEzConnectDevice: undefined;
  autoConnect: undefined;
  softApConnectDevice: undefined;
  qrCodeScan: undefined;
  qrCodeConnectDevice: undefined;
  /** `isWifiDoubtful` has the user look at the password before he tries again. */
  unableToPair: { isWifiDoubtful?: boolean } | undefined;
  changePairingMode: undefined;
  bulkConnectToDevices: { deviceModels: readonly FoundDeviceModel[] };
}

export interface PairingRoutes extends RoutesToArrival {
  /** `isGlobalPermission`: it is the phone's own switch that is off, for all apps. */
  permissionInfo: { permissionType: PermissionType; isGlobalPermission?: boolean };
  pairingHelp: { urlPath?: string } | undefined;
  devicePaired: { vornixDeviceId: string };
  nameDevice: { vornixDeviceId: string };
  assignDeviceLocation: { vornixDeviceId: string };
  deviceReady: { vornixDeviceId: string };
  welcomeHome: undefined;
  bulkDevicesPaired: undefined;
  bulkMotionDefaults: undefined;
  bulkNameDevices: undefined;
  bulkDevicesReady: undefined;
}

export interface RecorderRoutes {
  addDevicePowerOn: RecorderParams | undefined;
  deviceFound: RecorderParams | undefined;
  installSystemStepsIntroduction: RecorderParams | undefined;
  installSystemStepsEthernetConnection: RecorderParams | undefined;
  installSystemStepsEthernetConnectionOffline: RecorderParams | undefined;
  addingRecorderToAccount: RecorderParams | undefined;
  recorderAdded: RecorderParams | undefined;
  unableToPairDvr: RecorderParams | undefined;
  updatingFirmware: undefined;
  setupCamerasInstructions: undefined;
  setupCameras: undefined;
  /** `cameraName` shows a camera again that has been set up. */
  checkImageAndSignal: CameraRunParams & { cameraName?: string };
  nameYourCamera: CameraRunParams;
  camerasFinalCheck: undefined;
  camerasInstalled: undefined;
}

declare module "@/core/navigation/routes" {
  interface Routes extends PairingRoutes, RecorderRoutes {}
}
