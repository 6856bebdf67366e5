/*
 * Shows a device by its name and any outage, and opens its settings when pressed.
 */
import { observer } from "mobx-react-lite";
import { useTileNavigation } from "@/devices";
import { BaseTile } from "./BaseTile";
import { outageOf } from "./stateLines";
import type { DeviceTileProps } from "./tileProps";

/** For devices that a tile can't do anything with: leads to their settings. */
export const SettingsTile = observer(function SettingsTile({
  device,
  editing,
  config,
}: DeviceTileProps<"settings">) {
  const { navigateToSettingsFromTile } = useTileNavigation(device.id);
  // The result becomes the end of a translation key, so each outage needs a text under
  // tiles.liveView. Without an outage no subtitle key is passed.
  const outage = outageOf(device);
  return (
    <BaseTile
      config={config}
      disabled={!device.online}
      editing={editing}
      onPress={navigateToSettingsFromTile}
      subtitleTx={outage && `tiles.liveView.${outage}`}
      testID="settingsTile_tile"
      title={device.name}
    />
  );
});
