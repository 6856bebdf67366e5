import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";

const styles = StyleSheet.create({ room: { flexGrow: 1, flexBasis: 0, alignItems: "center" } });

/** A smaller picture tells nothing. */
export const MIN_PICTURE_SIDE = 64;

interface YieldingPictureProps {
  /** Of the picture, where the texts leave that much. */
  side: number;
  /** Between the parts of the page, which fills its screen. */
  gap: number;
  children: (side: number) => ReactNode;
}

/**
 * A picture that takes no more than the texts of its page leave. The gap to them is a part of it, so that nothing is taken
 * where there is no room.
 */
export function YieldingPicture({ side, gap, children }: YieldingPictureProps) {
  const [left, setLeft] = useState(side);
  // Layouts are told in whole points.
  const fitting = left > side - 1 ? side : left;
  return (
    <View
      onLayout={({ nativeEvent }) => setLeft(nativeEvent.layout.height - gap)}
      style={[styles.room, { maxHeight: side + gap, marginBottom: -gap }]}
    >
      {fitting >= MIN_PICTURE_SIDE && children(fitting)}
    </View>
  );
}
