/*
 * Renders a device's stream on the demo or the linked surface and hands its parent a handle for
 * commands, which go to the shared VornixMove. Two refs remember, without rendering again, whether
 * a picture shows and whether the camera is turning. The clean-up on unmount relies on them to
 * report a lost picture and to stop the movement.
 */
import { type Ref, useEffect, useImperativeHandle, useRef } from "react";
import { useLatest } from "@/common/useLatest";
import { VornixLogger } from "@/core/logger";
import { PTZDirection } from "@/devices/enums";
import type { CameraView } from "@/devices/videoBridge";
import { LinkedVideoSurface, type VideoSurfaceProps } from "@/platform/videoService";
import { DemoCameraSurface } from "../demo-cameras/DemoCameraSurface";
import { usesDemoCameras } from "./nativeMove";
import { VornixMove } from "./VornixMove";

const log = new VornixLogger({ name: "VornixMoveView" });

const Surface = usesDemoCameras ? DemoCameraSurface : LinkedVideoSurface;

/** A device's live stream. Its reference drives the camera for as long as the stream shows. */
export function VornixMoveView({ ref, ...props }: VideoSurfaceProps & { ref?: Ref<CameraView> }) {
  const { deviceId } = props;
  const isTurning = useRef(false);
  const hasPicture = useRef(false);
  const showPicture = useLatest(() => {
    hasPicture.current = true;
    props.onVideoReady?.();
  });
  const removePicture = useLatest(() => {
    // Both the surface and the unmount can report the end of the same picture; the first clears
    // the flag and the second stops here.
    if (!hasPicture.current) return;
    hasPicture.current = false;
    props.onVideoRemoved?.();
  });

  // What a native view says while it is taken down reaches nobody.
  useEffect(() => removePicture, [removePicture]);

  // Nobody could stop the camera any more.
  useEffect(
    () => () => {
      if (!isTurning.current) return;
      isTurning.current = false;
      // The clean-up also runs when deviceId changes, and it still holds the old id, so the stop
      // goes to the camera that was turning.
      const stopped = VornixMove.getInstance().ptzControl(deviceId, PTZDirection.STOP);
      // Nobody awaits this promise, so its failure has to be handled here.
      stopped.catch((error: unknown) => log.error("Failed to stop the camera:", error));
    },
    [deviceId],
  );

  useImperativeHandle(ref, () => {
    const move = VornixMove.getInstance();
    return {
      setMute: async (muted) => move.muteVideoStream(deviceId, muted),
      setTwoWayTalk: async (on) => move.setTwoWayTalk(deviceId, on),
      startRecording: () => move.startRecording(deviceId),
      stopRecording: () => move.stopRecording(deviceId),
      takeSnapshot: () => move.takeSnapshot(deviceId),
      ptzControl: (direction) => {
        // Set before the command is sent, so an unmount during the call still stops the camera.
        // HOME, like STOP, leaves nothing to be stopped later, and ptzTapMove leaves the flag
        // alone.
        isTurning.current = direction !== PTZDirection.STOP && direction !== PTZDirection.HOME;
        return move.ptzControl(deviceId, direction);
      },
      ptzTapMove: (direction) => move.ptzTapMove(deviceId, String(direction)),
    };
  }, [deviceId]);

  return Surface ? <Surface {...props} onVideoReady={showPicture} onVideoRemoved={removePicture} /> : null;
}
