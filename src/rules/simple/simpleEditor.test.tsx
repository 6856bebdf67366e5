/*
 * Drives the simple rule pages as a user would, against a simulated home whose cloud can delay or
 * lose answers. Each test gets a new home with five devices, opens a page, presses texts on it,
 * and checks what shows or what the cloud has stored. `edit` puts one rule in the cloud, loads it
 * into the store and opens the editor on it. `press` settles after each tap, so a check can follow
 * it directly.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { Elsewhere, navigation, renderScreens } from "@tests/support/screens";
import type { RuleRecord } from "@/core/sdk/operations";
import { Time } from "../editors/Time";
import { ParsePendingRule } from "../logic/conversions";
import {
  ActionPicker,
  RuleEditName,
  RulesChooseDevice,
  RulesCreateEdit,
  RulesQuickAdd,
  SimpleRulesCreateEdit,
  TriggerPicker,
} from ".";

// Its dialog is the phone's.
jest.mock("@/platform/timeField", () => ({ TimeField: () => null }));

const HOUR = 3_600_000;
const week = ["Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"];
/**
 * A moment of the day has equal start and end: 8 × 3,600,000 = 28,800,000 ms after midnight, which
 * the pages show as 08:00 AM.
 */
const atEight = { days: week, start_offset_ms: 8 * HOUR, end_offset_ms: 8 * HOUR };
/**
 * The whole day ends at its last millisecond, 24 × 3,600,000 − 1 = 86,399,999, and so doesn't
 * touch the next day.
 */
const always = { days: week, start_offset_ms: 0, end_offset_ms: 24 * HOUR - 1 };

let home: Awaited<ReturnType<typeof startHome>>;

beforeEach(async () => {
  home = await startHome({
    devices: [
      { product: "Smart Color Bulb", name: "Lamp" },
      { product: "Humidifier", name: "Nursery" },
      { product: "Wall Switch", name: "Porch" },
      { product: "Garage Door Opener", name: "Garage" },
      { product: "Indoor Camera", name: "Yard" },
    ],
  });
  // This is switched on before the configuration is fetched, so that the answer can already
  // reflect it.
  home.cloud.useSimpleRules(true);
  void home.stores.configStore.fetchAppConfig();
  await settle();
  renderScreens({
    home: Elsewhere,
    rulesQuickAdd: RulesQuickAdd,
    rulesChooseDevice: RulesChooseDevice,
    rulesTime: Time,
    rulesCreateEdit: RulesCreateEdit,
    rulesEditName: RuleEditName,
    simpleRulesCreateEdit: SimpleRulesCreateEdit,
    rulesAddTrigger: TriggerPicker,
    rulesAddActions: ActionPicker,
  });
});
afterEach(() => home.stop());

async function press(name: string | RegExp): Promise<void> {
  // Pages beneath the current one can stay mounted and hold the same text, so the last match is
  // the one to press.
  const found = screen.getAllByText(name).at(-1);
  if (!found) throw new Error(`There is no ${name}`);
  fireEvent.press(found);
  await settle();
}
const shows = (text: string | RegExp) => screen.queryAllByText(text).length > 0;

/**
 * The given fields are spread last and win over the defaults, so `rule_name: undefined` makes a
 * rule without a name.
 */
async function edit(rule: Partial<RuleRecord>): Promise<void> {
  const { rulesStore, scenesStore } = home.stores;
  home.cloud.customer.rules = [{ id: "rule", enabled: true, rule_name: "Mine", ...rule }];
  // The loads are only started inside `act`; they finish in the `settle` that follows. Scenes are
  // loaded as well, because a rule's actions can name them.
  await act(async () => void Promise.all([rulesStore.getRulesList(), scenesStore.getSceneList()]));
  await settle();
  const [stored] = rulesStore.rules;
  if (!stored) throw new Error("There is no rule");
  act(() => {
    // The pending rule has to be set before the page opens, as the cards draw from it and not from
    // the route's id.
    rulesStore.setPendingRule(ParsePendingRule.toPendingRule(stored));
    navigation.navigate("simpleRulesCreateEdit", { editingRuleId: "rule" });
  });
  await settle();
}

const on = (name: string) => ({ device_id: home.cloud.idOf(name), commands: ["power_on"] });

test("a new schedule keeps its device and time, also for a device that it has no action for yet", async () => {
  act(() => navigation.navigate("rulesQuickAdd"));
  await settle();
  await press("Turn a device on or off at a set time");
  await press("Nursery");
  await press("Apply");
  expect([shows("Add a trigger"), shows(/^Every day at/)]).toEqual([false, true]);
  await press("Add an action");
  // Lamp would be listed as well if the page offered the home's other devices beside the one
  // chosen for the template.
  expect([shows("Nursery"), shows("Lamp")]).toEqual([true, false]);
});

test.each(["Garage", "Yard"])("no template has a device film at a set time: %s", async (device) => {
  act(() => navigation.navigate("rulesQuickAdd"));
  await settle();
  await press("Turn a device on or off at a set time");
  await press(device);
  await press("Apply");
  // The invitation is still there after Apply, which shows that the template has filled in no
  // action for this device.
  expect(shows("Add an action")).toBe(true);
});

