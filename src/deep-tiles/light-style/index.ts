export { LightColorPage } from "./LightColorPage";
export { LightScenePage } from "./LightScenePage";
export { type LightKind, type LightStyle, LightStyleRows } from "./LightStyleRows";
export { PresetSceneRow } from "./PresetSceneRow";
