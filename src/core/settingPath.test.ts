/*
 * Checks how a setting is read from a device's row and compared with a wanted value, across the
 * different forms in which devices keep it.
 */
import { hasTaken, heldSetting, isSameSetting } from "./settingPath";

it("finds what a device's row says of a setting, also of an outlet", () => {
  const row = {
    powerStateOn: 1,
    light: { brightness: 40 },
    switches: [
      { id: "1", state: true },
      { id: "2", state: false },
    ],
  };
  expect(heldSetting(row, "light.brightness")).toBe(40);
  expect(heldSetting(row, "powerStateOn")).toBe(true);
  // Outlets count from 0 in the setting id but from 1 in the list, so "powerStateOn-1" finds the
  // switch with id "2".
  expect(heldSetting(row, "powerStateOn-1")).toBe(false);
  // Without a list of switches the row's own field counts.
  expect(heldSetting({ powerStateOn: 0 }, "powerStateOn")).toBe(0);
  expect(heldSetting(row, "light.scene")).toBeUndefined();
});

it.each([
  [true, 1, true],
  ["1", 1, true],
  ["FALSE", 0, true],
  ["#FF8800", "0xff8800", true],
  [[{ days: ["Mon"], enabled: true }], [{ days: ["Mon"], enabled: 1 }], true],
  [[{ days: ["Mon"] }], [{ days: ["Mon", "Tue"] }], false],
  [undefined, 0, false],
  [40, 41, false],
])("compares %j with %j as the device would", (one, other, isSame) => {
  expect(isSameSetting(one, other)).toBe(isSame);
});

it("takes a lamp's old scene for a new choice only while the lamp still shows it", () => {
  const lamp = (mode: string) => ({ light: { scene: "night", mode } });
  expect(hasTaken(lamp("scene"), "light.scene", "night")).toBe(true);
  // The scene still matches, but choosing one would also have set the mode to "scene", and the
  // lamp says "white".
  expect(hasTaken(lamp("white"), "light.scene", "night")).toBe(false);
  expect(hasTaken({ light: { brightness: 40 } }, "light.brightness", 40)).toBe(true);
});
