/*
 * One screen serves many routes: the route's name selects an entry of categoryPages, which gives
 * the header, the test id, the text for missing rows and the arrangement. SettingsPage shows a
 * loading indicator until it has both device and schema. Rows then filters the schema by category
 * and lets the entry's arrange function adjust what SettingsList gets.
 */
import { type RouteProp, useNavigation, useRoute } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { StyleSheet } from "react-native";
import { BackHeader, Button, LoadingIndicator, Screen } from "@/components";
import { useTheme } from "@/content/theme";
import type { RouteParams } from "@/core/navigation/routes";
import { StringUtils } from "@/core/strings";
import type { Device } from "@/devices";
import type { DeviceSettingsSchema } from "@/devices/models/settingsSchema";
import { makeSharedStyles } from "@/devices/sharedStyles";
import { useSettingsSchema } from "@/devices/useSettingsSchema";
import { type CategoryRoute, categoryPageOf } from "./categoryPages";
import { changeSetting } from "./changeSetting";
import { SettingsList } from "./SettingsList";
import { usePageDevice } from "./usePageDevice";

const styles = StyleSheet.create({ button: { marginVertical: 24 } });

/**
 * Writes the opposite of the present state, 0 when bound and 1 when not. It keeps no state itself:
 * isBound comes from the device's data by way of arrangeChime.
 */
function BindButton({ device, isBound }: { device: Device; isBound: boolean }) {
  return (
    <Button
      onPress={() => void changeSetting(device, "audio.chimePaired", isBound ? 0 : 1)}
      preset="dangerInverse"
      style={styles.button}
      testID="deviceSettings_bindUnbindDevice_button"
      tx={isBound ? "deviceSettings.unbind" : "deviceSettings.bind"}
    />
  );
}

interface RowsProps {
  route: CategoryRoute;
  device: Device;
  schema: DeviceSettingsSchema;
}

/**
 * An observer of its own, because arrange reads the device while this renders, and the rows have
 * to follow when a gating setting changes.
 */
const Rows = observer(function Rows({ route, device, schema }: RowsProps) {
  const { categories, arrange } = categoryPageOf(route);
  const rows = schema.settings.filter(({ category }) => categories.includes(category));
  // The rest of the arrangement is spread after the settings prop, so an arrangement with settings
  // of its own replaces the filtered rows. isChimeBound is taken out first, as it is meant for the
  // button.
  const { isChimeBound, ...list } = arrange?.(device, rows) ?? {};
  return (
    <>
      <SettingsList device={device} settings={rows} {...list} />
      {isChimeBound !== undefined && <BindButton device={device} isBound={isChimeBound} />}
    </>
  );
});

/** A part of a device's settings. The route under which it opens says which. */
export const SettingsPage = observer(function SettingsPage() {
  const { name, params } = useRoute<RouteProp<RouteParams, CategoryRoute>>();
  const navigation = useNavigation();
  const sharedStyles = makeSharedStyles(useTheme());
  const device = usePageDevice(params.vornixDeviceId);
  // A page without a testID goes by its route: deviceVideo keeps that name, while deviceDetections
  // is found as deviceDetection.
  const { missingTx, headerTx = "deviceSettings.setting", testID = name } = categoryPageOf(name);
  const pageName = StringUtils.capitalizeFirstLetter(name);
  const { settingsSchema } = useSettingsSchema(navigation, device, missingTx, pageName);
  return (
    <Screen
      contentStyle={sharedStyles.content}
      header={<BackHeader headerTx={headerTx} />}
      preset="scroll"
      testID={testID}
    >
      {device && settingsSchema ? (
        <Rows device={device} route={name} schema={settingsSchema} />
      ) : (
        <LoadingIndicator />
      )}
    </Screen>
  );
});
