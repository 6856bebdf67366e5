import { LayoutHelper } from "@/dashboard/grid/layoutHelper";
import type { PlacedTile } from "@/dashboard/types";

/** A phone's grid: cells of 120 by 160 with gaps of 4. */
export const layout = new LayoutHelper();
layout.setTileCount({ x: 3, y: 4 });
layout.setLayoutMetrics({ width: 376, height: 660 }, 4);

/**
 * Tiles as they lie, one letter each: `tilesOf("AA. C..", "B.. ...")` is two rows on two pages. They are listed as their
 * letters first appear on the pages.
 */
export function tilesOf(...rows: string[]): PlacedTile[] {
  const tiles = new Map<string, PlacedTile>();
  const pages = rows[0]?.split(" ") ?? [];
  for (const page of pages.keys()) {
    for (const [y, row] of rows.entries()) {
      for (const [x, id] of [...(row.split(" ")[page] ?? "")].entries()) {
        if (id === ".") continue;
        const known = tiles.get(id);
        const start = known ?? { x, y };
        tiles.set(id, {
          id,
          page,
          x: start.x,
          y: start.y,
          w: x - start.x + 1,
          h: y - start.y + 1,
          data: { created: "", id, type: "plug", props: {} },
          locationId: "home",
        });
      }
    }
  }
  return [...tiles.values()];
}
