/*
 * Lets the user put a newly paired device into one of the homes in the location store, or start a
 * new home for it. Choosing an existing home saves through putInHome and then opens deviceReady;
 * the other path hands the device to nameYourLocationCreate, with deviceReady as the route to
 * follow. A failed save leads to deviceReady too, once the user has pressed the button of the
 * message. The saving state ties the page together: it marks the header as busy, swaps the list
 * for a spinner and is passed to useWayOut.
 */
import { observer } from "mobx-react-lite";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSaving } from "@/common/useSaving";
import { BackHeader, Card, CardVariants, Icon, LoadingIndicator, Screen, Text } from "@/components";
import type { RegularCardProps } from "@/components/cards/RegularCard";
import { Touchable } from "@/components/pressable/Touchable";
import { useWayOut } from "@/components/screen/useWayOut";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { returnOrOpen } from "@/core/navigation/rootNavigation";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { putInHome } from "../flow/newTiles";

const log = new VornixLogger({ name: "AssignDeviceLocation" });

const ICON_SIZE = 24;
const HOUSE_SIZE = 32;

const styles = StyleSheet.create({
  page: { padding: 16, gap: 12 },
  saving: { alignItems: "center", padding: 16 },
});

/**
 * The handler is redeclared as required and without arguments, because the surrounding Touchable
 * and the card inside it both call the same one.
 */
interface ChoiceCardProps extends Omit<RegularCardProps, "onPress"> {
  onPress: () => void;
}

/** Can be pressed anywhere. Screen readers and keyboards have the card's own button. */
function ChoiceCard({ testID, ...card }: ChoiceCardProps) {
  // The outer Touchable is kept out of the accessibility tree and the tab order, so that the
  // choice isn't offered twice. The testID stays on this wrapper and is not passed to the card.
  return (
    <Touchable
      accessibilityRole="none"
      accessible={false}
      onPress={card.onPress}
      tabIndex={-1}
      testID={testID}
    >
      <Card variant={CardVariants.REGULAR} {...card} />
    </Touchable>
  );
}

/** In which of several homes the new device is. */
export const AssignDeviceLocation = observer(function AssignDeviceLocation() {
  const stores = useStores();
  const { locationStore } = stores;
  const { cm, styles: shared } = useTheme();
  const { vornixDeviceId } = useRouteParams("assignDeviceLocation");
  const navigation = useAppNavigation();
  // Saving takes time and the failure message waits for a press, so another page may be in front
  // by then. The focus check keeps a late call from navigating away from that page.
  const goOn = () => {
    if (navigation.isFocused()) navigation.navigate("deviceReady", { vornixDeviceId });
  };

  // Failures are caught in here and shown to the user, so the list can start a save without
  // awaiting or catching anything itself.
  const { isSaving, save: assign } = useSaving(async (locationId: string) => {
    try {
      await putInHome(stores, vornixDeviceId, locationId);
      goOn();
    } catch (error) {
      // The message has a single button, which runs goOn: a device that couldn't be put into a
      // home still gets to its last page.
      tellFailure(error, {
        titleTx: "pairingAssignLocation.updateErrorTitle",
        messageTx: "pairingAssignLocation.updateError",
        buttons: [{ tx: "pairingAssignLocation.okay", onPress: goOn }],
        logged: "Error updating device location:",
        log,
      });
    }
  });
  useWayOut({ isChanged: false, isSaving });

  // Nothing is saved here. The device travels along as a list of one, and nextRoute carries the
  // same id, so that deviceReady opens for this device.
  const addLocation = () =>
    navigation.navigate("nameYourLocationCreate", {
      screensNavigated: 1,
      devices: [vornixDeviceId],
      nextRoute: returnOrOpen("deviceReady", { vornixDeviceId }),
    });

  // While a save runs the cards are not rendered at all, so a second home can't be pressed before
  // the first request has ended.
  return (
    <Screen
      header={<BackHeader headerTx="pairingAssignLocation.header" isBusy={isSaving} />}
      testID="assignDeviceLocation"
    >
      {isSaving ? (
        <View style={styles.saving}>
          <LoadingIndicator absolute={false} />
        </View>
      ) : (
        <ScrollView contentContainerStyle={styles.page}>
          <Text accessibilityRole="header" style={shared.h2} tx="pairingAssignLocation.title" />
          <Text style={{ color: cm.onsurfacevariant }} tx="pairingAssignLocation.subtitle" />
          <ChoiceCard
            onPress={addLocation}
            onPressIcon={<Icon name="add" size={ICON_SIZE} color={cm.onsurface} />}
            primaryText={translate("pairingAssignLocation.addNewLocation")}
            testID="assignDeviceLocation_addNewLocation_button"
          />
          {locationStore.locations.map((location) => (
            <ChoiceCard
              icon={
                <Icon
                  name={location.isPrimary ? "homePrioritized" : "homeRegular"}
                  accent={cm.primary.surface}
                  color={cm.onsurface}
                  size={HOUSE_SIZE}
                />
              }
              key={location.locationId}
              onPress={() => void assign(location.locationId)}
              primaryText={location.displayName}
              secondaryText={location.displayAddress}
              testID={`RemoveLocationReassignDevices_location_button_${location.locationId}`}
            />
          ))}
        </ScrollView>
      )}
    </Screen>
  );
});
