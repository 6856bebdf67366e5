/*
 * Lets the user choose once, for all newly paired devices, whether they record and notify on
 * motion. useMotionChoices derives from the devices which of the two switches make sense, and the
 * page shows only those. Each switch writes straight into the bulk session, so the button to the
 * next page has nothing to save.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { Header, Screen, Switch, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { motionCommandsOf } from "../flow/motionDefaults";

const styles = StyleSheet.create({
  page: { padding: 16, gap: 8 },
  card: { marginTop: 16, borderRadius: 12, paddingHorizontal: 16 },
  row: { flexDirection: "row", alignItems: "center", gap: 16, paddingVertical: 16 },
  texts: { flex: 1, gap: 4 },
});

/**
 * The name is more than a label: the translation keys and the test ids are built from it, so a new
 * name needs its own texts.
 */
interface ChoiceProps {
  name: "record" | "notify";
  value: boolean;
  onToggle: (value: boolean) => void;
}

function Choice({ name, value, onToggle }: ChoiceProps) {
  const { cm } = useTheme();
  // The const assertion keeps the literal type, so the compiler can check the composed key against
  // the known translations. The same key labels the switch for screen readers.
  const titleTx = `bulkPairing.motionDefaults.${name}Title` as const;
  return (
    <View style={styles.row} testID={`bulkMotionDefaults_${name}`}>
      <View style={styles.texts}>
        <Text preset="listItem" tx={titleTx} />
        <Text
          style={{ color: cm.onsurfacevariant }}
          tx={`bulkPairing.motionDefaults.${name}Subtitle` as const}
        />
      </View>
      <Switch
        accessibilityLabel={translate(titleTx)}
        onToggle={onToggle}
        testID={`bulkMotionDefaults_${name}Switch`}
        trackOnStyle={{ backgroundColor: cm.primary.surface }}
        value={value}
      />
    </View>
  );
}

/** For observers: what there is to choose for the new devices. */
export function useMotionChoices() {
  const { devicesStore, pairingStore } = useStores();
  // Returning an empty list from flatMap drops the entries for which the store has no device, so
  // the steps below see only devices that exist.
  const devices = pairingStore.bulkSession.successfulDevices.flatMap(
    ({ vornixDeviceId = "" }) => devicesStore.getDevice(vornixDeviceId) ?? [],
  );
  // The union over all devices: a choice is offered as soon as one of them supports it. If one of
  // three devices can record and all can notify, both switches appear.
  const commands = new Set(devices.flatMap(motionCommandsOf));
  // The last value is also true for an empty list, as every() is, and selects the wording of the
  // subtitle.
  return {
    record: commands.has("record"),
    notify: commands.has("notify"),
    areCameras: devices.every(({ isCamera }) => isCamera),
  };
}

/** What the new devices do when they notice motion. */
export const BulkMotionDefaults = observer(function BulkMotionDefaults() {
  // The values are read from the session during render, so a toggle comes back through the store;
  // the page has no state of its own to keep in step.
  const { bulkSession } = useStores().pairingStore;
  const { record, notify, areCameras } = useMotionChoices();
  const { cm, styles: shared } = useTheme();
  const navigation = useAppNavigation();
  // The thin line between the switches is drawn only when both are there, so that a single switch
  // has no stray divider.
  return (
    <Screen
      preset="scroll"
      header={
        <Header
          version={2}
          rightButtons={[
            { preset: "text", tx: "common.next", onPress: () => navigation.navigate("bulkNameDevices") },
          ]}
        />
      }
      testID="bulkMotionDefaults"
    >
      <View style={styles.page}>
        <Text accessibilityRole="header" style={shared.h2} tx="bulkPairing.motionDefaults.title" />
        <Text
          style={{ color: cm.onsurfacevariant }}
          tx={
            areCameras ? "bulkPairing.motionDefaults.subtitle" : "bulkPairing.motionDefaults.devicesSubtitle"
          }
        />
        <View style={[styles.card, { backgroundColor: cm.surfacecontainer }]}>
          {record && (
            <Choice name="record" value={bulkSession.defaultRecord} onToggle={bulkSession.setDefaultRecord} />
          )}
          {record && notify && <View style={{ height: 1, backgroundColor: cm.surface }} />}
          {notify && (
            <Choice name="notify" value={bulkSession.defaultNotify} onToggle={bulkSession.setDefaultNotify} />
          )}
        </View>
      </View>
    </Screen>
  );
});
