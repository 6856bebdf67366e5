/*
 * Passes calls on to the CleverTap SDK and writes a log line for most of them. Errors thrown while
 * an event, a login or a profile is sent are logged and end here, while reading a property reports
 * its failure through the promise. VornixAnalytics creates the engine once it has the settings, so
 * there is no queue here.
 */
import { CleverTap } from "@/platform/cleverTap";
import { VornixLogger } from "../logger";
import type { AnalyticsEvent } from "./events";
import type { AnalyticsUser, CleverTapSettings, EventProperties, ProfileProperties } from "./types";

const logger = new VornixLogger({ name: "VornixAnalytics:CleverTapEngine" });

/** Hands events and the user's profile to the CleverTap service. */
export class CleverTapEngine {
  // The SDK reads its account from the native project; the settings only decide whether it is used.
  constructor(_settings: CleverTapSettings) {
    logger.info("Initialized CleverTap");
  }

  logEvent(name: AnalyticsEvent, metadata?: EventProperties): void {
    logger.info(`logEvent: '${name}' with metadata: ${JSON.stringify(metadata ?? {})}`);
    try {
      CleverTap.recordEvent(name, metadata);
    } catch (error) {
      logger.error("Error logging event to CleverTap: ", error);
    }
  }

  loginUser(user: AnalyticsUser): void {
    logger.info("loginUser: ", user);
    // Without an account id the key is left out altogether, rather than sent as undefined.
    const identity = user.account_id ? { Identity: user.account_id } : {};
    try {
      CleverTap.onUserLogin({ Email: user.email, ...identity });
    } catch (error) {
      logger.error("Error sending `onUserLogin` to CleverTap: ", error);
    }
  }

  updateProfile(properties: ProfileProperties): void {
    logger.info("updateProfile: ", properties);
    try {
      CleverTap.profileSet(properties);
    } catch (error) {
      logger.error("Error sending `updateProfile` to CleverTap: ", error);
    }
  }

  registerForPush(): void {
    CleverTap.registerForPush();
  }

  getProfileProperty(name: string): Promise<unknown> {
    logger.info("getProfileProperty: ", name);
    // Turns the SDK's callback into a promise. An error given to the callback rejects it, and so
    // does a call that throws before the callback can run; the latter is logged as well.
    return new Promise((resolve, reject) => {
      try {
        CleverTap.profileGetProperty(name, (error, value) => (error ? reject(error) : resolve(value)));
      } catch (error) {
        logger.error("Error getting profile property from CleverTap: ", error);
        reject(error);
      }
    });
  }
}
