/*
 * Keeps the data for the streaming service in one place and passes it to the native video module.
 * `register` merges what it is given into the stored registration and then connects, unless a
 * registration has just run or a forced reconnect is pending. Going to the background stops the
 * video sessions after a wait for unfinished clips, and coming back registers again with the
 * stored data. Separate REST calls announce and withdraw the connection's id; they need the AWS
 * credentials, the connection itself doesn't. Without a video service the calls to the module do
 * nothing.
 */
import { AppState, type NativeEventSubscription } from "react-native";
import { inTime } from "@/common/deferred";
import { VornixLogger } from "@/core/logger";
import type { VideoModule, VideoService } from "@/platform/videoService";
import { breadcrumbsOf } from "../breadcrumbs";
import { connectionAddress, connectionsAddress, extractBaseUrl } from "./connectionAddress";

const log = new VornixLogger({ name: "VornixMove" });
const breadcrumb = breadcrumbsOf("VornixMove");

/** Several things ask for a registration when the app comes back; the first of them is enough. */
const REGISTRATION_WINDOW_MS = 200;
/** A phone lets no app work for much longer once it is in the background. */
const CLIP_TIMEOUT_MS = 5000;

export interface AwsCredentials {
  AccessKeyId: string;
  SecretAccessKey: string;
  SessionToken: string;
  region: string;
}

interface Registration {
  serverUrl?: string;
  username?: string;
  /** Opens the streaming socket. */
  cognitoToken?: string;
  /** Goes with the module's REST calls, which the credentials sign. */
  vornixToken?: string;
  awsCredentials?: AwsCredentials;
}

/**
 * Known only after the REST registration has succeeded, and needed by `unregister` to withdraw it.
 */
interface Connection {
  userId: string;
  mobileCid: string;
}

/**
 * Anything can be thrown in JavaScript: an `Error` gives its message, a thrown text "x" gives
 * "Unknown error: x".
 */
export const messageOf = (error: unknown) =>
  error instanceof Error ? error.message : `Unknown error: ${error}`;

/** Registers the phone with the cameras' streaming service, and keeps it registered while it comes and goes. */
export class MoveRegistration {
  private registration: Registration = {};
  private connection: Connection | undefined;
  /**
   * True for `REGISTRATION_WINDOW_MS` after a registration has started, whatever has become of it
   * by then.
   */
  private isRegistering = false;
  private pendingForceReconnect = false;
  /** A registration was asked for while a forced reconnect was to come. */
  private isRegistrationHeldBack = false;
  private readonly appState: NativeEventSubscription;
  /**
   * Lets `onBackground` notice, after its wait, that the app has come back in the meantime.
   */
  private isAway = false;
  /**
   * Clips still on their way; `onBackground` gives them time before it ends the streams.
   */
  private readonly clips = new Set<Promise<unknown>>();

  constructor(private readonly service: VideoService | undefined) {
    service?.on("log", ({ msg }) => log.debug(msg));
    this.module?.setLogAdapter(3);
    // Other states, such as "inactive" on iOS, are passed over: they neither stop the sessions nor
    // register again.
    this.appState = AppState.addEventListener("change", (state) => {
      if (state === "active") this.onActive();
      if (state === "background") void this.onBackground();
    });
  }

