export {
  createPendingSceneDefaultModel,
  ParsePendingScene,
  type PendingScene,
  type PendingSceneAction,
  PendingSceneActionModel,
  PendingSceneModel,
} from "./models/pendingScene";
export { ActionSceneModel, deviceOfAction, type Scene, type SceneAction, SceneModel } from "./models/scene";
export { rulesStoreModel, setRulesPluginRootStore } from "./plugin";
export { ScenesStoreModel } from "./stores/scenesStore";
