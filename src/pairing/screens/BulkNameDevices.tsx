/*
 * Lets the user correct the names of a batch of freshly paired devices and choose one home for
 * them all. Names live in the bulk session: an effect fills in those still missing, and the text
 * fields read and write them there. The chosen home is local state of the page, starting from the
 * primary one. Saving hands the stores, the chosen home and a set kept by the page to
 * saveBulkDevices; the next screen opens once that call resolves, whereas a thrown error leaves
 * the user here to try again.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAndroidDisableBackButton } from "@/common/useAndroidDisableBackButton";
import { useSaving } from "@/common/useSaving";
import { Header, Icon, LoadingIndicator, Screen, Text } from "@/components";
import { TextFieldBase } from "@/components/fields/TextFieldBase";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { cloudText } from "@/core/cloudText";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { MAX_NAME_LENGTH } from "@/devices/DeviceNameEditor";
import type { BulkDeviceEntry } from "../bulkSession";
import { numberName } from "../flow/firstNames";
import { saveBulkDevices } from "../flow/saveBulkDevices";

const log = new VornixLogger({ name: "BulkNameDevices" });

const HOUSE_SIZE = 20;
const CHEVRON_SIZE = 16;

const styles = StyleSheet.create({
  page: { padding: 16, gap: 8 },
  picker: { borderRadius: 12, marginBottom: 16 },
  option: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 48,
    gap: 12,
    paddingHorizontal: 12,
    margin: 2,
    borderRadius: 10,
  },
  name: { flex: 1 },
  device: { marginTop: 8 },
});

/** Until the user says better, the devices are called after their products and numbered. */
function useFirstNames(): void {
  // Runs as part of BulkNameDevices and returns nothing: its result is the names it writes into
  // the bulk session, which each NameField then shows.
  const { devicesStore, pairingStore } = useStores();
  const { bulkSession } = pairingStore;
  // Read while rendering and listed as a dependency, so a render with a different count runs the
  // effect again and names devices that have joined since.
  const { cloudPairedCount } = bulkSession;
  useEffect(() => {
    bulkSession.successfulDevices.forEach(
      ({ bleId, bleName, defaultName, deviceName, modelName, vornixDeviceId = "" }, index) => {
        // Running the effect again must not overwrite what the user has typed. The test is for
        // undefined, so an entry whose name is an empty string also counts as named and is left
        // alone.
        if (deviceName !== undefined) return;
        // The lookup tolerates a missing id, an unknown device and a device without a full model:
        // each ends as undefined, and the next line falls back to what the session knows.
        const product = devicesStore.getDevice(vornixDeviceId)?.fullModel?.product_name;
        // The || operator skips empty strings as well as undefined. With no product name and an
        // empty modelName, for example, bleName is used.
        const name = cloudText(product || modelName || bleName);
        // The index is the position in successfulDevices and starts at 0; the total is passed
        // along with it, so numberName knows both the place of this device and how many there are.
        bulkSession.setDeviceName(bleId, numberName(name, cloudText(defaultName), index, cloudPairedCount));
      },
    );
  }, [bulkSession, cloudPairedCount, devicesStore]);
}

const House = ({ isPrimary, color }: { isPrimary: boolean; color: string }) => (
  <Icon name={isPrimary ? "homePrioritized" : "homeRegular"} size={HOUSE_SIZE} color={color} />
);

interface LocationPickerProps {
  selectedId: string | undefined;
  onSelect: (locationId: string) => void;
}

/** The home in which all of them are. */
const LocationPicker = observer(function LocationPicker({ selectedId, onSelect }: LocationPickerProps) {
  const { locations } = useStores().locationStore;
  const { cm } = useTheme();
  const [isOpen, setOpen] = useState(false);
  // Undefined when no home matches selectedId. The row then shows the translated default name and
  // the plain house icon instead of failing.
  const selected = locations.find(({ locationId }) => locationId === selectedId);
  // With a single home, or none, 1 > 1 and 0 > 1 are false: the row is disabled and has no
  // chevron, so the list below cannot be opened by pressing it.
  const canChoose = locations.length > 1;
  return (
    <View style={[styles.picker, { backgroundColor: cm.surfacecontainer }]}>
      <Touchable
        accessibilityState={{ expanded: isOpen }}
        disabled={!canChoose}
        onPress={() => setOpen(!isOpen)}
        style={styles.option}
        testID="bulkName_locationPicker"
      >
        <House isPrimary={selected?.isPrimary ?? false} color={cm.onsurface} />
        <Text
          style={styles.name}
          text={selected?.displayName ?? translate("locationManagement.defaultLocationName")}
        />
        {canChoose && (
          <Icon name={isOpen ? "chevronUp" : "chevronDown"} size={CHEVRON_SIZE} color={cm.onsurface} />
        )}
      </Touchable>
      {isOpen &&
        locations.map((location) => {
          const { displayName, isPrimary, locationId } = location;
          // Compared by id, not by object, because the page keeps nothing but the id of the chosen
          // home.
          const isSelected = locationId === selectedId;
          const color = isSelected ? cm.primary.surface : cm.onsurface;
          return (
            <Touchable
              key={locationId}
              accessibilityState={{ selected: isSelected }}
              onPress={() => {
                // The choice goes up to the page, which owns it, and comes back as selectedId.
                // Closing the list is left to this component, because onSelect knows nothing of
                // isOpen.
                onSelect(locationId);
                setOpen(false);
              }}
              style={[styles.option, isSelected && { backgroundColor: cm.surface }]}
              testID={`bulkName_location_${locationId}`}
            >
              <House isPrimary={isPrimary} color={color} />
              <Text style={[styles.name, { color }]} text={displayName} />
            </Touchable>
          );
        })}
    </View>
  );
});

