/*
 * Shows the page on which a pairing starts: the known network, and the catalogue as categories or
 * as single models. On opening it clears the pairing session, asks the store for the models and
 * checks whether this is the first use; the choice between the two views falls once models are
 * there. Presses go to usePairingStart, which gets the snack bar's function for complaints. Two
 * hooks look up the saved network for different ends, and both drop answers that come too late.
 */
import { useFocusEffect } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { isDevBuild } from "@/common/buildInfo";
import { LocalStorage } from "@/common/localStorage";
import { BackHeader, Image, ListItem, LoadingIndicator, RefreshLoader, Screen, Text } from "@/components";
import { LateIndicator } from "@/components/loading/LateIndicator";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { COUNT_TO_SHOW_DEVICES } from "@/devices";
import { PAIRING_FIRST_PASS_KEY } from "../vocabulary";
import { toCategories } from "./catalogue";
import { CategoryItemComponent, DeviceModelItemComponent } from "./catalogueItems";
import { PairingPermissionOverlay } from "./PairingPermissionOverlay";
import { usePairingSnackBar } from "./usePairingSnackBar";
import { usePairingStart } from "./usePairingStart";

const log = new VornixLogger({ name: "AddDevices" });

const LONGEST_NAME = 20;
/**
 * A name of 20 characters stays whole; one of 24 is cut to its first 20 and three dots, 23 in all.
 */
