/*
 * Asks for the password of the network that the phone is on, since new devices are to join the
 * same one. The hook useHomeNetwork supplies the network's name, the view mode and a password to
 * start with, which goes into the form. On submit, goOn puts name and password into pairingStore,
 * marks the session and opens the page that suits its method. An empty password is questioned
 * first, as it stands for an open network. To choose another network the user goes to the system
 * settings.
 */
import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useState } from "react";
import { FormProvider, useForm } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { usePageSize } from "@/common/pageSize";
import {
  BackHeader,
  Button,
  Image,
  ListItem,
  Screen,
  Snackbar,
  SnackbarDuration,
  Text,
  TextField,
  TextFieldFormDefaults,
} from "@/components";
import { LateIndicator } from "@/components/loading/LateIndicator";
import { YieldingPicture } from "@/components/pageTemplates/YieldingPicture";
import { Touchable } from "@/components/pressable/Touchable";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { Alert } from "@/platform/alert";
import { HAS_SETTINGS_PAGE, openSystemSettings } from "@/platform/linking";
import { findPageAfterWifi } from "../flow/nextPage";
import { isFiveGigahertz, openLocationSettings } from "../flow/wifiName";
import { useBandNames } from "./bandNames";
import { useHomeNetwork, WifiViewMode } from "./useHomeNetwork";

const log = new VornixLogger({ name: "WifiCredentials" });

/**
 * The Record type demands a title and subtitle for every mode, so a new mode does not compile
 * until it has its texts.
 */
const texts: Record<WifiViewMode, { titleTx: TranslationKey; subtitleTx: TranslationKey }> = {
  enterDetails: { titleTx: "wifiCredentials.title", subtitleTx: "wifiCredentials.subText" },
  confirmDetails: { titleTx: "wifiCredentials.confirmTitle", subtitleTx: "wifiCredentials.confirmSubText" },
  connectToWifi: { titleTx: "wifiCredentials.connectTitle", subtitleTx: "wifiCredentials.changeSubText" },
};

const PICTURE_SIDE = 85;
/**
 * YieldingPicture gets the same gap as the page style, so that it reckons with the real spacing.
 */
const GAP = 16;

/**
 * The row style applies on low pages, where network and password stand side by side to save
 * height; flex-end lines up their lower edges.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: "center", padding: 16, gap: GAP },
  icon: { width: 24, height: 24 },
  centred: { textAlign: "center" },
  warning: { flexDirection: "row", alignItems: "center", gap: 12, padding: 12, borderRadius: 12 },
  fullWidth: { width: "100%" },
  row: { flexDirection: "row", alignItems: "flex-end", gap: GAP },
  grow: { flex: 1 },
  arrow: { width: 16, height: 16 },
});

/**
 * The field's name in the JSX below must match this key, or the input would not reach the submit
 * handler.
 */
interface Form {
  password: string;
}

