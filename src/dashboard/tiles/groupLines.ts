/*
 * Turns the status flags of a group into a single state line, mostly a translation key with its
 * options. Several flags can be true at once; each function tests them from top to bottom and the
 * first match wins, so the order of the tests is the rule. Lamps and plugs share getOutage, while
 * the light and plug tiles put a line from getTimersLine before either.
 */
import { SceneMode } from "@/devices";
import type { GroupTileActionTranslator } from "./groupTranslator";
import type { StateLine } from "./toggleKinds";

/*
 * What the tile of a group says about its members. The members that can't be reached don't count, unless there are no
 * others.
 */

type Status = Pick<
  GroupTileActionTranslator,
  "allDevicesUpdating" | "allDevicesOffline" | "offlineAndUpdateOnly"
>;

function getOutage(status: Status) {
  // Goes from the special to the general, as offlineAndUpdateOnly can be set along with either of
  // the others.
  if (status.allDevicesUpdating) return "allUpdating";
  if (status.allDevicesOffline) return "allOffline";
  return status.offlineAndUpdateOnly ? "offlineAndUpdateOnly" : undefined;
}

/** Nothing when no countdown runs. `memberTimers` counts the members with one of their own. */
export function getTimersLine(groupTimer: string | undefined, memberTimers: number): StateLine | undefined {
  // An empty text counts as no countdown, and the members' timers are looked at.
  if (groupTimer) return { subtitle: groupTimer };
  if (memberTimers === 0) return undefined;
  return memberTimers === 1
    ? { subtitleTx: "time.multiTimer.singleTimerOn" }
    : { subtitleTx: "time.multiTimer.multipleTimerOn", subtitleTxOptions: { n: memberTimers } };
}

type LampStatus = Status &
  Pick<
    GroupTileActionTranslator,
    | "active"
    | "allDevicesOff"
    | "allDevicesOn"
    | "hasMixedScene"
    | "hasSameLevel"
    | "hasSameScene"
    | "isDimmable"
    | "isSceneOrMusicModeAssigned"
    | "level"
    | "lightScene"
  >;

export const getLevelLine = (texts: "lightGroup" | "switchGroup", level: number | undefined): StateLine => ({
  subtitleTx: `tiles.${texts}.brightness`,
  subtitleTxOptions: { level },
});

/** For lights, and for switches, which have no scenes. */
export function getLampsLine(texts: "lightGroup" | "switchGroup", status: LampStatus): StateLine {
  const { active, hasSameLevel, level } = status;
  const showsLevel = active && status.isDimmable && !status.isSceneOrMusicModeAssigned;
  // Comes before the outage, so an active group with a common level shows it whatever the outage
  // flags say.
  if (showsLevel && hasSameLevel) return getLevelLine(texts, level);
  const outage = getOutage(status);
  if (outage) return { subtitleTx: `tiles.${texts}.${outage}` };
  if (status.allDevicesOff) return { subtitleTx: `tiles.${texts}.allOff` };
  // Levels differ here, as a common one has returned above.
  if (showsLevel) return { subtitleTx: `tiles.${texts}.mixedBrightness` };
  // Scene texts exist for lights only, hence the fixed lightGroup in these keys.
  if (active && status.hasSameScene) {
    return { subtitleTx: `tiles.lightGroup.scene.${status.lightScene ?? SceneMode.NONE}` };
  }
  if (status.hasMixedScene) return { subtitleTx: "tiles.lightGroup.mixedScene" };
  return { subtitleTx: `tiles.${texts}.${status.allDevicesOn ? "allOn" : "mixedState"}` };
}

type PlugStatus = Status &
  Pick<
    GroupTileActionTranslator,
    "activeDevicesCount" | "allDevicesOff" | "allDevicesOn" | "allDevicesOnline"
  >;

export function getPlugsLine(status: PlugStatus, total: number): StateLine {
  const outage = getOutage(status);
  if (outage) return { subtitleTx: `tiles.plugGroup.${outage}` };
  if (status.allDevicesOff) return { subtitleTx: "tiles.plugGroup.allOff" };
  // allDevicesOn isn't enough: with 2 plugs on and a third out of reach it may be true, and the
  // line has to say 2 of 3.
  if (status.allDevicesOnline && status.allDevicesOn) return { subtitleTx: "tiles.plugGroup.allOn" };
  const subtitleTxOptions = { active: status.activeDevicesCount, total };
  return { subtitleTx: "tiles.plugGroup.mixedState", subtitleTxOptions };
}
