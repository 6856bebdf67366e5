/*
 * Checks the rules store against a demo cloud that can refuse or delay single calls. Each test
 * gets a new cloud with two plugs and new stores under fake timers, so a delayed answer arrives
 * only when the test moves time, which `finish` does before it gives the result. The checks often
 * set two sides against each other: what the store shows and what the cloud has kept.
 */
import { appStores } from "@tests/support/appStores";
import { startDemoCloud } from "@tests/support/demoCloud";
import { takeComplaints } from "@tests/support/jestSetup";
import { startSession } from "@/common/session";
import { Alert } from "@/platform/alert";
import { type Rule, RuleModel } from "../models/rule";

let cloud: ReturnType<typeof startDemoCloud>;
let store: ReturnType<typeof appStores>["rulesStore"];

async function finish<Result>(work: Promise<Result>): Promise<Result> {
  // A handler is attached at once, because a rejection while the timers advance would otherwise
  // count as unhandled. The caller still gets it, as `work` itself is returned.
  work.catch(() => undefined);
  // A change is followed by a new list.
  for (let call = 0; call < 4; call++) await jest.advanceTimersByTimeAsync(1);
  return work;
}

beforeEach(() => {
  jest.useFakeTimers();
  cloud = startDemoCloud({ devices: ["Lamp", "Plug"].map((name) => ({ product: "Smart Plug", name })) });
  store = appStores().rulesStore;
});

afterEach(() => {
  startSession();
  jest.useRealTimers();
});

/**
 * The id is there for parsing and is taken off again, as a rule to be created has none yet. The
 * frame starts at 79,200,000 ms, which is 22:00, and ends at 21,600,000 ms, which is 06:00. An end
 * before the start means that it runs from Saturday into Sunday.
 */
const draft = (fields: object = {}) => {
  const { id: _, ...rule } = RuleModel.parse({
    id: "",
    rule_name: "Night",
    event_type: "schedule",
    timeFrames: [{ days: ["Sat"], start_offset_ms: 79_200_000, end_offset_ms: 21_600_000 }],
    actions: [{ device_id: cloud.idOf("Lamp"), commands: ["power_on"] }],
    ...fields,
  });
  return rule;
};

test("a rule over midnight is kept by the cloud in two parts and shown as one", async () => {
  await finish(store.createRule(draft()));
  expect(cloud.customer.rules[0]?.timeFrames).toHaveLength(2);
  expect(store.rules[0]).toMatchObject({ enabled: true, timeFrames: draft().timeFrames });
});

test("a new rule stays although the list that follows is lost", async () => {
  cloud.refuse("listRules");
  await finish(store.createRule(draft()));
  // The list was refused, so the store's one rule must come from the creation itself.
  expect([store.rules.length, cloud.customer.rules.length]).toEqual([1, 1]);
  takeComplaints();
});

const storedRule = () => {
  const [rule] = store.rules;
  if (!rule) throw new Error("The rule is missing");
  return rule;
};
const switchOff = (rule: Rule) => ({ ...rule, enabled: false });

test("a refused change shows at once and is taken back, also while no list comes; the next one holds", async () => {
  await finish(store.createRule(draft()));
  const { id } = storedRule();
  cloud.refuse("updateRule");
  // The change isn't awaited yet, because the next check needs the moment before the cloud has
  // answered.
  const refused = store.updateRule(id, switchOff);
  // The list that the change is made on comes, and the one after the refusal doesn't.
  cloud.delay("listRules", 0);
  cloud.refuse("listRules");
  expect(store.rules[0]?.enabled).toBe(false);
  await expect(finish(refused)).rejects.toBeDefined();
  // No new list has come, so the rule is on again only because the change laid over the old list
  // was withdrawn.
  expect(store.rules[0]?.enabled).toBe(true);
  takeComplaints();
  await finish(store.updateRule(id, switchOff));
  expect([store.rules[0]?.enabled, cloud.customer.rules[0]?.enabled]).toEqual([false, false]);
});

test("a rule that another phone has deleted is gone here as well, once this one deletes or changes it", async () => {
  for (const isDeleted of [true, false]) {
    await finish(store.createRule(draft()));
    const { id } = storedRule();
    cloud.customer.rules = [];
    // Deleting a rule that is already gone counts as done, while changing it is rejected. Both
    // must end with an empty list.
    if (isDeleted) await finish(store.deleteRule(id));
    else await expect(finish(store.updateRule(id, switchOff))).rejects.toBeDefined();
    expect(store.rules).toEqual([]);
  }
  takeComplaints();
});

test("a rule whose device is gone can still be switched off", async () => {
  await finish(store.createRule(draft()));
  cloud.customer.devices = [];
  const switched = store.switchRule(storedRule().id, false);
  await jest.advanceTimersByTimeAsync(400);
  await finish(switched);
  expect([storedRule().enabled, cloud.customer.rules[0]?.enabled]).toEqual([false, false]);
});

test("a rule that the cloud doesn't switch is back as it was, and its user knows", async () => {
  const alert = jest.spyOn(Alert, "alert").mockImplementation();
  await finish(store.createRule(draft()));
  cloud.refuse("updateRule");
  const switched = store.switchRule(storedRule().id, false);
  await jest.advanceTimersByTimeAsync(400);
  await finish(switched);
  // `finish` hasn't thrown, so switchRule resolves even when refused, unlike updateRule. The
  // single alert is how the failure gets known.
  expect([storedRule().enabled, alert.mock.calls.length]).toEqual([true, 1]);
  takeComplaints();
  alert.mockRestore();
});

test("the pending rule keeps one action for each device and each scene", () => {
  store.changePendingRule({
    actions: [
      { scene_id: "A", commands: ["scene"] },
      { scene_id: "B", commands: ["scene"] },
    ],
  });
  store.updatePendingRuleAction({ scene_id: "B", commands: ["changed"] });
  // No action exists for this device and the new one has no commands, so nothing is added. Scene B
  // was replaced in its place, which leaves two actions in their old order.
  store.updatePendingRuleAction({ device_id: "unheard of", commands: [] });
  expect(store.pendingRule.actions.map(({ commands }) => commands)).toEqual([["scene"], ["changed"]]);
});
