/*
 * Checks through MobX's `autorun` and `computed` that a record wakes the right readers, stays
 * current inside an action and refuses direct writes.
 */
import { autorun, computed, runInAction } from "mobx";
import { LiveRecord } from "./liveRecord";

it("tells only those who read a field that changed", () => {
  const record = new LiveRecord({ name: "Lamp", level: 10 });
  const names: string[] = [];
  const stop = autorun(() => names.push(record.fields.name));
  record.assign({ level: 20 });
  record.assign({ name: "Lamp" });
  record.assign({ name: "Desk lamp", level: 30 });
  expect(names).toEqual(["Lamp", "Desk lamp"]);
  stop();
  record.assign({ name: "Floor lamp" });
  expect(names).toHaveLength(2);
});

it("never leaves a derived value behind, also within one action", () => {
  const record = new LiveRecord({ level: 10 });
  const twice = computed(() => record.fields.level * 2);
  runInAction(() => {
    // Within an action MobX caches this 20, so the next read gives 40 only if `assign` marks the
    // value stale.
    expect(twice.get()).toBe(20);
    record.assign({ level: 20 });
    expect(twice.get()).toBe(40);
  });
});

it("can't be written past `assign`", () => {
  const record = new LiveRecord({ level: 10 });
  // The proxy's `set` returns false, which `Object.assign` turns into a TypeError.
  expect(() => Object.assign(record.fields, { level: 20 })).toThrow(TypeError);
});
