import { AppState, type NativeEventSubscription } from "react-native";
import { CancelledError } from "@/common/deferred";
import { fetchCode } from "@/common/fetchCode";
import { VornixLogger } from "@/core/logger";
import type { VideoBridge, WakeReason } from "@/devices/videoBridge";
import type { Completion, VideoModule, VideoService } from "@/platform/videoService";
import { breadcrumbsOf } from "../breadcrumbs";
import type { MoveSocketCommandManager } from "../command/MoveSocketCommandManager";
import { connectionAddress, connectionsAddress, extractBaseUrl } from "./connectionAddress";
import { nativeMove } from "./nativeMove";

const log = new VornixLogger({ name: "VornixMove" });
const breadcrumb = breadcrumbsOf("VornixMove");

/** Several things ask for a registration when the app comes back; the first of them is enough. */
const REGISTRATION_WINDOW_MS = 200;
const COMMAND_PORT = 8899;

export interface AwsCredentials {
  AccessKeyId: string;
  SecretAccessKey: string;
  SessionToken: string;
  region: string;
}

export interface LocalCameraEvent {
  type: "SnapShot" | "RecordVideo" | "StopRecordVideo";
  deviceId: string;
  /** "user", unless the app did it by itself. */
  reason: string;
}

/** Takes back what the event brought about, should the camera refuse. */
interface RollbackToken {
  onFailure?(): void;
}

// biome-ignore lint/suspicious/noConfusingVoidType: a hook need not return anything
export type LocalCameraEventHook = (event: LocalCameraEvent) => RollbackToken | void;

interface Registration {
  serverUrl?: string;
  username?: string;
  /** Opens the streaming socket. */
  cognitoToken?: string;
  /** Goes with the module's REST calls, which the credentials sign. */
  vornixToken?: string;
  awsCredentials?: AwsCredentials;
}

interface Connection {
  userId: string;
  mobileCid: string;
}

function makeCommandCompletionHandler<Result>(
  resolve: (result: Result) => void,
  reject: (error: unknown) => void,
  parse = true,
): Completion {
  return (error, result) => {
    if (error !== null && error !== undefined) return reject(error);
    try {
      resolve((parse && typeof result === "string" ? JSON.parse(result) : result) as Result);
    } catch (parseError) {
      reject(parseError);
    }
  };
}

const messageOf = (error: unknown) => (error instanceof Error ? error.message : `Unknown error: ${error}`);

/**
 * The app's way to the cameras' video module: registers the phone with the streaming service, keeps it registered, and
 * turns what a camera is asked into promises.
 */
export class VornixMove implements Omit<VideoBridge, "createMusicSync"> {
  private static instance: VornixMove | undefined;

  static getInstance(): VornixMove {
    VornixMove.instance ??= new VornixMove(nativeMove);
    return VornixMove.instance;
  }

  private registration: Registration = {};
  private connection: Connection | undefined;
  private isRegistering = false;
  private pendingForceReconnect = false;
  /** A registration was asked for while a forced reconnect was to come. */
  private isRegistrationHeldBack = false;
  /** By device id; a place is taken before its channel is there. */
  private readonly commandSockets = new Map<string, { manager?: MoveSocketCommandManager }>();
  private localCameraEventHook: LocalCameraEventHook | undefined;
  private readonly appState: NativeEventSubscription;

  constructor(private readonly service: VideoService | undefined) {
    service?.on("log", ({ msg }) => log.debug(msg));
    this.module?.setLogAdapter(3);
    this.appState = AppState.addEventListener("change", (state) => {
      if (state === "active") this.onActive();
      if (state === "background") {
        log.debug("[VornixMove] app going to background, stopping all video sessions");
        this.stopAllVideoSessions();
      }
    });
  }

  private get module(): VideoModule | undefined {
    return this.service?.module;
  }

  get serverUrl(): string | undefined {
    return this.registration.serverUrl;
  }

  get username(): string | undefined {
    return this.registration.username;
  }

  get cognitoToken(): string | undefined {
    return this.registration.cognitoToken;
  }

  get vornixToken(): string | undefined {
    return this.registration.vornixToken;
  }

  private onActive(): void {
    if (this.serverUrl) {
      log.debug("[VornixMove] re-registering on app active");
      this.reregister("VornixMove.AppState.active");
    } else log.debug("[VornixMove] skipping re-register (no instance or serverUrl)");
  }

