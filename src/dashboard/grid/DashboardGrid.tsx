import { compareStructural } from "mobx";
import { observer } from "mobx-react-lite";
import { type Ref, useDeferredValue, useEffect, useImperativeHandle, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useLatest } from "@/common/useLatest";
import { useOnChange } from "@/common/useOnChange";
import { Draggable } from "@/components";
import { giveUpHolds } from "@/components/draggable/holdRecognizer";
import { usePager } from "@/components/pager/usePager";
import { logger } from "@/core/logger";
import { useStores } from "@/core/rootStore";
import { ScrollView } from "@/platform/scroll";
import type { PlacedTile } from "../types";
import { GridTile, type RenderTile } from "./GridTile";
import { GridEditor } from "./gridEditor";
import { HeldTile } from "./HeldTile";
import { LayoutHelper } from "./layoutHelper";
import { PageDots } from "./PageDots";
import { fitTiles, getPageCount, sortTilesByPosition } from "./placement";
import { keepSideways, turnSideways } from "./sideways";
import { TilePositions } from "./tilePositions";
import { useGridArea } from "./useGridArea";
import { usePendingTiles } from "./usePendingTiles";
import { useTileArranging } from "./useTileArranging";
import { useTileDrag } from "./useTileDrag";

/** Far from all pages. */
const NO_PAGE = Number.NEGATIVE_INFINITY;

export interface DashboardGridHandle {
  hasUnsavedChanges(): boolean;
  saveChanges(): void;
}

export interface DashboardGridProps {
  ref?: Ref<DashboardGridHandle>;
  editMode: boolean;
  tileCountX?: number;
  tileCountY?: number;
  /** The tiles have another arrangement on a phone on its side. */
  isSideways?: boolean;
  renderTile: RenderTile;
  /** The screen is in front. Behind others it may have another size for a while. */
  isFocused?: boolean;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // From the end of the last page: a browser puts it there.
  tiles: { position: "absolute", top: 0, bottom: 0, right: 0 },
});

/** The tiles of the selected location, page by page; in edit mode the user arranges them. */
export const DashboardGrid = observer(function DashboardGrid(props: DashboardGridProps) {
  const { dashboardStore } = useStores();
  // Each location has a grid of its own, so that nothing of one is left in the other.
  return <LocationGrid key={dashboardStore.selectedLocationId} {...props} />;
});

/** The order in which keys and screen readers go through the tiles; it doesn't change while the user arranges them. */
function rankTiles(tiles: readonly PlacedTile[]): ReadonlyMap<string, number> {
  const sorted = sortTilesByPosition([...tiles]).sort((a, b) => a.page - b.page);
  return new Map(sorted.map(({ id }, rank) => [id, rank]));
}

