export { DeviceName } from "./DeviceName";
export { DeviceSdCard } from "./DeviceSdCard";
export { DeviceSettings } from "./DeviceSettings";
export { DeviceResetFilter, DeviceVoiceRecordingInstructions } from "./InstructionPages";
export { DeviceMotionZones } from "./motionZones/DeviceMotionZones";
export { SettingsPage } from "./SettingsPage";
