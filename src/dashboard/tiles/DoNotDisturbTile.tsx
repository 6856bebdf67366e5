/*
 * Draws a device that can be silenced as a tile that is active while it rings. The silent state is
 * read from the translator, a press on the icon asks for its opposite, and a press on the body
 * opens the device's page.
 */
import { observer } from "mobx-react-lite";
import { useTheme } from "@/content/theme";
import { BaseTile } from "./BaseTile";
import { getDoNotDisturbLine } from "./stateLines";
import type { DeviceTileProps } from "./tileProps";
import { useDeepTileNavigation } from "./useDeepTileNavigation";

/** Keeps a chime or a doorbell quiet. */
export const DoNotDisturbTile = observer(function DoNotDisturbTile({
  device,
  translator,
  editing,
  config,
}: DeviceTileProps<"do_not_disturb">) {
  const { cm } = useTheme();
  const { device_type, status } = device.data;
  const { navigateToDeepTileFromTile } = useDeepTileNavigation(device.id, device_type, status);
  // A product whose document names no setting for it always rings.
  const canBeSilent = translator.config.toggle_sound_setting_id !== undefined;
  // Without such a setting this stays false whatever the translator says, so the tile shows as
  // active.
  const isSilent = canBeSilent && translator.doNotDisturb;

  // Needs no check for edit mode or a lost connection, since BaseTile makes both before it calls
  // this.
  const toggle = () => {
    // The device takes back what is refused, which shows.
    if (canBeSilent) translator.setDoNotDisturb(!isSilent).catch(() => undefined);
  };
  return (
    <BaseTile
      active={!isSilent || device.isAsleep}
      config={{
        ...config,
        background_color: cm.surfacecontainer,
        background_color_active: cm.accent.accent3,
        icon_offline: "chime_offline",
      }}
      contentStyle={{ color: cm.accent.onaccent3 }}
      disabled={!device.online || device.updating || device.isAsleep}
      editing={editing}
      iconsColor={cm.accent.onaccent3}
      onIconPress={toggle}
      onPress={() => {
        // BaseTile passes on body presses even when disabled, so this check is what keeps an
        // offline device's page shut; one that is updating or asleep still opens.
        if (device.online) navigateToDeepTileFromTile();
      }}
      secondaryIcon={device.updating ? (config.icon_firmware_update ?? "loading") : undefined}
      subtitleTx={getDoNotDisturbLine(device, isSilent)}
      testID="doNotDisturb_tile"
      title={device.name}
    />
  );
});
