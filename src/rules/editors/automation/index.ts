export { AutomationCategoryList, AutomationCategoryListItem } from "./AutomationCategoryList";
export { AutomationCreateEditName } from "./AutomationCreateEditName";
export { CommonTemplate } from "./AutomationCreation";
export { HandleAutomationCreateEdit } from "./AutomationDetail";
export { AutomationDeviceTriggers } from "./AutomationDeviceTriggers";
export { DetectingDevices } from "./DetectingDevices";
