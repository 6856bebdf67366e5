import { type Ref, useImperativeHandle } from "react";
import type { CameraView } from "@/devices/videoBridge";
import { LinkedVideoSurface, type VideoSurfaceProps } from "@/platform/videoService";
import { DemoCameraSurface } from "../demo-cameras/DemoCameraSurface";
import { usesDemoCameras } from "./nativeMove";
import { VornixMove } from "./VornixMove";

const Surface = usesDemoCameras ? DemoCameraSurface : LinkedVideoSurface;

/** A device's live stream. Its reference drives the camera for as long as the stream shows. */
export function VornixMoveView({ ref, ...props }: VideoSurfaceProps & { ref?: Ref<CameraView> }) {
  const { deviceId } = props;

  useImperativeHandle(ref, () => {
    const move = VornixMove.getInstance();
    return {
      setMute: async (muted) => move.muteVideoStream(deviceId, muted),
      setTwoWayTalk: async (on) => move.setTwoWayTalk(deviceId, on),
      startRecording: () => move.startRecording(deviceId),
      stopRecording: () => move.stopRecording(deviceId),
      takeSnapshot: () => move.takeSnapshot(deviceId),
      ptzControl: (direction) => move.ptzControl(deviceId, direction),
      ptzTapMove: (direction) => move.ptzTapMove(deviceId, String(direction)),
    };
  }, [deviceId]);

  return Surface ? <Surface {...props} /> : null;
}
