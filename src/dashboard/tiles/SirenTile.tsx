/*
 * Switches a siren from its tile, asking for confirmation before it sounds but not before it is
 * silenced. Icon and tile share one handler, and both directions end in the same function, which
 * sends the command and names the attempted state if it fails. A doorbell camera gets its own
 * colours and offline icon.
 */
import { observer } from "mobx-react-lite";
import { useWish } from "@/common/useWish";
import { useTheme } from "@/content/theme";
import { attempt } from "@/core/attempt";
import { translate } from "@/core/i18n";
import { useResumedSiren } from "@/devices/control";
import { TileType } from "@/devices/models/tileConfig";
import { Alert } from "@/platform/alert";
import { BaseTile } from "./BaseTile";
import { getSirenLine } from "./stateLines";
import type { DeviceTileProps } from "./tileProps";

/** Sounds a siren, once the user has confirmed it, and silences it at once. */
export const SirenTile = observer(function SirenTile({
  device,
  translator,
  editing,
  config,
}: DeviceTileProps<"siren">) {
  const { cm } = useTheme();
  useResumedSiren(device);
  // The look, the state line and the next press all use this value and not the translator's, so a
  // press does the opposite of what the tile shows.
  const [isSounding, duringSwitch] = useWish(translator.active);
  const isDoorbell = device.deviceType === TileType.DOORBELL_CAMERA;
  const textColor = isDoorbell ? cm.accent.onaccent6 : cm.error.onsurface;

  const sound = (on: boolean) => {
    const toggle = translate(on ? "tiles.plug.on" : "tiles.plug.off").toUpperCase();
    // The command's promise passes through duringSwitch before attempt gets it, so the shown state
    // and the failure message depend on the same request.
    void attempt(duringSwitch(on, translator.setActive(on)), {
      messageTx: "tiles.plug.deviceToggleError",
      values: { deviceName: device.name, toggle },
    });
  };
  const toggle = () => {
    if (!device.online) return;
    // Silencing comes before the dialog and returns, so a sounding siren is never held up by a
    // question.
    if (isSounding) {
      sound(false);
      return;
    }
    // The call only opens the dialog. Nothing is sent unless the confirm button's handler runs;
    // the cancel button has none.
    Alert.alert(
      translate("tiles.siren.activationWarningTitle"),
      translate("tiles.siren.activationWarning", { name: device.name }),
      [
        { text: translate("tiles.siren.cancel"), style: "cancel" },
        { text: translate("tiles.siren.confirm"), onPress: () => sound(true) },
      ],
    );
  };
  return (
    <BaseTile
      active={isSounding}
      config={{
        ...config,
        background_color: cm.surfacecontainer,
        background_color_active: isDoorbell ? cm.accent.accent6 : cm.error.surface,
        icon_offline: isDoorbell ? "siren_offline" : config.icon_offline,
      }}
      contentStyle={{ color: textColor }}
      disabled={!device.online || device.updating || device.isAsleep}
      editing={editing}
      iconsColor={textColor}
      onIconPress={toggle}
      onPress={toggle}
      secondaryIcon={device.updating ? (config.icon_firmware_update ?? "loading") : undefined}
      subtitleTx={getSirenLine(device, isSounding)}
      testID="sirenTile_tile"
      title={device.name}
    />
  );
});
