/*
 * Gathers the models, stores, screen stack and screens of the rules for use from elsewhere in the
 * app.
 */
import { lazyScreen } from "@/core/navigation/screenStack";

export {
  createPendingSceneDefaultModel,
  ParsePendingScene,
  type PendingSceneAction,
  PendingSceneActionModel,
  PendingSceneModel,
} from "./models/pendingScene";
export { ActionSceneModel, type Scene, SceneModel } from "./models/scene";
export { rulesStoreModel, setRulesPluginRootStore } from "./plugin";
export { getRulesScreenStack } from "./screenStack";
export { ScenesStoreModel } from "./stores/scenesStore";
export type { ScenesStore } from "./stores/types";

/**
 * The dynamic import puts off loading the screen's module until `lazyScreen` calls the function,
 * which then picks the named export.
 */
export const Rules = lazyScreen(async () => (await import("./screens/Rules")).Rules);
export const DeviceRules = lazyScreen(async () => (await import("./screens/DeviceRules")).DeviceRules);
