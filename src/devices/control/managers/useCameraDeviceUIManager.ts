import { useEffect, useRef, useState } from "react";
import { useMicrophonePermission } from "@/common/useMicrophonePermission";
import { useWish } from "@/common/useWish";
import { carryOut } from "@/core/attempt";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import type { Device } from "../../Device";
import type { PTZDirection } from "../../enums";
import { hasChime, logDoNotDisturb } from "../translators/ActionTranslator";
import type { CameraActionTranslator } from "../translators/cameraTranslators";
import type { TranslatorRef } from "../useActionTranslator";

/**
 * What a camera is doing: its buttons show it at once, and go back when the camera refuses. Failures are passed on to
 * the page.
 */
export function useCameraDeviceUIManager(device: Device, translator: TranslatorRef<CameraActionTranslator>) {
  const navigation = useAppNavigation();
  const { microphonePermissionStatus, checkMicCurrentPermission, changeMicPermission } =
    useMicrophonePermission();
  const camera = translator.current;
  const [isTalking, duringTalk] = useWish(device.isTalking);
  /** Android takes the picture away for as long as it asks for the microphone. */
  const waitsForPicture = useRef(false);
  const [isMuted, showMuted] = useState(true);
  const [isRecording, duringRecord] = useWish(device.isRecording);
  const isTracking = camera.tracking;
  const isDoNotDisturbActive = camera.config.toggle_sound_setting_id !== undefined && camera.doNotDisturb;

  useEffect(() => {
    checkMicCurrentPermission().catch(() => undefined);
  }, [checkMicCurrentPermission]);

  const talk = (on: boolean) => duringTalk(on, carryOut(camera.talk(on)));

  return {
    isTalking,
    async toggleTalkToActionManager(): Promise<void> {
      if (isTalking || microphonePermissionStatus) await talk(!isTalking);
      else if (!(await changeMicPermission()))
        navigation.push("microphonePermissions", { isForTalking: true });
      else if (device.cameraViewRef) await talk(true);
      else waitsForPicture.current = true;
    },
    /** The picture is there. */
    async beginTalkToActionManager(): Promise<void> {
      if (!waitsForPicture.current) return;
      waitsForPicture.current = false;
      await talk(true);
    },

    isRecording,
    async toggleRecordToActionManager(): Promise<void> {
      const change = isRecording ? camera.stopRecording() : camera.record();
      await duringRecord(!isRecording, carryOut(change));
    },

    /** For one that has had its time; the camera may have stopped by itself. */
    async endRecordToActionManager(): Promise<void> {
      if (device.isRecording) await carryOut(camera.stopRecording());
    },

    isMuted,
    async toggleUnmuteToActionManager(): Promise<void> {
      showMuted(!isMuted);
      await carryOut(camera.setMute(!isMuted), () => showMuted(isMuted));
    },

    isTracking,
    async toggleTrackingToActionManager(): Promise<void> {
      await carryOut(camera.toggleAutoTracking(!isTracking));
    },

    isDoNotDisturbActive,
    async toggleDoNotDisturbToActionManager(): Promise<void> {
      const { deviceType } = device;
      logDoNotDisturb(deviceType, !isDoNotDisturbActive);
      // The usage reports count a tap on a chime twice, besides the change itself, which the translator counts.
      if (hasChime(deviceType)) logDoNotDisturb(deviceType, !isDoNotDisturbActive);
      await camera.setDoNotDisturb(!isDoNotDisturbActive);
    },

    isSirenActive: camera.isSirenActive,
    toggleSirenToActionManager: () => camera.toggleSiren(),

    isPrivacyModeActive: device.privacyMode,
    setPrivacyModeToActionManager: (on: boolean) => camera.setActive(on),

    triggerCaptureToActionManager: () => camera.capture(),
    setPanTiltDirectionToActionManager: (direction: PTZDirection) => camera.panTilt(direction),
    setTapPanTiltDirectionToActionManager: (target: unknown) => camera.panTiltTap(target),
  };
}