  /** What is missing keeps its value from before. */
  register(
    serverUrl?: string,
    username?: string,
    cognitoToken?: string,
    vornixToken?: string,
    awsCredentials?: AwsCredentials,
    source = "unknown",
  ): void {
    log.info(`[VornixMove] register() called from: ${source}`);
    if (this.isRegistering) {
      log.debug(
        `[VornixMove] -> Registration already in progress, skipping duplicate call (source: ${source})`,
      );
      return;
    }
    const given = { serverUrl, username, cognitoToken, vornixToken, awsCredentials };
    const present = Object.entries(given).filter(([, value]) => value);
    this.registration = { ...this.registration, ...Object.fromEntries(present) };
    if (this.pendingForceReconnect) {
      this.isRegistrationHeldBack = true;
      log.debug(
        "[VornixMove] register: credentials updated but skipping native registerMove (forceReconnect pending)",
      );
      return;
    }
    this.registerWithStored();
  }

  reregister(source: string): void {
    this.register(undefined, undefined, undefined, undefined, undefined, source);
  }

  private registerWithStored(): void {
    const { serverUrl, username, cognitoToken, vornixToken, awsCredentials } = this.registration;
    if (serverUrl !== undefined && typeof serverUrl !== "string") {
      const message = `Bad server URL format provided: ${serverUrl}`;
      log.error(message);
      throw new Error(message);
    }
    if (!serverUrl || !username || !cognitoToken || !vornixToken) {
      log.warn("Will not connect and register due to insufficient data provided");
      return;
    }
    if (awsCredentials) {
      log.debug("Setting AWS credentials in VornixSDK for REST API signing");
      const { AccessKeyId, SecretAccessKey, SessionToken, region } = awsCredentials;
      this.module
        ?.setAwsCredentials(AccessKeyId, SecretAccessKey, SessionToken, region, vornixToken)
        .catch((error) => log.error("Failed to set AWS credentials:", error));
    }
    this.isRegistering = true;
    breadcrumb(`Registering with server: ${serverUrl.slice(0, 30)}...`);
    this.registerMove();
    setTimeout(() => {
      this.isRegistering = false;
    }, REGISTRATION_WINDOW_MS);
  }

  private registerMove(): void {
    const { serverUrl = "", username = "", cognitoToken = "", vornixToken = "" } = this.registration;
    log.debug("Registering with split tokens (Cognito for WebSocket, Vornix for REST API)...");
    this.module?.registerMove(serverUrl, username, cognitoToken, vornixToken);
  }

  unregister(): void {
    breadcrumb("Unregistering from Move server");
    log.info("Unregistering");
    const { serverUrl, vornixToken, awsCredentials } = this.registration;
    if (this.connection && serverUrl && vornixToken && awsCredentials) {
      log.info("Unregistering mobile CID via REST API");
      const { userId, mobileCid } = this.connection;
      this.unregisterMobileCidViaRestApi(userId, mobileCid).catch((error) =>
        log.error("Failed to unregister mobile CID:", error),
      );
    }
    this.module?.unregister();
  }

  /** Forgets everybody; from then on only a new registration connects the phone. */
  disconnect(): void {
    breadcrumb("Disconnecting from Move server");
    log.info("Disconnecting");
    this.registration = {};
    this.connection = undefined;
    this.isRegistrationHeldBack = false;
    this.module?.disconnect();
    this.appState.remove();
    log.info("[VornixMove] VornixMove disconnect complete");
    breadcrumb("Disconnect complete");
  }

  /** Replaces a connection that died while the app was away. */
  forceReconnect(): void {
    const { serverUrl, username, cognitoToken } = this.registration;
    this.isRegistrationHeldBack = false;
    try {
      if (!serverUrl || !username || !cognitoToken) {
        log.info("[VornixMove] VornixMove forceReconnect skipped - no stored credentials");
        return;
      }
      if (typeof serverUrl !== "string") {
        log.warn(`[VornixMove] forceReconnect skipped - invalid server URL type: ${typeof serverUrl}`);
        return;
      }
      log.info(
        "[VornixMove] VornixMove forceReconnect - destroying stale SDK instance and creating fresh one",
      );
      breadcrumb("Force reconnecting VornixMove SDK");
      this.stopAllVideoSessions();
      this.module?.disconnect();
      log.debug("[VornixMove] forceReconnect -> _registerMove()");
      this.registerMove();
      log.info("[VornixMove] forceReconnect complete - fresh SDK instance created");
      breadcrumb("Force reconnect complete");
    } catch (error) {
      log.error(`[VornixMove] forceReconnect failed: ${messageOf(error)}`);
      breadcrumb(`Force reconnect failed: ${messageOf(error)}`);
    } finally {
      this.pendingForceReconnect = false;
    }
  }

