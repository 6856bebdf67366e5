/*
 * Checks which line a group's status leads to. Every case lays a few changes over a status where
 * all is well, so a row shows just the flags that decide, and several rows set more than one flag
 * to pin down which goes first.
 */
import { getLampsLine, getPlugsLine, getTimersLine } from "./groupLines";

/**
 * Unchanged, this is a dimmable group that is fully on at a common level of 60 and so says
 * "brightness".
 */
const lamps = {
  active: true,
  allDevicesOff: false,
  allDevicesOffline: false,
  allDevicesOn: true,
  allDevicesUpdating: false,
  hasMixedScene: false,
  hasSameLevel: true,
  hasSameScene: false,
  isDimmable: true,
  isSceneOrMusicModeAssigned: false,
  level: 60,
  lightScene: undefined,
  offlineAndUpdateOnly: false,
};
/**
 * An assigned scene keeps the level from being shown, even for an active, dimmable group.
 */
const inScenes = { isSceneOrMusicModeAssigned: true, hasSameLevel: false };
const off = { active: false, allDevicesOn: false };

// Updating and offline groups also have offlineAndUpdateOnly set, so those rows fail if the
// general flag is looked at first.
test.each([
  [{}, "brightness"],
  [{ hasSameLevel: false, level: 50 }, "mixedBrightness"],
  [{ ...off, allDevicesOff: true }, "allOff"],
  [{ ...off, allDevicesUpdating: true, offlineAndUpdateOnly: true }, "allUpdating"],
  [{ ...off, allDevicesOffline: true, offlineAndUpdateOnly: true }, "allOffline"],
  [{ ...off, offlineAndUpdateOnly: true }, "offlineAndUpdateOnly"],
  [{ ...inScenes, hasSameScene: true, lightScene: "night" as const }, "scene.night"],
  [{ ...inScenes, hasMixedScene: true }, "mixedScene"],
  [inScenes, "allOn"],
  [{ ...inScenes, allDevicesOn: false }, "mixedState"],
  [{ isDimmable: false }, "allOn"],
  [{ isDimmable: false, allDevicesOn: false }, "mixedState"],
])("lights with %j say %s", (changes, line) => {
  expect(getLampsLine("lightGroup", { ...lamps, ...changes }).subtitleTx).toBe(`tiles.lightGroup.${line}`);
});

const plugs = { ...lamps, activeDevicesCount: 2, allDevicesOnline: true };

test.each([
  [{}, { subtitleTx: "tiles.plugGroup.allOn" }],
  // The third can't be reached.
  [{ allDevicesOnline: false }, { subtitleTxOptions: { active: 2, total: 3 } }],
  [{ allDevicesOn: false }, { subtitleTxOptions: { active: 2, total: 3 } }],
  [{ allDevicesOff: true }, { subtitleTx: "tiles.plugGroup.allOff" }],
])("plugs with %j say %j", (changes, line) => {
  // toMatchObject compares only the keys a row names, so the count rows can leave out the key of
  // the text.
  expect(getPlugsLine({ ...plugs, ...changes }, 3)).toMatchObject(line);
});

test("a group's countdown goes before those of its members", () => {
  expect(getTimersLine("Off in 5 min", 2)).toEqual({ subtitle: "Off in 5 min" });
  expect(getTimersLine(undefined, 3)).toMatchObject({ subtitleTxOptions: { n: 3 } });
  expect(getTimersLine(undefined, 1)).toEqual({ subtitleTx: "time.multiTimer.singleTimerOn" });
  expect(getTimersLine(undefined, 0)).toBeUndefined();
});
