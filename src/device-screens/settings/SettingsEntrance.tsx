/*
 * Draws the ways from a device's own page to its settings. The schema hook supplies the device's
 * rows: those of the home category are listed in place, and an entry of the page table becomes a
 * link only if some row has its category. The link to the general settings page doesn't depend on
 * the schema.
 */
import { useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { View } from "react-native";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import type { Device } from "@/devices";
import { makeSharedStyles } from "@/devices/sharedStyles";
import { useSettingsSchema } from "@/devices/useSettingsSchema";
import type { CategoryRoute } from "./categoryPages";
import { SettingRow } from "./items/SettingRow";
import { SettingsList } from "./SettingsList";

/**
 * Used twice below: it selects the rows that are listed in place and suppresses their heading, so
 * both must mean the same category.
 */
const HOME = "deviceSetting.home";

/** Pages that the home rows don't lead to. */
const pages: readonly [route: CategoryRoute, category: string, titleTx: TranslationKey][] = [
  ["deviceSiren", "deviceSettings.siren", "deviceLanding.siren"],
  ["deviceFloodlight", "deviceSettings.floodlight", "deviceLanding.floodlight"],
  ["deviceSpotlight", "deviceSettings.spotlight", "deviceLanding.spotlight"],
  ["deviceAbout", "deviceSettings.about", "deviceLanding.about"],
];

/** On the page of a device: the ways to its settings. */
export const SettingsEntrance = observer(function SettingsEntrance({ device }: { device: Device }) {
  const navigation = useAppNavigation();
  const sharedStyles = makeSharedStyles(useTheme());
  const { settingsSchema } = useSettingsSchema(
    useNavigation(),
    device,
    "deviceSettings.noSettingsFound",
    "DeviceLanding",
  );
  // Without a schema the list is empty, so the general link stands alone until the rows arrive.
  const settings = settingsSchema?.settings ?? [];
  // The routes carry the id rather than the device; SettingsPage, for one, gets its device from it
  // through usePageDevice.
  const vornixDeviceId = device.id;
  return (
    <View style={sharedStyles.content}>
      <SettingRow
        onPress={() => navigation.navigate("deviceSettings", { vornixDeviceId })}
        titleTx="deviceLanding.deviceSettings"
      />
      <SettingsList
        device={device}
        hideHeadingCategories={[HOME]}
        settings={settings.filter(({ category }) => category === HOME)}
      />
      {pages.map(
        ([route, category, titleTx]) =>
          settings.some((settingItem) => settingItem.category === category) && (
            <SettingRow
              key={route}
              onPress={() => navigation.navigate(route, { vornixDeviceId })}
              titleTx={titleTx}
            />
          ),
      )}
    </View>
  );
});
