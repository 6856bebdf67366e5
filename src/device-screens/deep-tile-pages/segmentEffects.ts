import { SegmentModes } from "@/devices/enums";
import type { PresetMotion } from "@/devices/models/deviceModelDocument";

const FOR_ONE_COLOR = ["Solid", "Breathing", "Flashing"];
const FOR_COLORS_IN_TURN = ["Fading", "Jumping", "Breathing", "Flashing"];

interface EffectChoice {
  motion: PresetMotion;
  /** What the strip is told. */
  value: number;
}

/** The effects that a strip can show with its colours arranged like this. */
export function createEffectsListByMode(
  motions: readonly PresetMotion[],
  mode: SegmentModes,
  colorCount: number,
): EffectChoice[] {
  const among = (names: readonly string[]) => motions.filter(({ name }) => names.includes(name));
  if (mode === SegmentModes.CYCLE)
    return among(FOR_COLORS_IN_TURN).map((motion) => ({ motion, value: motion.key }));
  if (colorCount === 1 && mode === SegmentModes.DISTRIBUTED)
    return among(FOR_ONE_COLOR).map((motion) => ({ motion, value: motion.secondary_key }));
  return motions.map((motion) => ({
    motion,
    value: motion.type === "block" ? motion.secondary_key : motion.key,
  }));
}

/** It moves along the strip, and can do so the other way, too. */
export const isReversible = ({ type }: PresetMotion): boolean => type !== "none" && type !== "block";
