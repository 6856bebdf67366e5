/*
 * Turns the kinds detected in a clip into a pair of theme colours and a single kind into an icon,
 * with a fallback in both.
 */
import type { IconName } from "@/content/icons";
import type { AppTheme } from "@/content/theme";
import { MotionType } from "./timeScale";

interface KindColors {
  backgroundColor: string;
  color: string;
}

/** The colours of a clip in which this was detected. */
export function getColors(kinds: readonly MotionType[], { cm: { accent } }: AppTheme): KindColors {
  // Only the length counts here, so several kinds share one pair whatever they are.
  if (kinds.length > 1) return { backgroundColor: accent.accent14, color: accent.onaccent14 };
  // An empty list gives undefined and ends in the default, as ANIMAL does.
  switch (kinds[0]) {
    case MotionType.MOTION:
    case MotionType.SOUND:
      return { backgroundColor: accent.accent4, color: accent.onaccent4 };
    case MotionType.PERSON:
      return { backgroundColor: accent.accent11, color: accent.onaccent11 };
    case MotionType.VEHICLE:
      return { backgroundColor: accent.accent2, color: accent.onaccent2 };
    default:
      return { backgroundColor: accent.accent6, color: accent.onaccent6 };
  }
}

/**
 * Partial, because a kind without an entry gets its icon from the fallback below.
 */
const ICONS: Readonly<Partial<Record<MotionType, IconName>>> = {
  motion: "devicesStatusSensorsMotionDetected",
  sound: "devicesControlsSoundOn",
  person: "detectedPerson",
  vehicle: "detectedCar",
};

export const getClipTypeIcon = (kind: MotionType): IconName => ICONS[kind] ?? "detectedAnimal";
