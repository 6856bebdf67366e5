import type { DeviceRecord, Json, JsonRecord } from "../state";
import { readPath } from "./paths";

const PIECES = 8;

/** Which of `count` colours a piece of the strip gets. */
const ARRANGEMENTS: Record<string, (piece: number, count: number) => number> = {
  distributed: (piece, count) => Math.floor((piece * count) / PIECES),
  stripes: (piece, count) => piece % count,
  cycle: () => 0,
};

/** How a strip of several pieces looks after a change: in one colour, or in those that its user keeps for it. */
export function recolorStrip(device: DeviceRecord, settingId: string, value: Json): JsonRecord {
  const isChanged = settingId === "light.color" || settingId === "light.segmentsMode";
  if (!isChanged || !readPath(device, "light.segments")) return {};
  const colors = settingId === "light.color" ? [value] : readPath(device, "light.userColors");
  const pick = ARRANGEMENTS[settingId === "light.color" ? "cycle" : String(value)];
  if (!pick || !Array.isArray(colors) || colors.length === 0) return {};
  return {
    "light.segments": Array.from({ length: PIECES }, (_, piece) => colors[pick(piece, colors.length)]),
  };
}
