/*
 * Draws a disc as a gauge: its colour shows up to the level and a darker shade covers the rest.
 * The geometry here turns a canvas y into a distance from the disc's top, that distance into a
 * percentage, and a percentage back into a distance. `useFill` takes these conversions and hands
 * back the level, the animated values and the drag callbacks, which `useDragArea` then ties to
 * touches in the surrounding canvas. `ValueStepper` changes the level through `step`, so both ways
 * of input meet in `useFill`.
 */
import { Animated, StyleSheet, View } from "react-native";
import { clamp } from "@/common/clamp";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { getColorContrast, isColorBright, isValidHex } from "@/core/colors";
import { translate } from "@/core/i18n";
import { formatPercent } from "@/core/numbers";
import type { ScrollViewRef } from "@/platform/scroll";
import { Icon } from "../icon/Icon";
import { Text } from "../text/Text";
import { useDragArea } from "./DragCanvas";
import { type LevelReports, useFill } from "./useFill";
import { ValueStepper } from "./ValueStepper";

export interface SliderEntry extends LevelReports {
  /** In percent. */
  value: number;
  /** The lowest level that a finger can set. */
  minValue?: number;
  /** "#rrggbb"; anything else means white. */
  backgroundColor?: string;
  borderColor?: string;
  topContent?: string;
  centerContent?: IconName;
  /** The level, unless given. */
  bottomContent?: string;
}

interface CenterSliderProps {
  /** The disc's centre in the canvas around, on both axes. */
  centerOfSvg: number;
  innerRadius: number;
  /** The first one shows. */
  sliders: readonly SliderEntry[];
  scrollViewRef?: ScrollViewRef;
}

/**
 * Straddles the edge of the disc: with a radius of 72 the line runs from 68.5 to 75.5, as the
 * border's box stands out by 3.5.
 */
const BORDER = 7;
/** The column of texts is as much lower than the disc. */
const COLUMN = 10 / 11;
/** Below, the grip would lie on the edge. */
const LOWEST_GRIP = 5;

const styles = StyleSheet.create({
  disc: { position: "absolute", pointerEvents: "none" },
  glass: { ...StyleSheet.absoluteFill, overflow: "hidden" },
  /** Over what is empty. */
  shade: { position: "absolute", top: 0, left: 0, right: 0, height: "100%", opacity: 0.3 },
  border: { position: "absolute", inset: -BORDER / 2, borderWidth: BORDER },
  grip: {
    position: "absolute",
    top: BORDER / 2,
    width: 20,
    height: 3,
    borderRadius: 1.5,
    alignSelf: "center",
  },
  column: { position: "absolute", alignSelf: "center", alignItems: "center", justifyContent: "space-evenly" },
  icon: { height: "40%", justifyContent: "center" },
  line: { textAlign: "center" },
});

/** A level in the middle of a ring, drawn up and down anywhere on the disc. Lies in the ring's `DragCanvas`. */
export function CenterSlider({ centerOfSvg, innerRadius, sliders, scrollViewRef }: CenterSliderProps) {
  // With an empty list `entry` is undefined, so no disc is drawn and no drag area is set up.
  const [entry] = sliders;
  return (
    entry && <Fill center={centerOfSvg} entry={entry} radius={innerRadius} scrollViewRef={scrollViewRef} />
  );
}

interface FillProps {
  entry: SliderEntry;
  center: number;
  radius: number;
  scrollViewRef?: ScrollViewRef;
}

function Fill({ entry, center, radius, scrollViewRef }: FillProps) {
  const { cm, iconSizes, spacing, v2 } = useTheme();
  const height = 2 * radius;
  // Distance from the disc's top, held on the disc. With a centre of 100 and a radius of 50, a y
  // of 75 gives 25, and a y of 170 gives 100 rather than 120.
  const lineAt = (y: number) => clamp(y - (center - radius), 0, height);
  const { level, line, opacity, grip, drag, step } = useFill({
    ...entry,
    dimmed: 0.7,
    // Level 100 puts the line at the top and level 0 at the bottom, so percentages and y run in
    // opposite directions. `levelAt` undoes this and must change with it, or the line would part
    // from the finger.
    lineOf: (percent) => (height * (100 - percent)) / 100,
    lineAt,
    levelAt: (y) => Math.round(100 - (lineAt(y) * 100) / height),
  });
  useDragArea({
    ...drag,
    // A drag begins on the round disc, not in the corners of the square around it.
    contains: ({ x, y }) => Math.hypot(x - center, y - center) <= radius,
    maxY: center + height,
    scrollViewRef,
  });

  const given = entry.backgroundColor ?? "";
  // The theme colour is cut to "#rrggbb", the same form that a valid entry has, before the
  // contrast and brightness are worked out from it.
  const backgroundColor = isValidHex(given) ? given : cm.neutral.neutral1.slice(0, 7);
  const color = getColorContrast(backgroundColor, cm.neutral.neutral1, cm.neutral.neutral9);
  const borderColor = isColorBright(backgroundColor) ? cm.neutral.neutral2 : entry.borderColor;
  const round = { borderRadius: radius };
  const side = height * COLUMN;
  const column = { width: side, height: side, top: (height - side) / 2, paddingVertical: spacing.sizes[3] };
  // An empty string counts as given and leaves the line blank; without a text the line follows the
  // level during a drag.
  const bottomContent = entry.bottomContent ?? formatPercent(level);
  // The shade is as high as the disc and moves by `line - height`. At level 100 it lies wholly
  // above and is clipped away, at level 0 it covers everything, and at level 25 with a height of
  // 200 it moves by -50 and covers the upper 150.
  return (
    <View style={[styles.disc, { top: center - radius, left: center - radius, width: height, height }]}>
      <View style={[styles.glass, round, { backgroundColor }]}>
        <Animated.View
          style={[
            styles.shade,
            {
              backgroundColor: cm.neutral.neutral9,
              transform: [{ translateY: Animated.subtract(line, height) }],
            },
          ]}
        />
      </View>
      <View style={[styles.border, { borderColor, borderRadius: radius + BORDER / 2 }]} />
      {level >= LOWEST_GRIP && (
        <Animated.View
          style={[styles.grip, { backgroundColor: color, opacity: grip, transform: [{ translateY: line }] }]}
        />
      )}
      <Animated.View style={[styles.column, column, { opacity }]}>
        <Text
          version={2}
          preset="subtitle"
          style={[styles.line, v2.typography.styles.semiBold, { color }]}
          text={entry.topContent}
        />
        <View style={styles.icon}>
          {entry.centerContent && (
            <Icon
              accent={cm.onsurfacevariant}
              color={color}
              name={entry.centerContent}
              size={iconSizes.sizes[8]}
            />
          )}
        </View>
        <Text version={2} preset="status" style={[styles.line, { color }]} text={bottomContent} />
      </Animated.View>
      <ValueStepper
        min={entry.minValue}
        name={entry.topContent || translate("deepTiles.light.brightness")}
        onStep={step}
        text={bottomContent}
        value={level}
      />
    </View>
  );
}