  /** While set, `register` only notes what it is given. Unset without a reconnect, it registers what it has noted. */
  setPendingForceReconnect(isPending: boolean): void {
    this.pendingForceReconnect = isPending;
    log.debug(`[VornixMove] pendingForceReconnect set to: ${isPending}`);
    if (isPending || !this.isRegistrationHeldBack) return;
    this.isRegistrationHeldBack = false;
    this.reregister("VornixMove.heldBack");
  }

  extractBaseUrl(serverUrl: string): string {
    return extractBaseUrl(serverUrl);
  }

  /** Tells the cloud under which connection this phone hears the streaming service. */
  async registerMobileCidViaRestApi(userId: string, mobileCid: string): Promise<void> {
    const serverUrl = this.addressForRest("register", "registration");
    if (!serverUrl) return;
    try {
      const url = connectionsAddress(serverUrl, userId);
      log.info(`Registering mobile CID via REST API: userId=${userId} mobileCid=${mobileCid} url=${url}`);
      breadcrumb(`REST API registration: ${mobileCid}`);
      const startedAt = Date.now();
      await this.module?.registerMobileCid(url, userId, mobileCid);
      this.connection = { userId, mobileCid };
      const duration = `${Date.now() - startedAt}ms`;
      log.info(`Mobile CID registered via REST API successfully (${duration})`);
      breadcrumb(`REST API registration success: ${duration}`);
    } catch (error) {
      log.error("Mobile CID REST API registration error:", error);
      breadcrumb(`REST API registration error: ${error}`);
      throw error;
    }
  }

  /** Never fails. */
  async unregisterMobileCidViaRestApi(userId: string, mobileCid: string): Promise<void> {
    const serverUrl = this.addressForRest("unregister", "unregistration");
    if (!serverUrl) return;
    try {
      const url = connectionAddress(serverUrl, userId, mobileCid);
      log.info(`Unregistering mobile CID via REST API: userId=${userId} mobileCid=${mobileCid}`);
      breadcrumb(`REST API unregistration: ${mobileCid}`);
      await this.module?.unregisterMobileCid(url, userId, mobileCid);
      log.info("Mobile CID unregistered via REST API successfully");
      breadcrumb("REST API unregistration success");
    } catch (error) {
      log.error("Mobile CID REST API unregistration error:", error);
      breadcrumb(`REST API unregistration error: ${error}`);
    }
  }

  /** Nothing when the cloud can't be asked now. */
  private addressForRest(action: string, name: string): string | undefined {
    const { serverUrl, vornixToken, awsCredentials } = this.registration;
    if (!serverUrl || !vornixToken) {
      log.warn(`Cannot ${action} mobile CID via REST API: missing serverUrl or vornixToken`);
      return undefined;
    }
    if (awsCredentials) return serverUrl;
    log.info(`Skipping REST API ${name}: AWS credentials not available`);
    return undefined;
  }

  stopVideo(deviceId: string): void {
    breadcrumb(`Stopping video for device: ${deviceId}`);
    this.module?.stopVideo(deviceId);
    breadcrumb(`Stop video called for device: ${deviceId}`);
  }

  stopAllVideoSessions(): void {
    breadcrumb("Stopping all video sessions");
    this.module?.stopAllVideoSessions();
    breadcrumb("Stop all video sessions called");
  }

  // The next three act on the stream that shows, whichever camera it is of.

  setTwoWayTalk(deviceId: string, enabled: boolean): void {
    log.info(`${enabled ? "Enabling" : "Disabling"} two-way talk for session with device id: ${deviceId}`);
    this.module?.setSendAudio(enabled);
  }

  muteVideoStream(deviceId: string, muted: boolean): void {
    log.info(`${muted ? "Muting" : "Un-muting"} video session for device id: ${deviceId}`);
    this.module?.setMute(muted);
  }

  setInputEnabled(enabled: boolean): void {
    log.info(`${enabled ? "Enabling" : "Disabling"} user input`);
    this.module?.setInputEnabled(enabled);
  }

  takeSnapshot(deviceId: string, reason = "user"): Promise<unknown> {
    const token = this.fireLocalCameraEvent("SnapShot", deviceId, reason);
    return this.withRollback(token, () =>
      this.ask((module, completion) => module.takeSnapshot(deviceId, completion), false),
    );
  }

  startRecording(deviceId: string): Promise<unknown> {
    const token = this.fireLocalCameraEvent("RecordVideo", deviceId);
    return this.withRollback(token, () =>
      this.ask((module, completion) => module.startRecording(deviceId, completion)),
    );
  }

  stopRecording(deviceId: string): Promise<unknown> {
    const token = this.fireLocalCameraEvent("StopRecordVideo", deviceId);
    return this.withRollback(token, () =>
      this.ask((module, completion) => module.stopRecording(deviceId, completion)),
    );
  }

