/*
 * Draws a slightly see-through copy of a tile whose place and size are Animated values owned by
 * the caller. The outer view moves and the inner one resizes, and touches pass through both to
 * what lies below.
 */
import { Animated, StyleSheet } from "react-native";
import type { PlacedTile } from "../types";
import { type RenderTile, TileContent } from "./GridTile";
import type { Frame } from "./layoutHelper";
import { TileWrapper } from "./TileWrapper";

const styles = StyleSheet.create({
  tile: { position: "absolute", top: 0, left: 0, opacity: 0.8, pointerEvents: "none" },
});

interface HeldTileProps {
  tile: PlacedTile;
  /**
   * Only width and height are read; the place comes from position.
   */
  frame: Frame;
  /** In pixels; they follow the finger without drawing the tile anew. */
  position: Animated.ValueXY;
  size: Animated.ValueXY;
  renderTile: RenderTile;
}

/** The tile in the user's hand, above the pages. */
export function HeldTile({ tile, frame, position, size, renderTile }: HeldTileProps) {
  return (
    <Animated.View style={[styles.tile, { transform: position.getTranslateTransform() }]}>
      <Animated.View style={{ width: size.x, height: size.y }}>
        <TileWrapper editing h={frame.height} w={frame.width}>
          <TileContent data={tile.data} editing renderTile={renderTile} />
        </TileWrapper>
      </Animated.View>
    </Animated.View>
  );
}
