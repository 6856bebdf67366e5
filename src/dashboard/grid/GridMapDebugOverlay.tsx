import { type Ref, useImperativeHandle, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import type { Cell, Size } from "./placement";

type Area = Cell & Size;

interface GridMapDebugOverlayHandle {
  setActiveArea(area: Area | undefined): void;
}

interface GridMapDebugOverlayProps {
  ref?: Ref<GridMapDebugOverlayHandle>;
  tileCountX: number;
  tileCountY: number;
}

const styles = StyleSheet.create({
  map: { position: "absolute", top: 5, right: 5, bottom: 5, left: 5, pointerEvents: "none" },
  row: { flex: 1, flexDirection: "row" },
  block: { flex: 1, margin: 5 },
  active: { opacity: 0.6 },
});

/**
 * For whoever works on the grid, on no page by itself: put it over the pages, and it shows the cells and where a tile
 * would land.
 */
export function GridMapDebugOverlay({ ref, tileCountX, tileCountY }: GridMapDebugOverlayProps) {
  const { cm } = useTheme();
  const [area, setActiveArea] = useState<Area>();
  useImperativeHandle(ref, () => ({ setActiveArea }), []);
  if (!area) return null;

  const isActive = (x: number, y: number) =>
    x >= area.x && x < area.x + area.w && y >= area.y && y < area.y + area.h;
  return (
    <View style={styles.map}>
      {Array.from({ length: tileCountY }, (_row, y) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place.
        <View key={y} style={styles.row}>
          {Array.from({ length: tileCountX }, (_cell, x) => (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place.
              key={x}
              style={[
                styles.block,
                isActive(x, y) && [styles.active, { backgroundColor: cm.accent.accent1 }],
              ]}
            />
          ))}
        </View>
      ))}
    </View>
  );
}