test("a rule by the clock shows its time and action, and lets both be changed", async () => {
  await edit({ event_type: "schedule", timeFrames: [atEight], actions: [on("Lamp"), on("Porch")] });
  // The sentence names Porch before Lamp although the rule has them the other way round, so the
  // presses below use the sentence's order.
  expect([shows("Every day at 08:00 AM"), shows("Turn on Porch, Lamp")]).toEqual([true, true]);

  await press("Every day at 08:00 AM");
  await press("Schedule");
  await press("Time");
  // Wednesday was among the days, so this press takes it out: seven days become the six expected
  // below.
  await press("W");
  await press("Apply");
  await press("Done");
  await press("Turn on Porch, Lamp");
  await press("Porch");
  await press("Remove actions");
  await press("Done");
  await press("Save");
  expect(home.cloud.customer.rules).toMatchObject([
    {
      id: "rule",
      timeFrames: [{ ...atEight, days: ["Sun", "Mon", "Tue", "Thu", "Fri", "Sat"] }],
      actions: [on("Lamp")],
    },
  ]);
});

test("a device's state that starts a rule is said in words, and can be replaced", async () => {
  await edit({
    device_id: home.cloud.idOf("Porch"),
    event_type: "power_on",
    timeFrames: [always],
    actions: [on("Lamp")],
  });
  await press("Power on for Porch");
  expect(shows("Power on")).toBe(true);
  await press("Porch");
  await press("Remove trigger");
  expect(shows("Add a trigger")).toBe(true);
});

test("what a camera notices isn't asked for where its state starts the rule", async () => {
  await edit({
    device_id: home.cloud.idOf("Yard"),
    event_type: "privacy_on",
    timeFrames: [always],
    actions: [on("Lamp")],
  });
  await press("Off for Yard");
  await press("Off");
  await press("Device state changes");
  expect(shows("Any motion or sound")).toBe(false);
});

test("a new rule may be called by its sentence, as it is proposed", async () => {
  const { device_id, commands } = on("Lamp");
  await edit({
    rule_name: undefined,
    description: `Every day at 08:00 AM, turn on {{${device_id}}}`,
    event_type: "schedule",
    timeFrames: [atEight],
    actions: [{ device_id, commands }],
  });
  // Without `editingRule` the page treats the rule as new, so Done works on the proposed text
  // although nothing was typed.
  act(() => navigation.navigate("rulesEditName", { ruleId: "rule" }));
  await settle();
  await press("Done");
  // The device's id in double braces has become its name, Lamp.
  expect(home.cloud.customer.rules[0]?.rule_name).toBe("Every day at 08:00 AM, turn on Lamp");
});

test("whoever names a new rule can go while nobody can tell whether it has its name", async () => {
  await edit({ event_type: "schedule", timeFrames: [atEight], actions: [on("Lamp")] });
  act(() => navigation.navigate("rulesEditName", { ruleId: "rule" }));
  await settle();
  // The page was opened as for a new rule and no outcome is in doubt yet, so canLeave is false and
  // there is no way back.
  expect(screen.queryByRole("button", { name: "Back" })).toBeNull();
  fireEvent.changeText(screen.getByDisplayValue("Mine"), "Yours");
  home.cloud.loseAnswer("updateRule");
  // The newest rule is read before the change; what became of that can't be.
  home.cloud.delay("listRules", 1);
  // The faults are used up in order: the first listRules call is only late, and the second gets no
  // answer.
  home.cloud.lose("listRules");
  await press("Done");
  takeComplaints();
  fireEvent.press(screen.getByRole("button", { name: "Back" }));
  expect(navigation.getCurrentRoute()?.name).toBe("simpleRulesCreateEdit");
});

test("a new name that is accepted late goes to no other rule", async () => {
  await edit({ event_type: "schedule", timeFrames: [atEight], actions: [on("Lamp")] });
  await press("Mine");
  fireEvent.changeText(screen.getByDisplayValue("Mine"), "Yours");
  // The answer takes 5000 ms. The 6000 ms advanced below let it arrive after the pending rule has
  // been replaced.
  home.cloud.delay("updateRule", 5000);
  await press("Done");
  act(() => navigation.goBack());
  // The cloud hasn't accepted the name yet, so this can only be the change that the store shows
  // ahead of the answer.
  expect(shows("Yours")).toBe(true);

  const { rulesStore } = home.stores;
  const other = { ...rulesStore.pendingRule, name: "Other" };
  act(() => rulesStore.setPendingRule(other));
  await act(() => jest.advanceTimersByTimeAsync(6000));
  expect(home.cloud.customer.rules).toMatchObject([{ rule_name: "Yours" }]);
  // Had the late answer been written to whatever rule is pending, this one would now differ from
  // `other`.
  expect(rulesStore.pendingRule).toEqual(other);
});

test("a rule shows what has gone, and is saved without it", async () => {
  await edit({
    event_type: "schedule",
    timeFrames: [atEight],
    actions: [
      on("Lamp"),
      { device_id: "sold", commands: ["power_on"] },
      { scene_id: "old", commands: ["scene"] },
    ],
  });
  // A pattern is used because the sentence goes on after the unknown device with the scene.
  await press(/Turn on Lamp, unknown device/);
  await press("Unknown device");
  await press("Remove actions");
  await press("Run a Scene that no longer exists");
  await press("Delete action");
  await press("Done");
  await press("Save");
  await settle();
  // toMatchObject still compares the length of arrays, so a leftover action for the device or the
  // scene would fail here.
  expect(home.cloud.customer.rules).toMatchObject([{ id: "rule", actions: [on("Lamp")] }]);
});
