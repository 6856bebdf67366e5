export { activityStoreModel, setActivityPluginRootStore } from "./plugin";
