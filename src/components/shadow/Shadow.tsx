/*
 * Draws a box shadow of two layers around its children. A preset in the theme's colors is the
 * base, single props replace parts of it, and the outcome becomes one style string.
 */
import type { ComponentType, ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { clamp } from "@/common/clamp";
import type { AppTheme } from "@/content/theme";
import { useTheme } from "@/content/theme";

type ShadowPreset = "top" | "full" | "fullSmall";
type Offset = readonly [x: number, y: number];

interface ShadowLook {
  distance: number;
  offset: Offset;
  /** At the edge of the shape, and at the shadow's outer end. */
  startColor: string;
  finalColor: string;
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

export function getPresets({ color }: AppTheme): Record<ShadowPreset, ShadowLook> {
  const base: ShadowLook = {
    distance: 16,
    offset: [0, 0],
    startColor: color.shadowColorStart,
    finalColor: color.shadowColorEnd,
  };
  // The look full keeps the base's 16, which Shadow cuts to 12 when it draws.
  return {
    top: { ...base, distance: 8, offset: [0, -6] },
    full: base,
    fullSmall: { ...base, distance: 7 },
  };
}

export function getPreset(name: ShadowPreset, theme: AppTheme): ShadowLook {
  const presets = getPresets(theme);
  // Looks at own keys only, so an inherited name such as toString throws too.
  if (!Object.hasOwn(presets, name)) throw new Error(`No shadow preset found for ${name}`);
  return presets[name];
}

function boxShadow({ distance, offset: [x, y], startColor, finalColor }: ShadowLook): string {
  const layer = (blur: number, spread: number, color: string) =>
    `${x}px ${y}px ${blur}px ${spread}px ${color}`;
  // The first layer is blurred and lies on top, the second is a plain rim as wide as the distance.
  // The preset top gives 0px -6px 8px 0px, then 0px -6px 0px 8px.
  return `${layer(distance, 0, startColor)}, ${layer(0, distance, finalColor)}`;
}

export function Shadow({ preset = "top", radius = 4, style, disabled, children, ...given }: ShadowProps) {
  const look = getPreset(preset, useTheme());
  // A distance of 0 falls back to the preset's; disabled is what turns the shadow off.
  const distance = disabled ? 0 : clamp(given.distance || look.distance, 0, MAX_DISTANCE);
  const shadow = distance > 0 && {
    boxShadow: boxShadow({
      distance,
      offset: given.offset ?? look.offset,
      startColor: given.startColor ?? look.startColor,
      finalColor: given.finalColor ?? look.finalColor,
    }),
  };
  // The caller's style can change the radius, but a drawn shadow replaces its boxShadow.
  return <View style={[{ borderRadius: radius }, style, shadow]}>{children}</View>;
}

export function withShadow(props: ShadowProps, Component: ComponentType): ComponentType {
  // Each call makes a new component type, so call it outside of rendering, or the content mounts
  // anew each time.
  return function WithShadow() {
    return (
      <Shadow {...props}>
        <Component />
      </Shadow>
    );
  };
}
