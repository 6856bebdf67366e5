/*
 * Stands between the app and the CleverTap engine. Until `init` has made an engine, events are
 * queued and a push registration is remembered, while logins and profile changes are dropped with
 * a warning. Once the engine exists, `init` replays the queue through `logEvent`, the same path
 * that later events take. The engine field is the single sign of being initialized.
 */
import { redactKey } from "@/common/redactKey";
import { DateTimeUtils } from "../dateTime";
import { VornixLogger } from "../logger";
import { CleverTapEngine } from "./cleverTapEngine";
import type { AnalyticsEvent } from "./events";
import { isKnownEvent } from "./knownEvents";
import type { AnalyticsOptions, AnalyticsUser, EventProperties, ProfileProperties } from "./types";

export const logger = new VornixLogger({ name: "VornixAnalytics" });

export enum SupportedAnalyticsEngines {
  cleverTap = 0,
}

interface PendingEvent {
  key: AnalyticsEvent;
  metadata?: EventProperties;
}

const NOT_INITIALIZED = "Not initialized - run init() first";

/**
 * Records what users do, and who they are, with the analytics service. Events wait here until the service is set up;
 * a failure is logged and never reaches the caller.
 */
export class VornixAnalytics {
  static readonly MAX_PENDING_EVENTS = 1000;

  /** Oldest first. */
  private pendingEvents: PendingEvent[] = [];
  private engine: CleverTapEngine | undefined;
  /**
   * Set when a push token came before the engine; `init` makes up for it.
   */
  private pushWaits = false;

  get initialized(): boolean {
    return this.engine !== undefined;
  }

  init(options: AnalyticsOptions = {}): void {
    if (this.initialized) {
      logger.warn("Already initialized.");
      return;
    }
    const { cleverTap } = options;
    // The options are logged, so the token is redacted in a copy first; the engine still gets the
    // real settings.
    const shown = cleverTap ? { ...options, cleverTap: redactKey(cleverTap, "token") } : options;
    logger.debug("Initializing analytics with options:", shown);
    // Both values are needed. If one is missing the instance stays uninitialized, and a later
    // `init` may try again.
    if (cleverTap?.accountId && cleverTap.token) {
      try {
        logger.info("Initializing CleverTap, accountId ends with:", cleverTap.accountId.slice(-3));
        const engine = new CleverTapEngine(cleverTap);
        if (this.pushWaits) engine.registerForPush();
        this.pushWaits = false;
        // Assigned last: if the constructor or the push registration throws, there is no engine,
        // the events stay queued and `pushWaits` keeps its value for the next attempt.
        this.engine = engine;
      } catch (error) {
        logger.error("Failed to initialize CleverTap:", error);
      }
    }
    this.processPendingEvents();
  }

  logEvent(key: AnalyticsEvent, metadata?: EventProperties): void {
    if (!this.engine) {
      this.postpone({ key, metadata });
      return;
    }
    logger.debug("logEvent(): ", key);
    // Names outside the table are left out without a warning. A queued event meets this check when
    // it is replayed, not when it is queued.
    if (!isKnownEvent(key)) return;
    try {
      this.engine.logEvent(key, metadata);
    } catch (error) {
      logger.error(`Failed to log CleverTap event for key: ${key}`, error);
    }
  }

  /** Tells the service at which time of the user it happened, too. */
  logTimedEvent(key: AnalyticsEvent, metadata?: EventProperties): void {
    // The time is read now, so an event that waits in the queue keeps the moment it happened. It
    // replaces a `timestamp` in the metadata.
    this.logEvent(key, { ...metadata, timestamp: DateTimeUtils.timestamp });
  }

  login(user: AnalyticsUser): void {
    this.started()?.loginUser(user);
  }

  /** The service has no sign-out: the next `login` names the next user. */
  logout(): void {
    // Nothing is sent; the call just warns if there is no engine yet.
    this.started();
  }

  updateProfile(properties: ProfileProperties): void {
    this.started()?.updateProfile(properties);
  }

  /** The service finds the push token itself; having one is what lets it register. */
  registerForPush(_token: string): void {
    if (this.engine) this.engine.registerForPush();
    else this.pushWaits = true;
  }

  async getProfileProperty(name: string): Promise<{ cleverTap?: unknown }> {
    const engine = this.started();
    // Before the start the result is an empty object. Later a failed read rejects, and the caller
    // has to handle it.
    return engine ? { cleverTap: await engine.getProfileProperty(name) } : {};
  }

  private started(): CleverTapEngine | undefined {
    if (!this.engine) logger.warn(NOT_INITIALIZED);
    return this.engine;
  }

  private postpone(event: PendingEvent): void {
    logger.warn("Not initialized - event will be processed once initialized.");
    const limit = VornixAnalytics.MAX_PENDING_EVENTS;
    // With 1000 waiting, the oldest leaves before the new one joins, so the length stays at 1000.
    if (this.pendingEvents.length >= limit) {
      logger.warn(`Pending events queue full (${limit}), dropping oldest event`);
      this.pendingEvents.shift();
    }
    this.pendingEvents.push(event);
  }

  private processPendingEvents(): void {
    const count = this.pendingEvents.length;
    // `init` calls this even when no engine was made; the queue must then be left alone.
    if (!this.initialized || count === 0) return;
    logger.debug(`Processing ${count} pending ${count === 1 ? "event" : "events"}`);
    // With the engine set, `logEvent` sends at once. Without it, each call would append to the
    // very array that is being walked.
    for (const { key, metadata } of this.pendingEvents) this.logEvent(key, metadata);
    this.pendingEvents = [];
    logger.debug("Processed pending events");
  }
}

/**
 * The instance that the app shares. Events can be logged on it before `init`, as they are queued.
 */
export const Analytics = new VornixAnalytics();
