import { lazyScreen } from "@/core/navigation/lazyScreen";

export { VideoView, type VideoViewProps } from "./live-view/VideoView";
export { type LocalCameraEvent, type LocalCameraEventHook, VornixMove } from "./move/VornixMove";
export { VornixMoveView } from "./move/VornixMoveView";
export { startMoveWebSocketBridge, stopMoveWebSocketBridge } from "./move/webSocketBridge";
export { SyncToMusicManager } from "./music/SyncToMusicManager";
export { setLiveViewPluginRootStore, setMovePluginRootStore } from "./plugin";
export { getLiveViewScreenStack } from "./screenStack";

export const CoreControlCamera = lazyScreen(
  async () => (await import("./camera/CoreControlCamera")).CoreControlCamera,
);
