/*
 * Lets the user pick another location to take over the devices, then removes the location of the
 * route. The choice itself starts the removal, and the busy flag swaps the list for a loading
 * indicator until it ends. If the location is kept, the list comes back; otherwise this page and
 * the settings below it close and any message is shown.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { HomeLocation } from "@/auth/stores/types";
import { BackHeader, LoadingIndicator, NotificationStack, Screen } from "@/components";
import { useMeantPress } from "@/components/pressable/useMeantPress";
import { useWayOut } from "@/components/screen/useWayOut";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { removeLocation } from "./deviceMoves";
import { LocationChoicePage } from "./LocationChoicePage";
import { usePageLocation } from "./usePageLocation";

/** This page and the settings of the location that is gone. */
const PAGES_TO_CLOSE = 2;

/** Asks where the devices of a location go before it is removed. */
export const RemoveLocationReassignDevices = observer(function RemoveLocationReassignDevices() {
  const { locationId } = useRouteParams("removeLocationReassignDevices");
  const stores = useStores();
  const navigation = useAppNavigation();
  const [isBusy, setBusy] = useState(false);
  // The busy flag goes along because the location can leave the store during the removal, before
  // this page has closed.
  const location = usePageLocation(locationId, isBusy);
  const cancel = useWayOut({ isChanged: false, isSaving: isBusy });

  const reassignTo = async (target: HomeLocation) => {
    // Without a location there is nothing to remove, so a choice does nothing.
    if (!location) return;
    Analytics.logTimedEvent(AnalyticsEvent.REASSIGN_DEVICES_TAP);
    // Takes the list off the screen, so a second target can't be picked while the first removal is
    // running.
    setBusy(true);
    const { isKept, message } = await removeLocation(stores, location, target, (values) =>
      translate("removeLocationReassignDevices.successfulReassignmentMessage", values),
    );
    // Only this case clears the flag, so the user can pick again. After a success the page stays
    // busy until it is gone.
    if (isKept) {
      setBusy(false);
      return;
    }
    // Closing just one page would bring the user back to the settings of a location that no longer
    // exists.
    navigation.pop(PAGES_TO_CLOSE);
    if (message) NotificationStack.push({ text: message, temporary: true });
  };
  const onMeantChoice = useMeantPress((target: HomeLocation) => void reassignTo(target));

  return (
    <Screen
      header={
        <BackHeader
          headerTx="removeLocationReassignDevices.header"
          leftIcon="cancel"
          onBack={cancel}
          isBusy={isBusy}
        />
      }
      testID="removeLocationReassignDevices"
    >
      {isBusy ? (
        <LoadingIndicator />
      ) : (
        <LocationChoicePage
          exceptId={locationId}
          onChoose={onMeantChoice}
          subtitleTx="removeLocationReassignDevices.subtitle"
          testID="removeLocationReassignDevices"
          titleTx="removeLocationReassignDevices.title"
        />
      )}
    </Screen>
  );
});
