/*
 * Registers the pages for picking light and camera actions, device conditions and scene details,
 * together with the scene editor. It exports a function of the same name as screenStack.ts does,
 * so the import path decides which table a caller gets. Imports wait until lazyScreen calls the
 * function it was given.
 */
import { lazyScreen, type RootStack, registerScreens, type ScreenTable } from "@/core/navigation/screenStack";

const loadPickers = () => import("./editors/pickers");
const loadSceneEditors = () => import("./editors/scenes");

/**
 * Four routes below point to this one component; a change to it reaches all of them.
 */
const cameraAction = lazyScreen(async () => (await loadPickers()).CameraAction);

const screens: ScreenTable = {
  automationLightColor: lazyScreen(async () => (await loadPickers()).AutomationLightColor),
  automationLightScene: lazyScreen(async () => (await loadPickers()).AutomationLightSceneSelect),
  automationPushNotification: cameraAction,
  automationRecordVideo: cameraAction,
  automationSpotlightOff: cameraAction,
  automationSpotlightOn: cameraAction,
  configureScene: lazyScreen(async () => (await loadPickers()).ConfigureScene),
  deviceCondition: lazyScreen(async () => (await loadPickers()).DeviceCondition),
  scenesCreateEdit: {
    component: lazyScreen(async () => (await import("./editors/ScenesCreateEdit")).ScenesCreateEdit),
    // Swiping back would leave all pages of the scene at once.
    options: { gestureEnabled: false },
  },
  sceneEditName: lazyScreen(async () => (await loadSceneEditors()).SceneEditName),
  scenesEditDetails: lazyScreen(async () => (await loadSceneEditors()).ScenesEditDetails),
  scenesEditDevice: lazyScreen(async () => (await loadSceneEditors()).SceneEditDevice),
};

/**
 * Reads the table built at module load, so component identities stay the same between calls.
 */
export const getRulesScreenStack = (stack: RootStack) => registerScreens(stack, screens);
