/*
 * Draws the handler with a socket scheme of its own, so no network is needed: an opened channel
 * leaves its URL in `opened`, and its end leaves it in `closed`. The tests control the address
 * through `getWebsocketUrl` and the configuration, and then read from the two lists what the
 * handler did.
 */
import { act, render } from "@testing-library/react-native";
import { followAppState } from "@tests/support/appState";
import { takeComplaints } from "@tests/support/jestSetup";
import { openScreen, settle } from "@tests/support/signInScreens";
import { registerLiveSocketScheme } from "@/common/liveSocket";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { WebsocketHandler } from "./WebsocketHandler";

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

let opened: string[];
let closed: string[];

beforeEach(() => {
  opened = [];
  closed = [];
  registerLiveSocketScheme("test:", ({ url }) => {
    opened.push(url);
    return () => void closed.push(url);
  });
});

it("holds the channel only while the app is in front", async () => {
  const turn = followAppState();
  await openScreen("forgotPassword", undefined);
  jest.spyOn(VornixSdk, "getWebsocketUrl").mockResolvedValue("test://told");
  render(<WebsocketHandler />);
  await settle();
  turn("background");
  // The background ends the channel at once: no time passes between the turn and this check.
  expect([opened.length, closed.length]).toEqual([1, 1]);
  turn("active");
  // The return opens a second channel instead of reviving the first, and that one stays open.
  expect([opened.length, closed.length]).toEqual([2, 1]);
});

it("turns to the configured address while the cloud module tells none", async () => {
  const { configStore } = await openScreen("forgotPassword", undefined);
  act(() => configStore.clearStore());
  jest.spyOn(VornixSdk, "getWebsocketUrl").mockRejectedValue(new Error("Not there yet"));
  render(<WebsocketHandler />);

  const vornixWebsocketUrl = "test://configured";
  jest.spyOn(VornixSdk, "getAppConfig").mockResolvedValue({ config: { vornixWebsocketUrl } });
  void configStore.fetchAppConfig();
  await settle();
  // Each refused call was logged as an error, which is expected here.
  takeComplaints();
  expect(opened).toEqual([vornixWebsocketUrl]);
});

it("asks for the address again when the call for it got lost: else the app would hear of no change", async () => {
  const { configStore } = await openScreen("forgotPassword", undefined);
  act(() => configStore.clearStore());
  jest
    .spyOn(VornixSdk, "getWebsocketUrl")
    .mockRejectedValueOnce(new Error("Lost"))
    .mockResolvedValue("test://told");
  render(<WebsocketHandler />);
  await settle();
  // With the first call lost and the configuration cleared, both sources of the address are empty,
  // so the handler draws no channel.
  expect(opened).toEqual([]);
  // Two seconds on the fake clock are enough for the question to be repeated, and the second
  // answer brings the address.
  await act(() => jest.advanceTimersByTimeAsync(2_000));
  takeComplaints();
  expect(opened).toEqual(["test://told"]);
});
