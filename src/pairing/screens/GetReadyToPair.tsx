/*
 * Tells the user what pairing needs of the phone and, on one press, walks through those needs in a
 * fixed order. Each step answers whether it is fulfilled; one that is not opens its explanation
 * and ends the walk. If all pass, the instructions for the model or category in the pairing
 * session open. The list on the page is static text and does not follow the state of the walk.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useFittingSquare } from "@/common/pageSize";
import { useOneAtATime } from "@/common/useOneAtATime";
import { BackHeader, Button, Image, LoadingIndicator, Screen, Text } from "@/components";
import { Disc } from "@/components/marks/Disc";
import type { TranslationKey } from "@/content/i18n";
import type { ImageKey } from "@/content/images";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { VornixLogger } from "@/core/logger";
import type { RouteParams } from "@/core/navigation/routes";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { Permissions } from "@/core/permissions";
import { VornixPlatform } from "@/core/platform";
import { useStores } from "@/core/rootStore";
import type { PermissionOutcome } from "@/platform/permissions";
import { askForLocalNetwork, requestPermission } from "../flow/permissions";
import { phone } from "../transport/phone";
import { PairingSessionType, PermissionType } from "../vocabulary";
import { useBandNames } from "./bandNames";

const log = new VornixLogger({ name: "GetReadyToPair" });

const { LOCATION, BLUETOOTH, LOCAL_NETWORK } = PermissionType;

/**
 * The order is the order of display, and the default in PictureShow repeats the first entry.
 */
const pictures: readonly ImageKey[] = ["location_permissions", "bluetooth_permissions", "wifi_permissions"];
const NEXT_PICTURE_MS = 1_000;

interface Section {
  titleTx: TranslationKey;
  subtitleTx: TranslationKey;
  kind?: PermissionType;
}

/**
 * The sections shown on both platforms. Android shows just these two; iOS adds more after them.
 */
const both: readonly Section[] = [
  {
    titleTx: "pairingPermissions.location.title",
    subtitleTx: "pairingPermissions.location.subtitle",
    kind: LOCATION,
  },
  {
    titleTx: "pairingPermissions.bluetooth.title",
    subtitleTx: "pairingPermissions.bluetooth.subtitle",
    kind: BLUETOOTH,
  },
];
/**
 * Kept as a constant of its own because the page recognises it by identity, to put a question mark
 * in its disc instead of a number. A copy of the object would be numbered like the rest.
 */
const help: Section = {
  titleTx: "pairingPermissions.help.title",
  subtitleTx: "pairingPermissions.help.subtitle",
};
/**
 * Sections without a kind, such as Wi-Fi and help, get no link to learn more. The order decides
 * the numbers: on iOS they run from 1 to 4, followed by the question mark.
 */
const sections: readonly Section[] = VornixPlatform.isIOS
  ? [
      ...both,
      {
        titleTx: "pairingPermissions.localNetwork.title",
        subtitleTx: "pairingPermissions.localNetwork.subtitle",
        kind: LOCAL_NETWORK,
      },
      { titleTx: "pairingPermissions.wifi.title", subtitleTx: "pairingPermissions.wifi.subtitle" },
      help,
    ]
  : both;

const styles = StyleSheet.create({
  page: { alignItems: "center", padding: 16, gap: 16 },
  centred: { textAlign: "center" },
  section: { flexDirection: "row", width: "100%", gap: 12 },
  texts: { flex: 1, gap: 4 },
});

function PictureShow() {
  const { images } = useTheme();
  const pictureSize = useFittingSquare(200);
  const [index, setIndex] = useState(0);
  useEffect(() => {
    // The update works from the current value, because the effect runs once and its closure would
    // keep index at 0. The remainder wraps round: with three pictures, (2 + 1) % 3 is 0.
    const timer = setInterval(() => setIndex((current) => (current + 1) % pictures.length), NEXT_PICTURE_MS);
    // Without this the timer would go on after the page is gone.
    return () => clearInterval(timer);
  }, []);
  // Takes the first entry from index on, so index 1 gives the Bluetooth picture. The index stays
  // within the list, so the default is there for the type, which has to allow for an empty slice.
  const [picture = "location_permissions"] = pictures.slice(index);
  return <Image source={images[picture]} style={pictureSize} testID="getReadyToPair_image" />;
}

