import { useIsFocused } from "@react-navigation/native";
import { StyleSheet, View } from "react-native";
import { LocalStorage } from "@/common/localStorage";
import { useSettingsReturn } from "@/common/useSettingsReturn";
import { Button, Image, ListItem, ListItemVariants, Overlays, Text } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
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

const styles = StyleSheet.create({
  picture: { width: 240, height: 240, alignSelf: "center" },
  centred: { textAlign: "center" },
});

interface PairingPermissionOverlayProps {
  visible: boolean;
  setVisible: (visible: boolean) => void;
}

/** Tells once what pairing needs, asks for the location, and leads on to the Wi-Fi. */
export function PairingPermissionOverlay({ visible, setVisible }: PairingPermissionOverlayProps) {
  const { images, spacing } = useTheme();
  const navigation = useAppNavigation();
  const showPermissionSheet = usePermissionSheet();
  const bandNames = useBandNames();
  // The pages to which it leads would lie under it.
  const isInFront = useIsFocused();
  const close = () => setVisible(false);

  const goOn = async () => {
    if (VornixPlatform.isIOS) {
      const isAllowed = await askForLocalNetwork().catch(() => false);
      Analytics.logEvent(
        isAllowed ? AnalyticsEvent.LOCAL_NETWORK_ALLOW : AnalyticsEvent.LOCAL_NETWORK_DENIED,
      );
    }
    navigation.navigate("wifiCredentials", { fromDeviceList: false });
  };
  const isInSettings = useSettingsReturn(goOn);

  const accept = async () => {
    close();
    try {
      await LocalStorage.set(PAIRING_FIRST_PASS_KEY, "true");
      Analytics.logTimedEvent(AnalyticsEvent.GET_READY_TO_PAIR_VIEWED);
      if ((await phone.requestPermission(Permissions.LOCATION)) === "granted") {
        Analytics.logEvent(AnalyticsEvent.LOCATION_ALLOW);
        await goOn();
        return;
      }
      Analytics.logEvent(AnalyticsEvent.LOCATION_DENIED);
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
    <Overlays
      visible={visible && isInFront}
      titleTx="pairingPermissions.pageTitle"
      footerElement={
        <Button
          onPress={() => void accept()}
          testID="pairingPermissionOverlay_primary_button"
          tx="pairingPermissions.permissionInfo.appPermissions.primaryText"
        />
      }
      onDismiss={close}
      onRequestClose={close}
    >
      <View style={{ gap: spacing.sizes[3] }}>
        <Image
          source={images["instruct_setup_ready-to-pair"]}
          style={styles.picture}
          testID="pairingPermissionOverlay_image"
        />
        <Text
          style={styles.centred}
          testID="pairingPermissionOverlay_text"
          tx="pairingPermissions.firstTimePairing"
        />
        {steps.map(({ letter, titleTx, subtitleTx, info }) => (
          <ListItem
            key={letter}
            version={2}
            variant={ListItemVariants.BULLET}
            bulletLetter={letter}
            footerCta={
              info && {
                text: translate("pairingPermissions.learnMore").trim(),
                onPress: () => navigation.navigate("permissionInfo", info),
              }
            }
            subtitle={translate(subtitleTx, bandNames)}
            testID={`pairingPermissionOverlay_item_${info ? letter : letter === "?" ? "?" : "wifi"}`}
            title={translate(titleTx)}
          />
        ))}
      </View>
    </Overlays>
  );
}
