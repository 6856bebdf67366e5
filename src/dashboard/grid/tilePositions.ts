import { Animated } from "react-native";

import { moveTo } from "@/components/motion";
import { timing } from "@/content/scales";
import type { Cell } from "./placement";

interface Position {
  readonly value: Animated.ValueXY;
  /** Where the tile is or goes; nothing while it is out of its place. */
  goal?: Cell;
}

/** Where each tile is drawn, in pixels from the first page's corner. */
export class TilePositions {
  private readonly positions = new Map<string, Position>();

  /** A tile that is new begins at its place. */
  of(tileId: string, place: Cell): Animated.ValueXY {
    const known = this.positions.get(tileId);
    if (known) return known.value;
    const value = new Animated.ValueXY(place);
    this.positions.set(tileId, { value, goal: place });
    return value;
  }

  /** It is drawn no more. When it comes back it is new again: its place may be another, and its way there was cut off. */
  forget(tileId: string): void {
    this.positions.delete(tileId);
  }

  /** Where the user has dropped it; it goes to its place from there. */
  drop(tileId: string, place: Cell): void {
    const position = this.positions.get(tileId);
    if (!position) return;
    position.value.setValue(place);
    position.goal = undefined;
  }

  glide(tileId: string, place: Cell): void {
    const position = this.positions.get(tileId);
    if (!position || (position.goal?.x === place.x && position.goal.y === place.y)) return;
    position.goal = place;
    const { x, y } = position.value;
    const duration = timing.quick;
    Animated.parallel([moveTo(x, place.x, { duration }), moveTo(y, place.y, { duration })]).start();
  }
}
