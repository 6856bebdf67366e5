/*
 * Runs the player against a fake video whose play and pause send playingChange at once, so no
 * media is needed. Fake timers let the test reach the moment when the controls have gone.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { act } from "react";
import { VideoPlayer } from "./VideoPlayer";

const mockListeners = new Map<string, (event: object) => void>();
const mockPlayer = {
  status: "readyToPlay",
  duration: 60,
  currentTime: 10,
  // Calls the listener from the latest render; before one is registered, nothing happens.
  play: () => mockListeners.get("playingChange")?.({ isPlaying: true }),
  pause: () => mockListeners.get("playingChange")?.({ isPlaying: false }),
};

jest.mock("expo", () => ({
  useEventListener: (_player: object, name: string, listener: (event: object) => void) =>
    mockListeners.set(name, listener),
}));
jest.mock("expo-video", () => ({ useVideoPlayer: () => mockPlayer, VideoView: () => null }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test("a tap that pauses brings the controls back, which had gone by themselves", () => {
  renderThemed(<VideoPlayer source={{ uri: "https://clips.test/1.mp4" }} tapAnywhereToPause />);
  act(() => mockPlayer.play());
  act(() => jest.advanceTimersByTime(5000));
  expect(screen.queryByRole("button", { name: "Back" })).toBeNull();
  fireEvent.press(screen.getByRole("button", { name: "Pause" }));
  // getByRole throws when the button is absent, so this line is itself the check.
  screen.getByRole("button", { name: "Back" });
});
