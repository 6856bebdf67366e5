/*
 * Lays out a dial of four directions around a home button and hands presses on the directions to a
 * PanTiltPress, which decides between a step and a turn. The home button bypasses it and sends
 * HOME directly, with no stop after it.
 */
import { useState } from "react";
import { useIsSmallDevice } from "@/common/useIsSmallDevice";
import { useLatest } from "@/common/useLatest";
import { CameraControl } from "@/components";
import { useTour } from "@/components/tour";
import { useTheme } from "@/content/theme";
import { PTZDirection } from "@/devices/enums";
import { PanTiltPress } from "./PanTiltPress";

interface PanTiltControlProps {
  /** Turns the camera until "stop". */
  onPressPanTiltDirection: (direction: PTZDirection) => void;
  onPressTapPanTiltDirection?: (direction: PTZDirection) => void;
  /** The camera can move in steps. */
  smoothPtzEnabled: boolean;
  transparentMode: boolean;
}

/** The step of the guided tour that asks for a press on the right. */
const TOUR_STEP = 2;

/** Turns a camera by presses. */
export function PanTiltControl(props: PanTiltControlProps) {
  const { cm } = useTheme();
  const isSmallDevice = useIsSmallDevice();
  const { tour, isOngoing } = useTour();
  const turn = useLatest((direction: PTZDirection) => props.onPressPanTiltDirection(direction));
  const step = useLatest((direction: PTZDirection) => props.onPressTapPanTiltDirection?.(direction));
  const knowsSteps = useLatest(() => props.smoothPtzEnabled);
  // Kept for the component's life, since it holds the timer and whether the camera is turning; a
  // new one on each render would lose the stop that is due. It keeps the functions from the first
  // render, hence useLatest around them.
  const [press] = useState(() => new PanTiltPress({ turn, step }, knowsSteps));

  // During the tour a single segment works, RIGHT, and just at step 2.
  const segment = (direction: PTZDirection) => ({
    segmentColor: cm.outlinevariant,
    textColor: cm.onsurface,
    highlightState: { segmentColor: cm.inversesurface, textColor: cm.inverseonsurface },
    onPress: () => press.press(direction),
    onPressRelease: () => press.release(),
    disabled: isOngoing && !(direction === PTZDirection.RIGHT && tour.currentStep === TOUR_STEP),
  });

  return (
    <CameraControl
      centerButtonOnPress={() => turn(PTZDirection.HOME)}
      dialRadius={isSmallDevice ? 150 : 200}
      disabledCenterButton={isOngoing}
      segments={[
        segment(PTZDirection.DOWN),
        segment(PTZDirection.LEFT),
        segment(PTZDirection.UP),
        segment(PTZDirection.RIGHT),
      ]}
      transparentMode={props.transparentMode}
    />
  );
}
