/*
 * Lists the locations of the account, the primary one under its own heading and the rest under
 * another that also holds the add button. Both parts use the same row function, so they look and
 * open alike. Nothing is changed here: the page reads the store, and a press logs an event and
 * navigates to the settings of a location or to the first step of a new one.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { useFreshAccount } from "@/auth";
import type { HomeLocation } from "@/auth/stores/types";
import { Header, Icon, ListItem, ListItemVariants, Screen, Text } from "@/components";
import type { HeaderButton } from "@/components/header/headerButtons";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { useSendHelpStatusBadge } from "@/send-help";

const styles = StyleSheet.create({
  // In line with the rows, which have some space of their own.
  page: { paddingHorizontal: 4, paddingVertical: 16 },
  title: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    minHeight: 44,
    paddingLeft: 12,
  },
  add: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});

interface LocationListItemProps {
  location: HomeLocation;
  isPrimary: boolean;
  onPress: () => void;
}

/**
 * An observer of its own, which reads the name and the address itself, so a change to them can
 * redraw this row without the whole page.
 */
const LocationListItem = observer(function LocationListItem(props: LocationListItemProps) {
  const { location, isPrimary } = props;
  const { cm } = useTheme();
  // Shared by the row and its chevron, which take presses separately, so either one logs the event
  // and opens the same page.
  const open = () => {
    Analytics.logTimedEvent(AnalyticsEvent.OPEN_LOCATION_DETAILS_TAP);
    props.onPress();
  };
  return (
    <ListItem
      version={2}
      variant={ListItemVariants.BUTTON_DEEP}
      title={location.displayName}
      subtitle={location.displayAddress}
      subtitleStyle={{ color: cm.onsurfacevariant }}
      leftIconName={isPrimary ? "homePrioritized" : "homeRegular"}
      leftIconProps={isPrimary ? { accent: cm.primary.surface } : undefined}
      rightItem={{ type: "icon", iconName: "chevronRight", onPress: open }}
      onPress={open}
      testID="locationManagement_location_listItem"
    />
  );
});

/** The account's homes. */
export const LocationManagement = observer(function LocationManagement() {
  const { authenticationStore, locationStore } = useStores();
  // Without a primary location its whole part is left out, and all locations stand under the other
  // heading.
  const { locations, primaryLocation } = locationStore;
  const { cm, iconSizes, spacing } = useTheme();
  const navigation = useAppNavigation();
  // The hook runs even when the badge isn't shown, since hooks must be called in the same order on
  // each render. Whether it stands beside the back button is decided in the header below.
  const badge = useSendHelpStatusBadge();
  const backButton: HeaderButton = { iconName: "back", onPress: navigation.goBack };
  useFreshAccount();

  const addLocation = () => {
    Analytics.logTimedEvent(AnalyticsEvent.ADD_LOCATION_TAP);
    // Starts the count of screens that the later steps will have to close. The naming page adds
    // one for the next step, so 1 here becomes 2 on the address page.
    navigation.navigate("nameYourLocationCreate", { screensNavigated: 1 });
  };
  // The primary one is told by object identity, here and in the filter at the end of the page.
  // primaryLocation must therefore be the very object that stands in `locations`; an equal copy
  // would make the location show up twice, the second time with the ordinary icon.
  const row = (location: HomeLocation) => (
    <LocationListItem
      key={location.locationId}
      location={location}
      isPrimary={location === primaryLocation}
      onPress={() => navigation.navigate("locationSettings", { locationId: location.locationId })}
    />
  );

  // The second heading stays even when there are no other locations, because the button for adding
  // one sits in it.
  return (
    <Screen
      preset="scroll"
      header={
        <Header
          version={2}
          headerTx="locationManagement.headerTitle"
          leftButtons={authenticationStore.showSendHelpBadge ? [backButton, badge] : [backButton]}
        />
      }
      contentStyle={styles.page}
      testID="locationManagement"
    >
      {primaryLocation && (
        <>
          <View style={styles.title}>
            <Text
              accessibilityRole="header"
              version={2}
              preset="sectionTitle"
              tx="locationManagement.primaryLocation"
            />
          </View>
          {row(primaryLocation)}
        </>
      )}
      <View style={[styles.title, { marginTop: spacing.sizes[4] }]}>
        <Text
          accessibilityRole="header"
          version={2}
          preset="sectionTitle"
          tx="locationManagement.otherLocations"
        />
        <Touchable
          accessibilityLabel={translate("locationSettings.addLocationHeader")}
          onPress={addLocation}
          style={styles.add}
          testID="locationManagement_add_button"
        >
          <Icon name="add" size={iconSizes.sizes[1]} color={cm.onsurface} />
        </Touchable>
      </View>
      {locations.filter((location) => location !== primaryLocation).map(row)}
    </Screen>
  );
});