const shorten = (name: string) => (name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME)}...` : name);

const styles = StyleSheet.create({
  content: { padding: 16, paddingBottom: 32, gap: 8 },
  question: { marginTop: 16 },
  wifi: { width: 32, height: 32 },
  categories: { flexDirection: "row", flexWrap: "wrap" },
  waiting: { height: 160 },
  empty: { textAlign: "center", marginTop: 32 },
});

/** For observers: the network that was entered last, be it in an earlier run of the app. */
function useKnownNetwork(): string {
  const { pairingStore } = useStores();
  const [name, setName] = useState("");
  // Runs at each focus and not just once, so that a network entered on another page shows on the
  // way back.
  useFocusEffect(
    useCallback(() => {
      // One flag for each focus. The cleanup can't stop the lookup, but it keeps a late answer
      // from setting the state.
      let isShown = true;
      // A failure and an entry without a name both end in an empty string, for which the page
      // offers to add a network.
      pairingStore.getWifiCredentials().then(
        (wifi) => isShown && setName(wifi?.ssid ?? ""),
        () => isShown && setName(""),
      );
      return () => {
        isShown = false;
      };
    }, [pairingStore]),
  );
  // The store's current network wins over the one looked up. Reading it during the render is what
  // makes an observer draw anew when it changes. An empty ssid would win too, since ?? passes over
  // null and undefined only.
  return pairingStore.wifiInfo?.ssid ?? name;
}

/** At its first use the app tells what pairing needs; later it makes sure that it knows a network. */
function useFirstUse(): [isFirst: boolean, setFirst: (isFirst: boolean) => void] {
  const { pairingStore } = useStores();
  const navigation = useAppNavigation();
  const [isFirst, setFirst] = useState(false);
  useEffect(() => {
    // Tested after the waits, as the page may have closed meanwhile; without it a late answer
    // could open wifiCredentials over whatever the user has gone to.
    let isOpen = true;
    const check = async () => {
      // Only undefined counts as the first use; this hook reads the key and doesn't write it. The
      // return below keeps the overlay and the page for the network from coming both at once.
      if ((await LocalStorage.get(PAIRING_FIRST_PASS_KEY)) === undefined) {
        if (isOpen) setFirst(true);
        return;
      }
      // The flag is read after the wait, so it is current when the navigation would start.
      if ((await pairingStore.getWifiCredentials())?.ssid || !isOpen) return;
      log.debug(
        "Permissions granted but no saved Wi-Fi credentials found, navigating to wifiCredentials screen",
      );
      navigation.navigate("wifiCredentials", { fromDeviceList: false });
    };
    // An effect can't be async itself, so failures are caught here. They are only logged, and the
    // page goes on as if it weren't the first use.
    check().catch((error) => {
      log.warn("Failed to look up what was entered before:", error);
    });
    return () => {
      isOpen = false;
    };
  }, [navigation, pairingStore]);
  // The setter goes out as well, because the overlay gets it to change its own visibility.
  return [isFirst, setFirst];
}

/** The brand's products by kind or, where there are few, one by one. Every pairing of a new device begins here. */
export const AddDevices = observer(function AddDevices() {
  const { configStore, devicesStore, pairingStore } = useStores();
  const { cm, images, typography, styles: shared } = useTheme();
  const navigation = useAppNavigation();
  const { complain, snackBar } = usePairingSnackBar();
  const { chooseCategory, chooseModel, changeNetwork, isBusy } = usePairingStart(complain);
  const [isFirstUse, setFirstUse] = useFirstUse();
  const network = useKnownNetwork();
  const [isPulled, setPulled] = useState(false);
  // Read during the render, so that the observer follows them.
  const { attemptingModels, deviceModelList, hasLoadedModels } = devicesStore;
  // Undefined until the first models arrive, then true for categories or false for single models.
  const [byCategory, setByCategory] = useState<boolean>();

  useEffect(() => {
    // Whoever left another way than by the arrow has left something behind.
    pairingStore.setPairingSession(undefined);
    devicesStore.getDeviceModels();
  }, [devicesStore, pairingStore]);
  // A count equal to COUNT_TO_SHOW_DEVICES still gives single models; one more gives categories.
  // The ?? keeps a known false, which || would overwrite.
  useEffect(() => {
    // Once made, the choice holds while the page is open, whatever a refresh brings.
    if (deviceModelList.length > 0)
      setByCategory((known) => known ?? deviceModelList.length > COUNT_TO_SHOW_DEVICES);
  }, [deviceModelList]);

  const refresh = () => {
    setPulled(true);
    // Clears the mark after a failure as well, or the spinner would go on and the filter button
    // stay disabled.
    void devicesStore.fetchDeviceModels().finally(() => setPulled(false));
  };
  const leave = () => {
    // The arrow has the store leave pairing before the page goes; after other ways out, the
    // session is cleared at the next opening by the effect above.
    pairingStore.exitPairing();
    navigation.goBack();
  };

  const products = () => {
    // No view chosen means no models so far. While a load runs or none is done yet, that is a
    // wait; after that it counts as an empty catalogue.
    if (byCategory === undefined)
      return attemptingModels || !hasLoadedModels ? (
        <View style={styles.waiting}>
          <LateIndicator />
        </View>
      ) : (
        <Text style={styles.empty} tx="addDevices.noOptionsTitle" />
      );
    // Past the check above this can only be false: the models are few and are listed in the
    // store's order.
    if (!byCategory)
      return deviceModelList.map((model, index) => (
        <DeviceModelItemComponent
          key={`${model.product_name} ${model.model.join()}`}
          deviceModel={model}
          onPress={() => chooseModel(model)}
          testID={`addDevices_deviceModel_listItem${index}`}
        />
      ));
    // The categories are worked out from the list at each render, so a refresh changes them
    // although the kind of view stays.
    return (
      <View style={styles.categories}>
        {toCategories(deviceModelList).map((category, index) => (
          <CategoryItemComponent
            key={category.name}
            category={category}
            index={index}
            onPress={() => chooseCategory(category)}
          />
        ))}
      </View>
    );
  };

  return (
    <Screen
      header={
        <BackHeader
          headerTx="addDevices.pageHeader"
          onBack={leave}
          rightButtons={
            isDevBuild() && configStore.brand === "vornix"
              ? [
                  {
                    iconName: "filterStandard",
                    disabled: byCategory === undefined || isPulled,
                    // The value is true or false here, as the button is disabled while it is
                    // undefined. The effect above then leaves this choice alone.
                    onPress: () => setByCategory(!byCategory),
                  },
                ]
              : []
          }
        />
      }
      testID="addDevices"
    >
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={<RefreshLoader onRefresh={refresh} refreshing={isPulled} />}
      >
        <Text accessibilityRole="header" style={shared.h2} tx="addDevices.pageTitle" />
        <Text
          style={[typography.types.subtitle, { color: cm.onsurfacevariant }]}
          testID="addDevices_addNetwork_subtitle"
          tx="addDevices.wifiListItemSubtitle"
        />
        <ListItem
          leftContent={<Image source={images["icons/wifi"]} style={styles.wifi} />}
          onPress={() => void changeNetwork()}
          testID="addDevices_addNetwork_listItem"
          title={network ? shorten(network) : translate("addDevices.addANetwork")}
        />
        <Text accessibilityRole="header" style={[shared.h3, styles.question]} tx="addDevices.pageSubTitle" />
        {byCategory === false && <Text tx="addDevices.modelViewText" />}
        {products()}
      </ScrollView>
      {isBusy && <LoadingIndicator />}
      {snackBar}
      <PairingPermissionOverlay visible={isFirstUse} setVisible={setFirstUse} />
    </Screen>
  );
});
