import type { ComponentType, ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { useTheme } from "@/content/theme";
import type { ThemeValue } from "../theme";

export type ShadowPreset = "top" | "full" | "fullSmall";
type Offset = readonly [x: number, y: number];

interface ShadowLook {
  distance: number;
  offset: Offset;
  startColor?: string;
  finalColor?: string;
}

export interface ShadowProps extends Partial<ShadowLook> {
  preset?: ShadowPreset;
  /** Corner radius of the shape that casts the shadow. */
  radius?: number;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  children?: ReactNode;
}

const MAX_DISTANCE = 12;
const DEFAULT_COLOR = "rgba(0, 0, 0, 0.16)";

interface ShadowColors {
  shadowColorStart?: string;
  shadowColorEnd?: string;
  shadowSmallStart?: string;
}

export function getPresets(theme: ThemeValue): Record<ShadowPreset, ShadowLook> {
  // The second-generation colours may leave the shadow to this component.
  const colors: ShadowColors = theme.v2.color;
  const base: ShadowLook = {
    distance: 16,
    offset: [0, 0],
    startColor: colors.shadowColorStart,
    finalColor: colors.shadowColorEnd,
  };
  return {
    top: { ...base, distance: 8, offset: [0, -6] },
    full: base,
    fullSmall: { ...base, distance: 7, startColor: colors.shadowSmallStart },
  };
}

export function getPreset(name: ShadowPreset, theme: ThemeValue): ShadowLook {
  const presets = getPresets(theme);
  if (!Object.hasOwn(presets, name)) throw new Error(`No shadow preset found for ${name}`);
  return presets[name];
}

/** Fades out at `distance` from the edge of the shape. */
function boxShadow({ distance, offset: [x, y], startColor = DEFAULT_COLOR, finalColor }: ShadowLook): string {
  const layer = (blur: number, spread: number, color: string) =>
    `${x}px ${y}px ${blur}px ${spread}px ${color}`;
  const soft = layer(distance, 0, startColor);
  return finalColor ? `${soft}, ${layer(0, distance, finalColor)}` : soft;
}

export function Shadow({ preset = "top", radius = 4, style, disabled, children, ...given }: ShadowProps) {
  const look = getPreset(preset, useTheme());
  const distance = disabled ? 0 : Math.min(Math.max(given.distance || look.distance, 0), MAX_DISTANCE);
  const shadow = distance > 0 && {
    boxShadow: boxShadow({
      distance,
      offset: given.offset ?? look.offset,
      startColor: given.startColor ?? look.startColor,
      finalColor: given.finalColor ?? look.finalColor,
    }),
  };
  return <View style={[{ borderRadius: radius }, style, shadow]}>{children}</View>;
}

export function withShadow(props: ShadowProps, Component: ComponentType): ComponentType {
  return function WithShadow() {
    return (
      <Shadow {...props}>
        <Component />
      </Shadow>
    );
  };
}
