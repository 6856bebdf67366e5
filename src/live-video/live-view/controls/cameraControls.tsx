/*
 * Holds the controls for photo, talk, recording and sound, each a `BaseControl` around one kind of
 * request to the device. A tap starts the request, `succeeds` turns its end into true or false,
 * and that answer drives local state, the callbacks and, except for sound, the analytics. Photo
 * and recording exclude each other: each is disabled while the device is busy with the other. What
 * is shown as active comes partly from the device and partly from local state that bridges the
 * time around a request.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { useWish } from "@/common/useWish";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { Permissions, PermissionsManager } from "@/core/permissions";
import { type Device, PHOTO_DURATION } from "@/devices";
import { BaseControl, type ControlProps } from "./BaseControl";

/*
 * The controls that act on the picture, so that they wait for it. `Device` logs what fails.
 */

type CameraEvent = "MANUALLY_CAPTURE_PHOTO" | "MANUALLY_RECORD_VIDEO" | "TWO_WAY_TALK_ON";

function count(event: CameraEvent, device: Device, success: boolean): void {
  Analytics.logEvent(AnalyticsEvent[event], { externalDeviceId: device.data.deviceId, success });
}

/**
 * Makes a promise that never rejects, so that callers can await it without a `try` and still run
 * the steps that follow. The reason of a failure is lost here.
 */
const succeeds = (request: Promise<unknown>): Promise<boolean> =>
  request.then(
    () => true,
    () => false,
  );

interface Outcomes {
  onTapActionSuccess?(): void;
  onTapActionFail?(): void;
}

export const PhotoControl = observer(function PhotoControl({
  onTapActionSuccess,
  onTapActionFail,
  ...props
}: ControlProps & Outcomes) {
  const { device } = props;
  // Keeps the control active for `PHOTO_DURATION` after a success, even if the device has already
  // finished. As the control takes no taps while active, this also spaces out the photos.
  const [hasTaken, setHasTaken] = useState(false);

  useEffect(() => {
    if (!hasTaken) return;
    const timer = setTimeout(() => setHasTaken(false), PHOTO_DURATION);
    // Also stops the timer when the control is unmounted before the time is over.
    return () => clearTimeout(timer);
  }, [hasTaken]);

  const takePhoto = async () => {
    const success = await succeeds(device.takePhoto());
    setHasTaken(success);
    if (success) onTapActionSuccess?.();
    else onTapActionFail?.();
    count("MANUALLY_CAPTURE_PHOTO", device, success);
  };

  return (
    <BaseControl
      {...props}
      active={device.isTakingPhoto || hasTaken}
      disabled={device.isRecording}
      disableUntilVideoReady
      labelTx="liveView.control.photo"
      onTap={() => void takePhoto()}
      testID="liveView_photoControl"
    />
  );
});

interface TalkProps extends ControlProps {
  /** Whether the camera is opened to speak through it. */
  talkEnabled: boolean;
  onTapActionFail(reason?: { permissionFail: boolean }): void;
}

/**
 * Turns the three callbacks of the permission check into one answer; a refusal now and one from
 * before both give false.
 */
const mayListen = (): Promise<boolean> =>
  new Promise((resolve) => {
    const refuse = () => resolve(false);
    PermissionsManager.check(Permissions.MICROPHONE, {
      onGranted: () => resolve(true),
      onPreviouslyDenied: refuse,
      onDenied: refuse,
    });
  });

export const TalkControl = observer(function TalkControl({
  talkEnabled,
  onTapActionFail,
  ...props
}: TalkProps) {
  const { device, videoReady } = props;
  const [isTalking, duringTalk] = useWish(device.isTalking);
  // True from the start when the view was opened to talk, so the control looks active while the
  // video is still loading.
  const [isAwaited, setAwaited] = useState(talkEnabled);

  // Later streams begin with the microphone off, until it is asked for again.
  useEffect(() => {
    // Waits for the picture, then opens the microphone. Whether that works or not, `isAwaited`
    // becomes false afterwards, so the effect doesn't ask a second time; a failure here shows no
    // message.
    if (!videoReady || !isAwaited) return;
    const open = succeeds(device.setTwoWayTalk(true));
    void open.then(() => setAwaited(false));
  }, [device, videoReady, isAwaited]);

  const talk = async () => {
    const isAllowed = await mayListen();
    // Without the permission the device isn't asked at all. The wished state goes to `duringTalk`
    // together with its request, and `succeeds` judges the promise that comes back.
    const success = isAllowed && (await succeeds(duringTalk(!isTalking, device.setTwoWayTalk(!isTalking))));
    // The reason is passed on only for a missing permission, so that the user can be told about
    // the microphone instead of a general failure.
    if (!success) onTapActionFail(isAllowed ? undefined : { permissionFail: true });
    count("TWO_WAY_TALK_ON", device, success);
  };

  return (
    <BaseControl
      {...props}
      active={isTalking || isAwaited}
      allowTapWhenActive
      disableUntilVideoReady
      labelTx="liveView.control.talk"
      onTap={() => void talk()}
      testID="liveView_talkControl"
    />
  );
});

export const RecordControl = observer(function RecordControl({
  onTapActionFail,
  ...props
}: ControlProps & Outcomes) {
  const { device } = props;
  const [isWorking, setWorking] = useState(false);

  const record = async () => {
    setWorking(true);
    // The device's state at the tap decides between stopping and starting. Only a start is counted
    // and reports its failure.
    if (device.isRecording) await succeeds(device.stopRecording());
    else {
      const success = await succeeds(device.startRecording());
      count("MANUALLY_RECORD_VIDEO", device, success);
      if (!success) onTapActionFail?.();
    }
    // Reached after a rejected request too, because `succeeds` swallows the rejection; otherwise
    // the control would stay disabled.
    setWorking(false);
  };

  return (
    <BaseControl
      {...props}
      active={device.isRecording}
      allowTapWhenActive
      disabled={device.isTakingPhoto}
      disableUntilVideoReady
      labelTx="liveView.control.record"
      onTap={() => void record()}
      testID="liveView_recordControl"
      working={isWorking}
    />
  );
});

interface MuteProps extends ControlProps {
  startMuted: boolean;
  /** The page remembers it for the next stream. */
  toggleMuted(): void;
  onTapActionSuccess(result: { enabled: boolean }): void;
}

export const MuteControl = observer(function MuteControl({
  startMuted,
  toggleMuted,
  onTapActionSuccess,
  ...props
}: MuteProps) {
  const { device } = props;
  const [isMuted, setMuted] = useState(startMuted);

  const mute = async () => {
    const enabled = !isMuted;
    // Nothing changes until the device has agreed. After a failure the control, the page's memory
    // and the toast all stay as they were.
    if (!(await succeeds(device.setMute(enabled)))) return;
    setMuted(enabled);
    toggleMuted();
    onTapActionSuccess({ enabled });
  };

  return (
    <BaseControl
      {...props}
      active={isMuted}
      allowTapWhenActive
      disabled={device.isRecording}
      disableUntilVideoReady
      labelTx="liveView.control.mute"
      onTap={() => void mute()}
      testID="liveView_muteControl"
    />
  );
});
