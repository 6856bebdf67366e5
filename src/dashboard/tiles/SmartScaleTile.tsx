/*
 * Shows a smart scale's name and state without any press handler of its own. An update both
 * disables the tile and sets its secondary icon; nothing is stored here between renders.
 */
import { observer } from "mobx-react-lite";
import { BaseTile } from "./BaseTile";
import { getSmartScaleLine } from "./stateLines";
import type { DeviceTileProps } from "./tileProps";

/** Tells whether the scale is ready. */
export const SmartScaleTile = observer(function SmartScaleTile({
  device,
  translator,
  editing,
  config,
}: DeviceTileProps<"smart_scale">) {
  return (
    <BaseTile
      active={translator.active}
      config={config}
      disabled={!device.online || device.updating}
      editing={editing}
      onboardingSupport={device.supportsFeature("onboardingSupport")}
      secondaryIcon={device.updating ? config.icon_firmware_update : undefined}
      subtitleTx={getSmartScaleLine(device)}
      testID="smartScaleTile_tile"
      title={device.name}
    />
  );
});
