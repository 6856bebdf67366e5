/*
 * Drives a handler from the bridge with a fake native module in place of a host app. Queued JSON
 * texts go in through `fetchRNMessage`, pass through the handler's endless loop, and show up as
 * changes to a real state tree and as calls on the mocked cloud module. What the app sends back is
 * collected in `posted`. Fake timers step over the pause that follows a bad message.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { types } from "mobx-state-tree";
import { NativeModules } from "react-native";
import { makeBackHandler, RNIntegrationHandler } from "./hostBridge";
import { cloudModule } from "./sdk/native";

const messages: string[] = [];
const posted: unknown[] = [];
const host = {
  // Once the queue is empty the promise never settles, so the handler's loop rests here instead of
  // spinning.
  fetchRNMessage: async () => messages.shift() ?? new Promise<string>(() => undefined),
  postHostMessage: (text: string) => void posted.push(JSON.parse(text)),
};
const setEnvironment = jest.spyOn(cloudModule, "setEnvironment").mockImplementation(async () => undefined);
const setCredentials = jest.spyOn(cloudModule, "setCredentials").mockImplementation(async () => undefined);

const awsUserCredentials = {
  AccessKeyId: "id",
  SecretAccessKey: "secret",
  SessionToken: "session",
  region: "us",
};
const update = (token: string, attempting: boolean, environment: string) =>
  JSON.stringify({
    type: "state_update",
    data: {
      auth: { attempting, profile: { token, vornixUser: { awsUserCredentials } } },
      config: { environment },
    },
  });

test("the app follows who is signed in to the host", async () => {
  jest.useFakeTimers();
  NativeModules.RNIntegratorModule = host;
  const AuthenticationStore = types.model({ attempting: false, profile: types.frozen(null) });
  const rootStore = types
    .model({ authenticationStore: AuthenticationStore })
    .create({ authenticationStore: {} });

  // The first update is settled and fills the store. The bad text costs one warning and a pause of
  // 1000 ms. The third is still attempting, so the profile stays "first" while the environment
  // moves on to "production".
  messages.push(update("first", false, "uat"), "no JSON", update("second", true, "production"));
  new RNIntegrationHandler(rootStore);
  await jest.advanceTimersByTimeAsync(1000);

  expect(takeComplaints()).toHaveLength(1);
  expect(rootStore.authenticationStore.profile).toMatchObject({ token: "first" });
  expect(setEnvironment.mock.calls).toEqual([["uat"], ["production"]]);
  expect(setCredentials.mock.calls).toEqual(Array(2).fill(["id", "secret", "session", "us", "first"]));
  expect(() => new RNIntegrationHandler(rootStore)).toThrow("Only one instance is allowed");

  const goBack = jest.fn();
  makeBackHandler({ canGoBack: () => true, goBack })();
  makeBackHandler({ canGoBack: () => false, goBack })();
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(posted).toEqual([{ type: "initialised" }, { type: "view", data: { message: "go_back" } }]);
  jest.useRealTimers();
});
