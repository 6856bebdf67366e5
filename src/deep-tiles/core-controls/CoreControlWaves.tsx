/*
 * Draws a light's button inside a ring which, while the light is on, either cycles or goes by a
 * decibel value. useColorStep walks through the colour list on an interval, and its result is
 * given to whichever ring is chosen. The interval doesn't depend on active, so the steps go on
 * while the light is off.
 */
import { useEffect, useState } from "react";
import { DEFAULT_CYCLE_COLOR_STEPS, RingV2 } from "@/components";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { IconCenterV2 } from "./IconCenterV2";

export interface CoreControlWavesProps {
  /** Whether the light is on. */
  active: boolean;
  /** What the ring follows. */
  mode?: "cycle" | "decibels";
  /** Shown one after the other. Another list starts anew. */
  color?: readonly string[];
  decibels?: number;
  waveAnimation?: boolean;
  topText?: string;
  bottomTextActive?: string;
  bottomTextInactive?: string;
  iconActive?: IconName;
  iconInactive?: IconName;
  onPress?: () => void;
}

const STEP_MS = 1300;

/**
 * Gives undefined for an empty list, which lets the caller fall back to a theme colour. With three
 * colours the step runs 0, 1, 2, 0.
 */
function useColorStep(colors: readonly string[]): string | undefined {
  const [step, setStep] = useState(0);
  const [shown, setShown] = useState(colors);
  // Lists are compared by identity, so an equal list built anew also starts over. Setting state
  // while rendering makes React render again at once, before a step of the old list can be shown
  // against a shorter new one.
  if (shown !== colors) {
    setShown(colors);
    setStep(0);
  }
  useEffect(() => {
    // One colour needs no timer, and with none the remainder by zero would turn the step into NaN.
    if (colors.length < 2) return;
    const interval = setInterval(() => setStep((known) => (known + 1) % colors.length), STEP_MS);
    return () => clearInterval(interval);
  }, [colors]);
  return colors[step];
}

/** A light that changes its colours, or follows a sound. No page shows it. */
export function CoreControlWaves(props: CoreControlWavesProps) {
  const { active, mode = "cycle", color = DEFAULT_CYCLE_COLOR_STEPS, waveAnimation = true } = props;
  const { iconActive = "devicesStatusLightsLightbulbOn", iconInactive = "devicesStatusLightsLightbulbOff" } =
    props;
  const { cm } = useTheme();
  const shownColor = useColorStep(color) ?? cm.accent.accent4;
  const bottomText = active
    ? (props.bottomTextActive ?? translate("deepTiles.light.deactivateLight"))
    : (props.bottomTextInactive ?? translate("deepTiles.light.activateLight"));
  const center = (
    <IconCenterV2
      bottomText={bottomText}
      icon={active ? iconActive : iconInactive}
      isLit={active}
      onPress={props.onPress}
      topText={props.topText ?? translate("deepTiles.light.label")}
    />
  );
  if (!active) return <RingV2.Default color={shownColor}>{center}</RingV2.Default>;
  if (mode === "cycle")
    return (
      <RingV2.Cycle active={waveAnimation} color={shownColor}>
        {center}
      </RingV2.Cycle>
    );
  return (
    <RingV2.Waves active={waveAnimation} color={shownColor} decibels={props.decibels ?? 300}>
      {center}
    </RingV2.Waves>
  );
}
