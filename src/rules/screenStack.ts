/*
 * Ties route names of the rules pages to their screens and registers them on a stack that the
 * caller passes in. Each screen is wrapped in lazyScreen with an async function, so building the
 * table imports no editor; an import starts when such a function is called. Pages that come from
 * the same editor module go through a shared loader, which names the module's path once. The
 * ScreensOf<RulesRoutes> type checks the table against the route names.
 */
import {
  lazyScreen,
  type RootStack,
  registerScreens,
  rising,
  type ScreensOf,
} from "@/core/navigation/screenStack";
import type { RulesRoutes } from "./routes";

/**
 * import() gives the same module however often it is called, so the screens behind one loader
 * share a single copy of the code and of any state at its top level. Calling it again after the
 * first load costs no second evaluation.
 */
const loadPickers = () => import("./editors/pickers");
const loadSceneEditors = () => import("./editors/scenes");
const loadAutomationEditor = () => import("./editors/automation");
const loadSimpleEditor = () => import("./simple");

/**
 * Made once and used for four routes: push notification, recording, and spotlight on and off.
 * Nothing here tells the component which of them it serves.
 */
const cameraAction = lazyScreen(async () => (await loadPickers()).CameraAction);

/**
 * An entry is either a bare screen or an object with the screen as component and navigation
 * options beside it. The object form is needed where a page differs from the default, as the two
 * pickers do with rising.
 */
const screens: ScreensOf<RulesRoutes> = {
  rules: lazyScreen(async () => (await import("./screens/Rules")).Rules),
  handleAutomationCreateEdit: lazyScreen(
    async () => (await loadAutomationEditor()).HandleAutomationCreateEdit,
  ),
  automationCreateEditName: lazyScreen(async () => (await loadAutomationEditor()).AutomationCreateEditName),
  automationCategoryList: lazyScreen(async () => (await loadAutomationEditor()).AutomationCategoryList),
  automationCategoryListItem: lazyScreen(
    async () => (await loadAutomationEditor()).AutomationCategoryListItem,
  ),
  automationsCommonTemplate: lazyScreen(async () => (await loadAutomationEditor()).CommonTemplate),
  automationDetections: lazyScreen(async () => (await loadAutomationEditor()).DetectingDevices),
  automationDeviceTriggers: lazyScreen(async () => (await loadAutomationEditor()).AutomationDeviceTriggers),
  automationLightColor: lazyScreen(async () => (await loadPickers()).AutomationLightColor),
  automationLightScene: lazyScreen(async () => (await loadPickers()).AutomationLightSceneSelect),
  automationPushNotification: cameraAction,
  automationRecordVideo: cameraAction,
  automationSpotlightOff: cameraAction,
  automationSpotlightOn: cameraAction,
  configureScene: lazyScreen(async () => (await loadPickers()).ConfigureScene),
  deviceCondition: lazyScreen(async () => (await loadPickers()).DeviceCondition),
  rulesQuickAdd: lazyScreen(async () => (await loadSimpleEditor()).RulesQuickAdd),
  rulesChooseDevice: lazyScreen(async () => (await loadSimpleEditor()).RulesChooseDevice),
  rulesCreateEdit: lazyScreen(async () => (await loadSimpleEditor()).RulesCreateEdit),
  simpleRulesCreateEdit: lazyScreen(async () => (await loadSimpleEditor()).SimpleRulesCreateEdit),
  rulesEditName: lazyScreen(async () => (await loadSimpleEditor()).RuleEditName),
  rulesAddTrigger: {
    component: lazyScreen(async () => (await loadSimpleEditor()).TriggerPicker),
    options: rising,
  },
  rulesAddActions: {
    component: lazyScreen(async () => (await loadSimpleEditor()).ActionPicker),
    options: rising,
  },
  rulesDeviceTriggers: lazyScreen(async () => (await loadSimpleEditor()).DeviceTriggers),
  rulesDeviceActions: lazyScreen(async () => (await loadSimpleEditor()).DeviceActions),
  rulesTime: lazyScreen(async () => (await import("./editors/Time")).Time),
  rulesDetections: lazyScreen(async () => (await import("./editors/Detections")).Detections),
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
 * The table is built when the module loads, not on each call, so a repeated call registers the
 * same component objects. Wrapping the screens in here instead would give React new component
 * types and remount open pages.
 */
export const getRulesScreenStack = (stack: RootStack) => registerScreens(stack, screens);
