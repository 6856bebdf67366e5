/*
 * Lets the user tick devices that belong to other locations and moves them to the location of the
 * route. The ticked ids live in useChosenDevices, the section list shows and changes them, and
 * confirming hands them to moveChosenTo. Only when that gives back the origins does the page log
 * the event, close and offer an undo.
 */
import { observer } from "mobx-react-lite";
import { BackHeader, LoadingIndicator, Screen } from "@/components";
import { useWayOut } from "@/components/screen/useWayOut";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { offerUndo } from "./deviceMoves";
import { LocationDeviceSectionList } from "./LocationDeviceSectionList";
import { useChosenDevices } from "./useChosenDevices";
import { usePageLocation } from "./usePageLocation";

/** Brings devices from the other locations to this one. */
export const LocationDeviceMoveFrom = observer(function LocationDeviceMoveFrom() {
  // The defaults suit a page opened on its own: one screen to close, and at least one device to
  // choose. With allowEmptySave the user can confirm with none ticked.
  const {
    locationId,
    screensNavigated = 1,
    subtitleText,
    allowEmptySave = false,
  } = useRouteParams("locationDeviceMoveFrom");
  const stores = useStores();
  const navigation = useAppNavigation();
  const { selectedDevices, setSelectedDevices, isBusy, moveChosenTo } = useChosenDevices();
  // An unknown location gives an empty name, so the subtitle and the message can still be built.
  const locationName = usePageLocation(locationId)?.displayName ?? "";
  const leave = useWayOut({ isChanged: false, isSaving: isBusy });

  const confirm = async () => {
    const origins = await moveChosenTo(locationId);
    // Without origins there is nothing to undo, so the page stays open and no event is logged.
    if (!origins) return;
    // More than one screen to close is taken as the sign that the user came here while adding a
    // location. It decides only which event is logged.
    const isNewLocation = screensNavigated > 1;
    Analytics.logTimedEvent(
      isNewLocation
        ? AnalyticsEvent.SELECT_DEVICES_AT_NEW_LOCATION_TAP
        : AnalyticsEvent.SELECT_DEVICES_TO_ADD_TAP,
      { devicesId: selectedDevices },
    );
    // Closes the earlier steps together with this page: a count of 3 pops this one and the two
    // below it. The undo offer works from the stores and the origins, so it doesn't need the page
    // any more.
    navigation.pop(screensNavigated);
    offerUndo(stores, origins, {
      text: translate("locationDeviceMoveFrom.successNotification", {
        count: selectedDevices.length,
        locationName,
      }),
      undoText: translate("locationDeviceMoveFrom.successNotificationAction"),
    });
  };

  return (
    <Screen
      header={
        <BackHeader
          headerTx="locationDeviceMoveFrom.header"
          onBack={leave}
          isBusy={isBusy}
          rightButtons={[
            {
              preset: "text",
              tx: "common.confirm",
              disabled: isBusy || (!allowEmptySave && selectedDevices.length === 0),
              onPress: () => void confirm(),
            },
          ]}
        />
      }
      testID="locationDeviceMoveFrom"
    >
      {isBusy ? (
        <LoadingIndicator />
      ) : (
        <LocationDeviceSectionList
          title={translate("locationDeviceMoveFrom.title")}
          subtitle={subtitleText ?? translate("locationDeviceMoveFrom.subtitle", { locationName })}
          emptyText={translate("locationDeviceMoveFrom.listEmpty")}
          locations={stores.locationStore.locations
            .map((other) => other.locationId)
            .filter((id) => id !== locationId)}
          selectedDevices={selectedDevices}
          setSelectedDevices={setSelectedDevices}
        />
      )}
    </Screen>
  );
});
