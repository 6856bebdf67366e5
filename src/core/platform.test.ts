/*
 * Tests the selling rules for Android, the clean-up queue and the lookup of the navigation in a
 * store tree. The selling cases expect the test platform to be Android, since elsewhere nothing is
 * gated.
 */
import { types } from "mobx-state-tree";
import {
  DisposerManager,
  getNav,
  isAndroidWebPurchasePath,
  shouldBlockAndroidWebPurchase,
  shouldGateAndroidPaymentUi,
} from "./platform";

// A path has to match in full up to its "?", so "plans/yearly" doesn't count. `planId` counts in
// any case of letters, but only as a whole parameter name, which rules out "myplanId".
test.each([
  ["plans", true],
  ["checkout?step=2", true],
  ["plans/yearly", false],
  ["account?PLANID=7", true],
  ["account?a=1&planId=7", true],
  ["account?myplanId=7", false],
  ["account", false],
])("the page %s sells something: %s", (path, sells) => {
  expect(isAndroidWebPurchasePath(path)).toBe(sells);
  expect(shouldBlockAndroidWebPurchase(path, 0)).toBe(sells);
  expect(shouldBlockAndroidWebPurchase(path, 1)).toBe(false);
});

test("an Android phone without a device is sold nothing", () => {
  expect([0, 1].map(shouldGateAndroidPaymentUi)).toEqual([true, false]);
});

describe("clean-up work", () => {
  // "late" is added while `run` is calling the disposers, and the list is emptied right after, so
  // the second run finds nothing. `done` stays empty because neither of its writers is ever
  // called.
  test("runs once, in order, without what is removed or added meanwhile", async () => {
    const done: string[] = [];
    const manager = new DisposerManager();
    const removed = () => done.push("removed");
    manager.add(removed);
    manager.add(async () => {
      manager.add(() => done.push("late"));
      return "first";
    });
    manager.add(() => "second");
    manager.remove(removed);

    await expect(manager.run()).resolves.toEqual(["first", "second"]);
    await expect(manager.run()).resolves.toEqual([]);
    expect(done).toEqual([]);
  });

  // The error leaves `run` directly, not as a rejected promise, and before the list is emptied.
  // The same disposer is therefore there for the second run.
  test("stays when one of it fails at once", async () => {
    const manager = new DisposerManager();
    let fails = true;
    manager.add(() => {
      if (fails) throw new Error("Busy");
    });
    expect(() => manager.run()).toThrow("Busy");
    fails = false;
    await expect(manager.run()).resolves.toHaveLength(1);
  });
});

test("a store finds the navigation of its tree, and says so when there is none", () => {
  const Node = types.model({});
  const nav = { isReady: () => true };
  expect(getNav(Node.create({}, { nav }))).toBe(nav);
  // A tree without an environment and one whose environment lacks `nav` have to fail alike.
  for (const node of [Node.create({}), Node.create({}, {})]) {
    expect(() => getNav(node)).toThrow("Invariant violation: env.nav must be defined");
  }
});
