import { useMemo } from "react";
import { useLatest } from "@/common/useLatest";
import type { Pager } from "@/components/pager/usePager";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { useStores } from "@/core/rootStore";
import type { PlacedTile } from "../types";
import type { GridEditor } from "./gridEditor";

/** What the user can do with a tile in edit mode without dragging it; counted in cells. */
export interface TileArranging {
  move(tile: PlacedTile, columns: number, rows: number): void;
  resize(tile: PlacedTile, columns: number, rows: number): void;
  remove(tile: PlacedTile): void;
}

/** It stays the same object, so that no tile is drawn anew for it. */
export function useTileArranging(editor: GridEditor, pager: Pager): TileArranging {
  const { dashboardStore } = useStores();
  const goTo = useLatest(pager.goTo);

  return useMemo(
    () => ({
      move: (tile, x, y) => {
        const page = editor.moveBy(tile, { x, y });
        if (page !== tile.page) goTo(page);
      },
      resize: (tile, w, h) => {
        if (editor.resizeBy(tile, { w, h })) Analytics.logEvent(AnalyticsEvent.RESIZE_TILE_TAP);
      },
      remove: (tile) => {
        Analytics.logEvent(AnalyticsEvent.REMOVE_TILE_TAP);
        editor.remove(tile);
        dashboardStore.removeKeepAwakeDeviceId(tile.data.id);
      },
    }),
    [editor, goTo, dashboardStore],
  );
}
