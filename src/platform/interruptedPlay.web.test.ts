/*
 * Checks that `calmPlay` takes care of a rejected `play` that nobody awaits.
 */
import { calmPlay } from "./interruptedPlay.web";

test("a film that is left before it begins leaves no rejection behind", async () => {
  jest
    .spyOn(HTMLMediaElement.prototype, "play")
    .mockImplementation(() => Promise.reject(new DOMException("interrupted", "AbortError")));
  const video = document.createElement("video");
  calmPlay({ nativeRef: { current: video } });
  // As the library does: nobody waits for the answer.
  video.play();
  // A timer runs after the pending promise callbacks, so an unhandled rejection would have
  // surfaced.
  await new Promise((resolve) => setTimeout(resolve));
});
