/*
 * Pairs several devices in one run and lists the progress of each. The page creates a BulkRun from
 * the stores and the chosen models, starts it in an effect and lets it report the outcome through
 * callbacks that open the next page. Progress takes another path: the rows and the counter read
 * the bulk session in the pairing store, and as observers they render again when it changes.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { useAppState } from "@/common/useAppState";
import { Header, Icon, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { cloudText } from "@/core/cloudText";
import { navigate } from "@/core/navigation/rootNavigation";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { BulkDeviceEntry, BulkDeviceStatus } from "../bulkSession";
import { BulkRun } from "../flow/BulkRun";
import { isOnTheWay } from "../flow/expectedArrival";

const ICON_SIZE = 24;

const styles = StyleSheet.create({
  page: { padding: 16, gap: 8 },
  centred: { textAlign: "center" },
  list: { marginVertical: 16 },
  row: { flexDirection: "row", alignItems: "center", minHeight: 64, paddingVertical: 8, gap: 16 },
  texts: { flex: 1 },
});

/**
 * Three statuses have an icon of their own: paired, failed and not yet begun.
 */
function StatusMark({ status }: { status: BulkDeviceStatus }) {
  const { cm } = useTheme();
  switch (status) {
    case "cloud_paired":
      return <Icon name="checkCircle" size={ICON_SIZE} color={cm.primary.surface} />;
    case "failed":
      return <Icon name="errorCircle" size={ICON_SIZE} color={cm.error.surface} />;
    case "pending":
      return <Icon name="circle" size={ICON_SIZE} color={cm.onsurfacevariant} />;
    // Any other status means that work on the device is under way, so a status added later shows
    // the spinner unless it gets a case here.
    default:
      return <ActivityIndicator color={cm.primary.surface} size="small" />;
  }
}

/**
 * An observer of its own, so that a change of one device's status renders this row again and not
 * the whole list.
 */
const DeviceRow = observer(function DeviceRow({ entry }: { entry: BulkDeviceEntry }) {
  const { cm } = useTheme();
  // The fields have to be read during render, because MobX tracks only what an observer reads
  // there.
  const { bleId, bleName, modelName, status } = entry;
  return (
    <View accessible style={styles.row} testID={`bulkConnect_device_${bleId}`}>
      <View style={styles.texts}>
        <Text preset="listItem" text={cloudText(modelName || bleName)} />
        <Text
          style={{ color: status === "failed" ? cm.error.surface : cm.onsurfacevariant }}
          tx={`bulkPairing.status.${status}`}
        />
      </View>
      <StatusMark status={status} />
    </View>
  );
});

/** Pairs several devices in one go, and shows how far each one is. */
export const BulkConnectToDevices = observer(function BulkConnectToDevices() {
  const stores = useStores();
  const { devices, totalCount, cloudPairedCount, failedCount } = stores.pairingStore.bulkSession;
  const { cm, styles: shared } = useTheme();
  const { deviceModels } = useRouteParams("bulkConnectToDevices");
  // The lazy initialiser makes one run for the life of the page. Building it directly in the
  // render would create a new run each time the store changes.
  const [run] = useState(() => new BulkRun(stores, deviceModels));
  const navigation = useAppNavigation();
  const { setAppResumedHandler } = useAppState();

  useEffect(() => {
    // Lets the run look at its devices again when the app comes back to the foreground. The method
    // is handed over by itself, so it must work without being called on run.
    setAppResumedHandler(run.look);
    // What begin returns becomes the cleanup of the effect, so run and navigation have to stay the
    // same objects between renders, or pairing would be restarted.
    return run.begin({
      // The page may have gone by then.
      onPaired: () => navigate("bulkDevicesPaired"),
      // Pushed from this page, along with whether the run doubts the network details.
      onFailed: (isWifiDoubtful) => navigation.push("unableToPair", { isWifiDoubtful }),
      canGoOn: isOnTheWay,
    });
  }, [navigation, run, setAppResumedHandler]);

  // Failed devices count as finished in the last line: with 3 paired and 1 failed out of 5 it
  // reads "4 / 5".
  return (
    <Screen
      preset="scroll"
      header={<Header version={2} headerTx="bulkPairing.connecting.header" />}
      testID="bulkConnectToDevices"
    >
      <View style={styles.page}>
        <Text
          accessibilityRole="header"
          style={[shared.h2, styles.centred]}
          tx="bulkPairing.connecting.title"
          txOptions={{ count: totalCount }}
        />
        <Text style={[styles.centred, { color: cm.onsurfacevariant }]} tx="bulkPairing.connecting.subtitle" />
        <View style={styles.list}>
          {devices.map((entry) => (
            <DeviceRow key={entry.bleId} entry={entry} />
          ))}
        </View>
        <Text
          accessibilityLiveRegion="polite"
          preset="semibold"
          style={styles.centred}
          text={`${cloudPairedCount + failedCount} / ${totalCount}`}
        />
      </View>
    </Screen>
  );
});
