export { Devices, getDevicesScreenStack } from "./screenStack";