const LocationGrid = observer(function LocationGrid(props: DashboardGridProps) {
  const { editMode, renderTile, isFocused = true, isSideways = false } = props;
  const { dashboardStore } = useStores();
  const { selectedLocationId, selectedLocationTiles } = dashboardStore;
  const columns = props.tileCountX || 3;
  const rows = props.tileCountY || 4;

  const [layout] = useState(() => new LayoutHelper());
  layout.setTileCount({ x: columns, y: rows });
  const { area, viewProps } = useGridArea(layout, isFocused);
  const { width = 0, height = 0 } = area ?? {};

  const stored = useMemo(() => {
    const kept = isSideways ? turnSideways(selectedLocationTiles) : selectedLocationTiles;
    return fitTiles(kept, { tileCount: { x: columns, y: rows } });
  }, [selectedLocationTiles, isSideways, columns, rows]);
  const ranks = useMemo(() => rankTiles(stored), [stored]);
  const [editor] = useState(() => new GridEditor(layout));
  const { heldTile, tiles = stored } = editor;
  const pageCount = editor.tiles ? editor.pageCount : getPageCount(tiles);
  useOnChange(editMode, () => (editMode ? editor.start(stored) : editor.stop()));
  useOnChange(stored, () => editor.followStore(stored));
  useOnChange(`${columns} ${rows}`, () => editor.followStore(stored));
  useEffect(() => () => editor.stop(), [editor]);

  const pager = usePager(pageCount, width);
  const { currentPage } = pager;
  // biome-ignore lint/correctness/useExhaustiveDependencies: in another grid all tiles are at their places at once.
  const positions = useMemo(() => new TilePositions(), [columns, rows]);
  const drag = useTileDrag({ editor, layout, positions, pager, width });
  const arranging = useTileArranging(editor, pager);
  usePendingTiles(layout, currentPage, editMode);

  // A page behind others can't be turned.
  const newTilePage = isFocused && area && stored.find(({ id }) => id === dashboardStore.newTileId)?.page;
  const showNewTile = useLatest((page: number) => {
    dashboardStore.setNewTileId();
    if (page !== currentPage) pager.goTo(page);
  });
  useEffect(() => {
    if (typeof newTilePage === "number") showNewTile(newTilePage);
  }, [newTilePage, showNewTile]);

  // The page in front comes first, those beside it when there is time.
  const settledPage = useDeferredValue(currentPage, NO_PAGE);
  const settledEditMode = useDeferredValue(editMode);
  const isNear = ({ page }: PlacedTile) =>
    page === currentPage || (page < pageCount && Math.abs(page - settledPage) <= 1);
  const shown = tiles.filter(isNear).sort((a, b) => (ranks.get(a.id) ?? 0) - (ranks.get(b.id) ?? 0));

  const hasUnsavedChanges = () => editor.tiles !== undefined && !compareStructural(editor.tiles, stored);
  const saveChanges = () => {
    if (!editor.tiles) {
      logger.debug("saveChanges() - Nothing to save");
      return;
    }
    if (!selectedLocationId) {
      logger.error("Cannot set tiles, no selected location");
      return;
    }
    logger.debug("saveChanges() - Saving tiles");
    const others = dashboardStore.tiles.filter((tile) => !selectedLocationTiles.includes(tile));
    const arranged = isSideways ? keepSideways(editor.tiles, selectedLocationTiles) : editor.tiles;
    dashboardStore.setTiles([...others, ...arranged]);
  };
  useImperativeHandle(props.ref, () => ({ hasUnsavedChanges, saveChanges }));

  const renderGridTile = (tile: PlacedTile) => {
    const { x, ...frame } = layout.frameOf(tile);
    return (
      <GridTile
        key={tile.id}
        x={tile.page * width + x}
        {...frame}
        arranging={arranging}
        editing={tile.page === currentPage ? editMode : settledEditMode}
        isHeld={tile === heldTile}
        isOnTop={tile.id === editor.topId}
        positions={positions}
        renderTile={renderTile}
        tile={tile}
      />
    );
  };

  return (
    <View style={styles.fill}>
      <View {...viewProps} style={styles.fill} testID="dashboard_grid">
        {area && (
          <Draggable {...drag.handlers} style={styles.fill}>
            <ScrollView
              horizontal
              onScroll={pager.onScroll}
              onScrollBeginDrag={giveUpHolds}
              pagingEnabled
              ref={pager.scrollView}
              scrollEnabled={!heldTile}
              scrollEventThrottle={16}
              showsHorizontalScrollIndicator={false}
            >
              {Array.from({ length: pageCount }, (_, page) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place.
                <View key={page} style={{ width, height }} />
              ))}
              {/* One layer for all pages, so that a tile can go from one to the next. */}
              <View style={[styles.tiles, { width: width * pageCount }]}>{shown.map(renderGridTile)}</View>
            </ScrollView>
            {heldTile && (
              <HeldTile
                frame={layout.frameOf(heldTile)}
                position={drag.heldPosition}
                renderTile={renderTile}
                size={drag.heldSize}
                tile={heldTile}
              />
            )}
          </Draggable>
        )}
      </View>
      <PageDots count={pageCount} current={currentPage} />
    </View>
  );
});
