export { BulkDeviceEntryModel, BulkPairingSessionModel } from "./bulkSession";
export { pairingStoreModel, setPairingPluginRootStore } from "./plugin";
export { getPairingScreenStack } from "./screenStack";
export { PairingMethod, PairingSessionType } from "./vocabulary";
