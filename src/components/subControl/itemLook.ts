import type { IconName } from "@/content/icons";
import type { AppTheme } from "@/content/theme";

export interface ToggleState {
  icon?: IconName;
  title?: string;
  iconColor?: string;
  iconAccentColor?: string;
  bgColor?: string;
  /** Keeps the fill of an active button while it is pressed, and the icon's resting colour. */
  keepBg?: boolean;
}

export interface SubControlParams {
  icon?: IconName;
  iconSize?: number;
  /** A press flips the button between its plain look and that of `toggleState`. */
  isToggle?: boolean;
  /** The owner's word on the state; without it the bar keeps the state itself. */
  isActive?: boolean;
  disabled?: boolean;
  /** What a screen reader says in place of the label and the look: several may be labelled "Turn off" at once. */
  spoken?: { name: string; isOn?: boolean };
  customProps?: object;
  toggleState?: ToggleState;
}

interface ItemLook {
  icon: IconName | undefined;
  title: string | undefined;
  /** Absent where the bar's own style decides. */
  fill: string | undefined;
  iconColor: string;
  iconAccent: string | undefined;
}

/** How one button of the bar looks. */
export function lookOfItem(
  { cm }: AppTheme,
  title: string | undefined,
  { icon, isToggle = false, toggleState = {} }: SubControlParams,
  isActive: boolean,
  isPressed: boolean,
): ItemLook {
  const isOn = isToggle && isActive;
  const keepsFill = isOn && Boolean(toggleState.keepBg);

  let fill = isActive ? cm.inversesurfacecontainer : undefined;
  if (isPressed) fill = cm.neutral.neutral6;
  if (keepsFill) fill = cm.inversesurfacecontainer;
  if (isActive && toggleState.bgColor) fill = toggleState.bgColor;

  const restingColor = isActive && !keepsFill ? cm.inverseonsurface : cm.onsurface;
  return {
    icon: (isOn && toggleState.icon) || icon,
    title: (isOn && toggleState.title) || title,
    fill,
    iconColor: isPressed ? cm.scrim.onsurface : (toggleState.iconColor ?? restingColor),
    iconAccent: toggleState.iconAccentColor,
  };
}
