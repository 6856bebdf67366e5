import { compareStructural } from "mobx";
import { observer } from "mobx-react-lite";
import { type Ref, useDeferredValue, useImperativeHandle, useMemo, useState } from "react";
import { type LayoutRectangle, StyleSheet, useWindowDimensions, View } from "react-native";
import { Draggable } from "@/components";
import { giveUpHolds } from "@/components/draggable/holdRecognizer";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { logger } from "@/core/logger";
import { useLatest, useOnChange } from "@/devices/control/useOnChange";
import { ScrollView } from "@/platform/scroll";
import type { PlacedTile } from "../types";
import { useStores } from "../useStores";
import { type Departure, HeldTile, LeavingTile } from "./FloatingTile";
import { GridTile, type RenderTile, type TileArranging } from "./GridTile";
import { GridEditor } from "./gridEditor";
import { LayoutHelper } from "./layoutHelper";
import { PageDots } from "./PageDots";
import { fitTiles, getPageCount, getTilesForPage } from "./placement";
import { TilePositions } from "./tilePositions";
import { usePager } from "./usePager";
import { usePendingTiles } from "./usePendingTiles";
import { useTileDrag } from "./useTileDrag";

/** Between the cells and around them, in pixels. */
const MARGIN = 4;

export interface DashboardGridHandle {
  hasUnsavedChanges(): boolean;
  saveChanges(): void;
}

export interface DashboardGridProps {
  ref?: Ref<DashboardGridHandle>;
  editMode: boolean;
  tileCountX?: number;
  tileCountY?: number;
  renderTile: RenderTile;
  /** The screen is in front. Behind others it may have another size for a while. */
  isFocused?: boolean;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

/** The tiles of the selected location, page by page; in edit mode the user arranges them. */
export const DashboardGrid = observer(function DashboardGrid(props: DashboardGridProps) {
  const { dashboardStore } = useStores();
  // Each location has a grid of its own, so that nothing of one is left in the other.
  return <LocationGrid key={dashboardStore.selectedLocationId} {...props} />;
});

const LocationGrid = observer(function LocationGrid(props: DashboardGridProps) {
  const { editMode, renderTile, isFocused = true } = props;
  const { dashboardStore } = useStores();
  const { selectedLocationId, selectedLocationTiles } = dashboardStore;
  const columns = props.tileCountX || 3;
  const rows = props.tileCountY || 4;

  const [layout] = useState(() => new LayoutHelper());
  layout.setTileCount({ x: columns, y: rows });
  const [container, setContainer] = useState<LayoutRectangle>();
  const { width = 0, height = 0 } = container ?? {};

  const stored = useMemo(
    () => fitTiles(selectedLocationTiles, { tileCount: { x: columns, y: rows } }),
    [selectedLocationTiles, columns, rows],
  );
  const makeDepartures = useLatest((before: readonly PlacedTile[], after: readonly PlacedTile[]) =>
    showDepartures(before, after),
  );
  const [editor] = useState(() => new GridEditor(layout, makeDepartures));
  const tiles = editor.tiles ?? stored;
  const pageCount = editor.tiles ? editor.pageCount : getPageCount(tiles);
  useOnChange(editMode, () => (editMode ? editor.start(stored) : editor.stop()));
  useOnChange(stored, () => editor.followStore(stored));

  const pager = usePager(pageCount, width);
  const { currentPage } = pager;
  usePendingTiles(layout, currentPage, editMode);
  // The page in front comes first, those beside it when there is time.
  const settledPage = useDeferredValue<number | undefined>(currentPage, undefined);
  const isBuilt = (page: number) =>
    page === currentPage || (settledPage !== undefined && Math.abs(page - settledPage) <= 1);

  // biome-ignore lint/correctness/useExhaustiveDependencies: in another grid all tiles are at their places at once.
  const positions = useMemo(() => new TilePositions(), [columns, rows]);
  const drag = useTileDrag({ editor, layout, positions, pager, width });
  const { heldTile } = editor;

  const windowWidth = useWindowDimensions().width;
  const [departures, setDepartures] = useState<readonly Departure[]>([]);
  const endDeparture = useLatest((ended: Departure) =>
    setDepartures((known) => known.filter((departure) => departure !== ended)),
  );
  function showDepartures(before: readonly PlacedTile[], after: readonly PlacedTile[]): void {
    const pages = new Map(after.map(({ id, page }) => [id, page]));
    const leaving = before.filter(({ id, page }) => page === currentPage && pages.get(id) !== currentPage);
    if (leaving.length === 0) return;
    const places = new Map(after.map((tile) => [tile.id, layout.frameOf(tile)]));
    setDepartures((known) => [
      ...known,
      ...leaving.map((tile) => {
        const { x = 0, y = 0 } = places.get(tile.id) ?? {};
        return { tile, from: layout.frameOf(tile), to: { x: windowWidth + x, y } };
      }),
    ]);
  }

  const latestArranging: TileArranging = {
    move: (tile, x, y) => {
      const page = editor.moveBy(tile, { x, y });
      if (page !== currentPage) pager.goTo(page);
    },
    resize: (tile, w, h) => {
      if (editor.resizeBy(tile, { w, h })) Analytics.logEvent(AnalyticsEvent.RESIZE_TILE_TAP);
    },
    remove: (tile) => {
      Analytics.logEvent(AnalyticsEvent.REMOVE_TILE_TAP);
      editor.remove(tile);
      dashboardStore.removeKeepAwakeDeviceId(tile.data.id);
    },
  };
  const move = useLatest(latestArranging.move);
  const resize = useLatest(latestArranging.resize);
  const remove = useLatest(latestArranging.remove);
  const arranging = useMemo(() => ({ move, resize, remove }), [move, resize, remove]);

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
    dashboardStore.setTiles([...others, ...editor.tiles]);
  };
  useImperativeHandle(props.ref, () => ({ hasUnsavedChanges, saveChanges }));

  const measure = (area: LayoutRectangle) => {
    if (!isFocused && container) return;
    layout.setLayoutMetrics(area, MARGIN);
    setContainer(area);
  };

  return (
    <View style={styles.fill}>
      <View onLayout={({ nativeEvent }) => measure(nativeEvent.layout)} style={styles.fill}>
        {container && (
          <Draggable {...drag.handlers} style={styles.fill}>
            <ScrollView
              horizontal
              onScroll={pager.onScroll}
              onScrollBeginDrag={giveUpHolds}
              pagingEnabled
              ref={pager.scrollView}
              scrollEnabled={!heldTile}
              showsHorizontalScrollIndicator={false}
            >
              {Array.from({ length: pageCount }, (_, page) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place.
                <View key={page} style={{ width, height }}>
                  {isBuilt(page) &&
                    getTilesForPage(tiles, page).map((tile) => (
                      <GridTile
                        key={tile.id}
                        {...layout.frameOf(tile)}
                        arranging={arranging}
                        editing={editMode}
                        isHeld={tile === heldTile}
                        isOnTop={tile.id === drag.topTileId}
                        positions={positions}
                        renderTile={renderTile}
                        tile={tile}
                      />
                    ))}
                </View>
              ))}
            </ScrollView>
            {departures.map((departure) => (
              <LeavingTile
                key={departure.tile.id}
                departure={departure}
                onEnd={endDeparture}
                renderTile={renderTile}
              />
            ))}
            {heldTile && (
              <HeldTile
                frame={layout.frameOf(heldTile)}
                position={positions.of(heldTile.id, layout.frameOf(heldTile))}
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
