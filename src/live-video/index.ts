/*
 * Gathers what other parts of the app import from live video. Most of it is passed on directly,
 * while the camera page and the demo recordings sit behind dynamic imports and are fetched when
 * they are needed.
 */
import { fetchCode } from "@/common/fetchCode";
import { lazyScreen } from "@/core/navigation/lazyScreen";
import type { Moment } from "@/demo-cloud/household/pictures";

export { useCameraFrame } from "./cameraPage";
export { isDark } from "./demo-cameras/isDark";
export { type LocalCameraEvent, type LocalCameraEventHook, VornixMove } from "./move/VornixMove";
export { VornixMoveView } from "./move/VornixMoveView";
export { startMoveWebSocketBridge, stopMoveWebSocketBridge } from "./move/webSocketBridge";
export { SyncToMusicManager } from "./music/SyncToMusicManager";
export { setLiveViewPluginRootStore, setMovePluginRootStore } from "./plugin";
export { getLiveViewScreenStack } from "./screenStack";
export { VideoView, type VideoViewProps } from "./stream/VideoView";
export { useWayToHelp } from "./useWayToHelp";

export const CoreControlCamera = lazyScreen(
  async () => (await import("./core-control/CoreControlCamera")).CoreControlCamera,
);

/**
 * Both functions below go through this import, so they are async even before any drawing begins,
 * and a failure to fetch the code rejects their promise just as a failed recording does.
 */
const fetchRecordings = () => fetchCode(() => import("./demo-cameras/recordings"));

/** What the cameras of the demo home have recorded: a picture, and a clip. */
export const photographMoment = async (moment: Moment): Promise<string> =>
  (await fetchRecordings()).photographMoment(moment);
export const filmMoment = async (moment: Moment): Promise<string> =>
  (await fetchRecordings()).filmMoment(moment);
