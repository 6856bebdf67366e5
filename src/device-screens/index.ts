export { Devices } from "./devices/Devices";
export { getDevicesScreenStack } from "./screens";
