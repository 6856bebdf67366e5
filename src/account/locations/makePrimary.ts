/*
 * Switches the primary location through the store and then shows a message whose undo runs the
 * same inner routine with the former id. A failure in either direction becomes an alert, a refresh
 * of the locations and a false result.
 */
import { refreshLocations } from "@/auth";
import type { HomeLocation } from "@/auth/stores/types";
import { NotificationStack } from "@/components";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import type { RootStore } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";

const failure = {
  titleTx: "locationSettings.makePrimaryLocationErrorAlertTitle",
  messageTx: "locationSettings.makePrimaryLocationErrorAlertMessage",
} as const;

/** Makes a home the primary one, with a way back for as long as the message shows. The user is told of what fails. */
export async function makePrimary(
  { locationStore }: Pick<RootStore, "locationStore">,
  { locationId, displayName: locationName }: HomeLocation,
): Promise<void> {
  // Read before the update, since afterwards the store may name the new location and the undo
  // would have nothing to go back to.
  const previousId = locationStore.primaryLocationId;
  const change = async (toId: string | undefined, logged: string): Promise<boolean> => {
    try {
      // Thrown inside the try, so an undo without a former id ends in the same alert as a refused
      // update.
      if (!toId) throw new Error("There was no primary location");
      await locationStore.updatePrimaryLocation(toId);
      return true;
    } catch (error) {
      tellFailure(error, { ...failure, logged });
      refreshLocations({ locationStore });
      return false;
    }
  };
  // After a failure there is no event and no message with an undo.
  if (!(await change(locationId, "unable to update the primary location"))) return;
  Analytics.logTimedEvent(AnalyticsEvent.MAKE_PRIMARY_LOCATION_TAP, { locationName });
  NotificationStack.push({
    text: translate("locationSettings.makePrimaryLocationSuccessMessage", { locationName }),
    temporary: true,
    action: {
      variant: "text",
      text: translate("locationSettings.undo"),
      onPress: () => change(previousId, "Failed to revert primary location:"),
    },
  });
}
