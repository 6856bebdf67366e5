/*
 * Plays two phones of one household against the same simulated cloud, `home.stores` being this
 * phone and `other` somebody else's. Both fetch the list first, then the other phone saves, and
 * then this one saves from what it fetched earlier. The cloud must end up with both changes, so a
 * save that merely sent this phone's whole copy would fail here.
 */
import { appStores } from "@tests/support/appStores";
import { settle, startHome } from "@tests/support/devicePage";
import { saveRule } from "./editors/saveRule";
import { ParsePendingRule } from "./logic/conversions";
import { withOwnSceneChange } from "./logic/ownSceneChange";
import type { PendingRule } from "./models/pendingRule";
import { ParsePendingScene } from "./models/pendingScene";
import type { Rule } from "./models/rule";

const HOUR = 3_600_000;
/**
 * The end is the last millisecond of the day, 86,399,999, not midnight of the next.
 */
const always = { days: ["Sat", "Sun"], start_offset_ms: 0, end_offset_ms: 24 * HOUR - 1 };
/**
 * Start and end are both 28,800,000 ms, so this is a moment and not a span.
 */
const atEight = { days: ["Sat", "Sun"], start_offset_ms: 8 * HOUR, end_offset_ms: 8 * HOUR };

let home: Awaited<ReturnType<typeof startHome>>;
/** Somebody else's phone in the same household. */
let other: ReturnType<typeof appStores>;

/**
 * Lets six rounds of `settle` pass before awaiting, since a save may need several requests one
 * after another. A rejection of the work surfaces here and fails the test.
 */
async function finish(work: Promise<unknown>): Promise<void> {
  for (let call = 0; call < 6; call++) await settle();
  await work;
}

beforeEach(async () => {
  home = await startHome({
    devices: [
      ...["Lamp", "Fan", "Kettle"].map((name) => ({ product: "Smart Plug", name })),
      ...["Door", "Window"].map((name) => ({ product: "Door and Window Sensor", name })),
    ],
  });
  other = appStores();
});
afterEach(() => home.stop());

const id = (name: string) => home.cloud.idOf(name);
const turn = (name: string, command: "power_on" | "power_off") => ({
  device_id: id(name),
  commands: [command],
});

interface Case {
  both: string;
  others: (rule: Rule) => Partial<Rule>;
  /**
   * `own` and `kept` are functions because `id` reads `home`, which `beforeEach` sets after the
   * table of cases has been built.
   */
  own: () => Partial<PendingRule>;
  kept: () => object;
}

test.each<Case>([
  {
    both: "its being off, and its times",
    others: () => ({ enabled: false }),
    own: () => ({ timeFrames: [atEight] }),
    kept: () => ({ enabled: false, timeFrames: [atEight], description: expect.stringContaining("08:00 AM") }),
  },
  {
    both: "its name and times, and what it does",
    others: () => ({ rule_name: "Morning", timeFrames: [atEight] }),
    own: () => ({ actions: [turn("Lamp", "power_off"), turn("Fan", "power_on")] }),
    kept: () => ({
      rule_name: "Morning",
      timeFrames: [atEight],
      actions: [turn("Lamp", "power_off"), turn("Fan", "power_on")],
      // Its sentence is of all of it.
      description: expect.stringMatching(/08:00 AM.*turn off/),
    }),
  },
  {
    both: "one device that came, and one that went",
    others: ({ actions }) => ({ actions: [...actions, turn("Kettle", "power_on")] }),
    own: () => ({ actions: [turn("Lamp", "power_on")] }),
    // The rule was opened with Lamp and Fan. The other phone's list is Lamp, Fan, Kettle, and this
    // phone's is Lamp alone. Fan must not return from the newer list, nor Kettle be lost because
    // this phone never knew of it.
    kept: () => ({ actions: [turn("Lamp", "power_on"), turn("Kettle", "power_on")] }),
  },
  {
    both: "its name, and another trigger, for which it is made anew",
    others: () => ({ rule_name: "Morning" }),
    own: () => ({ device_id: id("Window") }),
    kept: () => ({ rule_name: "Morning", device_id: id("Window") }),
  },
])("a rule keeps what two phones have changed: $both", async ({ others, own, kept }) => {
  home.cloud.customer.rules = [
    {
      id: "rule",
      rule_name: "Welcome",
      enabled: true,
      device_id: id("Door"),
      event_type: "motion",
      timeFrames: [always],
      actions: [turn("Lamp", "power_on"), turn("Fan", "power_on")],
    },
  ];
  const { rulesStore } = home.stores;
  await finish(Promise.all([rulesStore.getRulesList(), other.rulesStore.getRulesList()]));
  const [opened] = rulesStore.rules;
  if (!opened) throw new Error("There is no rule");
  // The pending rule is taken from the rule as opened, before the other phone saves. `saveRule`
  // gets that same `opened` below, against which this phone's own changes can be told from the
  // other's.
  rulesStore.setPendingRule(ParsePendingRule.toPendingRule(opened));

  await finish(other.rulesStore.updateRule("rule", (rule) => ({ ...rule, ...others(rule) })));
  rulesStore.changePendingRule(own());
  await finish(saveRule(home.stores, opened));
  // `toMatchObject` ignores extra fields but compares the length of arrays, so exactly one rule
  // must be left, even where another trigger had it made anew. The actions must match in number
  // and order too.
  expect(home.cloud.customer.rules).toMatchObject([kept()]);
});

