export { Devices } from "./Devices";
export { getDevicesScreenStack } from "./screens";
