/*
 * Draws a row that invites the user to get more devices and opens the shop. It depends on the
 * addresses in the configuration and on the payment gate, which looks at the number of devices.
 * Without a support address and without a shop that may be shown, it draws nothing.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { buildSettings } from "@/common/buildInfo";
import { Icon, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { shouldGateAndroidPaymentUi } from "@/core/platform";
import { useStores } from "@/core/rootStore";

const ICON_SIZE = 32;
const BASKET_SIZE = 28;

/**
 * The text block between the two icons is the part that is pressed; its minimum height keeps it at
 * least 44 high.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 16, padding: 16, marginVertical: 16 },
  texts: { flex: 1, minHeight: 44, justifyContent: "center" },
});

/** Behind the last device: the way to more of them. */
export const StoreFooter = observer(function StoreFooter() {
  const { configStore, devicesStore } = useStores();
  const { cm } = useTheme();
  const navigation = useAppNavigation();
  const { supportUrl, shoppingUrl } = configStore;
  const hasShop = shoppingUrl && !shouldGateAndroidPaymentUi(devicesStore.devices.length);
  if (!supportUrl && !hasShop) return null;
  const openShop = () => {
    Analytics.logEvent(AnalyticsEvent.NAV_STORE_DEVICES_LIST);
    // ShopBrowser asks for a signed-in address itself and falls back on this one when that request
    // fails.
    navigation.navigate("shopBrowserView", {
      url: supportUrl || shoppingUrl || buildSettings.defaultShopUrl,
    });
  };
  return (
    <View style={styles.row}>
      <Icon color={cm.onsurface} name="devicesIcon" size={ICON_SIZE} />
      <Touchable onPress={openShop} style={styles.texts} testID="devices_storeFooter">
        <Text preset="bold" tx="devices.devicesFooterNeedMore" />
        <Text preset="subtitle" tx="devices.devicesFooterNeedMoreSubTx" />
      </Touchable>
      <Icon color={cm.onsurface} name="shoppingBasket" size={BASKET_SIZE} />
    </View>
  );
});
