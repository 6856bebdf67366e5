export { EditAccountAddress, EditExistingLocationAddress } from "./EditAddress";
export { EditNewLocationAddress } from "./EditNewLocationAddress";
export { LocationDeviceList } from "./LocationDeviceList";
export { LocationDeviceMoveFrom } from "./LocationDeviceMoveFrom";
export { LocationDeviceMoveTo } from "./LocationDeviceMoveTo";
export { LocationManagement } from "./LocationManagement";
export { LocationSettings } from "./LocationSettings";
export { NameYourLocationCreate, NameYourLocationUpdate } from "./NameYourLocation";
export { RemoveLocationReassignDevices } from "./RemoveLocationReassignDevices";
