export { GroupAddDevice } from "./GroupAddDevice";
export { GroupLanding } from "./GroupLanding";
export { GroupName } from "./GroupName";
export { GroupSelectDevice } from "./GroupSelectDevice";
export { GroupSettings } from "./GroupSettings";
export { ManageGroup } from "./ManageGroup";
