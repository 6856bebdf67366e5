export { ActionSceneModel, deviceOfAction, type Scene, type SceneAction, SceneModel } from "./models/scene";
export { rulesStoreModel, setRulesPluginRootStore } from "./plugin";
export { ScenesStoreModel } from "./stores/scenesStore";
