import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { Image, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { getCurrentSettingValue } from "@/devices/helpers";
import { makeSharedStyles } from "@/devices/sharedStyles";
import { titleOf } from "../cloudText";
import { makeItemId, type SettingItemProps } from "./itemProps";
import { SettingRow } from "./SettingRow";

const styles = StyleSheet.create({
  row: { paddingHorizontal: 8, paddingVertical: 16, gap: 6 },
  network: { flexDirection: "row", alignItems: "center", gap: 8 },
  icon: { width: 22, height: 22 },
  name: { flexShrink: 1 },
});

/** The network that the device is in. */
export const WifiSettingsListItem = observer(function WifiSettingsListItem(props: SettingItemProps) {
  const { device, settingItem, disabled = false, separator } = props;
  const theme = useTheme();
  const idOf = makeItemId("wifiSettingsListItem", settingItem);
  return (
    <SettingRow separators={separator} testID={idOf("listItem")}>
      <View style={[styles.row, disabled && theme.styles.disabled]}>
        <Text preset="listItem" text={titleOf(settingItem)} />
        <View style={styles.network}>
          <Image
            source={theme.images[disabled ? "icons/wifi_error" : "icons/wifi"]}
            style={styles.icon}
            testID={idOf("wifiIcon")}
          />
          <Text
            style={[styles.name, makeSharedStyles(theme).muted]}
            testID={idOf("wifiText")}
            text={String(getCurrentSettingValue(device, settingItem) ?? "")}
          />
        </View>
      </View>
    </SettingRow>
  );
});
