/*
 * Turns the callback-style commands of the video module into promises, on top of the registration
 * that the base class handles. Most commands pass through ask, which supplies a completion
 * callback that settles the promise. Photos and recordings first tell a local hook, so that the
 * app can show them at once, and withRollback undoes that if the command fails. The class also
 * keeps one command socket per device, found through the device's address in the home network.
 */
import { CancelledError } from "@/common/deferred";
import { fetchCode } from "@/common/fetchCode";
import { VornixLogger } from "@/core/logger";
import type { VideoBridge, WakeReason } from "@/devices/videoBridge";
import type { Completion, VideoModule } from "@/platform/videoService";
import { breadcrumbsOf } from "../breadcrumbs";
import type { MoveSocketCommandManager } from "../command/MoveSocketCommandManager";
import { MoveRegistration, messageOf } from "./MoveRegistration";
import { nativeMove } from "./nativeMove";

const log = new VornixLogger({ name: "VornixMove" });
const breadcrumb = breadcrumbsOf("VornixMove");

const COMMAND_PORT = 8899;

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

/**
 * An error of null or undefined counts as success; anything else rejects, even an empty string. A
 * string result is parsed as JSON unless parse is false, so '{"used":0}' arrives as an object,
 * while a result that is not a string passes unchanged.
 */
function makeCommandCompletionHandler<Result>(
  resolve: (result: Result) => void,
  reject: (error: unknown) => void,
  parse = true,
): Completion {
  return (error, result) => {
    if (error !== null && error !== undefined) return reject(error);
    // Text that is not JSON has to reject the promise. Thrown out of this callback, the error
    // would end up in the module and the caller would wait on.
    try {
      resolve((parse && typeof result === "string" ? JSON.parse(result) : result) as Result);
    } catch (parseError) {
      reject(parseError);
    }
  };
}

/** The app's way to the cameras' video module: turns what a camera is asked into promises. */
export class VornixMove extends MoveRegistration implements Omit<VideoBridge, "createMusicSync"> {
  private static instance: VornixMove | undefined;

  /**
   * Created on first use and shared from then on. It may be built without a module: then stopVideo
   * and the stream switches do nothing, while commands that need an answer reject.
   */
  static getInstance(): VornixMove {
    VornixMove.instance ??= new VornixMove(nativeMove);
    return VornixMove.instance;
  }

  /** By device id; a place is taken before its channel is there. */
  private readonly commandSockets = new Map<string, { manager?: MoveSocketCommandManager }>();
  private localCameraEventHook: LocalCameraEventHook | undefined;

  stopVideo(deviceId: string): void {
    breadcrumb(`Stopping video for device: ${deviceId}`);
    this.module?.stopVideo(deviceId);
    breadcrumb(`Stop video called for device: ${deviceId}`);
  }

  // The next three act on the stream that shows, whichever camera it is of.

  setTwoWayTalk(deviceId: string, enabled: boolean): void {
    // The device id serves only this log line here and in muteVideoStream; the module is not told
    // it.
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
    // The hook has to run before the module is asked, and its token is kept so that a refusal can
    // undo what it showed. The false below leaves a string result unparsed.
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
    // The wait for the clip lies inside the rollback, so a failure there takes the event back just
    // as a refused stop does.
    return this.withRollback(token, () =>
      this.waitForClip(this.ask((module, completion) => module.stopRecording(deviceId, completion))),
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
      // The reason travels only with sendToService. A module that lacks it still wakes the device
      // through awakeDevice, which is given no reason.
      if (module.sendToService) module.sendToService(deviceId, "wake", { reason }, completion);
      else module.awakeDevice(deviceId, completion);
    });
  }

  async sendToService(deviceId: string, name: string, payload?: object): Promise<unknown> {
    return this.ask((module, completion) => {
      // There is no other call to fall back on, so this rejects the promise. A missing payload is
      // sent as an empty object.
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
    // Wraps the cause, so that a failed request can be told from an answer without an address,
    // which gets its own error below.
    const info = await this.getDeviceInfo(deviceId).catch((error: unknown) => {
      throw new Error(`Failed to get device info: ${messageOf(error)}`);
    });
    // Covers an empty answer, one without wifi and an empty address alike.
    if (!info?.wifi?.ip) throw new Error("No IP address received");
    return info.wifi.ip;
  }

  /**
   * A throw inside the promise's executor becomes a rejection, so callers get a missing module or
   * a throwing call as a rejected promise and not as an exception. There is no time limit: the
   * promise settles when the module calls the completion.
   */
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
    // This object marks one particular attempt. It is stored before the first await, so a second
    // call for the same device fails at once instead of opening a parallel socket.
    const place: { manager?: MoveSocketCommandManager } = {};
    this.commandSockets.set(deviceId, place);
    try {
      const ip = await this.getDeviceIpAddress(deviceId);
      const command = await fetchCode(() => import("../command/MoveSocketCommandManager"));
      // The device may have been closed, or closed and opened again, during the two waits. If
      // attempt A is closed and B starts, the map holds B's place, so A stops here without
      // creating a manager.
      if (this.commandSockets.get(deviceId) !== place) throw new CancelledError("Closed before it was open");
      place.manager = new command.MoveSocketCommandManager(deviceId, ip, COMMAND_PORT);
    } catch (error) {
      // Removes only its own place; a later attempt for the same device must keep its entry.
      if (this.commandSockets.get(deviceId) === place) this.commandSockets.delete(deviceId);
      throw error;
    }
    // This is outside the try, so the place stays taken until closeCommandSocket frees it, even
    // when opening fails.
    await place.manager.open();
    return place.manager;
  }

  closeCommandSocket(deviceId: string): void {
    // While the socket is still being prepared there is no manager to close. Deleting the entry is
    // then what makes the pending attempt cancel itself.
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
    // An error in the hook is only logged, since it must not keep the camera from being asked.
    // Without a hook, or when it returns nothing, there is no token and nothing to take back.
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
      // The await is needed: a promise returned directly would reject outside this try and skip
      // the rollback. Calling the operation in here covers a synchronous throw as well.
      return await operation();
    } catch (error) {
      try {
        token?.onFailure?.();
      } catch (failure) {
        log.warn("localCameraEvent onFailure threw:", failure);
      }
      // The caller gets the camera's error, even if the rollback itself threw.
      throw error;
    }
  }
}
