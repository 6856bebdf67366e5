/*
 * Ties the route names of `DevicesRoutes` to the components that draw them, and hands the table to
 * `registerScreens`. Most pages are wrapped in `lazyScreen` with a function that imports their
 * module, so evaluating this table doesn't start those imports. Pages that live in the same module
 * share one loader function. An entry is either a bare component or an object that adds navigation
 * options to it.
 */
import {
  lazyScreen,
  type RootStack,
  registerScreens,
  type ScreenEntry,
  type ScreensOf,
} from "@/core/navigation/screenStack";
import { DeepTileScreen, DeepTileTimerScreen } from "@/deep-tiles";
import { overPage } from "@/platform/overPage";
import type { DevicesRoutes } from "./routes";
import type { CategoryRoute } from "./settings/categoryPages";

/**
 * The arrow keeps `import()` from running until somebody calls it. Both strip pages go through
 * this loader, and repeated imports of one module give the same module object.
 */
const loadStripPages = () => import("./deep-tile-pages/stripPages");
const loadSettings = () => import("./settings");
/**
 * Created once, outside the table, so that all the category routes share this very component
 * instead of wrapping the same page again for each.
 */
const settingsPage = lazyScreen(async () => (await loadSettings()).SettingsPage);
/**
 * The `Record` type makes the compiler ask for an entry here as soon as `CategoryRoute` gains a
 * name.
 */
const categoryPages: Record<CategoryRoute, typeof settingsPage> = {
  deviceAbout: settingsPage,
  deviceAudio: settingsPage,
  deviceBattery: settingsPage,
  deviceBellAndChime: settingsPage,
  deviceDetections: settingsPage,
  deviceFloodlight: settingsPage,
  deviceLightSensor: settingsPage,
  devicePIRSensor: settingsPage,
  deviceRecording: settingsPage,
  deviceSiren: settingsPage,
  deviceSpotlight: settingsPage,
  deviceTemperature: settingsPage,
  deviceVideo: settingsPage,
};

/** The devices tab. */
export const Devices = lazyScreen(async () => (await import("./devices/Devices")).Devices);

const loadGroups = () => import("./groups");
const loadScenes = () => import("./landing/scenes");

/** Pages that take the place of one another come from the side that their parameters name. */
const replacedAsAsked: ScreenEntry["options"] = ({ route: { params } }) => ({
  animationTypeForReplace:
    params && "animationTypeForReplace" in params ? params.animationTypeForReplace : "push",
});

/**
 * The two routes with `replacedAsAsked` are those whose parameters can carry
 * `animationTypeForReplace`: given "pop" they use "pop", and without that parameter they fall back
 * to "push". The spread of `categoryPages` adds its thirteen routes, none of which is named again
 * below it, so no entry overrides another.
 */
const screens: ScreensOf<DevicesRoutes> = {
  deepTile: DeepTileScreen,
  deepTileTimer: DeepTileTimerScreen,
  deepTileRecorder: lazyScreen(
    async () => (await import("./deep-tile-pages/DeepTileRecorder")).DeepTileRecorder,
  ),
  deepTileSegmentModes: lazyScreen(async () => (await loadStripPages()).DeepTileSegmentModes),
  deepTileSegmentEffects: lazyScreen(async () => (await loadStripPages()).DeepTileSegmentEffects),
  debugSyncToMusic: lazyScreen(
    async () => (await import("./deep-tile-pages/DebugSyncToMusic")).DebugSyncToMusic,
  ),
  deviceDVRChannels: lazyScreen(
    async () => (await import("./deep-tile-pages/DeviceDVRChannels")).DeviceDVRChannels,
  ),
  devices: Devices,
  deviceLanding: {
    component: lazyScreen(async () => (await import("./landing/DeviceLanding")).DeviceLanding),
    options: replacedAsAsked,
  },
  deviceScenesSettings: {
    component: lazyScreen(async () => (await loadScenes()).DeviceScenesSettings),
    options: replacedAsAsked,
  },
  deviceLightColor: lazyScreen(async () => (await loadScenes()).DeviceLightColor),
  deviceScenes: lazyScreen(async () => (await loadScenes()).DeviceScenes),
  ...categoryPages,
  deviceMotionZones: lazyScreen(async () => (await loadSettings()).DeviceMotionZones),
  deviceName: lazyScreen(async () => (await loadSettings()).DeviceName),
  deviceResetFilter: lazyScreen(async () => (await loadSettings()).DeviceResetFilter),
  deviceSdCard: lazyScreen(async () => (await loadSettings()).DeviceSdCard),
  deviceSettings: lazyScreen(async () => (await loadSettings()).DeviceSettings),
  deviceVoiceRecordingInstructions: lazyScreen(
    async () => (await loadSettings()).DeviceVoiceRecordingInstructions,
  ),
  setFoodQuantity: {
    component: lazyScreen(async () => (await import("./deep-tile-pages/SetFoodQuantity")).SetFoodQuantity),
    options: overPage,
  },
  groupAddDevice: lazyScreen(async () => (await loadGroups()).GroupAddDevice),
  groupLanding: lazyScreen(async () => (await loadGroups()).GroupLanding),
  groupName: lazyScreen(async () => (await loadGroups()).GroupName),
  groupSelectDevice: lazyScreen(async () => (await loadGroups()).GroupSelectDevice),
  groupSettings: lazyScreen(async () => (await loadGroups()).GroupSettings),
  manageGroup: lazyScreen(async () => (await loadGroups()).ManageGroup),
  microphonePermissions: lazyScreen(
    async () => (await import("./deep-tile-pages/DeviceMicPermissions")).DeviceMicPermissions,
  ),
  shopBrowserView: lazyScreen(async () => (await import("./devices/ShopBrowser")).ShopBrowser),
};

/**
 * The caller supplies the stack, so this module holds the table but creates no navigator itself.
 */
export const getDevicesScreenStack = (stack: RootStack) => registerScreens(stack, screens);
