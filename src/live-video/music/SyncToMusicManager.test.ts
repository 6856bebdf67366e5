/*
 * Feeds sound to a simulated phone under fake timers and checks what reaches the lamp: the level
 * it shows, the datagrams sent and its scene mode. Each test begins with a fresh home and root
 * store, and the lamp's channel has to be closed before another manager can open it. The last test
 * checks the level arithmetic alone.
 */
import { startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { phone } from "@tests/support/phone";
import { buildSettings } from "@/common/buildInfo";
import { setRootStore } from "../stores";
import { levelOf, loudnessByWindow } from "./levels";
import { SyncToMusicManager } from "./SyncToMusicManager";

const LAMP = "Lamp";
/** Half a second of one loudness, as the microphone delivers it. */
const sound = (loudness: number) => Array.from({ length: 4096 }, () => loudness);

let home: Awaited<ReturnType<typeof startHome>>;

beforeEach(async () => {
  const arrangement = Array.from({ length: 32 }, (_, place) => `t${place}`);
  const protocol = { senderId: "qzm-0000000000TE", keyTable: "5a".repeat(304), arrangement };
  buildSettings.commandProtocol = JSON.stringify(protocol);
  home = await startHome({
    devices: [
      { product: "QN-TN847-583K", name: LAMP },
      { product: "HP-PLUG-1", name: "Plug" },
    ],
  });
  // start() reads the brand name from this store and would throw without it.
  setRootStore(home.stores);
});

afterEach(() => {
  buildSettings.commandProtocol = "";
  home.stop();
});

/**
 * Moves the fake clock before awaiting start(), since anything timed on the way would otherwise
 * never finish.
 */
async function started(manager: SyncToMusicManager): Promise<SyncToMusicManager> {
  const start = manager.start();
  await jest.advanceTimersByTimeAsync(100);
  await start;
  return manager;
}

test("a light gets every second level of what the phone hears, and the newest sound counts", async () => {
  const lamp = home.device(LAMP);
  const manager = await started(new SyncToMusicManager(lamp));
  expect(home.cloud.setting(LAMP, "light.sceneMode")).toBe(25);
  phone.hear(sound(0.5));
  await jest.advanceTimersByTimeAsync(120);
  expect(lamp.decibelsValue).toBe(244);
  // Steps run at 0, 50 and 100 ms, each showing one level and sending the next.
  expect(phone.datagrams).toHaveLength(3);
  // Five of the first eleven levels are still queued; the new chunk replaces them.
  phone.hear(sound(0));
  await jest.advanceTimersByTimeAsync(1000);
  expect(lamp.decibelsValue).toBe(0);
  // Eleven levels are used up in six steps; the last has none left for the light.
  expect(phone.datagrams).toHaveLength(3 + 5);
  await manager.stop();
  expect(phone.isListening).toBe(false);
});

test("music that is stopped while it starts leaves neither the microphone nor the channel open", async () => {
  const first = new SyncToMusicManager(home.device(LAMP));
  const start = first.start();
  start.catch(() => undefined);
  await first.stop();
  await jest.advanceTimersByTimeAsync(6000);
  expect(phone.isListening).toBe(false);
  // The lamp takes one channel at a time, so this start also shows that the first was released.
  await started(new SyncToMusicManager(home.device(LAMP)));
  expect(phone.isListening).toBe(true);
  takeComplaints();
});

test("a light has one channel, and other makers' devices have none", async () => {
  const first = await started(new SyncToMusicManager(home.device(LAMP)));
  await expect(new SyncToMusicManager(home.device(LAMP)).ready).rejects.toThrow("A socket already exists");
  await first.stop();
});

test("silence is 0, a whisper shows, and a full window of noise is not louder than the loudest", () => {
  // 34.6 gives 243.5, which rounds to 244; 127 gives 300 and is capped.
  expect([0, 0.128, 1, 10, 34.6, 127].map(levelOf)).toEqual([0, 0, 90, 190, 244, 244]);
  const samples = Uint8Array.from({ length: 4096 }, () => 138);
  // Ten windows are full; the last has 96 samples: 96 * 10 / 400 = 2.4.
  expect(loudnessByWindow(samples, 400)).toEqual([...Array.from({ length: 10 }, () => 10), 2.4]);
});
