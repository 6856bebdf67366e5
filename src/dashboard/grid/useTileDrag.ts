import { useEffect, useRef, useState } from "react";
import { Animated } from "react-native";
import type { DragReport } from "@/components/draggable/Draggable";
import type { Pager } from "@/components/pager/usePager";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import type { PlacedTile } from "../types";
import type { GridEditor } from "./gridEditor";
import type { LayoutHelper } from "./layoutHelper";
import { PaginationHelper } from "./paginationHelper";
import {
  type Cell,
  calculateDropPosition,
  calculateResizeDimensions,
  getTilesForPage,
  type ResizeStart,
  snapToNearestSize,
} from "./placement";
import type { TilePositions } from "./tilePositions";

/** Where a tile takes the finger that resizes it, from its bottom right corner. */
export const RESIZE_AREA = 40;
const MOVE_HOLD = 150;
const RESIZE_HOLD = 50;
const PAGE_PAUSE = 1500;

/** What the finger came down on. */
interface Grip {
  tile: PlacedTile;
  /** From the tile's top left corner. */
  offset: Cell;
  /** Set when the finger is on the tile's resize mark. */
  resizing?: ResizeStart;
  /** The last thing heard of the finger. */
  report?: DragReport;
}

interface TileDragOptions {
  editor: GridEditor;
  layout: LayoutHelper;
  positions: TilePositions;
  pager: Pager;
  /** Of a page. */
  width: number;
}

/** Lets the finger move and resize the tiles of the page that is shown, and take them to the pages beside. */
export function useTileDrag({ editor, layout, positions, pager, width }: TileDragOptions) {
  const grip = useRef<Grip>(undefined);
  const [pagination] = useState(() => new PaginationHelper());
  /** Of the tile in the user's hand, in pixels of what is in view. */
  const [heldPosition] = useState(() => new Animated.ValueXY());
  const [heldSize] = useState(() => new Animated.ValueXY());

  useEffect(() => {
    pagination.setChangePageHandler((toNext) => {
      const page = pager.currentPage + (toNext ? 1 : -1);
      // At the outer edges, a tile that rests is there to stay.
      if (page < 0 || page >= editor.pageCount) return false;
      editor.leavePage();
      pagination.setEnabled(false, PAGE_PAUSE);
      pager.goTo(page);
      return true;
    });
  });
  useEffect(() => () => pagination.dispose(), [pagination]);

  function findGrip({ x, y }: Cell): Grip | undefined {
    for (const tile of getTilesForPage(editor.tiles ?? [], pager.currentPage)) {
      const frame = layout.frameOf(tile);
      const offset = { x: x - frame.x, y: y - frame.y };
      const { width: startW, height: startH } = frame;
      if (offset.x <= 0 || offset.y <= 0 || offset.x >= startW || offset.y >= startH) continue;
      const isOnMark = offset.x > startW - RESIZE_AREA && offset.y > startH - RESIZE_AREA;
      return {
        tile,
        offset,
        resizing: isOnMark ? { dragStartX: 0, dragStartY: 0, startW, startH } : undefined,
      };
    }
    return undefined;
  }

  function resize(start: ResizeStart, { x, y }: DragReport): void {
    const size = calculateResizeDimensions(x, y, start, layout);
    heldSize.setValue({ x: size.w, y: size.h });
    if (editor.resizeTo(snapToNearestSize(size, layout))) Analytics.logEvent(AnalyticsEvent.RESIZE_TILE_TAP);
  }

  function move({ tile, offset }: Grip, { grabX, grabY }: DragReport): Cell {
    const corner = { x: grabX - offset.x, y: grabY - offset.y };
    heldPosition.setValue(corner);
    editor.moveTo(calculateDropPosition(tile, corner.x, corner.y, layout), pager.currentPage);
    return corner;
  }

  return {
    heldPosition,
    heldSize,
    handlers: {
      longPressDelay: (point: Cell) => {
        grip.current = findGrip(point);
        return grip.current && (grip.current.resizing ? RESIZE_HOLD : MOVE_HOLD);
      },
      isMouseReady: true,
      onDragStart: () => {
        if (!grip.current) return;
        const { tile } = grip.current;
        const frame = layout.frameOf(tile);
        heldPosition.setValue(frame);
        heldSize.setValue({ x: frame.width, y: frame.height });
        editor.hold(tile);
      },
      onDrag: (report: DragReport) => {
        if (!grip.current) return;
        grip.current.report = report;
        if (grip.current.resizing) {
          resize(grip.current.resizing, report);
          return;
        }
        move(grip.current, report);
        pagination.handleDrag(report.grabX, width);
      },
      onDragEnd: () => {
        const held = grip.current;
        grip.current = undefined;
        // Where edit mode has ended meanwhile, the tile is at its place again.
        if (held?.report && !held.resizing && held.tile.id === editor.heldId) {
          // The page may have turned under a finger that rested.
          const { x, y } = move(held, held.report);
          positions.drop(held.tile.id, { x: pager.offset.current + x, y });
        }
        pagination.handleDrag(-1, -1);
        editor.release(held?.resizing !== undefined);
      },
    },
  };
}
