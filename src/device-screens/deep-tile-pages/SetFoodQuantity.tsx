/*
 * Lets the user choose a portion of food in cups and quarter cups, starting from the amount that
 * the device has set. The page stores nothing itself: it closes and hands the chosen and the
 * previous amount to the callback from its route parameters. The picker reports whole cups and the
 * fraction separately, and their sum is the choice.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { BackHeader, CupsPicker, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { DeepTileTypes } from "@/core/enums";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { VornixPlatform } from "@/core/platform";
import type { Device } from "@/devices";
import { getDeepTileActionTranslator } from "@/devices/control";
import { usePageDevice } from "../settings/usePageDevice";

/**
 * The device's setting counts quarters, while this page reckons in cups: a setting of 7 is shown
 * as 7 / 4 = 1.75 cups.
 */
const QUARTERS_IN_CUP = 4;

const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: "space-between", gap: 24, paddingVertical: 24 },
  note: { textAlign: "center", paddingHorizontal: 24 },
});

/** Feeders and pet cameras keep it in the same setting. */
const cupsOf = (device: Device): number =>
  getDeepTileActionTranslator(DeepTileTypes.PET_CAMERA, device).dispense.dispenseQuantity / QUARTERS_IN_CUP;

/** "Please note:" stands out from what follows. */
function Note() {
  const { cm } = useTheme();
  const text = translate("deepTiles.petFeeder.foodQuantityMessage");
  // The colon itself belongs to the highlighted part. In a translation without one, indexOf gives
  // -1 and start is 0, so the whole text stays in the quieter colour.
  const start = text.indexOf(":") + 1;
  return (
    <Text preset="bodySmall" style={[styles.note, { color: cm.onsurfacevariant }]} version={2}>
      <Text preset="bodySmall" style={{ color: cm.onsurface }} version={2}>
        {text.slice(0, start)}
      </Text>
      {text.slice(start)}
    </Text>
  );
}

const QuantityPicker = observer(function QuantityPicker({ device }: { device: Device }) {
  const { onQuantityUpdated, feedButtonTx = "deepTiles.petFeeder.feed" } = useRouteParams("setFoodQuantity");
  const navigation = useAppNavigation();
  // Read once, when the page opens. A later change on the device moves neither the picker's start
  // nor the amount that the choice is compared with.
  const [before] = useState(() => cupsOf(device));
  const [cups, setCups] = useState(Math.floor(before));
  // The fraction of a cup, not a count of quarters: 1.75 gives 1 cup and 0.75 here.
  const [quarters, setQuarters] = useState(before % 1);
  // Quarters have exact binary fractions, so comparing this with 0 and with the former amount
  // needs no tolerance.
  const chosen = cups + quarters;

  const feed = () => {
    // Goes back first: done after the callback, it could close a page that the callback had
    // opened.
    navigation.goBack();
    onQuantityUpdated(chosen, before);
  };

  return (
    <Screen
      header={
        <BackHeader
          headerTx="deepTiles.petFeeder.setFoodQuantity"
          leftIcon={VornixPlatform.isIOS ? "cancel" : "back"}
          rightButtons={[{ tx: feedButtonTx, disabled: chosen === 0 || chosen === before, onPress: feed }]}
        />
      }
      testID="setFoodQuantity"
    >
      <View style={styles.content}>
        <CupsPicker
          initialCups={Math.floor(before)}
          initialQuarterCups={before % 1}
          onCupsChanged={setCups}
          onQuarterCupsChanged={setQuarters}
        />
        <Note />
      </View>
    </Screen>
  );
});

/** Asks how much a pet gets. Whoever opened the page has it served. */
export const SetFoodQuantity = observer(function SetFoodQuantity() {
  const device = usePageDevice(useRouteParams("setFoodQuantity").vornixDeviceId);
  return device ? <QuantityPicker device={device} /> : null;
});
