export { dashboardStoreModel, setDashboardPluginRootStore } from "./plugin";
export {
  getAddTileOptions,
  getConfigTileScene,
  getTileIdPropString,
  getTileStorageData,
} from "./tiles/tileOptions";
export { organizeTileOptions, sortTileOptionsByPriority } from "./tiles/tileOrder";
