import type { CameraView, VideoBridge } from "@/devices/videoBridge";

const answer = () => jest.fn(async () => ({}));

/** A live camera view whose camera does what it is told. */
export const cameraView = () =>
  ({
    takeSnapshot: answer(),
    startRecording: answer(),
    stopRecording: answer(),
    ptzControl: answer(),
    ptzTapMove: answer(),
    setTwoWayTalk: answer(),
    setMute: answer(),
  }) satisfies CameraView;

/** Live video whose cameras wake up when they are asked to. */
export const videoBridge = () =>
  ({
    wakeDevice: jest.fn(async () => ({ activeState: "awake" })),
    getDeviceInfo: answer(),
    getSdCardInfo: answer(),
    formatSdCard: answer(),
    deleteSdCardFile: answer(),
    uploadSdCardFile: answer(),
    takeSnapshot: answer(),
    setInputEnabled: jest.fn(),
    createMusicSync: jest.fn(() => ({ start: answer(), stop: jest.fn() })),
  }) satisfies VideoBridge;
