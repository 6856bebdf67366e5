/*
 * Holds two sign-in choices, each both in self.userPreferences and in LocalStorage. A getter loads
 * the stored value, turns it into a valid one and puts it in the store before returning it. An
 * updater changes the store first and the storage second, so a failed write rejects with the store
 * already changed.
 */
import { flow, toGenerator } from "mobx-state-tree";
import { LocalStorage } from "@/common/localStorage";
import { readTabUser } from "@/platform/tabUser";
import type { AuthenticationState } from "./authenticationState";
import { logger } from "./logger";
import { SignInMethod } from "./types";

const isSignInMethod = (value: unknown): value is SignInMethod =>
  Object.values<unknown>(SignInMethod).includes(value);

const read = (key: string) =>
  toGenerator(
    LocalStorage.get(key).catch((): undefined => {
      logger.debug(`Could not get ${key} from localStorage, default will be used`);
    }),
  );

/** How the user likes to sign in. */
export const preferences = (self: AuthenticationState) => ({
  /** A phone on which nobody has chosen signs in by itself. */
  getSignInMethod: flow(function* () {
    const stored = yield* read("authMethod");
    // Whatever isn't a value of the enum becomes AUTO, and so does the undefined that a failed
    // read gives.
    const method = isSignInMethod(stored) ? stored : SignInMethod.AUTO;
    self.userPreferences.authMethod = method;
    return method;
  }),

  updateSignInMethod: flow(function* (method: SignInMethod) {
    self.userPreferences.authMethod = method;
    yield LocalStorage.set("authMethod", method);
    logger.log("updateSignInMethod SUCCESS!");
  }),

  getIsSocialSignInUser: flow(function* () {
    const tabUser = yield* toGenerator(readTabUser());
    // A tab user decides even when his flag is false, as the storage is read only without one.
    const isSocial = Boolean(tabUser ? tabUser.isSocialSignInUser : yield* read("isSocialSignInUser"));
    self.userPreferences.isSocialSignInUser = isSocial;
    return isSocial;
  }),

  updateIsSocialSignInUser: flow(function* (value: boolean) {
    self.userPreferences.isSocialSignInUser = value;
    yield LocalStorage.set("isSocialSignInUser", value);
    logger.log("updateIsSocialSignInUser SUCCESS!");
  }),
});
