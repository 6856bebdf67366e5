export { Devices, getDevicesScreenStack } from "./screens";
