/*
 * Lists the general rows of a device's settings and, on the device's own page, lets the user
 * remove the device. The rows come from the settings schema, are filtered by category and pass
 * through `arrangeTemperature` on their way to `SettingsList`. Removal is kept in a hook of its
 * own: `ask` opens an alert, and its destructive button runs `remove`, which goes to the home
 * before the device is taken away. `isAsking` links the two parts by disabling the button while an
 * alert is open.
 */
import { useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { useConnectionState } from "@/common/useConnectionState";
import { BackHeader, Button, LoadingIndicator, Screen } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { resetTo } from "@/core/navigation/rootNavigation";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { makeSharedStyles } from "@/devices/sharedStyles";
import { useSettingsSchema } from "@/devices/useSettingsSchema";
import { Alert } from "@/platform/alert";
import { removeFromHome } from "../removeFromHome";
import { arrangeTemperature } from "./categoryPages";
import { describeSetting } from "./describeSetting";
import { SettingsList } from "./SettingsList";
import { usePageDevice } from "./usePageDevice";

/**
 * Serves both as the category that picks the rows and as a heading to hide, so it has to equal the
 * category used in the schema.
 */
const GENERAL = "deviceSettings.general";

const styles = StyleSheet.create({ remove: { marginTop: 45, marginBottom: 30 } });

function useDeviceRemoval(device: Device | undefined) {
  const { devicesStore, groupsStore } = useStores();
  const navigation = useAppNavigation();
  const { isConnected } = useConnectionState();
  const [isAsking, setAsking] = useState(false);
  const stopAsking = () => setAsking(false);

  // The order matters: the store is told which device is going, then the navigation is reset to
  // the home, and only then does `removeFromHome` wait its 150 ms and call the store. Removing
  // earlier would take the device away under a page that still shows it.
  const remove = async ({ id, name, externalDeviceId }: Device) => {
    stopAsking();
    Analytics.logEvent(AnalyticsEvent.DEVICE_REMOVED, { externalDeviceId });
    devicesStore.setRemovingDevice(id, name);
    navigation.dispatch(resetTo("home"));
    await removeFromHome(() => devicesStore.removeDevice(id));
  };

  const ask = () => {
    if (!device) return;
    setAsking(true);
    // Offline, the question is replaced by a notice with a single button, and `remove` can't be
    // reached. That button has to lower `isAsking` as well, or the remove button would stay
    // disabled.
    if (isConnected === false) {
      Alert.alert("", translate("deviceSettings.noInternetConnection"), [
        { text: translate("deviceSettings.ok"), onPress: stopAsking },
      ]);
      return;
    }
    const { name, isPlanSubscribable } = device;
    const body = isPlanSubscribable
      ? "deviceSettings.removeDeviceBodySubscription"
      : "deviceSettings.removeDeviceBody";
    // Groups that the store can't find by id are left out. Each remaining one adds a paragraph to
    // the question, so two such groups give three paragraphs with blank lines between them.
    const endingGroups = groupsStore
      .getGroupsEndingWith(device)
      .filter(({ _id }) => groupsStore.getGroup(_id))
      .map((group) => translate("deviceSettings.removeDeviceGroup", { name: group.name }));
    Alert.alert(
      translate("deviceSettings.removeDeviceConfirmation"),
      [translate(body, { name }), ...endingGroups].join("\n\n"),
      [
        { text: translate("deviceSettings.cancel"), style: "cancel", onPress: stopAsking },
        {
          text: translate("deviceSettings.remove"),
          style: "destructive",
          // Uses the device for which the question was worded.
          onPress: () => void remove(device),
        },
      ],
    );
  };
  return { isAsking, ask };
}

/** The general settings of a device; `standalone` when a tile opened them, and not the device's page. */
export const DeviceSettings = observer(function DeviceSettings() {
  const { vornixDeviceId, standalone = false } = useRouteParams("deviceSettings");
  const navigation = useAppNavigation();
  const sharedStyles = makeSharedStyles(useTheme());
  const device = usePageDevice(vornixDeviceId);
  const { settingsSchema } = useSettingsSchema(
    useNavigation(),
    device,
    "deviceSettings.noSettingsFound",
    "DeviceSettings",
  );
  // Stays undefined until there is a schema, which keeps the loading indicator up. A schema
  // without general rows gives an empty array, and that counts as loaded.
  const rows = settingsSchema?.settings.filter(({ category }) => category === GENERAL);
  const removal = useDeviceRemoval(device);
  // Only the standalone header has a button for this; the ordinary page shows a back arrow and
  // nothing on the right.
  const openDevice = () => navigation.navigate("deviceLanding", { vornixDeviceId });

  // The remove button depends on the device and not on the rows, so it can appear while the list
  // is still loading. In the list, the result of `arrangeTemperature` is spread last and wins over
  // a property of the same name above it.
  return (
    <Screen
      contentStyle={sharedStyles.content}
      header={
        <BackHeader
          headerText={standalone ? device?.name : undefined}
          headerTx="deviceSettings.settings"
          leftIcon={standalone ? "cancel" : "back"}
          rightButtons={standalone ? [{ iconName: "settings", onPress: openDevice }] : []}
        />
      }
      preset="scroll"
      testID="deviceSettings"
    >
      {device && rows ? (
        <SettingsList
          device={device}
          disabled={!device.online}
          getSettingValue={describeSetting(device)}
          hideHeadingCategories={standalone ? ["deviceSettings.about", GENERAL] : []}
          isStandalone={standalone}
          {...arrangeTemperature(device, rows)}
        />
      ) : (
        <LoadingIndicator absolute={false} />
      )}
      {!standalone && device && (
        <Button
          disabled={device.updating || removal.isAsking}
          onPress={removal.ask}
          preset="dangerInverse"
          style={styles.remove}
          testID="deviceSettings_removeDevice_button"
          tx="deviceSettings.removeDevice"
        />
      )}
    </Screen>
  );
});
