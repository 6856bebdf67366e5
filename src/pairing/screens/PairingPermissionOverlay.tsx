/*
 * Explains before the first pairing what will be asked for, then asks for it and opens the Wi-Fi
 * page. `accept` closes the overlay, stores that it was seen and requests the location. If that is
 * granted, `goOn` follows directly; if not, a permission sheet comes in between and its callbacks
 * lead on. `goOn` asks for the local network on iOS before it navigates. A refusal of either
 * permission is counted but does not end the pairing.
 */
import { useIsFocused } from "@react-navigation/native";
import { LocalStorage } from "@/common/localStorage";
import { useSettingsReturn } from "@/common/useSettingsReturn";
import { StepsOverlay } from "@/components/pageTemplates/StepsOverlay";
import type { TranslationKey } from "@/content/i18n";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import type { RouteParams } from "@/core/navigation/routes";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { Permissions } from "@/core/permissions";
import { VornixPlatform } from "@/core/platform";
import { askForLocalNetwork } from "../flow/permissions";
import { phone } from "../transport/phone";
import { PAIRING_FIRST_PASS_KEY, PermissionType } from "../vocabulary";
import { useBandNames } from "./bandNames";
import { usePermissionSheet } from "./usePermissionSheet";

interface Step {
  letter: string;
  titleTx: TranslationKey;
  subtitleTx: TranslationKey;
  /** What the page says that explains it. */
  info?: RouteParams["permissionInfo"];
}

/**
 * `info` decides two things: whether a step has a "learn more" link, and how its test identifier
 * ends. Step "1" has it and ends in `item_1`, step "4" has none and ends in `item_wifi`, and "?"
 * keeps its own letter.
 */
const steps: readonly Step[] = [
  {
    letter: "1",
    titleTx: "pairingPermissions.pairingPermissionsItems.1.title",
    subtitleTx: "pairingPermissions.pairingPermissionsItems.1.subtitle",
    info: { permissionType: PermissionType.BLUETOOTH, isGlobalPermission: !VornixPlatform.isIOS },
  },
  {
    letter: "2",
    titleTx: "pairingPermissions.pairingPermissionsItems.2.title",
    subtitleTx: "pairingPermissions.pairingPermissionsItems.2.subtitle",
    info: { permissionType: PermissionType.LOCAL_NETWORK },
  },
  {
    letter: "3",
    titleTx: "pairingPermissions.pairingPermissionsItems.3.title",
    subtitleTx: "pairingPermissions.pairingPermissionsItems.3.subtitle",
    info: { permissionType: PermissionType.LOCATION },
  },
  { letter: "4", titleTx: "pairingPermissions.wifi.title", subtitleTx: "pairingPermissions.wifi.subtitle" },
  {
    letter: "?",
    titleTx: "pairingPermissions.pairingPermissionsItems.?.title",
    subtitleTx: "pairingPermissions.pairingPermissionsItems.?.subtitle",
  },
];

interface PairingPermissionOverlayProps {
  visible: boolean;
  setVisible: (visible: boolean) => void;
}

/** Tells once what pairing needs, asks for the location, and leads on to the Wi-Fi. */
export function PairingPermissionOverlay({ visible, setVisible }: PairingPermissionOverlayProps) {
  const navigation = useAppNavigation();
  const showPermissionSheet = usePermissionSheet();
  const bandNames = useBandNames();
  // The pages to which it leads would lie under it.
  const isInFront = useIsFocused();
  const close = () => setVisible(false);

  // The answer is used for counting alone, and a request that fails counts as denied. Either way
  // the user gets to the Wi-Fi page.
  const goOn = async () => {
    if (VornixPlatform.isIOS) {
      const isAllowed = await askForLocalNetwork().catch(() => false);
      Analytics.logEvent(
        isAllowed ? AnalyticsEvent.LOCAL_NETWORK_ALLOW : AnalyticsEvent.LOCAL_NETWORK_DENIED,
      );
    }
    navigation.navigate("wifiCredentials", { fromDeviceList: false });
  };
  // The ref is set when the user chooses to change the permission in the sheet. `goOn` is handed
  // over here so that the way continues from there too.
  const isInSettings = useSettingsReturn(goOn);

  const accept = async () => {
    // Closed before anything is awaited, so the overlay does not lie over the permission requests.
    close();
    try {
      // Stored before the location is asked for: a user who refuses has still been told, and this
      // counts as the first pass. If storing fails, the `catch` below ends the run, and neither
      // the request nor the navigation happens.
      await LocalStorage.set(PAIRING_FIRST_PASS_KEY, "true");
      Analytics.logTimedEvent(AnalyticsEvent.GET_READY_TO_PAIR_VIEWED);
      if ((await phone.requestPermission(Permissions.LOCATION)) === "granted") {
        Analytics.logEvent(AnalyticsEvent.LOCATION_ALLOW);
        await goOn();
        return;
      }
      Analytics.logEvent(AnalyticsEvent.LOCATION_DENIED);
      // A refusal does not throw, so it is handled here and not in the `catch`. Closing the sheet
      // goes on without the permission.
      showPermissionSheet(PermissionType.LOCATION, {
        onChange: () => {
          isInSettings.current = true;
        },
        onClose: () => void goOn(),
      });
    } catch (error) {
      logger.error("Failed to request permissions: ", error);
    }
  };

  return (
    <StepsOverlay
      visible={visible && isInFront}
      name="pairingPermissionOverlay"
      titleTx="pairingPermissions.pageTitle"
      picture="instruct_setup_ready-to-pair"
      textTx="pairingPermissions.firstTimePairing"
      steps={steps.map(({ letter, titleTx, subtitleTx, info }) => ({
        bulletLetter: letter,
        title: translate(titleTx),
        subtitle: translate(subtitleTx, bandNames),
        footerCta: info && {
          text: translate("pairingPermissions.learnMore").trim(),
          // `visible` is left as it is. The overlay hides because the page loses focus, and is
          // back when the user returns from the explanation.
          onPress: () => navigation.navigate("permissionInfo", info),
        },
        testID: `pairingPermissionOverlay_item_${info ? letter : letter === "?" ? "?" : "wifi"}`,
      }))}
      buttonTx="pairingPermissions.permissionInfo.appPermissions.primaryText"
      onContinue={() => void accept()}
      onClose={close}
    />
  );
}