/** Draws itself alone while the user types. */
const NameField = observer(function NameField({ entry, index }: { entry: BulkDeviceEntry; index: number }) {
  const { bulkSession } = useStores().pairingStore;
  // Taking deviceName out of the entry here, inside this observer, ties the read to this field and
  // not to the page that maps the list. The empty default keeps the input controlled during the
  // first render, before the effect has given the device a name.
  const { bleId, bleName, defaultName, deviceName = "", modelName } = entry;
  return (
    <View style={styles.device} testID={`bulkName_device_${index}`}>
      <TextFieldBase
        label={cloudText(modelName || bleName)}
        maxLength={MAX_NAME_LENGTH}
        onChangeText={(name) => bulkSession.setDeviceName(bleId, name)}
        placeholder={cloudText(defaultName || modelName || bleName)}
        selectTextOnFocus
        testID={`bulkName_input_${index}`}
        value={deviceName}
      />
    </View>
  );
});

/**
 * Shared by both ways a save can go wrong: a result that is incomplete and an error that is
 * thrown.
 */
const failure = {
  titleTx: "nameDevice.updateErrorTitle",
  messageTx: "nameDevice.updateError",
} as const;

/** Names the devices that were paired in one go, and says where they are. */
export const BulkNameDevices = observer(function BulkNameDevices() {
  const stores = useStores();
  const { locationStore, pairingStore } = stores;
  const { cm, styles: shared } = useTheme();
  const navigation = useAppNavigation();
  // The primary home is just the starting value. If the store's primary home changes while the
  // page is open, the choice made here stays.
  const [locationId, setLocationId] = useState(locationStore.primaryLocationId);
  // Created once by the initialiser and kept across renders, so each save from this page receives
  // the same Set. Whatever one attempt puts in it is still there when the user tries again.
  const [ruled] = useState(() => new Set<string>());
  useFirstNames();
  useAndroidDisableBackButton(() => {
    // isSaving is declared further down, so it may be read inside this callback, which runs later,
    // but not directly in the hook call, where it would throw. During a save the press does not
    // navigate.
    if (!isSaving) navigation.goBack();
  });

  const { isSaving, save } = useSaving(async () => {
    try {
      const isComplete = await saveBulkDevices(stores, locationId, ruled);
      // Comes before the check for completeness: a partial save still moves on, and the message is
      // shown after that. Swapping in an early return would keep the user on a page whose work is
      // partly done.
      navigation.navigate("bulkDevicesReady");
      if (!isComplete) tellFailure(undefined, failure);
    } catch (error) {
      // An error thrown by the save skips the navigation above, so the page stays and the names in
      // the session can be sent again.
      tellFailure(error, { ...failure, logged: "Error saving device names:", log });
    }
  });

  return (
    <Screen
      preset="scroll"
      header={
        <Header
          version={2}
          rightButtons={[
            { preset: "text", tx: "nameDevice.next", disabled: isSaving, onPress: () => void save() },
          ]}
        />
      }
      testID="bulkNameDevices"
    >
      {isSaving ? (
        <LoadingIndicator />
      ) : (
        <View style={styles.page}>
          <Text accessibilityRole="header" style={shared.h2} tx="bulkPairing.name.title" />
          <Text style={{ color: cm.onsurfacevariant }} tx="bulkPairing.name.subtitle" />
          <Text preset="inputLabel" tx="bulkPairing.name.location" />
          <LocationPicker selectedId={locationId} onSelect={setLocationId} />
          {pairingStore.bulkSession.successfulDevices.map((entry, index) => (
            <NameField key={entry.bleId} entry={entry} index={index} />
          ))}
        </View>
      )}
    </Screen>
  );
});
