import type { ComponentType } from "react";
import {
  NativeEventEmitter,
  NativeModules,
  requireNativeComponent,
  type StyleProp,
  type ViewStyle,
} from "react-native";

/** How a camera's answer arrives: an error, or a result that is mostly JSON text. */
export type Completion = (error: unknown, result?: unknown) => void;

/** The native module of the cameras' maker, `RNVornixMove`. */
export interface VideoModule {
  setLogAdapter(level: number): void;
  /** Connects the phone to the streaming service, in place of its connection from before. */
  registerMove(serverUrl: string, username: string, cognitoToken: string, vornixToken: string): void;
  unregister(): void;
  disconnect(): void;

  stopVideo(deviceId: string): void;
  stopAllVideoSessions(): void;
  /** These three act on the stream that shows. */
  setSendAudio(on: boolean): void;
  setMute(on: boolean): void;
  /** Whether the video itself takes touches. */
  setInputEnabled(on: boolean): void;

  setAwsCredentials(
    accessKeyId: string,
    secretAccessKey: string,
    sessionToken: string,
    region: string,
    vornixToken: string,
  ): Promise<unknown>;
  registerMobileCid(url: string, userId: string, mobileCid: string): Promise<unknown>;
  unregisterMobileCid(url: string, userId: string, mobileCid: string): Promise<unknown>;

  takeSnapshot(deviceId: string, completion: Completion): void;
  startRecording(deviceId: string, completion: Completion): void;
  stopRecording(deviceId: string, completion: Completion): void;
  ptzControl(deviceId: string, direction: string, completion: Completion): void;
  ptzTapMove(deviceId: string, direction: string, completion: Completion): void;
  awakeDevice(deviceId: string, completion: Completion): void;
  /** Older versions of the module lack it. */
  sendToService?(deviceId: string, name: string, payload: object, completion: Completion): void;
  getSdCardInfo(deviceId: string, completion: Completion): void;
  formatSdCard(deviceId: string, completion: Completion): void;
  deleteSdCardFile(deviceId: string, filename: string, completion: Completion): void;
  uploadSdCardFile(deviceId: string, filename: string, completion: Completion): void;
  getDeviceInfo(deviceId: string, completion: Completion): void;
}

export interface VideoEvents {
  log: { msg?: string };
  moveConnectionOpen: { mobileCid?: string; userId?: string };
  moveConnectionClosed: unknown;
  moveConnectionError: { message?: string } | undefined;
  /** `message` is the JSON text of a live event. */
  moveMessage: { message: string };
}

export interface VideoService {
  readonly module: VideoModule;
  /** Returns what ends the listening. */
  on<Name extends keyof VideoEvents>(name: Name, listener: (event: VideoEvents[Name]) => void): () => void;
}

export interface VideoSurfaceProps {
  /** The stream of this device runs for as long as the surface is there. */
  deviceId: string;
  startMuted?: boolean;
  /** Whether the phone's microphone is off at first. */
  startTalkoverMuted?: boolean;
  onTap?: () => void;
  /** The first picture shows. */
  onVideoReady?: () => void;
  onVideoRemoved?: () => void;
  style?: StyleProp<ViewStyle>;
}

function connect(module: VideoModule): VideoService {
  const emitter = new NativeEventEmitter(NativeModules.RNVornixMove);
  return {
    module,
    on(name, listener) {
      const subscription = emitter.addListener(name, listener);
      return () => subscription.remove();
    },
  };
}

const linked: VideoModule | undefined = NativeModules.RNVornixMove ?? undefined;

/** Nothing in a build without the maker's module. */
export const linkedVideo: VideoService | undefined = linked && connect(linked);

export const LinkedVideoSurface: ComponentType<VideoSurfaceProps> | undefined =
  linked && requireNativeComponent<VideoSurfaceProps>("RNVornixMoveView");
