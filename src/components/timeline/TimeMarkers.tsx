/*
 * Draws the fixed parts of a time strip. TimeMarkers takes the range of times, paints a background
 * with a dashed horizontal line as wide as the strip, and puts a label and a tick at each place
 * that hourMarkers returns. VerticalMarkerLine knows nothing of the range: it stands in the middle
 * of DIMENSIONS.width and lets touches through.
 */
import { StyleSheet, View } from "react-native";
import Svg, { Line } from "react-native-svg";
import { useTheme } from "@/content/theme";
import { Text } from "../text/Text";
import { SQUARE_HEIGHT, Y_POSITIONS } from "./ClipMarker";
import { DIMENSIONS, hourMarkers, stripWidth, type TimeRange } from "./timeScale";

const MIDDLE = Y_POSITIONS.horizontalMarker;
/** The hour's name begins a little before its line. */
const LABEL_SHIFT = 12;
/**
 * Kept free above and below MIDDLE, so the vertical line is broken there by a square's height plus
 * 10 points.
 */
const LINE_GAP = SQUARE_HEIGHT / 2 + 5;

/**
 * The tick's left undoes the shift of its hour, so it stands exactly on the position. The upper
 * piece is measured from the bottom edge, which fits only a parent that is DIMENSIONS.height tall.
 */
const styles = StyleSheet.create({
  hour: { position: "absolute", top: 16, width: 60 },
  tick: { position: "absolute", left: LABEL_SHIFT, top: 20, height: 164, width: 2 },
  centre: { position: "absolute", left: DIMENSIONS.width / 2 - 1, width: 2 },
  upper: { top: 5, bottom: DIMENSIONS.height - MIDDLE + LINE_GAP },
  lower: { top: MIDDLE + LINE_GAP, bottom: 5 },
});

/** The full hours, and a dashed line behind the clips. */
export function TimeMarkers({ min, max }: TimeRange) {
  const { cm } = useTheme();
  // The margins add one screen width: a range of one hour gives 720 points plus DIMENSIONS.width.
  const width = stripWidth({ min, max });
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: cm.surfacedim }]}>
      <Svg width={width} height={DIMENSIONS.height}>
        <Line
          x1={0}
          x2={width}
          y1={MIDDLE}
          y2={MIDDLE}
          stroke={cm.outline}
          strokeWidth={3}
          strokeDasharray={[5, 10]}
        />
      </Svg>
      {hourMarkers({ min, max }).map(({ position, label }) => (
        <View key={position} style={[styles.hour, { left: position - LABEL_SHIFT }]}>
          <Text
            version={2}
            preset="status"
            allowFontScaling={false}
            text={label}
            style={{ color: cm.onsurfacevariant }}
          />
          <View style={[styles.tick, { backgroundColor: cm.outline }]} />
        </View>
      ))}
    </View>
  );
}

/** The position that is being watched. */
export function VerticalMarkerLine() {
  const { cm } = useTheme();
  const color = { backgroundColor: cm.onsurface };
  return (
    <View style={[StyleSheet.absoluteFill, { pointerEvents: "none" }]}>
      <View style={[styles.centre, styles.upper, color]} />
      <View style={[styles.centre, styles.lower, color]} />
    </View>
  );
}