/** Gives the walk through everything that the phone has to allow; it ends at the instructions, or where something fails. */
function useAllPermissions() {
  const { pairingStore } = useStores();
  const navigation = useAppNavigation();

  // Returns the literal false, so that a step can open the explanation and report its failure in
  // one expression.
  const explain = (params: RouteParams["permissionInfo"]): false => {
    navigation.navigate("permissionInfo", params);
    return false;
  };

  const hasRadio = async () => {
    // The operands are tried from left to right: iOS passes at once, and on other platforms the
    // user is asked to turn Bluetooth on only if it is off.
    if (VornixPlatform.isIOS || (await phone.isBluetoothOn()) || (await phone.requestBluetoothOn()))
      return true;
    // The radio is still off at this point. The permission is checked, not requested, just to
    // choose what the explanation says.
    const mayConnect = await phone.checkPermission(Permissions.ANDROID_BLUETOOTH_CONNECT);
    // If the permission is granted or does not exist on this phone, it cannot be what is missing,
    // so isGlobalPermission is true; for any other answer it is false.
    return explain({
      permissionType: BLUETOOTH,
      isGlobalPermission: mayConnect === "granted" || mayConnect === "unavailable",
    });
  };

  // An outcome that is neither granted nor denied, such as blocked, is not counted.
  const count = (outcome: PermissionOutcome, allowed: AnalyticsEvent, denied: AnalyticsEvent) => {
    if (outcome === "granted") Analytics.logEvent(allowed);
    if (outcome === "denied") Analytics.logEvent(denied);
  };

  const allowsLocation = async () => {
    const outcome = await phone.requestPermission(Permissions.LOCATION);
    count(outcome, AnalyticsEvent.LOCATION_ALLOW, AnalyticsEvent.LOCATION_DENIED);
    // Anything but granted stops here, including blocked; explain supplies the false.
    return outcome === "granted" || explain({ permissionType: LOCATION });
  };

  const allowsBluetooth = async () => {
    await requestPermission(BLUETOOTH);
    // The answer comes from this check and not from the request above, whose result is not used.
    // The request must therefore be finished first.
    const outcome = await phone.checkPermission(Permissions.BLUETOOTH);
    count(outcome, AnalyticsEvent.BLUETOOTH_ALLOW, AnalyticsEvent.BLUETOOTH_DENIED);
    if (outcome === "granted") return true;
    // A blocked permission goes straight to the explanation, without a look at the state of the
    // radio.
    if (outcome === "blocked") return explain({ permissionType: BLUETOOTH });
    if (await phone.isBluetoothOn()) return true;
    if (!(await phone.requestBluetoothOn())) return explain({ permissionType: BLUETOOTH });
    Analytics.logEvent(AnalyticsEvent.BLUETOOTH_ALLOW);
    return true;
  };

  // Passes without asking on platforms other than iOS. On iOS a refusal opens the explanation, as
  // in the other steps.
  const allowsLocalNetwork = async () =>
    !VornixPlatform.isIOS || (await askForLocalNetwork()) || explain({ permissionType: LOCAL_NETWORK });

  const openInstructions = () => {
    // There may be no session at all; the empty object then leaves all three values undefined, and
    // the camera instructions open.
    const { type, pendingModel, pendingCategory } = pairingStore.pairingSession ?? {};
    // The pending model counts only in a session that was started for a model. In other sessions
    // it is ignored and the category decides.
    const deviceModel = type === PairingSessionType.DEVICE_MODEL ? pendingModel?.model[0] : undefined;
    navigation.navigate(
      "pairingInstructions",
      deviceModel ? { deviceModel } : { category: pendingCategory ?? "camera" },
    );
  };

  return async () => {
    // Logged when the walk starts, which is on the press of the button and not when the page
    // opens.
    Analytics.logTimedEvent(AnalyticsEvent.GET_READY_TO_PAIR_VIEWED);
    try {
      // The steps are awaited one by one, so that their system dialogs do not overlap and the
      // first failure prevents later questions. A plain return is enough, because the step that
      // failed has already navigated.
      for (const isAllowed of [hasRadio, allowsLocation, allowsBluetooth, allowsLocalNetwork])
        if (!(await isAllowed())) return;
      openInstructions();
    } catch (error) {
      // The error ends here: the user stays on the page, and the caller can go on to remove its
      // loading indicator.
      log.error("Failed to determine permissions and start the pairing flow: ", error);
    }
  };
}

/** Explains what pairing needs, then asks for it in one go. */
export function GetReadyToPair() {
  const { cm, typography, styles: shared } = useTheme();
  const navigation = useAppNavigation();
  const bandNames = useBandNames();
  const askForAll = useAllPermissions();
  const [isBusy, setBusy] = useState(false);
  const start = useOneAtATime(async () => {
    setBusy(true);
    // Resolves on success, on a refused permission and on an error caught inside the walk, so the
    // line below clears the indicator in all three cases.
    await askForAll();
    setBusy(false);
  });

  return (
    <Screen
      preset="scroll"
      footer={
        <Button
          onPress={() => void start()}
          testID="getReadyToPair_continue_button"
          tx="pairingPermissions.okay"
        />
      }
      header={<BackHeader headerTx="pairingPermissions.getReadyToPairHeader" />}
      testID="getReadyToPair"
    >
      <View style={styles.page}>
        <PictureShow />
        <Text
          accessibilityRole="header"
          style={[shared.h2, styles.centred]}
          tx="pairingPermissions.pageTitle"
        />
        <Text style={styles.centred} tx="pairingPermissions.pageSubTitle" />
        {sections.map((section, index) => (
          <View key={section.titleTx} style={styles.section}>
            <Disc color={cm.inversesurfacecontainer} size={32}>
              <Text
                allowFontScaling={false}
                style={{ color: cm.inverseonsurfacecontainer }}
                text={section === help ? "?" : String(index + 1)}
              />
            </Disc>
            <View style={styles.texts}>
              <Text numberOfLines={1} preset="semibold" tx={section.titleTx} />
              <Text style={{ color: cm.onsurfacevariant }} tx={section.subtitleTx} txOptions={bandNames} />
              {section.kind && (
                <Text
                  accessibilityRole="link"
                  onPress={() => {
                    Analytics.logEvent(AnalyticsEvent.PERMISSION_BANNER_LEARN_MORE);
                    // The check around this link does not narrow section.kind inside the callback,
                    // so it is repeated here for the type.
                    if (section.kind) navigation.navigate("permissionInfo", { permissionType: section.kind });
                  }}
                  style={[typography.styles.bold, { color: cm.primary.surface }]}
                  testID="getReadyToPair_learnMore_text"
                  tx="pairingPermissions.learnMore"
                />
              )}
            </View>
          </View>
        ))}
        {isBusy && <LoadingIndicator absolute={false} />}
      </View>
    </Screen>
  );
}
