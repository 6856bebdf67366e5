/*
 * Draws one tile of the grid at its pixel place and, in edit mode, makes it operable by keys and
 * screen readers. Its Animated position is kept in the shared TilePositions under the tile's id,
 * and effects here glide it to each new x and y and drop it on unmount. Moves, resizes and
 * removals go to the arranging object, and a changed place comes back as new props.
 */
import { observer } from "mobx-react-lite";
import { memo, type ReactNode, useEffect } from "react";
import { Animated, StyleSheet, View } from "react-native";
import type { TranslationKey } from "@/content/i18n";
import { translate } from "@/core/i18n";
import { useStores } from "@/core/rootStore";
import { arrangeKeys } from "@/platform/arrangeKeys";
import { getOptionsOf } from "../tiles/tileOptions";
import type { PlacedTile, TileStorageData } from "../types";
import { TileWrapper } from "./TileWrapper";
import type { TilePositions } from "./tilePositions";
import type { TileArranging } from "./useTileArranging";
import { RESIZE_AREA } from "./useTileDrag";

export type RenderTile = (data: TileStorageData, editing: boolean) => ReactNode;

interface TileContentProps {
  renderTile: RenderTile;
  data: TileStorageData;
  editing: boolean;
}

/** Drawn anew only when the tile itself changes, not when it moves. */
export const TileContent = memo(function TileContent({ renderTile, data, editing }: TileContentProps) {
  // memo compares props by identity, so a redraw is spared only while the caller passes the same
  // renderTile and data objects.
  return renderTile(data, editing);
});

/**
 * text serves both as translation key and as the name by which an action comes back.
 * "dashboard.arrange.widen", for instance, finds the entry that calls arranging.resize(tile, 1,
 * 0).
 */
const STEPS: readonly {
  text: TranslationKey;
  action: "move" | "resize";
  by: readonly [columns: number, rows: number];
}[] = [
  { text: "dashboard.arrange.moveLeft", action: "move", by: [-1, 0] },
  { text: "dashboard.arrange.moveRight", action: "move", by: [1, 0] },
  { text: "dashboard.arrange.moveUp", action: "move", by: [0, -1] },
  { text: "dashboard.arrange.moveDown", action: "move", by: [0, 1] },
  { text: "dashboard.arrange.widen", action: "resize", by: [1, 0] },
  { text: "dashboard.arrange.narrow", action: "resize", by: [-1, 0] },
  { text: "dashboard.arrange.heighten", action: "resize", by: [0, 1] },
  { text: "dashboard.arrange.flatten", action: "resize", by: [0, -1] },
];

interface ArrangeHandleProps {
  tile: PlacedTile;
  name: string;
  arranging: TileArranging;
}

/** Lies on the tile's resize mark, for those who arrange with keys or a screen reader. The finger's way is the grid's. */
function ArrangeHandle({ tile, name, arranging }: ArrangeHandleProps) {
  return (
    <View
      accessible
      accessibilityActions={STEPS.map(({ text }) => ({ name: text, label: translate(text) }))}
      accessibilityLabel={translate("dashboard.arrange.tile", { name })}
      accessibilityRole="button"
      onAccessibilityAction={({ nativeEvent: { actionName } }) => {
        const step = STEPS.find(({ text }) => text === actionName);
        if (step) arranging[step.action](tile, ...step.by);
      }}
      style={styles.handle}
      {...arrangeKeys({
        move: (...by) => arranging.move(tile, ...by),
        resize: (...by) => arranging.resize(tile, ...by),
        remove: () => arranging.remove(tile),
      })}
    />
  );
}

/**
 * A held tile is hidden by opacity and stays mounted; unmounting it would make positions forget it
 * in mid-drag.
 */
const styles = StyleSheet.create({
  tile: { position: "absolute", top: 0, left: 0 },
  onTop: { zIndex: 1 },
  held: { opacity: 0 },
  handle: { position: "absolute", right: 0, bottom: 0, width: RESIZE_AREA, height: RESIZE_AREA },
});

interface GridTileProps {
  tile: PlacedTile;
  /** In pixels from the first page's corner. */
  x: number;
  y: number;
  width: number;
  height: number;
  positions: TilePositions;
  editing: boolean;
  /** It is in the user's hand, where it is drawn in its stead. */
  isHeld: boolean;
  isOnTop: boolean;
  renderTile: RenderTile;
  arranging: TileArranging;
}

/** A tile at its place; when that changes, it glides there. */
export const GridTile = observer(function GridTile(props: GridTileProps) {
  const { tile, x, y, width, height, positions, editing, isHeld, arranging } = props;
  const { devicesStore, groupsStore, scenesStore } = useStores();
  const position = positions.of(tile.id, { x, y });
  // A held tile is left where it is. isHeld is a dependency, so letting go starts a glide even if
  // x and y are the same as before.
  useEffect(() => {
    if (!isHeld) positions.glide(tile.id, { x, y });
  }, [positions, tile.id, x, y, isHeld]);
  // Kept apart from the glide, so that it runs on unmount and not at each move. A tile that comes
  // back then starts at its new place instead of gliding from the old one.
  useEffect(() => () => positions.forget(tile.id), [positions, tile.id]);

  // Tries devices, then groups, then scenes, and gives an empty name if none has the id.
  const findName = () => {
    const { id } = tile.data;
    const deviceOrGroup = devicesStore.getDevice(id) ?? groupsStore.getGroup(id);
    if (!deviceOrGroup) return scenesStore.getScene(id)?.name ?? "";
    // Of a camera's or garage's tiles, each has a name of its own.
    const option = getOptionsOf(deviceOrGroup).find((candidate) => candidate.id === tile.id);
    // The filter drops a missing name or displayType, so that no stray comma is read out.
    return [deviceOrGroup.name, option?.displayType].filter(Boolean).join(", ");
  };
  // Looked up only in edit mode, so that outside it this observer doesn't follow the names in the
  // stores.
  const name = editing ? findName() : "";
  return (
    <Animated.View
      style={[
        styles.tile,
        { width, height, transform: position.getTranslateTransform() },
        props.isOnTop && styles.onTop,
        isHeld && styles.held,
      ]}
    >
      <TileWrapper
        editing={editing}
        h={height}
        onRemovePress={() => arranging.remove(tile)}
        removeLabel={editing ? translate("dashboard.arrange.remove", { name }) : undefined}
        w={width}
      >
        <TileContent data={tile.data} editing={editing} renderTile={props.renderTile} />
        {editing && <ArrangeHandle arranging={arranging} name={name} tile={tile} />}
      </TileWrapper>
    </Animated.View>
  );
});
