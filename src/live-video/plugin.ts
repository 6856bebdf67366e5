import { LoggerLevel, VornixLogger } from "@/core/logger";
import type { SetPluginRootStore } from "@/core/rootStore";
import type { Device } from "@/devices";
import { registerVideoBridge } from "@/devices/videoBridge";
import { setupRootStoreEventSubscriptions } from "./move/storeSubscriptions";
import { VornixMove } from "./move/VornixMove";
import { SyncToMusicManager } from "./music/SyncToMusicManager";
import { setRootStore } from "./stores";

/** Ties the cameras' video module to the session, and lends it to the device layer. */
export const setMovePluginRootStore: SetPluginRootStore = (rootStore) => {
  setRootStore(rootStore);
  const createMusicSync = (device: Device) => new SyncToMusicManager(device);
  registerVideoBridge(Object.assign(VornixMove.getInstance(), { createMusicSync }));
  setupRootStoreEventSubscriptions(rootStore);
};

const liveViewLog = new VornixLogger({ name: "LiveViewStoreSubscriptions", level: LoggerLevel.TRACE });

/** The screens with live video follow the stores by themselves; nothing has to run for them. */
export const setLiveViewPluginRootStore: SetPluginRootStore = () => {
  liveViewLog.info("Setting up root store subscriptions");
};
