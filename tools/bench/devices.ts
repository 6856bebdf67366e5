/*
 * Times the same four jobs on the live device store and on bare parsed JSON, and prints one table
 * row per job and home size. For each size `run` makes one JSON answer and hands it to `measure`
 * and `memoryOf` as a pair of functions: what the first prepares stays out of the figure, what the
 * second does makes it. Live homes get that answer through methods replaced on the shared
 * `VornixSdk`, so the last `openHome` decides what the next fetch receives. Both sides add what
 * they read to `seen`, which has to be above zero before the table is printed.
 */
import { autorun } from "mobx";
import { types } from "mobx-state-tree";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { demoCustomers } from "@/demo-cloud/household/customers";
import type { Device } from "@/devices/Device";
import { DeviceWebSocketService, MoveDeviceWebSocketService } from "@/devices/live/deviceWsService";
import { devicesStoreModel } from "@/devices/plugin";

/*
 * How fast homes of several sizes come to life and follow what happens in them, beside the same work on the plain
 * records that the cloud's answer holds. Run it with `npm run bench`; `npm test` tries that it runs, with one small home.
 */

const sizes = process.argv.slice(2).map(Number);
const HOMES = sizes.length > 0 ? sizes : [20, 200, 1000];
/**
 * Odd, so that one run lies exactly in the middle: of seven sorted times, index 7 >> 1 = 3 is the
 * fourth.
 */
const ROUNDS = 7;
const EVENTS = 10_000;
const CHANGES = 20_000;

interface PlainDevice {
  vornixDeviceId: string;
  name?: string;
  status?: string;
  light?: { brightness?: unknown };
}

/**
 * Volatile state stays out of snapshots and is kept as it is, so these plain objects need no
 * models of their own.
 */
const RootModel = types.model("BenchRoot", devicesStoreModel).volatile(() => ({
  configStore: { brand: "halvo" as const, recordingBucket: "", displayDeviceGroups: true },
  authenticationStore: { authenticated: true, attempting: false, profile: null },
  locationStore: { updateDeviceInfo: () => undefined },
}));

/** What the cloud answers for a home with so many devices of all kinds. */
function answerFor(size: number): string {
  const kinds = demoCustomers().flatMap(({ devices }) => devices);
  // The kinds repeat once they run out, so the ids are overwritten to stay unique. The events
  // below address devices by this same `device-<index>` pattern.
  const devices = Array.from({ length: size }, (_, index) => ({
    ...kinds[index % kinds.length],
    vornixDeviceId: `device-${index}`,
    vornixDevice_ObjectId: `object-${index}`,
    deviceId: `reported-${index}`,
  }));
  return JSON.stringify(devices);
}

const parse = (answer: string): PlainDevice[] => JSON.parse(answer);

async function openHome(answer: string) {
  // Parses at every call, so no two homes share objects and the cost of parsing falls on whoever
  // asks for the list.
  Reflect.set(VornixSdk, "listDevices", async () => JSON.parse(answer));
  Reflect.set(VornixSdk, "getPresignedS3Url", async () => "");
  const root = RootModel.create();
  await root.devicesStore.fetchDeviceModels();
  return root;
}

type Home = Awaited<ReturnType<typeof openHome>>;

async function fullHome(answer: string): Promise<Home> {
  const home = await openHome(answer);
  await home.devicesStore.fetchDeviceList();
  return home;
}

/** The middle one of several runs, in milliseconds. */
async function measure<Prepared>(
  prepare: () => Prepared | Promise<Prepared>,
  run: (prepared: Prepared) => unknown,
): Promise<number> {
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    // Each round gets a fresh subject, made before the clock starts, so no run finds the changes
    // of the one before.
    const prepared = await prepare();
    const start = performance.now();
    await run(prepared);
    times.push(performance.now() - start);
  }
  // Without the comparison numbers would be sorted as text, 10.5 before 9.
  return times.sort((a, b) => a - b)[ROUNDS >> 1] ?? Number.NaN;
}

async function heapNow(): Promise<number> {
  // What earlier runs left behind goes in several steps.
  for (let round = 0; round < 3; round++) {
    await new Promise((resolve) => setTimeout(resolve, 20));
    // Exists only when Node runs with `--expose-gc`; otherwise nothing is forced and the figures
    // may include garbage.
    globalThis.gc?.();
  }
  return process.memoryUsage().heapUsed;
}

/** Of one device; small homes are filled many times over, to tell their devices from the noise. */
async function memoryOf<Empty>(
  size: number,
  prepare: () => Empty | Promise<Empty>,
  fill: (empty: Empty) => unknown,
): Promise<string> {
  // 20 devices make 50 homes, 200 make 5 and 1000 make one: 1000 devices in each case. They are
  // made before the first reading, so empty homes don't count.
  const empty = await Promise.all(Array.from({ length: 1000 / size }, prepare));
  const before = await heapNow();
  const filled = await Promise.all(empty.map(fill));
  const grown = (await heapNow()) - before;
  // Growth of 2,048,000 bytes over 50 homes of 20 devices gives 2.0 kB. Reading `filled` here also
  // keeps the parsed records reachable during the second reading.
  return `${(grown / size / filled.length / 1024).toFixed(1)} kB`;
}

