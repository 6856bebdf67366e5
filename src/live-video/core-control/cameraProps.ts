import type { IconName } from "@/content/icons";
import type { ScreenModes } from "@/devices/control";
import type { PTZDirection } from "@/devices/enums";
import type { WayToHelp } from "../useWayToHelp";
import type { CameraSubControlsInput } from "./useCameraSubControls";

/** What the control page of a camera tells its picture, and hears from it. */
export interface CoreControlCameraProps
  extends Omit<CameraSubControlsInput, "disabled" | "screenMode" | "variant">,
    WayToHelp {
  /** One of `CoreControlCameraVariants`. */
  variant: string;
  deviceId: string;
  online?: boolean;
  isPrivacyModeActive?: boolean;
  startTalkoverMuted?: boolean;
  thumbnailUrl?: string;
  /** A short message over the picture. */
  tagMessage?: string;
  fullScreenTitle?: string;

  supportsBattery?: boolean;
  /** The battery is too weak for live video. */
  isLowBattery?: boolean;
  /** In percent. */
  batteryLevel?: number | string | null;
  batteryLowPowerThreshold?: number | null;
  isBatteryCharging?: boolean;

  /** False shows how to turn the camera on, and nothing else. */
  active?: boolean;
  topTextInactive?: string;
  iconNameInactive?: IconName;
  onPressTurnOn?: () => void;

  onPressPanTiltDirection?: (direction: PTZDirection) => unknown;
  onPressTapPanTiltDirection?: (direction: PTZDirection) => unknown;
  onPressTurnOffPrivacyMode?: () => unknown;
  onVideoModeResized?: (mode: ScreenModes) => void;
  onVideoReady?: () => void;
  onVideoRemoved?: () => void;
  /** A recording has had its time. */
  onRemainingRecordDurationFinished?: () => unknown;
}
