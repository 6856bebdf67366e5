export { SceneEditDevice } from "./SceneEditDevice";
export { SceneEditName } from "./SceneEditName";
export { ScenesEditDetails } from "./ScenesEditDetails";
