/*
 * Wraps the sign-in of Apple and Google so that a failure reaches the caller as one fixed message.
 * Both logins return a credential tagged with its provider, and the remaining functions ask about
 * the Google account or end its access.
 */
import { logger } from "@/core/logger";
import { VornixPlatform } from "@/core/platform";
import type { SocialCredential } from "@/core/sdk/operations";
import { askApple, askGoogle, googleAccount } from "@/platform/providerSignIn";

/** Callers get one message for every failure; the cause goes to the log. */
async function withMessage<T>(request: () => Promise<T>, failure: string): Promise<T> {
  try {
    // The await matters: returning the bare promise would let its rejection pass by the catch.
    return await request();
  } catch (error) {
    logger.error(failure, error);
    throw new Error(failure);
  }
}

export async function appleLogin(): Promise<SocialCredential> {
  // Thrown outside withMessage, so this message reaches the caller unchanged and isn't logged.
  if (VornixPlatform.isAndroid) throw new Error("Android Apple login not supported");
  return withMessage(async () => {
    const socialCredential = await askApple();
    // Thrown inside, so it only appears in the log and the caller reads "Apple login failed".
    if (!socialCredential.authCode) throw new Error("No identity token returned from Apple");
    return { socialProvider: "apple", socialCredential };
  }, "Apple login failed");
}

export function googleLogin(webClientId: string, iosClientId: string): Promise<SocialCredential> {
  return withMessage(async () => {
    const socialCredential = await askGoogle(webClientId, iosClientId);
    if (!socialCredential) throw new Error("Google login failed, missing required info");
    return { socialProvider: "google", socialCredential };
  }, "Google login failed");
}

export const getCurrentGoogleUser = () => withMessage(googleAccount.getUser, "GetCurrentGoogleUser failed");

/**
 * A failed check rejects; it doesn't count as false.
 */
export const isGoogleUserSignedIn = () =>
  withMessage(async () => (await googleAccount.getUser()) !== undefined, "isGoogleUserSignedIn check failed");

export const signOutGoogleUser = () => withMessage(googleAccount.signOut, "Google logout failed");

export const revokeAccessForGoogleUser = () =>
  withMessage(googleAccount.revokeAccess, "Failed to revoke access for Google user");
