import type { Drawing, Layer } from "@/content/illustrations/drawing";
import type { View } from "@/demo-cloud/household/views";
import { shadeAt } from "@/live-video/demo-cameras/daylight";

const MIDNIGHT = new Date(2026, 0, 1);

type Shade = ReturnType<typeof shadeAt>;

const partsOf = (color: string): number[] =>
  (color === "white" ? "ffffff" : color.slice(1)).match(/../g)?.map((part) => Number.parseInt(part, 16)) ??
  [];

/** The colour under a shade; what lets through keeps doing so. */
function darken(color: string, shade: Shade): string {
  const veil = partsOf(shade.color).map((part) => 1 - shade.opacity + (shade.opacity * part) / 255);
  const parts = partsOf(color).map((part, index) => Math.round(part * (veil[index] ?? 1)));
  return `#${parts.map((part) => part.toString(16).padStart(2, "0")).join("")}`;
}

const darkenAll = (layers: readonly Layer[], shade: Shade, outside: Shade): Layer[] =>
  layers.map((layer) => {
    // Only what is seen through a window is cut out.
    if ("layers" in layer)
      return { ...layer, layers: darkenAll(layer.layers, layer.mask ? outside : shade, outside) };
    return typeof layer.paint === "string" ? { ...layer, paint: darken(layer.paint, shade) } : layer;
  });

const NO_SHADE: Shade = { color: "#FFFFFF", opacity: 0 };

/** The same place after sunset, before the light of the hour is laid over all of it. */
export const withDarkWindows = ({ grid, layers }: Drawing): Drawing => ({
  grid,
  layers: darkenAll(layers, NO_SHADE, shadeAt("driveway", MIDNIGHT)),
});

export const hasWindow = ({ layers }: Drawing): boolean =>
  layers.some((layer) => "layers" in layer && layer.mask !== undefined);

/** What a camera sees when its room is lit by a lamp and the rest of the world by the moon. */
export const atNight = (view: View, { grid, layers }: Drawing): Drawing => ({
  grid,
  layers: darkenAll(layers, shadeAt(view, MIDNIGHT), shadeAt("driveway", MIDNIGHT)),
});
