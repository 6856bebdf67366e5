import type { ReactNode } from "react";
import { Ring } from "@/components";
import type { ButtonSegment } from "@/components/rings/SegmentButtons";
import type { IconName } from "@/content/icons";
import { type AppTheme, useTheme } from "@/content/theme";

interface Mode<Value> {
  value: Value;
  label: string;
  icon: IconName;
  /** Sets it off from its neighbours. */
  segmentColor?: string;
}

export const getModeButtons = <Value,>(
  { cm }: Pick<AppTheme, "cm">,
  modes: readonly Mode<Value>[],
  /** Of the chosen mode. */
  highlightState: ButtonSegment["highlightState"],
  onChoose?: (mode: Value) => void,
): ButtonSegment[] =>
  modes.map(({ value, label, icon, segmentColor = cm.surfacecontainer }) => ({
    label,
    icon,
    segmentColor,
    textColor: cm.onsurfacevariant,
    highlightState,
    onPress: () => onChoose?.(value),
  }));

interface ModeRingProps {
  /** Whether the device is on. Only then there is something to choose. */
  active: boolean;
  buttons: readonly ButtonSegment[];
  /** Which of the buttons is chosen. */
  chosen: number;
  children: ReactNode;
}

/** A ring whose parts are the ways in which an appliance can run. */
export function ModeRing({ active, buttons, chosen, children }: ModeRingProps) {
  const { cm } = useTheme();
  return active ? (
    <Ring segments={buttons} values={buttons.map((_, index) => index === chosen)} variant="buttons">
      {children}
    </Ring>
  ) : (
    <Ring active={false} color={cm.surfacecontainer} variant="default">
      {children}
    </Ring>
  );
}