/** Which network new devices join, and its password. */
export const WifiCredentials = observer(function WifiCredentials() {
  const { pairingStore } = useStores();
  const { cm, images, styles: shared } = useTheme();
  // The parameters are not read here but handed to findPageAfterWifi, which chooses the page after
  // this one.
  const params = useRouteParams("wifiCredentials");
  const navigation = useAppNavigation();
  const bandNames = useBandNames();
  const { isLow } = usePageSize();
  // The defaults are spread first, so the password set here wins. It begins as an empty string, so
  // submitting an untouched field leads to the question about open networks.
  const form = useForm<Form>({ ...TextFieldFormDefaults, defaultValues: { password: "" } });
  const [warnsOfBand, setWarnsOfBand] = useState(false);
  // The same function is kept from render to render, and serves both the snackbar's close button
  // and its dismissal.
  const hideWarning = useCallback(() => setWarnsOfBand(false), []);
  // The callback takes mode and ssid from its argument: the constants on the left belong to a
  // render and do not exist yet while the hook is first called.
  const { isLoading, mode, ssid, warningTx } = useHomeNetwork((network, password) => {
    // This replaces what is in the field, so a password typed for one network does not stay behind
    // when another is reported.
    form.setValue("password", password);
    // The warning appears when a password is still to be entered for a 5 GHz network, not in the
    // other modes. It is worked out anew for every network reported, so a suitable one takes it
    // away. It does not keep the user from going on.
    setWarnsOfBand(network.mode === WifiViewMode.ENTER && isFiveGigahertz(network.ssid));
  });
  // Entering and confirming both count as connected. This one value chooses the pictures, the
  // title of the network row and whether the password can be edited.
  const isConnected = mode !== WifiViewMode.CONNECT;

  // It runs when the page mounts, not at each render, as the store is its one dependency. A
  // session without a device type is logged with an empty category.
  useEffect(() => {
    Analytics.logEvent(AnalyticsEvent.SELECT_WIFI_STARTED, {
      category: pairingStore.getSessionDeviceType() ?? "",
    });
  }, [pairingStore]);

  const changeNetwork = () => {
    Analytics.logEvent(AnalyticsEvent.CHANGE_NETWORK);
    // If the settings do not open, the error is logged and the user stays on this page.
    openSystemSettings("wifi").catch((error: unknown) => log.error("Error opening WiFi settings:", error));
  };

  // Reached in two ways: straight from submit with a password, or from the question about open
  // networks with an empty one.
  const goOn = (password: string) => {
    // Read before the store is changed. The old session is spread into the new one so that its
    // method and other facts survive, and with no session there is nothing to spread.
    const session = pairingStore.pairingSession;
    pairingStore.setWifiCredentials({ ssid, password });
    pairingStore.setPairingSession({ ...session, rememberWifi: true });
    // It takes no arguments, so credentials and rememberWifi must be in the store before this
    // call. It is not awaited, so saving does not delay the next page.
    void pairingStore.maybePersistWifiCredentials();
    const next = findPageAfterWifi(session?.method, params);
    // This page needs the pending models as a parameter, and push adds a new one even if the stack
    // already holds another.
    if (next === "devicesFound") navigation.push(next, { deviceModels: pairingStore.pendingDeviceModels });
    else navigation.navigate(next);
  };

  // Both the footer button and the keyboard's submit key end up here; the form's own validation
  // runs before this handler.
  const submit = form.handleSubmit(({ password }) => {
    // The password is left out of the log on purpose of privacy; keep it so when adding fields.
    log.debug("Submit pressed.", { ssid, isFiveGigahertz: isFiveGigahertz(ssid), mode });
    // The button is disabled without a network, but the keyboard's submit key is not, so the check
    // is needed here as well.
    if (!ssid) return;
    // The password is taken as typed, without trimming: spaces can belong to it, and one made of
    // spaces alone counts as a password.
    if (password) {
      goOn(password);
      return;
    }
    // Continue calls goOn with the empty password; cancel leaves the form as it was, so a
    // forgotten password can still be typed.
    Alert.alert(
      translate("wifiCredentials.unsecureNetworkQuestion"),
      translate("wifiCredentials.unsecureNetworkDesc"),
      [
        { text: translate("wifiCredentials.cancel"), style: "cancel" },
        { text: translate("wifiCredentials.continue"), onPress: () => goOn(password) },
      ],
    );
  });

  // While the network is being looked up an indicator takes the place of the form. Header and
  // footer stay, and the button remains disabled as long as there is no ssid.
  return (
    <Screen
      preset="scroll"
      footer={
        <Button
          disabled={!ssid}
          onPress={() => void submit()}
          testID="wifiCredentials_continue_button"
          tx="wifiCredentials.continue"
        />
      }
      header={<BackHeader headerTx="wifiCredentials.connectToWifi" />}
      testID="wifiCredentials"
    >
      {isLoading ? (
        <LateIndicator />
      ) : (
        <View style={styles.page}>
          <YieldingPicture side={PICTURE_SIDE} gap={GAP}>
            {(side) => (
              <Image
                source={images[isConnected ? "icons/wifi_secure" : "icons/wrong_network"]}
                style={{ width: side, height: side }}
              />
            )}
          </YieldingPicture>
          <Text accessibilityRole="header" style={[shared.h2, styles.centred]} tx={texts[mode].titleTx} />
          <Text
            style={[styles.centred, { color: cm.onsurfacevariant }]}
            tx={texts[mode].subtitleTx}
            txOptions={bandNames}
          />
          {warningTx && (
            <Touchable
              onPress={openLocationSettings}
              style={[styles.warning, { backgroundColor: cm.surfacecontainer }]}
              testID="wifiCredentials_location_warning"
            >
              <Image source={images["icons/location"]} style={styles.icon} />
              <Text style={styles.grow} tx={warningTx} />
            </Touchable>
          )}
          <View style={[styles.fullWidth, isLow && styles.row]}>
            <View style={isLow && styles.grow}>
              <Text preset="inputLabel" tx="deviceSettings.wifi" />
              <ListItem
                leftContent={
                  <Image
                    source={images[isConnected ? "icons/wifi" : "icons/wifi_error_red"]}
                    style={styles.icon}
                  />
                }
                onPress={HAS_SETTINGS_PAGE ? changeNetwork : undefined}
                rightContent={
                  HAS_SETTINGS_PAGE && <Image source={images["icons/arrow_right"]} style={styles.arrow} />
                }
                testID="wifiCredentials_openSettings"
                title={isConnected ? ssid : translate("wifiCredentials.selectWifiPlaceholder")}
                titleStyle={!isConnected && { color: cm.onsurfacevariant }}
              />
            </View>
            <View style={isLow && styles.grow}>
              <FormProvider {...form}>
                <TextField
                  autoCapitalize="none"
                  editable={isConnected}
                  labelTx="wifiCredentials.wifiPasswordPlaceholder"
                  name="password"
                  onSubmitEditing={() => void submit()}
                  placeholderTx="editPassword.enterPassword"
                  secure
                  testID="wifiCredentials_password"
                />
              </FormProvider>
            </View>
          </View>
        </View>
      )}
      <Snackbar
        closeButton
        duration={SnackbarDuration.LONG}
        onCloseButtonClick={hideWarning}
        onDismiss={hideWarning}
        preset="secondary"
        subtitleTx="wifiCredentials.warning5GNetwork"
        visible={warnsOfBand}
      />
    </Screen>
  );
});
