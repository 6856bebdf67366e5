/*
 * Drives the live channel through a made-up "test:" scheme, with each test playing the cloud by
 * calling the handlers of a recorded socket. Every connection adds an entry to `sockets`, so their
 * number tells how often the manager connected, and `heard` holds what reached the listener, in
 * order. Both are emptied before each test, but what the manager's own module remembers, such as
 * the time of the last closing, goes on from test to test.
 */
import { render } from "@testing-library/react-native";
import { phone } from "@tests/support/phone";
import { act } from "react";
import { registerWSEventListener, unregisterWSEventListener } from "./eventListeners";
import { type LiveSocketHandlers, type LiveSocketRequest, registerLiveSocketScheme } from "./liveSocket";
import { WebsocketManager } from "./websocketManager";

interface Socket extends LiveSocketRequest {
  handlers: LiveSocketHandlers;
  isClosed: boolean;
}

const sockets: Socket[] = [];
const heard: string[] = [];
const listener = {
  onOpen: (ms: number) => heard.push(`open ${ms}`),
  onClosed: () => heard.push("closed"),
  onError: () => heard.push("error"),
  onMessage: (message: object) => heard.push(JSON.stringify(message)),
};

registerLiveSocketScheme("test:", (request, handlers) => {
  const socket = { ...request, handlers, isClosed: false };
  sockets.push(socket);
  // Closing reports `onClosed` at once, within the same call. Going offline is thus heard without
  // any timer, and a channel ended on purpose must ignore this report.
  return () => {
    socket.isClosed = true;
    handlers.onClosed();
  };
});

const props = { url: "test://live", token: "first", brand: "halvo", isAuthenticated: true };

beforeEach(() => {
  jest.useFakeTimers({ now: 0 });
  sockets.length = 0;
  heard.length = 0;
  registerWSEventListener(listener);
});
afterEach(() => {
  unregisterWSEventListener(listener);
  jest.useRealTimers();
});

// "open -1" needs a module that has not yet seen an open channel close, so this test has to come
// before the others that open one.
test("listeners hear one outage, however many tries it takes, and how long it lasted", () => {
  render(<WebsocketManager {...props} />);
  sockets[0].handlers.onOpen();
  sockets[0].handlers.onMessage('{"event_type":"device_online"}');

  sockets[0].handlers.onClosed();
  for (let tries = 1; tries < 4; tries++) {
    // A pause is always shorter than 30 seconds, and the next one starts only when a socket
    // closes, so each step brings exactly one new socket. The failed tries never opened and leave
    // the closing time at 0: four steps make the 120000 ms at the end.
    jest.advanceTimersByTime(30_000);
    sockets[tries].handlers.onError();
    sockets[tries].handlers.onClosed();
  }
  jest.advanceTimersByTime(30_000);
  sockets[4].handlers.onOpen();

  expect(heard).toEqual([
    "open -1",
    '{"event_type":"device_online"}',
    "closed",
    "error",
    "error",
    "error",
    "open 120000",
  ]);
});

test("the pauses between tries grow, and are short again once the channel has been open", () => {
  render(<WebsocketManager {...props} />);
  // Running the next timer connects again, so the last socket is a new one at every call.
  const pauseAfterClosing = () => {
    const before = Date.now();
    sockets.at(-1)?.handlers.onClosed();
    jest.advanceTimersToNextTimer();
    return Date.now() - before;
  };
  // Six closings bring the base pause to its limit: 1, 2, 4, 8, 16, then 30 seconds instead of 32.
  // Chance takes off at most half, so the seventh pause is at least 15 seconds; after an opening
  // the base is 1 second again.
  for (let tries = 0; tries < 6; tries++) pauseAfterClosing();
  expect(pauseAfterClosing()).toBeGreaterThanOrEqual(15_000);
  sockets.at(-1)?.handlers.onOpen();
  expect(pauseAfterClosing()).toBeLessThanOrEqual(1_000);
});

