export { BulkDeviceEntryModel, BulkPairingSessionModel } from "./bulkSession";
export { pairingStoreModel, setPairingPluginRootStore } from "./plugin";
export { getPairingScreenStack } from "./screens";
export { PairingMethod, PairingSessionType } from "./vocabulary";
