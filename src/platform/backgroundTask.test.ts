/*
 * Runs two background tasks at once and checks that the one service they share shows the newest,
 * then the one that is left.
 */
import { phone } from "@tests/support/phone";
import { startBackgroundTask } from "./backgroundTask";

test("lights follow the music on when a clip that played meanwhile ends", async () => {
  const look = { taskName: "Halvo", description: "", color: "#ffffff" };
  const endMusic = await startBackgroundTask({ ...look, title: "Music", purpose: "listening" });
  const endClip = await startBackgroundTask({ ...look, title: "Clip", purpose: "playback" });
  // The title is the newest task's, while the types are gathered from both, in the order they
  // started.
  expect(phone.service).toEqual({ title: "Clip", types: ["microphone", "playback"] });
  await endClip();
  expect(phone.service).toEqual({ title: "Music", types: ["microphone"] });
  await endMusic();
  expect(phone.service).toBeUndefined();
});
