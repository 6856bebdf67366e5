/*
 * Starts the keeper while the environment is still changing, and counts the tokens and fetches
 * that reach the cloud. The fake clock then moves to either side of the one-day limit.
 */
import { startSignInLayer } from "@tests/support/signInLayer";
import { reaction } from "mobx";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { keepConfiguration } from "./configurationKeeper";

const DAY = 86_400_000;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it("fetches the configuration of the restored environment only, and once a day", async () => {
  const { configStore } = startSignInLayer();
  const endClearing = reaction(
    () => configStore.environment,
    () => configStore.clearStore(),
  );
  const tokens = jest.spyOn(VornixSdk, "setBearerToken");
  const fetches = jest.spyOn(VornixSdk, "getAppConfig");
  void configStore.setEnvironment("uat");
  const configuration = keepConfiguration({ configStore }, (brand, environment) => `${brand} ${environment}`);
  await jest.advanceTimersByTimeAsync(100);
  // A single token, for the new environment: none was sent for the one being left.
  expect(tokens.mock.calls).toEqual([["halvo uat"]]);
  expect(fetches).toHaveBeenCalledTimes(1);

  // Fetched within the first 100 ms, the configuration is now at most 86,399,100 ms old, below the
  // limit of 86,400,000. Two seconds later it is past it, and the same call leads to a second
  // fetch.
  await jest.advanceTimersByTimeAsync(DAY - 1000);
  configuration.refreshWhenStale();
  expect(fetches).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(2000);
  configuration.refreshWhenStale();
  await jest.advanceTimersByTimeAsync(100);
  expect(fetches).toHaveBeenCalledTimes(2);

  configuration.dispose();
  endClearing();
});
