/*
 * Explains which Wi-Fi bands suit the devices before the user enters a password. Going on notes in
 * local storage that this has been told and then opens the Wi-Fi page. The note and the navigation
 * run one after the other in goOn, and a failure to save does not hold the user up. The texts get
 * the brand from the config store and the bands as styled elements from useBandNames.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { LocalStorage } from "@/common/localStorage";
import { useFittingSquare } from "@/common/pageSize";
import { useOneAtATime } from "@/common/useOneAtATime";
import { BackHeader, Button, Image, Screen, Text } from "@/components";
import { Disc } from "@/components/marks/Disc";
import { YieldingPicture } from "@/components/pageTemplates/YieldingPicture";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { logger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { PAIRING_FIRST_WIFI_KEY } from "../vocabulary";
import { useBandNames } from "./bandNames";

/**
 * Both the page and YieldingPicture need this value; if they differed, the picture would reckon
 * with the wrong space around it.
 */
const GAP = 24;

/**
 * The icon keeps its 55 by 55 whatever size the disc around it gets.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: "center", justifyContent: "center", padding: 16, gap: GAP },
  picture: { width: 55, height: 55 },
  centred: { textAlign: "center" },
});

/** Tells once which networks will do. */
export const VerifyYourWifi = observer(function VerifyYourWifi() {
  // Without a brand name the text gets an empty string, not undefined.
  const { brandName = "" } = useStores().configStore;
  const { cm, images, styles: shared } = useTheme();
  // The width alone is enough, since the disc is a square given by its side. It is the size asked
  // for; the one drawn is the side that YieldingPicture hands to its child.
  const { width: discSize } = useFittingSquare(200);
  const navigation = useAppNavigation();
  const bandNames = useBandNames();

  // Saving takes a moment, and a second tap in that time could push the Wi-Fi page twice;
  // useOneAtATime is there for that.
  const goOn = useOneAtATime(async () => {
    // Logged before the saving, so the tap is recorded even if the note cannot be stored.
    Analytics.logTimedEvent(AnalyticsEvent.TAP_CONTINUE_VERIFY_WIFI);
    // Else it is told again next time.
    await LocalStorage.set(PAIRING_FIRST_WIFI_KEY, true).catch((error) =>
      logger.warn("Failed to note it:", error),
    );
    // An earlier one may lead elsewhere.
    navigation.push("wifiCredentials", { fromDeviceList: false });
  });

  return (
    <Screen
      preset="scroll"
      footer={<Button onPress={() => void goOn()} testID="verifyWifi_continueBtn" tx="common.continue" />}
      header={<BackHeader headerTx="pairingPermissions.getReadyToPairHeader" />}
      testID="verifyYourWifi"
    >
      <View style={styles.page}>
        <YieldingPicture side={discSize} gap={GAP}>
          {(side) => (
            <Disc color={cm.surfacecontainer} size={side}>
              <Image source={images["icons/wifi_primary"]} style={styles.picture} />
            </Disc>
          )}
        </YieldingPicture>
        <Text
          accessibilityRole="header"
          style={[shared.h2, styles.centred]}
          tx="wifiCredentials.verifyWifi"
        />
        <Text
          style={styles.centred}
          tx="wifiCredentials.verifyText"
          txOptions={{ brand: brandName, ...bandNames }}
        />
      </View>
    </Screen>
  );
});
