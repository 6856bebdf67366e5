export { AutomationCategoryList, AutomationCategoryListItem } from "./AutomationCategoryList";
export { AutomationCreateEditName } from "./AutomationCreateEditName";
export { HandleAutomationCreateEdit } from "./AutomationDetail";
export { AutomationDeviceTriggers } from "./AutomationDeviceTriggers";
