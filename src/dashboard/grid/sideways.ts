import type { PlacedTile } from "../types";

/** The tiles as they lie on a phone on its side, whose grid is wide and low. */
export const turnSideways = (tiles: readonly PlacedTile[]): readonly PlacedTile[] =>
  tiles.map(({ sideways, ...tile }) => ({ ...tile, ...sideways }));

/** Keeps what was arranged on a phone on its side, and leaves the upright places as they are. */
export function keepSideways(arranged: readonly PlacedTile[], upright: readonly PlacedTile[]): PlacedTile[] {
  const known = new Map(upright.map((tile) => [tile.id, tile]));
  return arranged.map((tile) => {
    const { x, y, w, h, page } = tile;
    return { ...(known.get(tile.id) ?? tile), sideways: { x, y, w, h, page } };
  });
}
