/*
 * Shows the device's network in a row with an edit button that leads to pairing the device again.
 * A tap passes from the button to the function that useNetworkChange returns, which asks the user
 * first; only the confirming answer goes on to usePairAgain. A ref that lives as long as the row
 * keeps a second question from opening on top of the first.
 */
import { observer } from "mobx-react-lite";
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useConnectionState } from "@/common/useConnectionState";
import { Image, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import type { Device } from "@/devices";
import { getCurrentSettingValue } from "@/devices/helpers";
import { makeSharedStyles } from "@/devices/sharedStyles";
import { Alert } from "@/platform/alert";
import { usePairAgain } from "../../usePairAgain";
import { titleOf } from "../titleOf";
import { makeItemId, type SettingItemProps } from "./itemProps";
import { SettingRow } from "./SettingRow";

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", paddingHorizontal: 8, paddingVertical: 16 },
  texts: { flex: 1, gap: 6 },
  network: { flexDirection: "row", alignItems: "center", gap: 8 },
  icon: { width: 22, height: 22 },
  name: { flexShrink: 1 },
  edit: { minHeight: 44, justifyContent: "center", paddingLeft: 8 },
});

/** Lets the device be paired anew with another network, once the user knows that it takes that. */
function useNetworkChange(device: Device, isDisabled: boolean): () => void {
  const pairAgain = usePairAgain(device);
  const { isConnected } = useConnectionState();
  // A ref rather than state: a second tap sees the new value at once, without waiting for a
  // redraw, and nothing on screen depends on it.
  const isAsking = useRef(false);
  const { deviceType, displayableDeviceType, id: deviceId, model } = device;

  // Wraps what either button does, so that the question counts as answered before the reaction
  // runs. Without the reset, later taps on edit would be ignored.
  const answer = (react: () => void) => () => {
    isAsking.current = false;
    react();
  };
  const cancel = () =>
    Analytics.logTimedEvent(AnalyticsEvent.CANCEL_REPAIR_TAP, {
      deviceId,
      deviceType,
    });
  const confirm = () => {
    // Only a definite false stops here. While the connection state is still unknown, pairing goes
    // ahead.
    if (isConnected === false) {
      // Leaves before the event is logged, so REPAIR_DEVICE counts only the confirmations that
      // lead on to pairing.
      Alert.alert("", translate("deviceSettings.noInternetConnection"));
      return;
    }
    Analytics.logTimedEvent(AnalyticsEvent.REPAIR_DEVICE, {
      model,
      deviceType,
    });
    pairAgain(deviceType);
  };

  return () => {
    Analytics.logTimedEvent(AnalyticsEvent.EDIT_WIFI_NETWORK_TAP, {
      deviceId,
      deviceType,
    });
    // The button is only marked as disabled for accessibility and still passes on its presses, so
    // the row's disabled state takes effect here. The tap above is logged first and thus counts
    // even when no question follows.
    if (isDisabled || isAsking.current) return;
    isAsking.current = true;
    Alert.alert(
      translate("deviceSettings.changeWifiTitle"),
      translate("deviceSettings.changeWifi", { deviceType: displayableDeviceType }),
      [
        { text: translate("deviceSettings.cancel"), style: "cancel", onPress: answer(cancel) },
        { text: translate("deviceSettings.rePair"), onPress: answer(confirm) },
      ],
    );
  };
}

/** The network that the device is in. */
export const WifiSettingsListItem = observer(function WifiSettingsListItem(props: SettingItemProps) {
  const { device, settingItem, disabled = false, separator } = props;
  const theme = useTheme();
  const idOf = makeItemId("wifiSettingsListItem", settingItem);
  // Called on each render with the current disabled flag, so the returned function judges a tap by
  // the state last drawn.
  const changeNetwork = useNetworkChange(device, disabled);
  return (
    <SettingRow separators={separator} testID={idOf("listItem")}>
      <View style={styles.row}>
        <View style={[styles.texts, disabled && theme.styles.disabled]}>
          <Text preset="listItem" style={theme.typography.styles.semiBold} text={titleOf(settingItem)} />
          <View style={styles.network}>
            <Image
              source={theme.images[disabled ? "icons/wifi_error" : "icons/wifi"]}
              style={styles.icon}
              testID={idOf("wifiIcon")}
            />
            <Text
              style={[styles.name, makeSharedStyles(theme).muted]}
              testID={idOf("wifiText")}
              text={String(getCurrentSettingValue(device, settingItem) ?? "")}
            />
          </View>
        </View>
        <Touchable
          accessibilityState={{ disabled }}
          onPress={changeNetwork}
          style={[styles.edit, disabled && theme.styles.disabled]}
          testID={idOf("editBtn")}
        >
          <Text
            preset="semibold"
            style={{ color: theme.cm.primary.surface }}
            testID={idOf("editText")}
            tx="deviceSettings.edit"
          />
        </Touchable>
      </View>
    </SettingRow>
  );
});
