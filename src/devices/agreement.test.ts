/*
 * Whatever a household does to its lamps, and however late or badly the cloud answers: in the end the app shows what the
 * cloud holds. `RUNS=5000` tries that many sequences in place of a few, and `FIRST_RUN=123` begins with the one that a
 * failure names.
 */
import { startDeviceLayer } from "@tests/support/deviceLayer";
import { dice } from "@tests/support/dice";
import { takeComplaints } from "@tests/support/jestSetup";
import { tellEventListeners } from "@/common/eventListeners";
import { demoInternals } from "@/demo-cloud";
import type { Json } from "@/demo-cloud/state";
import { getDeepTileActionTranslator } from "./control";

const RUNS = Number(process.env.RUNS ?? 20);
/**
 * These are the seeds to run: `FIRST_RUN=123` with 20 runs covers 123 to 142, besides the pitfalls
 * below.
 */
const FIRST_RUN = Number(process.env.FIRST_RUN ?? 1);
const STEPS = 14;

const NAMES = ["One", "Two", "Three"];
/**
 * The order here is the order of the arrays that `shown` and `held` return, which are compared
 * place by place.
 */
const SETTINGS = ["stateOn", "brightness", "color", "colorTemp", "scene", "mode"].map((id) => `light.${id}`);
const settings = { "light.mode": "white", "light.colorTemp": 2700, "light.color": "#ffffff" };

type Settings = Readonly<Record<string, Json>>;

/** What a lamp is told, by whom ever, with what the cloud holds afterwards. */
const WISHES: readonly Settings[] = [
  { "light.stateOn": 0 },
  { "light.stateOn": 1 },
  { "light.brightness": 60 },
  { "light.brightness": 80 },
  { "light.color": "#ff0000", "light.mode": "colour" },
  { "light.color": "#00ff00", "light.mode": "colour" },
  { "light.colorTemp": 4600, "light.mode": "white" },
  { "light.scene": "night", "light.mode": "scene" },
  { "light.scene": "rainbow", "light.mode": "scene" },
  { "light.mode": "music" },
];

/**
 * Each test assigns this before it calls `listen` or `tell`, since all helpers reach the app and
 * the cloud through it.
 */
let layer: ReturnType<typeof startDeviceLayer>;

beforeEach(() => {
  // The clock has to be faked before a test starts the layer, so that timers set during sign-in
  // obey it too.
  jest.useFakeTimers();
});

afterEach(() => {
  layer.stop();
  jest.useRealTimers();
});

/** Events arrive in order, each so many milliseconds late. */
function listen(lateness: () => number): void {
  // The latest arrival so far; no later event may undercut it. One sent at 1000 and 3000 late
  // arrives at 4000; the next, sent at 1200 and 50 late, would arrive at 1250 but is held until
  // 4000 as well.
  let arrival = 0;
  const onMessage = (text: string) => {
    arrival = Math.max(arrival, Date.now() + lateness());
    const message = JSON.parse(text);
    setTimeout(() => tellEventListeners((listener) => listener.onMessage?.(message)), arrival - Date.now());
  };
  const pass = () => undefined;
  const { accountId } = layer.cloud.customer;
  demoInternals.cloud.live.connect(accountId, { onOpen: pass, onMessage, onError: pass, onClosed: pass });
}

/** Taps as the pages and tiles do. */
function tell(name: string, wish: Settings): Promise<unknown> {
  // Only the first entry is acted on, so the order of keys in `WISHES` matters: for a red lamp
  // just `setColor` is called, and "light.mode" states what should follow from it.
  const [[settingId, value]] = Object.entries(wish);
  const light =
    name === "Together"
      ? getDeepTileActionTranslator("light_group", layer.groupsStore.groups[0])
      : getDeepTileActionTranslator("light", layer.device(name));
  switch (settingId) {
    case "light.stateOn":
      return light.setActive(value === 1);
    case "light.brightness":
      return light.setLevel(Number(value));
    case "light.color":
      return light.setColor(String(value));
    case "light.colorTemp":
      return light.setTemperature(Number(value));
    case "light.scene":
      return light.setScene(value === "night" ? "night" : "rainbow");
    default:
      // The two translators name this method differently. "music" can be fixed because no other
      // wish begins with "light.mode".
      return "setMode" in light ? light.setMode("music") : light.setLightMode("music");
  }
}

const shown = (name: string) => SETTINGS.map((id) => layer.device(name).getSetting(id));
const held = (name: string) => SETTINGS.map((id) => layer.cloud.setting(name, id));

/** In these somebody else's choice looked like the late word of one's own, or a lost one like a choice that was made. */
const PITFALLS = [33, 507, 1333];
/**
 * The pitfalls run first and whatever `RUNS` says.
 */
const runs = [...PITFALLS, ...Array.from({ length: RUNS }, (_, index) => FIRST_RUN + index)];

