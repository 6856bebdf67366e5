export { DeviceActions } from "./DeviceActions";
export { DeviceTriggers } from "./DeviceTriggers";
export { ActionPicker, TriggerPicker } from "./pickerStacks";
export { RuleEditName } from "./RuleEditName";
export { RulesChooseDevice } from "./RulesChooseDevice";
export { RulesQuickAdd } from "./RulesQuickAdd";
export { RulesCreateEdit, SimpleRulesCreateEdit } from "./SimpleEditor";
