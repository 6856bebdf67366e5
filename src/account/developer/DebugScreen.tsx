/*
 * Gives developers links to inner pages, switches for flags in the configuration, and two resets
 * that rebuild data of the home. Each reset asks first and ends on a fresh home screen. The
 * dashboard's is done at once; the one for locations first shows its plan, then runs step by step
 * while its progress is drawn over the page. The flags are read while drawing, so a toggle shows
 * as soon as the store changes.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { isCancelledError } from "@/common/deferred";
import { Button, ListItem, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { CheckboxMark } from "@/components/toggles/Checkbox";
import { logger } from "@/core/logger";
import { resetTo, returnOrOpen } from "@/core/navigation/rootNavigation";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { Alert } from "@/platform/alert";
import { AccountPage, BesideRows, SectionTitle } from "../AccountPage";
import { dashboardContent, dashboardOrder, experimentalFlags, type FlagRow } from "./flags";
import { applySSIDLocations, describePlan, groupByNetwork, type NetworkGroup } from "./locationReset";
import { ResetProgress } from "./ResetProgress";

/**
 * The title is also the row's key and, without its first space, the end of its testID: "App
 * Config" gives "debugMenu_AppConfig". Titles must therefore differ, and renaming one renames its
 * testID.
 */
const links = [
  { title: "App Config", action: returnOrOpen("appConfig") },
  { title: "Diagnostics", action: returnOrOpen("diagnostics") },
  { title: "Websocket Events", action: returnOrOpen("webSocket") },
  { title: "2FA Setup", action: returnOrOpen("twoStepIsVerified", { initialSetup: true }) },
];

const styles = StyleSheet.create({
  options: { flexDirection: "row", flexWrap: "wrap", columnGap: 16 },
  option: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 44 },
});

/**
 * The reset runs only from the second button; Cancel just closes the question.
 */
function askToReset(title: string, message: string, reset: () => void): void {
  Alert.alert(title, message, [
    { text: "Cancel", style: "cancel" },
    { text: "Reset", style: "destructive", onPress: reset },
  ]);
}

/** Tools for developers. */
export const DebugScreen = observer(function DebugScreen() {
  const stores = useStores();
  const { configStore, dashboardStore, devicesStore, locationStore } = stores;
  const navigation = useAppNavigation();
  // The step that a running reset of the locations has reached, or undefined when none runs.
  // Compare it with undefined, since a step 0 would count as false.
  const [step, setStep] = useState<number>();

  const confirmResetDashboard = () =>
    askToReset(
      "Reset Dashboard",
      "This will clear all dashboard tiles and rebuild them from your current devices.",
      () => {
        // The tiles are rebuilt with the options set at this moment, so those have to be chosen
        // beforehand. Going home with resetTo leaves no way back to this page.
        dashboardStore.repopulateDashboard();
        navigation.dispatch(resetTo("home"));
      },
    );

  // Works on the groups that were shown in the question, even if the devices have changed since.
  const resetLocations = async (groups: readonly NetworkGroup[]) => {
    const { primaryLocationId, primaryLocation } = locationStore;
    // Checked before anything is changed, as the primary location is what the reset builds on and
    // what is selected at its end.
    if (!primaryLocation || !primaryLocationId) {
      Alert.alert("Error", "No primary location found — cannot proceed.");
      return;
    }
    try {
      // The order matters: the dashboard can be rebuilt only once the devices are in their new
      // locations and the primary one is selected. If this step throws, neither happens and the
      // user stays on this page.
      await applySSIDLocations(stores, primaryLocationId, groups, setStep);
      dashboardStore.setSelectedLocation(primaryLocationId);
      dashboardStore.repopulateDashboard();
      navigation.dispatch(resetTo("home"));
    } catch (error) {
      // A cancelled run is no failure and gets no alert. The finally block still takes the
      // progress away.
      if (isCancelledError(error)) return;
      logger.error("Failed to reset the locations:", error);
      Alert.alert("Error", "Failed to reset locations. See console for details.");
    } finally {
      // Runs after success, failure and cancelling alike; otherwise the progress would stay over
      // the page.
      setStep(undefined);
    }
  };

  const confirmResetLocationsBySSID = () => {
    // Read once, so that the groups and the plan's description go by the same devices.
    const { keepAwakeDeviceIds } = dashboardStore;
    const groups = groupByNetwork(devicesStore.devices, keepAwakeDeviceIds);
    // Without a network name on any device there is nothing to group by, and the question would
    // offer an empty plan.
    if (groups.length === 0) {
      Alert.alert("No SSIDs Found", "No devices have a WiFi network name — cannot suggest locations.");
      return;
    }
    const names = locationStore.locations.map(({ displayName }) => displayName);
    askToReset(
      "Reset Locations by SSID",
      describePlan(names, groups, keepAwakeDeviceIds),
      () => void resetLocations(groups),
    );
  };

  // A plain function, not a component: it runs within the screen's own drawing, so the flags it
  // reads are observed there.
  const options = (flags: readonly FlagRow[]) => (
    <View style={styles.options}>
      {flags.map(({ key, title, isOn, toggle }) => (
        <Touchable
          accessibilityLabel={title}
          accessibilityRole="checkbox"
          accessibilityState={{ checked: isOn(configStore) }}
          key={key}
          onPress={() => toggle(configStore)}
          style={styles.option}
          testID={`debugMenu_${key}`}
        >
          <CheckboxMark value={isOn(configStore)} />
          <Text text={title} />
        </Touchable>
      ))}
    </View>
  );

  return (
    <AccountPage headerText="Debug" testID="debugMenu">
      <SectionTitle text="Navigation" />
      {links.map(({ title, action }) => (
        <ListItem
          key={title}
          onPress={() => navigation.dispatch(action)}
          testID={`debugMenu_${title.replace(" ", "")}`}
          title={title}
        />
      ))}
      <SectionTitle text="Experimental" />
      {experimentalFlags.map(({ key, title, isOn, toggle }) => (
        <ListItem
          accessibilityRole="checkbox"
          accessibilityState={{ checked: isOn(configStore) }}
          key={key}
          onPress={() => toggle(configStore)}
          rightContent={<CheckboxMark value={isOn(configStore)} />}
          testID={`debugMenu_${key}`}
          title={title}
        />
      ))}
      <SectionTitle text="Reset Dashboard" />
      <BesideRows>
        <Text preset="subtitle" text="Options applied when tiles are reset." />
        {options(dashboardOrder)}
        <Text preset="inputLabel" text="INCLUDE" />
        {options(dashboardContent)}
        <Button
          onPress={confirmResetDashboard}
          preset="danger"
          testID="debugMenu_resetDashboard"
          title="Reset Dashboard Tiles"
        />
      </BesideRows>
      <SectionTitle text="Locations" />
      <BesideRows>
        <Text preset="subtitle" text="Create, rename, delete, and reassign devices across locations." />
        <Button
          onPress={() => navigation.navigate("locationManagement")}
          preset="secondary"
          testID="debugMenu_manageLocations"
          title="Manage Locations"
        />
        <Button
          onPress={confirmResetLocationsBySSID}
          preset="danger"
          testID="debugMenu_resetLocations"
          title="Reset Locations by SSID"
        />
      </BesideRows>
      {step !== undefined && <ResetProgress step={step} />}
    </AccountPage>
  );
});