test.each(runs)("two phones, late events and refusals end in agreement: run %i", async (run) => {
  // Every choice comes from this one sequence, the lateness of events included. An added, removed
  // or reordered `pick` therefore turns a known run number into a different story.
  const pick = dice(run);
  layer = startDeviceLayer({
    devices: NAMES.map((name) => ({ product: "Smart Color Bulb", name, settings })),
    groups: [{ name: "Together", type: "light_group", members: ["One", "Two"] }],
    live: false,
  });
  await layer.signIn();
  listen(() => pick([0, 0, 50, 700, 3000]));
  const { cloud } = layer;
  const story: string[] = [];

  for (let step = 0; step < STEPS; step++) {
    const name = pick([...NAMES, "Together", "Together"]);
    const wish = pick(WISHES);
    const mishap = pick(["none", "none", "none", "refuse", "lose", "delay", "somebody else"] as const);
    const operation = name === "Together" ? "updateDeviceGroupSetting" : "updateSettings";
    story.push(`${Date.now()} ${name} ${mishap} ${JSON.stringify(wish)}`);
    if (mishap === "somebody else") {
      // The lamp is picked anew because `name` may be "Together", which is no single lamp.
      const [[settingId, value]] = Object.entries(wish);
      cloud.change(pick(NAMES), settingId, value);
    } else {
      // The mishap is set up before the tap, so that it is in place when the request goes out.
      if (mishap === "delay") cloud.delay(operation, pick([300, 1000, 5000]));
      else if (mishap !== "none") cloud[mishap](operation);
      // Not awaited, so that later steps can overlap with a change still under way; a refusal is
      // an expected outcome here.
      tell(name, wish).catch(() => undefined);
    }
    await jest.advanceTimersByTimeAsync(pick([0, 20, 120, 390, 420, 900]));
  }
  // Outlasts the longest delay of 5000 ms and the longest lateness of 3000 ms before anything is
  // compared.
  await jest.advanceTimersByTimeAsync(20_000);
  takeComplaints();
  // The story stands on both sides, so it can't cause a failure but is printed with one.
  expect({ story, lamps: NAMES.map(shown) }).toEqual({ story, lamps: NAMES.map(held) });
});

// Nothing is refused or changed by somebody else here, so the last wish alone decides what the
// cloud should hold.
test.each(runs)("a lamp ends as it was told last, however late the cloud answers: run %i", async (run) => {
  const pick = dice(run);
  layer = startDeviceLayer({
    devices: NAMES.map((name) => ({ product: "Smart Color Bulb", name, settings })),
    groups: [{ name: "Together", type: "light_group", members: NAMES }],
    live: false,
  });
  await layer.signIn();
  listen(() => pick([0, 50, 700, 3000]));
  const wanted = new Map<string, Settings>(NAMES.map((name) => [name, {}]));
  const story: string[] = [];

  for (let step = 0; step < STEPS; step++) {
    const name = pick([...NAMES, "Together", "Together"]);
    const wish = pick(WISHES);
    story.push(`${Date.now()} ${name} ${JSON.stringify(wish)}`);
    // Later wishes are laid over earlier ones: red, then brightness 60, leaves mode "colour" and
    // level 60. A colour stays listed even after a switch to white, which is why only mode, power
    // and level are checked below.
    for (const member of name === "Together" ? NAMES : [name])
      wanted.set(member, { ...wanted.get(member), ...wish });
    layer.cloud.delay(pick(["updateSettings", "updateDeviceGroupSetting"]), pick([0, 300, 1000, 8000]));
    tell(name, wish).catch(() => undefined);
    await jest.advanceTimersByTimeAsync(pick([0, 20, 120, 390, 420, 900]));
  }
  // Each change may wait for those before it.
  await jest.advanceTimersByTimeAsync(STEPS * 8000);
  for (const name of NAMES) {
    const { "light.mode": mode, "light.stateOn": power, "light.brightness": level } = wanted.get(name) ?? {};
    const last = { mode, power, level };
    expect({ story, name, last: lookOf(name, last) }).toEqual({ story, name, last });
    // With the cloud's values checked, this shows that the app agrees with them, in all six
    // settings.
    expect(shown(name)).toEqual(held(name));
  }
});

/** As far as somebody chose it. */
function lookOf(name: string, chosen: { mode?: Json; power?: Json; level?: Json }) {
  // What nobody chose stays undefined on both sides. Power is tested against undefined because 0
  // is a choice too: with `&&` that 0 would be returned without a look at the cloud.
  const inCloud = (settingId: string) => layer.cloud.setting(name, settingId);
  return {
    mode: chosen.mode && inCloud("light.mode"),
    power: chosen.power === undefined ? undefined : inCloud("light.stateOn"),
    level: chosen.level && inCloud("light.brightness"),
  };
}
