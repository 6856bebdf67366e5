/*
 * Checks the three-way merge of `layOver`: the newest record, the one the user found and the one
 * he left go in, and the result must hold the changes of both sides. The table covers plain
 * fields, nested records and lists; the tests after it cover an unchanged record and the two
 * options `units` and `keepsRemoved`.
 */
import { layOver } from "./layOver";

const found = {
  name: "Porch at night",
  enabled: true,
  address: { line: "12 Maple Street", city: "Springfield" },
  devices: ["a", "b", "c"],
  actions: [
    { device_id: "a", commands: ["on"] },
    { device_id: "b", commands: ["on"] },
  ],
};

type Household = Partial<typeof found>;

// Each row gives a title, the others' changes, the user's own and the expected outcome, all as
// differences from `found`. For the members, the user dropped "b" and added "e", others dropped
// "a" and added "d", so "c", "d" and "e" remain. In the last row the second entry for device "a"
// counts as a row of its own, so it outlives the user's removal of "b".
it.each<[string, Household, Household, Household]>([
  ["different fields", { name: "Porch" }, { enabled: false }, { name: "Porch", enabled: false }],
  ["the same field: the later change holds", { name: "Porch" }, { name: "Door" }, { name: "Door" }],
  [
    "different parts of one field",
    { address: { line: "1 Oak Road", city: "Springfield" } },
    { address: { line: "12 Maple Street", city: "Shelbyville" } },
    { address: { line: "1 Oak Road", city: "Shelbyville" } },
  ],
  [
    "members that came and went",
    { devices: ["b", "c", "d"] },
    { devices: ["a", "c", "e"] },
    { devices: ["c", "d", "e"] },
  ],
  [
    "a row that one removed and another that the other changed",
    { actions: [{ device_id: "b", commands: ["on"] }] },
    {
      actions: [
        { device_id: "a", commands: ["on"] },
        { device_id: "b", commands: ["off"] },
      ],
    },
    { actions: [{ device_id: "b", commands: ["off"] }] },
  ],
  [
    "two rows about the same device",
    { actions: [...found.actions, { device_id: "a", commands: ["record"] }] },
    { actions: [{ device_id: "a", commands: ["on"] }] },
    {
      actions: [
        { device_id: "a", commands: ["on"] },
        { device_id: "a", commands: ["record"] },
      ],
    },
  ],
])("keeps what both have changed: %s", (_what, others, own, both) => {
  expect(layOver({ ...found, ...others }, found, { ...found, ...own })).toEqual({ ...found, ...both });
});

it("changes nothing that the user left as it was", () => {
  const newest = { ...found, name: "Porch" };
  // `toBe` asks for the very same object: equal content before and after ends the merge at once,
  // though `{ ...found }` is a copy.
  expect(layOver(newest, found, { ...found })).toBe(newest);
});

it("never makes one unit of two choices", () => {
  const lamp = (...commands: string[]) => ({ actions: [{ device_id: "lamp", commands }] });
  // Without `units` the commands would be merged one by one: "on" goes, "blue" stays and "off" is
  // added, which gives "blue" and "off" together.
  const both = layOver(lamp("on", "blue"), lamp("on"), lamp("off"), { units: ["commands"] });
  expect(both).toEqual(lamp("off"));
});

it("leaves removed what others have removed, if it is asked to", () => {
  const rows = (...names: string[]) => names.map((name, id) => ({ id, name }));
  const lay = (keepsRemoved: boolean) =>
    layOver(rows("a"), rows("a", "b"), rows("A", "B", "c"), { keepsRemoved });
  // Row 1 was removed by others and renamed by the user, so it stays away. Row 2 is missing from
  // the newest list too, but it was not there before either, so it counts as new and is kept.
  expect(lay(true)).toEqual([
    { id: 0, name: "A" },
    { id: 2, name: "c" },
  ]);
  expect(lay(false)).toEqual(rows("A", "B", "c"));
});
