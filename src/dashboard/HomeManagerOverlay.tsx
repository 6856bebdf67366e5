/*
 * Shows a sheet with the selected location on top and the others below it. A tap on another
 * location makes the dashboard show that one, while a tap on the selected one opens its settings.
 * The sheet doesn't hide itself: whether it is visible is the owner's state, so its actions first
 * ask the owner to close and then do their work. The same row component serves both kinds of
 * location and differs in texts and icons.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import type { HomeLocation } from "@/auth/stores/types";
import { Icon, ListItem, ListItemVariants, Overlays, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";

/**
 * Shared by the location rows and the row for arranging, so finding one of them takes more than
 * the test id.
 */
const ROW_ID = "homeManagerOverlay-location-list-item";

const styles = StyleSheet.create({
  selected: { borderRadius: 12, padding: 8, marginBottom: 16 },
  header: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", minHeight: 44 },
  add: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});

interface LocationListItemProps {
  location: HomeLocation;
  isSelected: boolean;
  /**
   * Without it no row gets the icon and the colour of the primary home.
   */
  primaryLocationId?: string;
  /** Without it the row only tells. */
  onPress?: () => void;
}

export const LocationListItem = observer(function LocationListItem({
  location,
  isSelected,
  primaryLocationId,
  onPress,
}: LocationListItemProps) {
  const { cm } = useTheme();
  const { displayAddress, displayName, locationId } = location;
  const isPrimary = locationId === primaryLocationId;
  // Stays undefined when there is no onPress, and the row then has neither an icon at the right
  // nor a reaction to a tap.
  const press =
    onPress &&
    (() => {
      Analytics.logTimedEvent(AnalyticsEvent.OPEN_LOCATION_DETAILS_TAP);
      onPress();
    });
  // The selected location's name already stands above its row, so the row has the address as its
  // title, or a text saying that there is none. The others have their name as the title and the
  // address below it.
  return (
    <ListItem
      version={2}
      variant={ListItemVariants.BUTTON_DEEP}
      title={isSelected ? (displayAddress ?? translate("dashboard.noAddress")) : displayName}
      subtitle={isSelected ? undefined : displayAddress}
      leftIconName={isPrimary ? "homePrioritized" : "homeRegular"}
      leftIconProps={isPrimary ? { accent: cm.primary.surface } : undefined}
      rightItem={
        press && { type: "icon", iconName: isSelected ? "settings" : "chevronRight", onPress: press }
      }
      separators={!isSelected}
      onPress={press}
      testID={ROW_ID}
    />
  );
});

interface HomeManagerOverlayProps {
  visible: boolean;
  /** Asks the owner to hide the sheet. */
  onClose: () => void;
  /** Starts to rearrange the dashboard. */
  onEdit?: () => void;
  /**
   * Passed by the owner and not read from the store here; it decides which location is on top and
   * which are listed below.
   */
  selectedLocationId: string;
}

/** Switches the dashboard to another location and leads to the settings of the shown one. */
export const HomeManagerOverlay = observer(function HomeManagerOverlay({
  visible,
  onClose,
  onEdit,
  selectedLocationId,
}: HomeManagerOverlayProps) {
  const { dashboardStore, locationStore } = useStores();
  const { cm, iconSizes } = useTheme();
  const navigation = useAppNavigation();
  const { locations, primaryLocationId } = locationStore;
  // May find nothing, for example when the location has just been removed. The sheet then shows
  // the default name and no row for it, while the others can still be chosen.
  const selected = locationStore.getLocationById(selectedLocationId);
  const others = locations.filter(({ locationId }) => locationId !== selectedLocationId);

  // Makes a handler and runs nothing yet. On a tap, onClose comes first and the action after it,
  // so the sheet is already on its way out when another screen opens or editing begins.
  const thenClose = (action: () => void) => () => {
    onClose();
    action();
  };
  // Undefined without onEdit, and the row for arranging is then left out. That is so when the
  // dashboard has no tiles.
  const rearrange = onEdit && thenClose(onEdit);
  // Called while drawing, once for each row; the location changes only when the handler it returns
  // is run.
  const choose = (locationId: string) =>
    thenClose(() => {
      // The location is selected before saving, so that the saving finds the new choice. If saving
      // fails, that is only logged, and the dashboard stays with the chosen location.
      dashboardStore.setSelectedLocation(locationId);
      dashboardStore.saveTiles().catch((error) => logger.error("Failed to keep the location:", error));
    });

  // Both ways of closing end in onClose, which may therefore run more than once for one closing.
  // The owner must bear that, as it does by merely setting its flag to false.
  return (
    <Overlays
      visible={visible}
      onRequestClose={onClose}
      onDismiss={onClose}
      titleTx="dashboard.homeManagerOverlay.title"
    >
      <View style={[styles.selected, { backgroundColor: cm.surfacecontainer }]}>
        <Text
          version={2}
          preset="sectionTitle"
          text={selected?.name || translate("dashboard.defaultLocationName")}
        />
        {selected && (
          <LocationListItem
            location={selected}
            isSelected
            primaryLocationId={primaryLocationId}
            onPress={thenClose(() =>
              navigation.navigate("locationSettings", { locationId: selectedLocationId }),
            )}
          />
        )}
        {rearrange && (
          <ListItem
            version={2}
            variant={ListItemVariants.BUTTON_DEEP}
            titleTx="dashboard.rearrangeDashboard"
            leftIconName="topNavHomeOutline"
            rightItem={{
              type: "icon",
              iconName: "chevronRight",
              onPress: () => {
                Analytics.logEvent(AnalyticsEvent.REARRANGE_DASHBOARD_TAP);
                rearrange();
              },
            }}
            separators={false}
            onPress={rearrange}
            testID={ROW_ID}
          />
        )}
      </View>
      <View style={styles.header}>
        <Text version={2} preset="sectionTitle" tx="dashboard.homeManagerOverlay.locationsTitle" />
        <Touchable
          accessibilityLabel={translate("locationSettings.addLocationHeader")}
          onPress={thenClose(() => navigation.navigate("nameYourLocationCreate", { screensNavigated: 1 }))}
          style={styles.add}
          testID="overlay_add_location_button"
        >
          <Icon name="add" size={iconSizes.sizes[1]} color={cm.onsurface} />
        </Touchable>
      </View>
      {others.map((location) => (
        <LocationListItem
          key={location.locationId}
          location={location}
          isSelected={false}
          primaryLocationId={primaryLocationId}
          onPress={choose(location.locationId)}
        />
      ))}
    </Overlays>
  );
});
