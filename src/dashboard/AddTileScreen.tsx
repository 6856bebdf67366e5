/*
 * Offers a card for each thing that could still get a tile and hands the chosen ones to the
 * dashboard store. The options are worked out once, when the screen mounts, while the selection is
 * a set of option ids held by the screen. A press on a card toggles its id; Done turns the ids
 * back into options, puts them in the store's queue and goes back. Leaving by the footer button
 * queues nothing.
 */
import { useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { usePageSize } from "@/common/pageSize";
import { BackHeader, Button, Icon, Screen, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { getTileIcon } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { makeTestAttributes } from "@/platform/testAttributes";
import { getColumnCount } from "./gridSize";
import { MAX_TEXT_SCALE } from "./tiles/TileTexts";
import { getAddTileOptions, getTileIdPropString } from "./tiles/tileOptions";
import type { TileOption } from "./types";

const GAP = 8;
const PADDING = 16;
/**
 * Counts the gap below a card as well: the card itself is 130 - 8 = 122 high, and the remaining 8
 * part it from the next row.
 */
const ROW_HEIGHT = 130;
const BAND_HEIGHT = 6;

const styles = StyleSheet.create({
  texts: { paddingHorizontal: PADDING, paddingBottom: PADDING, gap: 4 },
  list: { paddingHorizontal: PADDING, paddingBottom: 100 },
  row: { gap: GAP, height: ROW_HEIGHT },
  card: { height: ROW_HEIGHT - GAP, borderWidth: 1, borderRadius: 12, padding: 8, overflow: "hidden" },
  icons: { flexDirection: "row", alignItems: "center", gap: 4, marginTop: "auto" },
  band: { position: "absolute", left: 0, right: 0, bottom: 0, height: BAND_HEIGHT },
});

/** The tiles that the shown location could still get. */
function useMissingTiles(): readonly TileOption[] {
  const { configStore, dashboardStore, devicesStore, groupsStore, scenesStore } = useStores();
  // What changes while the user chooses must not move the cards under the finger.
  const [options] = useState(() => {
    // With no selected location this is an empty set, and no device passes the filter below.
    const deviceIds = new Set(dashboardStore.selectedLocation?.devices);
    // Ids that must not be offered: those of the tiles the dashboard has, and those of scenes
    // whose deletion is under way. The stores know a scene by its bare id, so the prefix is added
    // to match the option's id: scene "42" becomes "scene_42".
    const taken = new Set([
      ...dashboardStore.tiles.map(({ id }) => id),
      ...scenesStore.listDeleting.map((sceneId) => `scene_${sceneId}`),
    ]);
    // Only the devices are narrowed down to the location here; groups and scenes go in as the
    // stores hold them. What is taken is removed last, because the ids to compare exist only once
    // the options are built.
    return getAddTileOptions(
      devicesStore.devices.filter(({ id }) => deviceIds.has(id)),
      groupsStore.groups,
      scenesStore.scenes,
      configStore.defaultSceneTile,
    ).filter(({ id }) => !taken.has(id));
  });
  return options;
}

interface OptionCardProps {
  option: TileOption;
  width: number;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * Draws one option as a checkbox and keeps no state of its own: whether it is selected comes from
 * the screen, and a press is only reported back.
 */
function OptionCard({ option, width, isSelected, onPress }: OptionCardProps) {
  const { cm, iconSizes } = useTheme();
  const { config, data, displayType } = option;
  const color = isSelected ? cm.inverseonsurface : cm.onsurface;
  const icon = getTileIcon(config.icon_active);
  // Only data with a list of devices has a count. Below it is compared with undefined and not
  // tested for truth, so a group with 0 members still shows "× 0" and its band.
  const memberCount = "deviceIds" in data ? data.deviceIds.length : undefined;
  // Empty parts are dropped before joining, so a config without an id gives no trailing
  // underscore. The selection state is added to the test id further down, so that id changes with
  // each press.
  const id = ["dashboardAddTile", config.type, getTileIdPropString(config)].filter(Boolean).join("_");
  return (
    <Touchable
      {...makeTestAttributes(`${id}_${isSelected ? "selected" : "unselected"}`)}
      accessibilityLabel={[data.name, displayType].filter(Boolean).join(", ")}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isSelected }}
      onPress={onPress}
      style={[
        styles.card,
        {
          width,
          borderColor: cm.outlinevariant,
          backgroundColor: isSelected ? cm.inversesurfacecontainer : cm.surfacecontainerlow,
        },
      ]}
    >
      <Text
        version={2}
        preset="bodySmall"
        maxFontSizeMultiplier={MAX_TEXT_SCALE}
        numberOfLines={2}
        text={data.name}
        style={{ color }}
      />
      <Text
        version={2}
        preset="finePrint"
        maxFontSizeMultiplier={MAX_TEXT_SCALE}
        numberOfLines={2}
        text={displayType}
        style={{ color }}
      />
      <View style={styles.icons}>
        {icon && <Icon name={icon} size={iconSizes.sizes[2]} color={color} />}
        {memberCount !== undefined && (
          <Text version={2} preset="status" text={`× ${memberCount}`} style={{ color }} />
        )}
      </View>
      {memberCount !== undefined && (
        <View
          style={[styles.band, { backgroundColor: isSelected ? cm.inversesurfacecontainer : cm.surfacedim }]}
        />
      )}
    </Touchable>
  );
}

/** Lets the user choose tiles for the shown location; the dashboard finds room for them. */
export function DashboardAddTileScreen() {
  const { dashboardStore } = useStores();
  const { cm, spacing } = useTheme();
  const navigation = useAppNavigation();
  const { width, fontScale } = usePageSize();
  const options = useMissingTiles();
  // Replaced on each change and never altered in place, since React and the list notice a change
  // by the new object.
  const [selectedIds, setSelectedIds] = useState<ReadonlySet<string>>(new Set());

  // Larger letters need wider cards.
  const columns = getColumnCount(width / Math.max(1, fontScale));
  // What is left after both paddings and the gaps between the columns, shared out evenly. With a
  // width of 390 and 3 columns: (390 - 32 - 16) / 3 = 114.
  const cardWidth = (width - 2 * PADDING - (columns - 1) * GAP) / columns;
  const hasOptions = options.length > 0;

  // Works from the set React passes in and not from the drawn one, so that quick presses in a row
  // all count.
  const toggle = (id: string) =>
    setSelectedIds((ids) => new Set(ids.has(id) ? [...ids].filter((other) => other !== id) : [...ids, id]));
  const finish = () => {
    // Filtering the options, and not walking through the ids, queues the tiles in the order of the
    // cards, whatever the order of the presses.
    dashboardStore.addPendingTiles(options.filter(({ id }) => selectedIds.has(id)));
    navigation.goBack();
  };
  // Goes back first, so that this screen is gone from the stack and leaving the pairing doesn't
  // lead to it again.
  const pair = () => {
    navigation.goBack();
    navigation.navigate("addDevices");
  };

  // FlatList can't change numColumns while mounted, so the column count is its key and a new count
  // builds a new list. It also accepts no columnWrapperStyle with a single column. The selection
  // goes in as extraData because the data stays the same array, and the cards would otherwise not
  // be drawn anew after a press.
  return (
    <Screen
      testID="dashboardAddTile"
      header={
        <BackHeader
          leftIcon="cancel"
          rightButtons={[{ tx: "dashboardAddTile.done", disabled: selectedIds.size === 0, onPress: finish }]}
        />
      }
      footer={
        <Button
          version={2}
          preset="secondary"
          tx={hasOptions ? "dashboardAddTile.dontSeeDevice" : "dashboardAddTile.pairNewDevice"}
          onPress={pair}
          testID="addTile_dontSeeDevice_button"
        />
      }
    >
      <View style={[styles.texts, { paddingTop: spacing.sizes[4] }]}>
        <Text
          {...makeTestAttributes("dashboardAddTile_title_label")}
          accessibilityRole="header"
          version={2}
          preset="headline1"
          tx="dashboardAddTile.title"
        />
        <Text
          {...makeTestAttributes("dashboardAddTile_subtitle_label")}
          version={2}
          tx={hasOptions ? "dashboardAddTile.selectTiles" : "dashboardAddTile.noTiles"}
          style={{ color: cm.onsurfacevariant }}
        />
      </View>
      <FlatList
        key={columns}
        data={options}
        extraData={selectedIds}
        keyExtractor={({ id }) => id}
        numColumns={columns}
        columnWrapperStyle={columns > 1 ? styles.row : undefined}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => (
          <OptionCard
            option={item}
            width={cardWidth}
            isSelected={selectedIds.has(item.id)}
            onPress={() => toggle(item.id)}
          />
        )}
      />
    </Screen>
  );
}
