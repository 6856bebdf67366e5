/*
 * Runs saveRule against a simulated home and cloud. Before each test a rule named "Welcome", set
 * off by the Door and switching on the Lamp, is put into the store as pending and saved, so the
 * tests begin with one stored rule. They then alter the pending rule, save it with or without the
 * stored one, and compare what the cloud holds afterwards. Calls to the cloud go through finish,
 * which lets the simulated home settle until the work is done.
 */
import { settle, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { ParsePendingRule } from "../logic/conversions";
import { triggerOf } from "../logic/pendingTrigger";
import type { Rule } from "../models/rule";
import { saveRule } from "./saveRule";

let home: Awaited<ReturnType<typeof startHome>>;

beforeEach(async () => {
  home = await startHome({
    devices: [
      { product: "Door and Window Sensor", name: "Door" },
      { product: "Door and Window Sensor", name: "Window" },
      { product: "Smart Color Bulb", name: "Lamp" },
    ],
  });
  const { rulesStore } = home.stores;
  rulesStore.setPendingRule({
    ...rulesStore.pendingRule,
    ...triggerOf(rulesStore.pendingRule, home.device("Door")),
    name: "Welcome",
    actions: [{ device_id: home.device("Lamp").id, commands: ["power_on"] }],
  });
  await save();
});
afterEach(() => home.stop());

/** Lets the cloud answer all the calls that the work consists of. */
async function finish<Result>(work: Promise<Result>): Promise<Result> {
  let isOpen = true;
  const close = () => {
    isOpen = false;
  };
  // Both outcomes end the loop. A rejection still reaches the caller, because the original promise
  // is returned.
  work.then(close, close);
  // The limit of ten keeps work that never settles from looping here forever.
  for (let call = 0; isOpen && call < 10; call++) await settle();
  return work;
}

/**
 * Without a stored rule saveRule creates one; with it, it updates or replaces that rule.
 */
const save = (stored?: Rule) => finish(saveRule(home.stores, stored));

const storedRule = () => {
  const [rule] = home.stores.rulesStore.rules;
  if (!rule) throw new Error("There is no rule");
  return rule;
};

/** Opens the stored rule, changes its trigger device and saves it. */
function moveToWindow() {
  const stored = storedRule();
  const rule = ParsePendingRule.toPendingRule(stored);
  home.stores.rulesStore.setPendingRule({ ...rule, device_id: home.device("Window").id });
  return save(stored);
}

test("a new rule is stored with its sentence, in which devices keep their names", async () => {
  const { id } = home.device("Door");
  expect(home.cloud.customer.rules).toMatchObject([
    { rule_name: "Welcome", description: expect.stringContaining(`when {{${id}}} detects opening, turn on`) },
  ]);
  // The pending rule is still called "Welcome", but a quick rule is sent without a name. Saving
  // with no stored rule adds a second one, hence index 1 below.
  home.stores.rulesStore.changePendingRule({ isQuick: true });
  await save();
  expect(home.cloud.customer.rules[1]?.rule_name).toBeUndefined();
});

test("a light that the rule no longer sets forgets how it should have shone", async () => {
  const { rulesStore } = home.stores;
  const device_id = home.device("Lamp").id;
  rulesStore.updatePendingRuleSetting({ device_id, commands: { ledPattern: "night" } });
  await save(storedRule());
  expect(home.cloud.customer.rules).toMatchObject([{ settings: [{ device_id }] }]);
  rulesStore.removePendingRuleAction({ device_id, commands: [] });
  rulesStore.addPendingRuleAction({ device_id: home.device("Window").id, commands: ["notify"] });
  await save(storedRule());
  expect(home.cloud.customer.rules).toMatchObject([{ settings: [] }]);
});

test("another action changes the rule, another trigger makes a new one that is switched on", async () => {
  const stored = storedRule();
  // Switched off first, so that the enabled state expected at the end can only come from making
  // the rule anew.
  await finish(home.stores.rulesStore.switchRule(stored.id, false));
  home.stores.rulesStore.changePendingRule({
    actions: [{ device_id: home.device("Lamp").id, commands: ["power_off"] }],
  });
  expect(await save(storedRule())).toBe(stored.id);

  // Door becomes Window, so saveRule creates a rule and deletes the old one. The single expected
  // entry checks both, as toMatchObject also compares the length of arrays.
  const id = await moveToWindow();
  expect(id).not.toBe(stored.id);
  expect(home.cloud.customer.rules).toMatchObject([
    { id, device_id: home.device("Window").id, enabled: true, actions: [{ commands: ["power_off"] }] },
  ]);
});

test("a rule whose replacement is refused stays, and so do the user's changes", async () => {
  home.cloud.refuse("addRule");
  // The new rule is created before the old one is deleted, so this refusal comes while the old one
  // is untouched.
  await expect(moveToWindow()).rejects.toBeDefined();
  expect(home.cloud.customer.rules).toMatchObject([{ device_id: home.device("Door").id }]);
  expect(home.stores.rulesStore.pendingRule.device_id).toBe(home.device("Window").id);
  takeComplaints();
});

test("the user is told when the replaced rule can't be deleted", async () => {
  home.cloud.refuse("deleteRule");
  // This resolves although the deletion fails: deleteRule catches the error and tells the user,
  // which leaves both rules in the cloud.
  await moveToWindow();
  expect(home.told()).toEqual([expect.stringContaining("Welcome")]);
  expect(home.cloud.customer.rules).toHaveLength(2);
  takeComplaints();
});

test("a rule that somebody else has deleted meanwhile is made again, and stays switched off", async () => {
  await finish(home.stores.rulesStore.switchRule(storedRule().id, false));
  // Read again after the switch, because saveRule takes the enabled state of the remade rule from
  // the one it is given.
  const stored = storedRule();
  home.cloud.customer.rules = [];
  // The store has to learn of the loss first: saveRule passes a failed update on as long as the
  // store still knows the rule.
  await finish(home.stores.rulesStore.getRulesList());
  await save(stored);
  expect(home.cloud.customer.rules).toMatchObject([{ rule_name: "Welcome", enabled: false }]);
});
