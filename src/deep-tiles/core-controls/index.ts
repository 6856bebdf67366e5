export { CoreControlColorTempLight } from "./CoreControlColorTempLight";
export { CoreControlContainer, withCoreControlContainer } from "./CoreControlContainer";
export { CoreControlDimmableLight, CoreControlFloodlightLight } from "./CoreControlDimmableLight";
export { CoreControlToggle } from "./CoreControlToggle";
export type { LightPicker } from "./pickerButtons";
