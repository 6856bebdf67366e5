/*
 * Plays a live channel that closes and reopens, and a cloud that stops answering, against a fake
 * clock, and reads `isHomeOutdated` after each stage.
 */
import { render } from "@testing-library/react-native";
import { startDeviceLayer } from "@tests/support/deviceLayer";
import { takeComplaints } from "@tests/support/jestSetup";
import { type LiveSocketHandlers, registerLiveSocketScheme } from "@/common/liveSocket";
import { isHomeOutdated } from "@/common/outdated";
import { WebsocketManager } from "@/common/websocketManager";

test("what shows may be old once neither the live channel nor the cloud's answers tell how the home is", async () => {
  jest.useFakeTimers();
  let canOpen = true;
  let socket: LiveSocketHandlers | undefined;
  registerLiveSocketScheme("test:", (_request, handlers) => {
    socket = handlers;
    queueMicrotask(() => (canOpen ? handlers.onOpen() : handlers.onClosed()));
    return () => undefined;
  });
  const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
  const layer = startDeviceLayer({ devices: [{ product: "HP-PLUG-1", name: "Plug" }] });
  await layer.signIn();
  const view = render(<WebsocketManager url="test://live" token="token" brand="halvo" isAuthenticated />);
  await pass(60);
  expect(isHomeOutdated()).toBe(false);

  canOpen = false;
  socket?.onClosed();
  // Lists that still arrive keep the silence under the 45 seconds of patience, though the channel
  // is closed for 300.
  await pass(300);
  expect(isHomeOutdated()).toBe(false);

  layer.cloud.weather({ lost: 1 });
  // With the answers lost, 80 seconds exceed the 45 of patience, so the timer fires.
  await pass(80);
  expect(isHomeOutdated()).toBe(true);
  await pass(3600);
  expect(isHomeOutdated()).toBe(true);

  // The channel alone doesn't tell what happened meanwhile.
  canOpen = true;
  // Even if the channel is open again, no answered list is as recent as its `since`, so the flag
  // stays.
  await pass(30);
  expect(isHomeOutdated()).toBe(true);
  layer.cloud.weather({});
  await pass(60);
  expect(isHomeOutdated()).toBe(false);

  view.unmount();
  layer.stop();
  takeComplaints();
  jest.useRealTimers();
});
