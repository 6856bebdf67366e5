/*
 * Presents the models handed over by the route and starts pairing with one, a group of them, or
 * all. Each path logs the choice, records the category in the pairing session, and then navigates
 * with the chosen models as parameters. Two separate configuration flags decide whether the
 * buttons for all and for each pack appear. If the wanted device is not listed, the user can go to
 * the catalogue of devices instead.
 */
import { observer } from "mobx-react-lite";
import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { BackHeader, Button, Image, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { cloudText } from "@/core/cloudText";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { findPacks } from "../flow/packs";
import type { FoundDeviceModel } from "../types";
import { DeviceModelItemComponent } from "./catalogueItems";

const styles = StyleSheet.create({
  page: { padding: 16, gap: 8 },
  picture: { width: 200, height: 160, alignSelf: "center" },
  centred: { textAlign: "center" },
});

/** The devices that answered nearby, to pair one of them or several in one go. */
export const DevicesFound = observer(function DevicesFound() {
  const { configStore, pairingStore } = useStores();
  const { cm, images, styles: shared } = useTheme();
  const navigation = useAppNavigation();
  const { deviceModels } = useRouteParams("devicesFound");
  // Drives the wording and the offer: 0 and 1 use the singular title, while from 2 on the plural
  // title and the hint to select appear, and pairing all is possible if the flag allows it.
  const count = deviceModels.length;
  // Recomputed when the route delivers another array, not on each render.
  const packs = useMemo(() => findPacks(deviceModels), [deviceModels]);

  const pairOne = (model: FoundDeviceModel) => {
    Analytics.logEvent(AnalyticsEvent.PAIR_DEVICE_FOUND, { deviceId: model.id });
    // Spreading the session keeps its other fields. The category is stored before navigating, so a
    // later screen that reads the session, as GetReadyToPair does, finds it there.
    pairingStore.setPairingSession({ ...pairingStore.pairingSession, pendingCategory: model.type });
    navigation.navigate("bluetoothConnectDevice", { modelWithId: model });
  };
  // Serves both the button for all devices and the ones for each pack; they differ merely in the
  // list they pass.
  const pairSeveral = (models: readonly FoundDeviceModel[]) => {
    // Taken from the first model and used for the whole list. With types A, A and B in that order,
    // A is logged and stored; an empty list gives undefined.
    const type = models[0]?.type;
    Analytics.logEvent(AnalyticsEvent.PAIR_DEVICE_FOUND, { bulkCount: models.length, deviceType: type });
    pairingStore.setPairingSession({ ...pairingStore.pairingSession, pendingCategory: type });
    navigation.navigate("bulkConnectToDevices", { deviceModels: models });
  };

  // The buttons for packs depend on their own flag and on what findPacks returns, not on the count
  // above, so they can appear without the button for all. Their label uses the product name of the
  // first model and falls back to the type if that is missing or empty.
  return (
    <Screen preset="scroll" header={<BackHeader headerTx="devicesFound.headerTitle" />} testID="devicesFound">
      <View style={styles.page}>
        <Image source={images.device_found} style={styles.picture} />
        <Text
          accessibilityRole="header"
          style={[shared.h2, styles.centred]}
          tx={count < 2 ? "devicesFound.titleSingle" : "devicesFound.titlePlural"}
          txOptions={{ n: count }}
        />
        {count > 1 && (
          <Text style={[styles.centred, { color: cm.onsurfacevariant }]} tx="devicesFound.selectDevice" />
        )}
        {configStore.bulkPairingEnabled && count > 1 && (
          <Button
            onPress={() => pairSeveral(deviceModels)}
            testID="devicesFound_pairAll_button"
            tx="devicesFound.pairAllDevices"
            txOptions={{ count }}
          />
        )}
        {configStore.bulkPairingByTypeEnabled &&
          packs.map(({ type, models }) => (
            <Button
              key={type}
              onPress={() => pairSeveral(models)}
              preset="secondary"
              testID={`devicesFound_pairAll_${type}_button`}
              tx="devicesFound.pairAll"
              txOptions={{ count: models.length, type: cloudText(models[0]?.product_name || type) }}
            />
          ))}
        {deviceModels.map((model, index) => (
          <DeviceModelItemComponent
            key={model.id}
            deviceModel={model}
            onPress={() => pairOne(model)}
            testID={`devicesFound_deviceModel_listItem${index}`}
          />
        ))}
        <Button
          onPress={() => navigation.navigate("addDevices")}
          preset="secondary"
          testID="devicesFound_notTheDevice_button"
          tx="devicesFound.notTheDevice"
        />
      </View>
    </Screen>
  );
});
