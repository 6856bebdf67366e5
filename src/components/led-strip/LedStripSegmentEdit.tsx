import { StyleSheet, View, type ViewStyle } from "react-native";
import { toggled } from "@/common/toggled";
import { useTheme } from "@/content/theme";
import { getColorContrast } from "@/core/colors";
import { translate } from "@/core/i18n";
import { Touchable } from "../pressable/Touchable";

export interface LedStripSegmentEditProps {
  /** The colour of each segment. */
  segments?: readonly (string | undefined)[];
  /** In the order in which they were selected. */
  selectedSegments?: readonly number[];
  setSelectedSegments: (change: (selected: number[]) => number[]) => void;
  /** How many segments the strip has. With 16, the first stands above the loop of the others. */
  variant?: 15 | 16;
}

const WIDTH = 343;
const CELL = { width: 48, height: 39 };
const ROUND = 19.5;

const topLeft: ViewStyle = { borderTopLeftRadius: ROUND };
const topRight: ViewStyle = { borderTopRightRadius: ROUND };
const bottomLeft: ViewStyle = { borderBottomLeftRadius: ROUND };
const bottomRight: ViewStyle = { borderBottomRightRadius: ROUND };

/** Column and row of each segment: from the middle of the top around to the right, the strip's two ends apart. */
const PLACES: readonly (readonly [column: number, row: number, corner?: ViewStyle])[] = [
  [3, 0, { ...topLeft, ...topRight }],
  [3, 1, bottomLeft],
  [4, 1],
  [5, 1],
  [6, 1, topRight],
  [6, 2],
  [6, 3, bottomRight],
  [5, 3],
  [4, 3],
  [3, 3],
  [2, 3],
  [1, 3],
  [0, 3, bottomLeft],
  [0, 2],
  [0, 1, topLeft],
  [1, 1],
];
/** Where the strip starts when no segment leads to it. */
const START = { ...topLeft, ...bottomLeft };

const styles = StyleSheet.create({
  frame: { alignItems: "center", justifyContent: "center" },
  // As wide as there is room, and never wider than drawn.
  picture: { width: "100%", maxWidth: WIDTH },
  cell: { position: "absolute", alignItems: "center", justifyContent: "center", borderWidth: 0.5 },
  dot: { width: 12, height: 12, borderRadius: 6 },
});

const share = (length: number, whole: number) => `${(100 * length) / whole}%` as const;

/** A light strip as a loop whose segments are selected one by one. No page shows it. */
export function LedStripSegmentEdit(props: LedStripSegmentEditProps) {
  const { selectedSegments = [], setSelectedSegments, variant = 15 } = props;
  const { cm } = useTheme();
  const { accent7, accent11 } = cm.accent;
  const rows = variant === 16 ? 4 : 3;
  const height = 40 * rows;
  const first = 16 - variant;
  return (
    <View style={[styles.frame, { height }]}>
      <View style={[styles.picture, { aspectRatio: WIDTH / height }]}>
        {PLACES.map(([column, row, corner], index) => {
          if (index < first) return null;
          const color =
            (props.segments ? props.segments[index] : [accent7, accent11][index % 2]) || undefined;
          const fill = color ?? cm.outlinevariant;
          const isSelected = selectedSegments.includes(index);
          return (
            <Touchable
              accessibilityLabel={translate("deepTiles.ledStripPatternSelect.segment", {
                number: index + 1 - first,
              })}
              accessibilityRole="checkbox"
              accessibilityState={{ checked: isSelected }}
              // biome-ignore lint/suspicious/noArrayIndexKey: a segment is its place.
              key={index}
              onPress={() => setSelectedSegments((selected) => toggled(selected, index))}
              style={[
                styles.cell,
                {
                  left: share(49 * column + 0.5, WIDTH),
                  top: share(40 * (row - first) + 0.5, height),
                  width: share(CELL.width, WIDTH),
                  height: share(CELL.height, height),
                  backgroundColor: fill,
                  borderColor: cm.surface,
                },
                index === 1 && variant === 15 ? START : corner,
              ]}
              testID={`segment-${index}`}
            >
              {isSelected && <View style={[styles.dot, { backgroundColor: getColorContrast(fill) }]} />}
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}
