/*
 * Scans for nearby devices over Bluetooth and opens devicesFound with the models it could
 * identify, or noDeviceFound when there are none. A visit first compares the phone's current
 * network with the one entered earlier, and a mismatch holds the scan back until the user decides.
 * The visit object is passed through all steps: it tells whether the page is still being visited,
 * and it carries the function that cancels a running scan. Code that resumes after a wait checks
 * visit.isOver before it navigates.
 */
import { StyleSheet, View } from "react-native";
import { isCancelledError } from "@/common/deferred";
import { useFittingSquare } from "@/common/pageSize";
import { useAndroidDisableBackButton } from "@/common/useAndroidDisableBackButton";
import { BackHeader, Button, LottieView, Screen, Text } from "@/components";
import { YieldingPicture } from "@/components/pageTemplates/YieldingPicture";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { Alert } from "@/platform/alert";
import { useHeldMethod } from "../flow/useHeldMethod";
import { useVisits, type Visit } from "../flow/useVisits";
import { chooseDevices, identifyDevice } from "../transport/identifyDevice";
import { phone } from "../transport/phone";
import { PairingProviderManager } from "../transport/providerManager";
import type { FoundDeviceModel } from "../types";
import { PairingMethod } from "../vocabulary";
import { OtherKindButton } from "./OtherKindButton";

const log = new VornixLogger({ name: "BluetoothScan" });

const SCAN_MS = 8_000;
const GAP = 16;

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: "center", justifyContent: "center", gap: GAP, padding: 16 },
  centred: { textAlign: "center" },
});

function useSearch() {
  const { devicesStore, pairingStore } = useStores();
  const navigation = useAppNavigation();

  async function search(visit: Visit): Promise<void> {
    // Read before the first wait; the pending category is later laid over this copy of the
    // session.
    const session = pairingStore.pairingSession;
    // Bluetooth has to be on before the scan starts. If the request is rejected, the error ends up
    // in the catch of begin.
    if (!(await phone.isBluetoothOn())) await phone.requestBluetoothOn();
    if (visit.isOver) return;
    const { promise, cancel } = PairingProviderManager.startBluetoothScan({ timeout: SCAN_MS });
    // The cancel function is on the visit only while the scan runs, and is removed as soon as
    // there is a result.
    visit.cancelScan = cancel;
    const found = await promise;
    visit.cancelScan = undefined;
    const models: FoundDeviceModel[] = [];
    // Devices are identified one after another, which keeps the models in the order of
    // chooseDevices and lets the loop stop between two of them. A device without a matching model
    // is left out: three devices with one unknown give two models.
    for (const device of chooseDevices(found)) {
      if (visit.isOver) return;
      const model = await identifyDevice(device, devicesStore.deviceModelList);
      if (model) models.push(model);
    }
    if (visit.isOver) return;
    if (models.length === 0) {
      log.debug("No matching device models found, navigating to noDeviceFound");
      navigation.navigate("noDeviceFound");
      return;
    }
    // With several models the category is that of the last one in the list.
    pairingStore.setPairingSession({ ...session, pendingCategory: models.at(-1)?.type });
    if (models.length > 1) Analytics.logEvent(AnalyticsEvent.MULTIPLE_DEVICES_FOUND);
    navigation.navigate("devicesFound", { deviceModels: models });
  }

  // Starts the search without waiting for it and handles its errors. A finished visit or a
  // cancelled scan is no failure for the user; other errors lead to the same page as an empty
  // result.
  const begin = (visit: Visit): void => {
    search(visit).catch((error: unknown) => {
      if (visit.isOver || isCancelledError(error)) return;
      log.warn("Failed to scan for devices:", error);
      navigation.navigate("noDeviceFound");
    });
  };

  /** False after the user was told that the phone is in another network than the one that the device will join. */
  async function isAtHome(visit: Visit): Promise<boolean> {
    // Without a stored network name there is nothing to compare, and the search may start.
    const expected = pairingStore.wifiInfo?.ssid;
    if (!expected) return true;
    try {
      const current = await phone.getWifiName();
      // True for a finished visit just avoids a pointless alert. It doesn't start a search, since
      // the caller checks isOver again.
      if (current === expected || visit.isOver) return true;
      log.info("The phone has changed its network since the password was entered");
      Alert.alert(
        translate("wifiCredentials.wifiChanged"),
        translate("wifiCredentials.wifiChangedMessage", { expected, current }),
        [
          {
            text: translate("wifiCredentials.updateWifi"),
            // Goes back to entering the network and starts no search in this visit.
            onPress: () => navigation.navigate("wifiCredentials", { fromDeviceList: false }),
          },
          {
            text: translate("wifiCredentials.continueAnyway"),
            // Calls begin directly and so skips the network check, which would otherwise show the
            // same alert again.
            onPress: () => {
              if (!visit.isOver) begin(visit);
            },
          },
        ],
      );
      // Returned as soon as the alert is shown, not when it is answered. From here on only the
      // button above can start the search in this visit.
      return false;
    } catch (error) {
      // A network name that can't be read doesn't hold up pairing; the search goes ahead as if the
      // names matched.
      log.info("Could not verify WiFi SSID:", error);
      return true;
    }
  }

  // The network check comes first, so that its alert isn't raised over a scan that is already
  // running.
  return async (visit: Visit): Promise<void> => {
    if ((await isAtHome(visit)) && !visit.isOver) begin(visit);
  };
}

/** Looks for devices that wait to be paired, each time that the page comes to the front. */
export function BluetoothScan() {
  const { styles: shared } = useTheme();
  const navigation = useAppNavigation();
  const { width: pictureSide } = useFittingSquare(240);
  useAndroidDisableBackButton();
  useHeldMethod(PairingMethod.BT);
  useVisits(useSearch());

  return (
    <Screen
      preset="scroll"
      footer={
        <>
          <OtherKindButton />
          <Button
            onPress={() => navigation.push("changePairingMode")}
            testID="bluetoothScan_addManually_button"
            tx="bluetoothScan.addManually"
          />
        </>
      }
      header={<BackHeader headerTx="devicesFound.headerTitle" />}
      testID="bluetoothScan"
    >
      <View style={styles.page}>
        <YieldingPicture side={pictureSide} gap={GAP}>
          {(side) => (
            <LottieView
              absolute={false}
              height={side}
              lottieSrc="lottie-looking-for-device"
              testID="nearbyDeviceDetected_icon"
              width={side}
            />
          )}
        </YieldingPicture>
        <Text accessibilityRole="header" style={[shared.h2, styles.centred]} tx="bluetoothScan.title" />
        <Text style={styles.centred} tx="bluetoothScan.subtitle" />
      </View>
    </Screen>
  );
}
