import type { ReactNode } from "react";
import { Ring } from "@/components";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";

interface Mode<Value> {
  value: Value;
  label: string;
  icon: IconName;
  /** Sets it off from its neighbours. */
  segmentColor?: string;
}

interface ModeRingProps<Value> {
  /** Whether the device is on. Only then there is something to choose. */
  active: boolean;
  modes: readonly Mode<Value>[];
  mode?: Value;
  onChoose?: (mode: Value) => void;
  /** Of the chosen mode. */
  highlight: { segmentColor: string; textColor: string };
  children: ReactNode;
}

/** A ring whose parts are the ways in which an appliance can run. */
export function ModeRing<Value>({
  active,
  modes,
  mode,
  onChoose,
  highlight,
  children,
}: ModeRingProps<Value>) {
  const { cm } = useTheme();
  if (!active)
    return (
      <Ring active={false} color={cm.surfacecontainer} variant="default">
        {children}
      </Ring>
    );
  const segments = modes.map(({ value, label, icon, segmentColor = cm.surfacecontainer }) => ({
    label,
    icon,
    segmentColor,
    textColor: cm.onsurfacevariant,
    highlightState: highlight,
    onPress: () => onChoose?.(value),
  }));
  return (
    <Ring segments={segments} values={modes.map(({ value }) => value === mode)} variant="buttons">
      {children}
    </Ring>
  );
}