test("a new token gives a new connection, and sign-out none; late words of an old one are not heard", () => {
  const view = render(<WebsocketManager {...props} />);
  view.rerender(<WebsocketManager {...props} token="second" />);
  expect(sockets.map(({ token, isClosed }) => [token, isClosed])).toEqual([
    ["first", true],
    ["second", false],
  ]);

  view.rerender(<WebsocketManager {...props} token="second" isAuthenticated={false} />);
  sockets[1].handlers.onMessage('{"event_type":"device_online"}');
  // Longer than the longest pause, so a retry left behind would show as a third socket.
  jest.advanceTimersByTime(60_000);
  expect(sockets[1].isClosed).toBe(true);
  expect(sockets).toHaveLength(2);
  expect(heard).toEqual([]);
});

test("a phone that is back online opens no channel for whoever has signed out", () => {
  const view = render(<WebsocketManager {...props} />);
  // Leaves a retry waiting, which is the state in which a return of the network would connect at
  // once. Signing out must clear the timer and stop listening for the network.
  sockets[0].handlers.onClosed();
  view.rerender(<WebsocketManager {...props} isAuthenticated={false} />);
  act(() => phone.setOnline(false));
  act(() => phone.setOnline(true));
  expect(sockets).toHaveLength(1);
});

test("the channel ends with the phone's connection and is back with it", () => {
  render(<WebsocketManager {...props} />);
  sockets[0].handlers.onOpen();
  // The opening is told with a time that depends on earlier tests, so it is dropped here.
  heard.length = 0;
  act(() => phone.setOnline(false));
  expect(heard).toEqual(["closed"]);
  // No timer is moved on: the waiting retry is replaced by an immediate connection.
  act(() => phone.setOnline(true));
  expect(sockets).toHaveLength(2);
});

test("a connection whose network went away is replaced, although nobody there says goodbye", () => {
  const opened: Partial<WebSocket>[] = [];
  // Stands in for a socket on a dead network: its `close` reports nothing, so the one "closed" has
  // to come from the app's own closing.
  class SilentSocket {
    close = () => undefined;
    constructor() {
      opened.push(this);
    }
  }
  const PhoneSocket = globalThis.WebSocket;
  Object.assign(globalThis, { WebSocket: SilentSocket });
  const view = render(<WebsocketManager {...props} url="wss://cloud.test" />);
  act(() => phone.setOnline(false));
  act(() => phone.setOnline(true));
  view.unmount();
  // Put back before the expectations, so that a failing one does not leave the silent socket to
  // later tests.
  Object.assign(globalThis, { WebSocket: PhoneSocket });

  expect(opened).toHaveLength(2);
  expect(heard).toEqual(["closed"]);
});

test("what is no event is dropped, and a failing listener keeps nobody from hearing", () => {
  const complaints = jest.spyOn(console, "error").mockImplementation();
  const warnings = jest.spyOn(console, "warn").mockImplementation();
  const failing = {
    onMessage: () => {
      throw new Error("out of order");
    },
  };
  // Registers the listener anew behind the failing one, so that the error is thrown before its
  // turn.
  unregisterWSEventListener(listener);
  registerWSEventListener(failing);
  registerWSEventListener(listener);
  render(<WebsocketManager {...props} />);
  // The first text is no JSON and the second is JSON but no object, which makes two warnings. Only
  // the third reaches the listeners, where the failing one causes the single complaint.
  for (const text of ["<html>", "7", '{"event_type":"device_online"}']) sockets[0].handlers.onMessage(text);
  unregisterWSEventListener(failing);

  expect(heard).toEqual(['{"event_type":"device_online"}']);
  expect(complaints).toHaveBeenCalledTimes(1);
  expect(warnings).toHaveBeenCalledTimes(2);
  complaints.mockRestore();
  warnings.mockRestore();
});