test("a switch changes nothing else of a rule", async () => {
  const { rulesStore } = home.stores;
  const rule = { event_type: "schedule", timeFrames: [atEight], actions: [turn("Lamp", "power_on")] };
  home.cloud.customer.rules = [{ id: "rule", enabled: true, rule_name: "Eight", ...rule }];
  await finish(Promise.all([rulesStore.getRulesList(), other.rulesStore.getRulesList()]));
  await finish(other.rulesStore.updateRule("rule", (known) => ({ ...known, rule_name: "Nine" })));
  // This phone's list still says "Eight" here. Sending the rule as this phone knows it would undo
  // the other's "Nine".
  await finish(rulesStore.switchRule("rule", false));
  expect(home.cloud.customer.rules).toMatchObject([{ enabled: false, rule_name: "Nine" }]);
});

test("a scene keeps what two phones have changed", async () => {
  const on = (name: string) => ({
    device_id: id(name),
    action_type: "setting",
    target_state: '{"powerStateOn":1}',
  });
  const off = (name: string) => ({ ...on(name), target_state: '{"powerStateOn":0}' });
  home.cloud.customer.scenes = [
    { scene_id: "scene", name: "Evening", enabled: true, actions: [on("Lamp"), on("Fan")] },
  ];
  const { scenesStore } = home.stores;
  await finish(Promise.all([scenesStore.getSceneList(), other.scenesStore.getSceneList()]));
  const [opened] = scenesStore.scenes.map(ParsePendingScene.toPendingScene);
  if (!opened) throw new Error("There is no scene");

  const withoutLamp = { name: "Night", actions: [on("Fan")] };
  await finish(other.scenesStore.updateScene("scene", (scene) => ({ ...scene, ...withoutLamp })));
  // Compared with `opened`, Lamp is untouched, Fan goes from on to off, and Kettle is new. The
  // other phone has taken Lamp out meanwhile, and as this phone changed nothing about Lamp, that
  // removal stands: Fan off and Kettle on remain.
  const edited = { ...opened, actions: [on("Lamp"), off("Fan"), on("Kettle")] };
  await finish(scenesStore.updateScene("scene", (newest) => withOwnSceneChange(newest, opened, edited)));
  expect(home.cloud.customer.scenes).toMatchObject([{ name: "Night", actions: [off("Fan"), on("Kettle")] }]);
  // This phone's own list must take over the other's name as well, instead of showing "Evening"
  // until the next fetch.
  expect(scenesStore.scenes).toMatchObject([{ name: "Night" }]);
});
