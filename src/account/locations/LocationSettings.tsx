/*
 * Shows one location and leads to the pages that change its name, address and devices. It also
 * starts two actions, each after a question: making the location primary and removing it. A
 * removal either happens here, with the primary location as the target for devices, or goes on to
 * a page where the user picks the target. While a removal or an update runs, the rows are disabled
 * and a loading indicator replaces the buttons.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useFreshAccount } from "@/auth";
import { useFittingSquare } from "@/common/pageSize";
import {
  BackHeader,
  Button,
  Image,
  ListItem,
  ListItemVariants,
  LoadingIndicator,
  NotificationStack,
  Screen,
  Tag,
  Text,
} from "@/components";
import { useWayOut } from "@/components/screen/useWayOut";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { Alert } from "@/platform/alert";
import { removeLocation } from "./deviceMoves";
import { makePrimary } from "./makePrimary";
import { usePageLocation } from "./usePageLocation";

const styles = StyleSheet.create({
  // Rows have some space of their own at the sides.
  page: { paddingHorizontal: 4, paddingVertical: 16 },
  top: { alignItems: "center", gap: 12 },
  footerText: { textAlign: "center" },
});

/** One home: its name, its address and its devices. All but the primary one can be removed. */
export const LocationSettings = observer(function LocationSettings() {
  const { locationId } = useRouteParams("locationSettings");
  const stores = useStores();
  const { locationStore } = stores;
  const { locations, primaryLocation } = locationStore;
  const { cm, images, spacing } = useTheme();
  const pictureSize = useFittingSquare(200);
  const navigation = useAppNavigation();
  // Set only for a removal done on this page, not when the user is sent on to reassign the
  // devices.
  const [isRemoving, setRemoving] = useState(false);
  // The second argument is true during the removal, when the location can disappear from the store
  // while this page is still open.
  const location = usePageLocation(locationId, isRemoving);
  // Joins the page's own removal with an update the store is carrying out, so both block the rows,
  // the footer and the way out alike.
  const isBusy = isRemoving || locationStore.isUpdatingLocation;
  const leave = useWayOut({ isChanged: false, isSaving: isBusy });
  useFreshAccount();

  // Called once the user has confirmed. It settles which way the removal goes before anything is
  // changed.
  const remove = async () => {
    if (!location) return;
    // Kept from before the wait, as the message may need the name when the location is already
    // gone.
    const { displayName: locationName } = location;
    Analytics.logTimedEvent(AnalyticsEvent.REMOVE_LOCATION_TAP, { locationName });
    // True when there is no other choice of target. With a primary home and a cabin, removing the
    // cabin gives true; with an office besides, it gives false.
    const isOnlyPrimaryLeft = locations.every((other) => other === location || other === primaryLocation);
    // Only a location with devices and a real choice of target needs the other page. An empty one
    // is removed right here, even when several locations remain.
    if (location.devices.length > 0 && !isOnlyPrimaryLeft) {
      navigation.navigate("removeLocationReassignDevices", { locationId });
      return;
    }
    // removeLocation needs a target for the devices. This check comes before the page turns busy,
    // so returning here doesn't leave it blocked.
    if (!primaryLocation) {
      tellFailure(new Error("There is no primary location"), { logged: "Failed to remove location" });
      return;
    }
    setRemoving(true);
    // The message is picked from the values of the finished removal. If an office also remains, an
    // empty cabin gives 0 devices and the plain text; if 2 devices had come in by then, the text
    // tells of the primary location. When only the primary one is left, that text is used even for
    // 0.
    const { isKept, message } = await removeLocation(stores, location, primaryLocation, (values) =>
      // Another phone may have brought some devices meanwhile.
      isOnlyPrimaryLeft || values.numberOfDevices > 0
        ? translate("locationSettings.successfulRemoveToPrimaryLocationMessage", values)
        : translate("locationSettings.successfulRemoveLocationMessage", { locationName }),
    );
    // The location is still there, so the page becomes usable again. After a success it stays busy
    // on purpose until it closes, so that nothing can be pressed for a location that is gone.
    if (isKept) {
      setRemoving(false);
      return;
    }
    navigation.goBack();
    if (message) NotificationStack.push({ text: message, temporary: true });
  };

  // Confirming acts on the location as this render saw it, and does nothing if there was none.
  const askToMakePrimary = () =>
    Alert.alert(
      translate("locationSettings.makePrimaryLocationAlertTitle"),
      translate("locationSettings.makePrimaryLocationAlertMessage"),
      [
        { text: translate("common.cancel"), style: "cancel" },
        { text: translate("common.confirm"), onPress: () => location && void makePrimary(stores, location) },
      ],
      { cancelable: false },
    );
  // The question comes first in every case. Whether the devices must then be reassigned is found
  // out by `remove`, after the confirmation.
  const askToRemove = () =>
    Alert.alert(
      translate("locationSettings.removeLocationConfirmation"),
      translate("locationSettings.removeLocationBody", { name: location?.displayName ?? "" }),
      [
        { text: translate("common.cancel"), style: "cancel" },
        { text: translate("locationSettings.remove"), style: "destructive", onPress: () => void remove() },
      ],
    );

  // Builds the rows for name, address and devices. The event serves twice, for the log and as a
  // part of the testID, so giving a row another event also changes the id by which tests find it.
  const row = (title: string, subtitle: string | undefined, event: AnalyticsEvent, open: () => void) => {
    // The chevron takes presses apart from the row, so it needs its own check: `disabled` is set
    // on the row, and the chevron gets no handler while the page is busy.
    const press = () => {
      Analytics.logTimedEvent(event);
      open();
    };
    return (
      <ListItem
        version={2}
        variant={ListItemVariants.BUTTON_DEEP}
        disabled={isBusy}
        title={title}
        subtitle={subtitle}
        rightItem={{ type: "icon", iconName: "chevronRight", onPress: isBusy ? undefined : press }}
        onPress={press}
        testID={`locationSettings_${event}_listItem`}
      />
    );
  };

  // The footer checks for busy first, so neither the buttons nor the note about the primary
  // location shows while something is running.
  return (
    <Screen
      preset="scroll"
      header={<BackHeader headerTx="locationSettings.headerTitle" onBack={leave} isBusy={isBusy} />}
      footer={
        isBusy ? (
          <LoadingIndicator size="small" absolute={false} />
        ) : location?.isPrimary ? (
          <Text
            tx="locationSettings.cannotRemovePrimaryLocation"
            style={[styles.footerText, { color: cm.onsurfacevariant, paddingBottom: spacing.sizes[3] }]}
          />
        ) : (
          <>
            <Button
              version={2}
              preset="secondary"
              onPress={askToMakePrimary}
              testID="locationSettings_makePrimary_button"
              tx="locationSettings.makePrimaryLocation"
            />
            <Button
              version={2}
              preset="dangerInverse"
              onPress={askToRemove}
              testID="locationSettings_remove_button"
              tx="locationSettings.removeLocation"
            />
          </>
        )
      }
      contentStyle={styles.page}
      testID="locationSettings"
    >
      <View style={styles.top}>
        <Image source={images.location_settings} style={pictureSize} />
        {location?.isPrimary && (
          <Tag
            tx="locationSettings.primaryLocationTag"
            backgroundColor={cm.surfacecontainer}
            textColor={cm.onsurface}
          />
        )}
      </View>
      {location && (
        <>
          {row(
            translate("locationSettings.locationNameTitle"),
            location.displayName,
            AnalyticsEvent.RENAME_MY_LOCATION_TAP,
            () => navigation.navigate("nameYourLocationUpdate", { locationId }),
          )}
          {row(
            translate("locationSettings.locationAddressTitle"),
            location.displayAddress,
            AnalyticsEvent.EDIT_LOCATION_ADDRESS_TAP,
            () => navigation.navigate("editExistingLocationAddress", { locationId }),
          )}
          {row(
            translate("locationManagement.locationDevices", { count: location.devices.length }),
            undefined,
            AnalyticsEvent.DEVICES_AT_LOCATION_TAP,
            () => navigation.navigate("locationDeviceList", { locationId }),
          )}
        </>
      )}
    </Screen>
  );
});