/**
 * Runs from 1 to 100 and starts again: index 99 gives 100, index 100 gives 1.
 */
const levelOf = (index: number) => (index % 100) + 1;

/** Settings events for one device after the other, heard as the app hears them: by the listeners of both channels. */
function announceLevels(home: Home, size: number): void {
  const services = [new DeviceWebSocketService(home), new MoveDeviceWebSocketService(home)];
  const listeners = services.map((service) => service.createWebSocketHandler());
  for (let index = 0; index < EVENTS; index++) {
    // In a home of 20, event 25 sets `device-5` to 26.
    const event = {
      event_type: "device_settings_update",
      device_id: `device-${index % size}`,
      new_value: [{ "light.brightness": levelOf(index) }],
    };
    for (const listener of listeners) listener.onMessage?.(event);
  }
}

function writeLevels(devices: PlainDevice[]): void {
  // Built within the timed run, so the plain side pays for finding devices by id too.
  const byId = new Map(devices.map((device) => [device.vornixDeviceId, device]));
  for (let index = 0; index < EVENTS; index++) {
    const device = byId.get(`device-${index % devices.length}`);
    if (device) device.light = { ...device.light, brightness: levelOf(index) };
  }
}

/** What a tile of the dashboard reads. */
const look = (device: Device) =>
  `${device.name} ${device.online} ${device.updating} ${device.timers.length} ${device.getSetting("light.brightness")}`;
const lookAtPlain = ({ name, status, light }: PlainDevice) => `${name} ${status} ${light?.brightness}`;

let seen = 0;

function changeWatched({ devices }: Home["devicesStore"]): void {
  for (let index = 0; index < CHANGES; index++) {
    // Not awaited, so all changes are started in one synchronous loop. An empty home gives the
    // index NaN, and nothing happens.
    void devices[index % devices.length]?.updateSetting("light.brightness", levelOf(index), true);
  }
}

function changePlain(devices: PlainDevice[]): void {
  for (let index = 0; index < CHANGES; index++) {
    const device = devices[index % devices.length];
    if (!device) continue;
    device.light = { ...device.light, brightness: levelOf(index) };
    // Nothing observes plain records, so the read that `autorun` does for live ones is made by
    // hand.
    seen += lookAtPlain(device).length;
  }
}

async function watchedHome(answer: string): Promise<Home> {
  const home = await fullHome(answer);
  for (const device of home.devicesStore.devices) {
    // Runs once right away, which subscribes it to what `look` reads. As this belongs to the
    // preparation, only later reruns are timed.
    autorun(() => {
      seen += look(device).length;
    });
  }
  return home;
}

const ms = (value: number) => `${value.toFixed(1)} ms`;
/**
 * Rounds to whole events per millisecond first, hence to thousands: 10,000 events in 30 ms give
 * 333,000.
 */
const perSecond = (duration: number) => (Math.round(EVENTS / duration) * 1000).toLocaleString("en");
/**
 * 20,000 changes in 50 ms give 2.50 µs each.
 */
const micro = (duration: number) => `${((duration * 1000) / CHANGES).toFixed(2)} µs`;

async function run(): Promise<void> {
  const rows = [["devices", "measured", "live", "plain records"]];
  for (const size of HOMES) {
    const answer = answerFor(size);
    const add = (title: string, live: string, plain: string) => rows.push([String(size), title, live, plain]);
    // Arguments are evaluated in order and each is awaited, so the live side is finished before
    // the plain one starts.
    add(
      "from the cloud's answer to devices",
      ms(
        await measure(
          () => openHome(answer),
          ({ devicesStore }) => devicesStore.fetchDeviceList(),
        ),
      ),
      ms(await measure(() => answer, parse)),
    );
    add(
      "live events a second",
      perSecond(
        await measure(
          () => fullHome(answer),
          (home) => announceLevels(home, size),
        ),
      ),
      perSecond(await measure(() => parse(answer), writeLevels)),
    );
    add(
      "one change, every device watched",
      micro(
        await measure(
          () => watchedHome(answer),
          ({ devicesStore }) => changeWatched(devicesStore),
        ),
      ),
      micro(await measure(() => parse(answer), changePlain)),
    );
    add(
      "memory of a device",
      await memoryOf(
        size,
        () => openHome(answer),
        ({ devicesStore }) => devicesStore.fetchDeviceList(),
      ),
      await memoryOf(size, () => answer, parse),
    );
  }
  if (seen === 0) throw new Error("Nobody saw a change");
  const widths = [0, 1, 2, 3].map((column) => Math.max(...rows.map((row) => row[column]?.length ?? 0)));
  for (const row of rows) {
    const cells = row.map((cell, column) =>
      column === 1 ? cell.padEnd(widths[1] ?? 0) : cell.padStart(widths[column] ?? 0),
    );
    process.stdout.write(`${cells.join("   ")}\n`);
  }
}

// Exits explicitly, so timers or connections still open can't keep the process alive; a failure
// ends with code 1.
run().then(
  () => process.exit(0),
  (error) => {
    process.stderr.write(`${error instanceof Error ? error.stack : error}\n`);
    process.exit(1);
  },
);