  /** Moves until "stop". */
  ptzControl(deviceId: string, direction: string): Promise<unknown> {
    log.info(`ptzControl: ${direction} for device: ${deviceId}`);
    return this.ask((module, completion) => module.ptzControl(deviceId, direction, completion));
  }

  /** Moves one step. */
  ptzTapMove(deviceId: string, direction: string): Promise<unknown> {
    log.info(`ptzTapMove: ${direction} for device: ${deviceId}`);
    return this.ask((module, completion) => module.ptzTapMove(deviceId, direction, completion));
  }

  wakeDevice(deviceId: string, reason: WakeReason = "app"): Promise<{ activeState?: unknown }> {
    return this.ask((module, completion) => {
      if (module.sendToService) module.sendToService(deviceId, "wake", { reason }, completion);
      else module.awakeDevice(deviceId, completion);
    });
  }

  async sendToService(deviceId: string, name: string, payload?: object): Promise<unknown> {
    return this.ask((module, completion) => {
      if (!module.sendToService) throw new Error("RNVornixMove.sendToService native binding not available");
      module.sendToService(deviceId, name, payload ?? {}, completion);
    });
  }

  getSdCardInfo(deviceId: string): Promise<unknown> {
    return this.ask((module, completion) => module.getSdCardInfo(deviceId, completion));
  }

  formatSdCard(deviceId: string): Promise<unknown> {
    return this.ask((module, completion) => module.formatSdCard(deviceId, completion));
  }

  deleteSdCardFile(deviceId: string, filename: string): Promise<unknown> {
    return this.ask((module, completion) => module.deleteSdCardFile(deviceId, filename, completion));
  }

  /** The file's address comes later, as a live event. */
  uploadSdCardFile(deviceId: string, filename: string): Promise<unknown> {
    return this.ask((module, completion) => module.uploadSdCardFile(deviceId, filename, completion));
  }

  getDeviceInfo(deviceId: string): Promise<{ wifi?: { ip?: string } }> {
    return this.ask((module, completion) => module.getDeviceInfo(deviceId, completion));
  }

  /** In the home network. */
  async getDeviceIpAddress(deviceId: string): Promise<string> {
    const info = await this.getDeviceInfo(deviceId).catch((error: unknown) => {
      throw new Error(`Failed to get device info: ${messageOf(error)}`);
    });
    if (!info?.wifi?.ip) throw new Error("No IP address received");
    return info.wifi.ip;
  }

  private ask<Result>(
    call: (module: VideoModule, completion: Completion) => void,
    parse = true,
  ): Promise<Result> {
    return new Promise((resolve, reject) => {
      if (!this.module) throw new Error("RNVornixMove native module not available");
      call(this.module, makeCommandCompletionHandler(resolve, reject, parse));
    });
  }

  /** Opens the way to a device in the home network; there is one for each device. */
  async openCommandSocket(deviceId: string): Promise<MoveSocketCommandManager> {
    if (this.commandSockets.has(deviceId)) throw new Error("A socket already exists for this device");
    const place: { manager?: MoveSocketCommandManager } = {};
    this.commandSockets.set(deviceId, place);
    try {
      const ip = await this.getDeviceIpAddress(deviceId);
      const command = await fetchCode(() => import("../command/MoveSocketCommandManager"));
      if (this.commandSockets.get(deviceId) !== place) throw new CancelledError("Closed before it was open");
      place.manager = new command.MoveSocketCommandManager(deviceId, ip, COMMAND_PORT);
    } catch (error) {
      if (this.commandSockets.get(deviceId) === place) this.commandSockets.delete(deviceId);
      throw error;
    }
    await place.manager.open();
    return place.manager;
  }

  closeCommandSocket(deviceId: string): void {
    this.commandSockets.get(deviceId)?.manager?.close();
    this.commandSockets.delete(deviceId);
  }

  /** Hears of each photo and recording before the camera does. */
  setLocalCameraEventHook(hook: LocalCameraEventHook | undefined): void {
    this.localCameraEventHook = hook;
  }

  fireLocalCameraEvent(
    type: LocalCameraEvent["type"],
    deviceId: string,
    reason = "user",
  ): RollbackToken | undefined {
    try {
      return this.localCameraEventHook?.({ type, deviceId, reason }) ?? undefined;
    } catch (error) {
      log.warn("localCameraEventHook threw:", error);
      return undefined;
    }
  }

  async withRollback<Result>(
    token: RollbackToken | undefined,
    operation: () => Promise<Result>,
  ): Promise<Result> {
    try {
      return await operation();
    } catch (error) {
      try {
        token?.onFailure?.();
      } catch (failure) {
        log.warn("localCameraEvent onFailure threw:", failure);
      }
      throw error;
    }
  }
}
