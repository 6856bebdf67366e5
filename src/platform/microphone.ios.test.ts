/*
 * Runs the iPhone's listener on a fake phone, where music must go on and nothing may be heard
 * after the stop.
 */
import { phone } from "@tests/support/phone";
import { listenToMicrophone } from "./microphone";

test("lights hear the phone's own music, which plays on", async () => {
  jest.useFakeTimers();
  phone.isPlaying = true;
  const heard: Uint8Array[] = [];
  const stop = await listenToMicrophone((samples) => heard.push(samples));
  await jest.advanceTimersByTimeAsync(600);
  expect(phone.isPlaying).toBe(true);
  // In 600 ms there are twelve readings, and ten make a chunk.
  expect([heard.length, Math.max(...heard[0])]).toEqual([1, 128 + 13]);
  stop();
  await jest.advanceTimersByTimeAsync(600);
  expect(heard).toHaveLength(1);
  jest.useRealTimers();
});