  protected get module(): VideoModule | undefined {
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

  private async onBackground(): Promise<void> {
    this.isAway = true;
    // Who shows a stream hears of it in the same moment, and asks for what he has recorded.
    await Promise.resolve();
    // Waits for the clips that are in the set at this moment. A failed clip or the end of the time
    // is swallowed, since the sessions have to be stopped either way.
    await inTime(Promise.all(this.clips), CLIP_TIMEOUT_MS).catch(() => undefined);
    // If the app is back after two seconds, say, `onActive` has reset the flag and the sessions go
    // on.
    if (!this.isAway) return;
    log.debug("[VornixMove] app going to background, stopping all video sessions");
    this.stopAllVideoSessions();
  }

  /** A stream that ends before its clip has come takes it along. */
  protected async waitForClip<Result>(clip: Promise<Result>): Promise<Result> {
    this.clips.add(clip);
    try {
      return await clip;
    } finally {
      // Runs after a failure too, so that a settled clip doesn't stay in the set and spoil the
      // next wait.
      this.clips.delete(clip);
    }
  }

  private onActive(): void {
    // Reset even when there is nothing to register, so that a running `onBackground` leaves the
    // sessions alone.
    this.isAway = false;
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
    // Comes before the merge, so a call within the window is dropped together with its values.
    if (this.isRegistering) {
      log.debug(
        `[VornixMove] -> Registration already in progress, skipping duplicate call (source: ${source})`,
      );
      return;
    }
    const given = { serverUrl, username, cognitoToken, vornixToken, awsCredentials };
    // Undefined and empty values are left out and can't overwrite stored ones. A call with nothing
    // but a new `vornixToken` replaces that one alone.
    const present = Object.entries(given).filter(([, value]) => value);
    this.registration = { ...this.registration, ...Object.fromEntries(present) };
    // The values are already stored at this point, so the coming reconnect uses them. The note
    // makes sure that the registration isn't lost if the reconnect is called off.
    if (this.pendingForceReconnect) {
      this.isRegistrationHeldBack = true;
      log.debug(
        "[VornixMove] register: credentials updated but skipping native registerMove (forceReconnect pending)",
      );
      return;
    }
    this.registerWithStored();
  }

  /**
   * Gives no values at all, so the stored registration is used unchanged.
   */
  reregister(source: string): void {
    this.register(undefined, undefined, undefined, undefined, undefined, source);
  }

  private registerWithStored(): void {
    const { serverUrl, username, cognitoToken, vornixToken, awsCredentials } = this.registration;
    // The type already promises a string, but the check also holds for values that come in
    // unchecked at run time. A wrong type throws, whereas missing data below only leaves a
    // warning.
    if (serverUrl !== undefined && typeof serverUrl !== "string") {
      const message = `Bad server URL format provided: ${serverUrl}`;
      log.error(message);
      throw new Error(message);
    }
    // All four are needed to connect; the AWS credentials are optional.
    if (!serverUrl || !username || !cognitoToken || !vornixToken) {
      log.warn("Will not connect and register due to insufficient data provided");
      return;
    }
    if (awsCredentials) {
      log.debug("Setting AWS credentials in VornixSDK for REST API signing");
      const { AccessKeyId, SecretAccessKey, SessionToken, region } = awsCredentials;
      // Not awaited: the connection below starts without waiting for it, and a failure is only
      // logged.
      this.module
        ?.setAwsCredentials(AccessKeyId, SecretAccessKey, SessionToken, region, vornixToken)
        .catch((error) => log.error("Failed to set AWS credentials:", error));
    }
    this.isRegistering = true;
    breadcrumb(`Registering with server: ${serverUrl.slice(0, 30)}...`);
    this.registerMove();
    // Measured in time, not by the outcome: after a registration at 0 ms a call at 150 ms is
    // dropped and one at 250 ms goes through.
    setTimeout(() => {
      this.isRegistering = false;
    }, REGISTRATION_WINDOW_MS);
  }

  /**
   * The bare call to the module. `forceReconnect` uses it directly and so passes by the window and
   * the AWS step of `registerWithStored`.
   */
  private registerMove(): void {
    const { serverUrl = "", username = "", cognitoToken = "", vornixToken = "" } = this.registration;
    log.debug("Registering with split tokens (Cognito for WebSocket, Vornix for REST API)...");
    this.module?.registerMove(serverUrl, username, cognitoToken, vornixToken);
  }

  unregister(): void {
    breadcrumb("Unregistering from Move server");
    log.info("Unregistering");
    const { serverUrl, vornixToken, awsCredentials } = this.registration;
    // The cloud is told only if it was told of this connection before and the REST call can be
    // made. The request isn't awaited, so the module unregisters without waiting for the answer.
    // The stored data stays, unlike in `disconnect`.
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
    // Only the constructor adds this listener, so from here on this object no longer reacts to the
    // app's coming and going.
    this.appState.remove();
    log.info("[VornixMove] VornixMove disconnect complete");
    breadcrumb("Disconnect complete");
  }

  /** Replaces a connection that died while the app was away. */
  forceReconnect(): void {
    const { serverUrl, username, cognitoToken } = this.registration;
    // The reconnect registers with the stored values, which already include those of a call held
    // back, so no second registration has to follow.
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
      // The order matters: the sessions end while their connection still exists, then the old
      // connection goes, and only then is a new one made.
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
      // Runs after the early returns and after an error too. Otherwise `register` would go on
      // holding back every registration.
      this.pendingForceReconnect = false;
    }
  }

  /** While set, `register` only notes what it is given. Unset without a reconnect, it registers what it has noted. */
  setPendingForceReconnect(isPending: boolean): void {
    this.pendingForceReconnect = isPending;
    log.debug(`[VornixMove] pendingForceReconnect set to: ${isPending}`);
    // With a call held back, unsetting the flag registers now; without one there is nothing to
    // make up for. The flag is already down by then, or `register` would hold the call back again.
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
    // When the cloud can't be asked, the promise still resolves; only the log tells of it.
    if (!serverUrl) return;
    try {
      const url = connectionsAddress(serverUrl, userId);
      log.info(`Registering mobile CID via REST API: userId=${userId} mobileCid=${mobileCid} url=${url}`);
      breadcrumb(`REST API registration: ${mobileCid}`);
      const startedAt = Date.now();
      await this.module?.registerMobileCid(url, userId, mobileCid);
      // Stored after the call has succeeded, so `unregister` doesn't withdraw a connection that
      // the cloud refused.
      this.connection = { userId, mobileCid };
      const duration = `${Date.now() - startedAt}ms`;
      log.info(`Mobile CID registered via REST API successfully (${duration})`);
      breadcrumb(`REST API registration success: ${duration}`);
    } catch (error) {
      log.error("Mobile CID REST API registration error:", error);
      breadcrumb(`REST API registration error: ${error}`);
      // Passed on to the caller, whereas a failed withdrawal is only logged.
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
    // Missing AWS credentials are an ordinary case and logged as information; a missing address or
    // token above is a warning.
    if (awsCredentials) return serverUrl;
    log.info(`Skipping REST API ${name}: AWS credentials not available`);
    return undefined;
  }

  /**
   * Ends the sessions but leaves the registration and its stored data as they are.
   */
  stopAllVideoSessions(): void {
    breadcrumb("Stopping all video sessions");
    this.module?.stopAllVideoSessions();
    breadcrumb("Stop all video sessions called");
  }
}
