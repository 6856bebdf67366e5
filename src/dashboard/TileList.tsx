/*
 * Draws the selected location's tiles as a plain wrapping list in a scroll view and takes in tiles
 * that wait to be added. Tiles come from the dashboard store and go through the caller's
 * renderTile. An effect turns pending entries into stored tiles once the store is loaded, after
 * which the observer draws those of the selected location like the others.
 */
import { observer } from "mobx-react-lite";
import { type ReactNode, type Ref, useEffect, useImperativeHandle } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { fitTiles } from "./grid/placement";
import { getTileStorageData } from "./tiles/tileOptions";
import type { TileStorageData } from "./types";
import { useStores } from "./useStores";

export interface DashboardGridHandle {
  hasUnsavedChanges(): boolean;
  saveChanges(): void;
}

interface TileListProps {
  ref?: Ref<DashboardGridHandle>;
  editMode: boolean;
  tileCountX: number;
  tileCountY: number;
  isFocused?: boolean;
  renderTile: (data: TileStorageData, editing: boolean) => ReactNode;
}

const styles = StyleSheet.create({
  list: { flexDirection: "row", flexWrap: "wrap", gap: 8, padding: 8 },
  tile: { width: 116, height: 140 },
});

/** Stands in for the grid while that is being built. */
export const DashboardGrid = observer(function DashboardGrid(props: TileListProps) {
  const { dashboardStore } = useStores();
  const { loaded, pendingTiles, selectedLocationId = "" } = dashboardStore;
  useImperativeHandle(props.ref, () => ({ hasUnsavedChanges: () => false, saveChanges: () => undefined }));
  const { tileCountX, tileCountY } = props;
  useEffect(() => {
    if (!loaded || pendingTiles.length === 0) return;
    // Each entry starts at cell 0,0 of page 0, so finding it a place is left to fitTiles below. An
    // entry without a targetLocationId goes to the selected location.
    const added = pendingTiles.map(({ id, data, config, targetLocationId = selectedLocationId }) => ({
      id,
      x: 0,
      y: 0,
      page: 0,
      w: config.columns,
      h: config.rows,
      data: getTileStorageData(data, config),
      locationId: targetLocationId,
    }));
    const tileCount = { x: tileCountX, y: tileCountY };
    dashboardStore.setTiles(fitTiles([...dashboardStore.tiles, ...added], { tileCount }));
    // Without this, the next run of the effect, say after a change of tileCountX, would add the
    // same tiles once more.
    dashboardStore.clearPendingTiles();
  }, [dashboardStore, loaded, pendingTiles, selectedLocationId, tileCountX, tileCountY]);

  return (
    <ScrollView contentContainerStyle={styles.list}>
      {dashboardStore.selectedLocationTiles.map(({ id, data }) => (
        <View key={id} style={styles.tile}>
          {props.renderTile(data, props.editMode)}
        </View>
      ))}
    </ScrollView>
  );
});
