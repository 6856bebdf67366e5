/*
 * Draws tiles that float over the grid while the user arranges them. Both components wrap the
 * tile's content in edit mode and place it by an Animated translation, without taking touches. The
 * held tile only reads values that its caller moves, whereas a leaving tile owns its position,
 * slides it to the goal and tells the caller through onEnd.
 */
import { useEffect, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import { moveTo } from "@/components";
import { timing } from "@/content/scales";
import type { PlacedTile } from "../types";
import { type RenderTile, TileContent } from "./GridTile";
import type { Frame } from "./layoutHelper";
import type { Cell } from "./placement";
import { TileWrapper } from "./TileWrapper";

const styles = StyleSheet.create({
  tile: { position: "absolute", top: 0, left: 0, pointerEvents: "none" },
  held: { opacity: 0.8 },
});

interface HeldTileProps {
  tile: PlacedTile;
  /** In pixels. */
  position: Animated.ValueXY;
  size: Animated.ValueXY;
  frame: Frame;
  renderTile: RenderTile;
}

/** The tile in the user's hand, above the pages. */
export function HeldTile({ tile, position, size, frame, renderTile }: HeldTileProps) {
  return (
    <Animated.View style={[styles.tile, styles.held, { transform: position.getTranslateTransform() }]}>
      <Animated.View style={{ width: size.x, height: size.y }}>
        <TileWrapper editing h={frame.height} w={frame.width}>
          <TileContent data={tile.data} editing renderTile={renderTile} />
        </TileWrapper>
      </Animated.View>
    </Animated.View>
  );
}

export interface Departure {
  readonly tile: PlacedTile;
  readonly from: Frame;
  /**
   * In the same pixels as from, since both feed the translation; not a column and row.
   */
  readonly to: Cell;
}

interface LeavingTileProps {
  departure: Departure;
  renderTile: RenderTile;
  onEnd: (departure: Departure) => void;
}

/** A tile that had to make room slides to the next page. */
export function LeavingTile({ departure, renderTile, onEnd }: LeavingTileProps) {
  const { tile, from } = departure;
  const [position] = useState(() => new Animated.ValueXY(from));
  useEffect(() => {
    const { to } = departure;
    const duration = timing.slow;
    const slide = Animated.parallel([
      moveTo(position.x, to.x, { duration }),
      moveTo(position.y, to.y, { duration }),
    ]);
    // A slide that is stopped reports finished as false, so onEnd is called only for a tile that
    // has arrived.
    slide.start(({ finished }) => finished && onEnd(departure));
    // A new onEnd or departure also stops the slide and starts it again for the full duration, so
    // the caller should keep both the same between renders.
    return () => slide.stop();
  }, [position, departure, onEnd]);
  return (
    <Animated.View
      style={[
        styles.tile,
        { width: from.width, height: from.height, transform: position.getTranslateTransform() },
      ]}
    >
      <TileWrapper editing h={from.height} w={from.width}>
        <TileContent data={tile.data} editing renderTile={renderTile} />
      </TileWrapper>
    </Animated.View>
  );
}
