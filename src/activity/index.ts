export { activityStoreModel, setActivityPluginRootStore } from "./plugin";
export { Activity, getActivityScreenStack } from "./screenStack";
