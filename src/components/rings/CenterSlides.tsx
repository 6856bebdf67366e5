/*
 * Fills the middle of a ring with either one draggable level or two side by side. Both forms check
 * the number of slides first and throw if it is wrong, then lay their slides into the same round,
 * shadowed frame. What the caller sets for the whole disc goes to each slide first, and the
 * slide's own fields are spread after it, so they win.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import type { ScrollViewRef } from "@/platform/scroll";
import { Shadow } from "../shadow/Shadow";
import { BORDERS, DraggableSlide, type Slide } from "./DraggableSlide";
import { DEFAULT_DRAG_CIRCLE_SIZE } from "./ringSizes";

export interface CenterSlidesProps {
  borderColor?: string;
  backgroundColor?: string;
  textColor?: string;
  slides: readonly Slide[];
  scrollViewRef?: ScrollViewRef;
  size?: number;
}

const styles = StyleSheet.create({
  border: { borderWidth: BORDERS / 2 },
  clip: { flex: 1, flexDirection: "row", overflow: "hidden" },
  halves: { gap: 4 },
});

interface SlideDiscProps {
  size: number;
  borderColor: string;
  /** Between the halves. */
  gapColor?: string;
  children: ReactNode;
}

/**
 * `gapColor` does two things: it opens a gap between the children and paints the ground that shows
 * through it. Without it a single child fills the frame edge to edge.
 */
function SlideDisc({ size, borderColor, gapColor, children }: SlideDiscProps) {
  const round = { borderRadius: size / 2 };
  return (
    <Shadow preset="full" radius={size / 2}>
      <View
        style={[styles.border, round, { width: size, height: size, borderColor, backgroundColor: gapColor }]}
      >
        <View style={[styles.clip, round, gapColor !== undefined && styles.halves]}>{children}</View>
      </View>
    </Shadow>
  );
}

/** One level over the whole disc. */
export function SliderCenterUi({ slides, size, borderColor, ...look }: CenterSlidesProps) {
  const { cm } = useTheme();
  const [slide] = slides ?? [];
  // `!slide` comes first, so missing slides reach this error instead of failing on
  // `slides.length`.
  if (!slide || slides.length !== 1) throw new Error("Component should contain one single slide.");
  return (
    <SlideDisc borderColor={borderColor ?? cm.neutral.neutral1} size={size ?? DEFAULT_DRAG_CIRCLE_SIZE}>
      <DraggableSlide {...look} size={size} {...slide} />
    </SlideDisc>
  );
}

/** Two levels side by side. */
export function SplitCenterUi({ slides, borderColor, size: _size, ...look }: CenterSlidesProps) {
  // `size` is taken out of `look` so that it does not reach the halves; this disc keeps the
  // default diameter.
  const { cm } = useTheme();
  const color = borderColor ?? cm.scrim.onsurface;
  const [left, right] = slides ?? [];
  if (!left || !right || slides.length !== 2) throw new Error("Component should contain two slides.");
  return (
    <SlideDisc borderColor={color} gapColor={color} size={DEFAULT_DRAG_CIRCLE_SIZE}>
      <DraggableSlide {...look} position="left" {...left} />
      <DraggableSlide {...look} position="right" {...right} />
    </SlideDisc>
  );
}
