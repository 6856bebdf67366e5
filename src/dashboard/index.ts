export { Dashboard } from "./DashboardScreen";
export { dashboardStoreModel, setDashboardPluginRootStore } from "./plugin";
export { getScreenStack as getDashboardScreenStack } from "./screenStack";
export { type MoveStores, moveDevice } from "./store/moveDevice";
export { renderDashboardTile } from "./tiles/TileFactory";
export {
  getAddTileOptions,
  getConfigTileScene,
  getTileIdPropString,
  getTileStorageData,
} from "./tiles/tileOptions";
export { organizeTileOptions, sortTileOptionsByPriority } from "./tiles/tileOrder";
export type { ControlPageType } from "./tiles/useDeepTileNavigation";
