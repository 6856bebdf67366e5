import { lazyScreen, type RootStack, registerScreens, type ScreenTable } from "@/core/navigation/screenStack";
import { DeepTileScreen, DeepTileTimerScreen } from "@/deep-tiles";

const loadPages = () => import("./ControlPage");

/** Until a route has a screen of its own, it shows the device with its main switch. */
const screens: ScreenTable = {
  deepTile: DeepTileScreen,
  deepTileTimer: DeepTileTimerScreen,
  deepTileRecorder: lazyScreen(async () => (await loadPages()).DeepTileRecorder),
  deviceLanding: lazyScreen(async () => (await loadPages()).DeviceLanding),
  deviceSettings: lazyScreen(async () => (await loadPages()).DeviceSettings),
};

export const getDevicesScreenStack = (stack: RootStack) => registerScreens(stack, screens);
